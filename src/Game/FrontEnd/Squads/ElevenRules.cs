using Zorvanta.Game.Foundation;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>Whether the first eleven players of a squad may play. Each check returns the first complaint, or null.</summary>
static class ElevenRules
{
    public const int Eleven = 11;

    /// <summary>A player with at least this skill counts as a batsman or as a bowler.</summary>
    public const float Skilled = 50;

    const int FewestBowlers = 5;
    const int TooManyBowlers = 10;
    const int TooFewBatsmen = 2;
    const int MostForeigners = 4;

    public static string? BeforeMatch(IReadOnlyList<Player> mine, IReadOnlyList<Player> opponent, int matchFormat) =>
        Balance(mine, countsBatsmen: true)
        ?? Balance(opponent, countsBatsmen: true)
        ?? Foreigners(mine, matchFormat)
        ?? Foreigners(opponent, matchFormat);

    /// <summary>The dressing room is stricter: ten bowlers are too many, even if some of them bat well.</summary>
    public static string? InDressingRoom(IReadOnlyList<Player> squad) => Balance(squad, countsBatsmen: false);

    static string? Balance(IReadOnlyList<Player> squad, bool countsBatsmen)
    {
        int Count(Func<Player, bool> holds) => squad.Take(Eleven).Count(holds);
        string eleven = NameOf(squad);
        int captains = Count(static player => player.isCaptain);
        int keepers = Count(static player => player.isWicketKeeper);
        int bowlers = Count(static player => player.bowlingSkill >= Skilled);
        bool lacksBatsmen = !countsBatsmen || Count(static player => player.battingSkill >= Skilled) <= TooFewBatsmen;
        return (captains, keepers, bowlers) switch
        {
            (0, _, _) => $"No Captain in {eleven}!",
            (> 1, _, _) => $"More than 1 Captain in {eleven} is not allowed!",
            (_, 0, _) => $"No Wicket Keeper in {eleven}!",
            (_, > 1, _) => $"More than 1 Wicket Keeper in {eleven}!",
            (_, _, < FewestBowlers) => $"Minimum 5 Bowlers are required in {eleven}!",
            (_, _, >= TooManyBowlers) when lacksBatsmen => $"Less Batsman in {eleven}!",
            _ => null,
        };
    }

    static string? Foreigners(IReadOnlyList<Player> squad, int matchFormat) =>
        squad.Take(Eleven).Count(player => IsForeign(player, matchFormat)) > MostForeigners
            ? $"More than 4 Foreign Players in {NameOf(squad)}. You can Swap Players to Change the squad."
            : null;

    public static bool IsForeign(Player player, int matchFormat) =>
        Competition.Of(matchFormat)?.HomeFaces is { } home && !player.faceId.StartsWith(home, StringComparison.Ordinal);

    static string NameOf(IReadOnlyList<Player> squad) => $"{(squad.Count == 0 ? "" : squad[^1].teamId)} Playing XI";
}
