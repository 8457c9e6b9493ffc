using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>Whether the first eleven cricketers of a squad may play. Each check returns the first complaint, or null.</summary>
static class ElevenRules
{
    // An all-rounder counts as a bowler and as a batsman.
    const int FewestBowlers = 5;
    const int MostBowlersWithoutBatsmen = 9;
    const int FewestBatsmen = 3;

    const int MostForeigners = 4;

    public static string? BeforeMatch(IReadOnlyList<Player> mine, IReadOnlyList<Player> opponent, int matchFormat) =>
        Balance(mine, acceptsAllRounders: true)
        ?? Balance(opponent, acceptsAllRounders: true)
        ?? Foreigners(mine, matchFormat)
        ?? Foreigners(opponent, matchFormat);

    /// <summary>The dressing room is stricter: ten bowlers are too many, even if some of them bat well.</summary>
    public static string? InDressingRoom(IReadOnlyList<Player> squad) => Balance(squad, acceptsAllRounders: false);

    static string? Balance(IReadOnlyList<Player> squad, bool acceptsAllRounders)
    {
        string eleven = NameOf(squad);
        int captains = Count(static cricketer => cricketer.isCaptain);
        if (captains == 0)
            return $"No Captain in {eleven}!";
        if (captains > 1)
            return $"More than 1 Captain in {eleven} is not allowed!";

        int keepers = Count(static cricketer => cricketer.isWicketKeeper);
        if (keepers == 0)
            return $"No Wicket Keeper in {eleven}!";
        if (keepers > 1)
            return $"More than 1 Wicket Keeper in {eleven}!";

        int bowlers = Count(static cricketer => cricketer.bowlingSkill >= Player.Skilled);
        int batsmen = Count(static cricketer => cricketer.battingSkill >= Player.Skilled);
        if (bowlers < FewestBowlers)
            return $"Minimum 5 Bowlers are required in {eleven}!";
        bool hasEnoughBatsmen = acceptsAllRounders && batsmen >= FewestBatsmen;
        return bowlers > MostBowlersWithoutBatsmen && !hasEnoughBatsmen ? $"Less Batsman in {eleven}!" : null;

        int Count(Func<Player, bool> isCounted) => squad.Take(SquadSide.Eleven).Count(isCounted);
    }

    static string? Foreigners(IReadOnlyList<Player> squad, int matchFormat) =>
        squad.Take(SquadSide.Eleven).Count(cricketer => IsForeign(cricketer, matchFormat)) > MostForeigners
            ? $"More than 4 Foreign Players in {NameOf(squad)}. You can Swap Players to Change the squad."
            : null;

    /// <summary>A squad doesn't say where its cricketers are from. But the id of a face begins with its country, such as "IND_".</summary>
    static bool IsForeign(Player cricketer, int matchFormat) =>
        Competition.Of(matchFormat)?.HomeFaces is { } home && !cricketer.faceId.StartsWith(home, StringComparison.Ordinal);

    static string NameOf(IReadOnlyList<Player> squad) => $"{squad.FirstOrDefault().teamId} Playing XI";
}
