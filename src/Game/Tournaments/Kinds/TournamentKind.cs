using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Rules;

namespace Zorvanta.Game.Tournaments.Kinds;

/// <summary>How one kind of tournament is played, and for which prize.</summary>
/// <param name="Format">The match format under which the home screen lists it.</param>
sealed record TournamentKind(int Format)
{
    public Competition Competition { get; } = Competition.Of(Format)!;

    public string Name => Competition.Name;

    public required TournamentRules Rules { get; init; }

    public required SetUpOptions Options { get; init; }

    /// <summary>The player's team if no screen has chosen one.</summary>
    public required string DefaultTeam { get; init; }

    /// <summary>The format that the set-up screen stores for the fixtures screen, which then replaces it by its own.</summary>
    public int HandOverFormat { get; init; } = Format;

    /// <summary>The type of the squads that play, if it differs from the type of the teams on the screens.</summary>
    public string? MatchTeamType { get; init; }

    /// <summary>The first screen on the way to a new match.</summary>
    public string MatchSetUpScene { get; init; } = SceneNames.StadiumSelection;

    public bool IsOnBeach => MatchSetUpScene == SceneNames.TournamentSettings;

    /// <summary>Whether the player may leave overs to the simulator.</summary>
    public bool AllowsAutoScore { get; init; } = true;

    public bool HasWeather { get; init; } = true;

    public required string PrizeKey { get; init; }

    /// <summary>Where the prize is paid: into the account, the beach's own coins, or both in full.</summary>
    public CoinBalances PrizeBalances { get; init; } = CoinBalances.Account;

    /// <summary>Whether the winner of a final between two other teams is noted, and so shown again on every visit.</summary>
    public bool NotesSimulatedWinner { get; init; }
}
