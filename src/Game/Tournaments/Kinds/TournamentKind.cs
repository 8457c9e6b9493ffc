using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Rules;

namespace Zorvanta.Game.Tournaments.Kinds;

/// <summary>How one tournament is played, and what for.</summary>
/// <param name="Format">The match format under which the home screen lists it.</param>
sealed record TournamentKind(int Format)
{
    public Competition Competition { get; } = Competition.Of(Format)!;

    public string Name => Competition.Name;

    public required TournamentRules Rules { get; init; }

    public required SetUpOptions Options { get; init; }

    /// <summary>The player's team when no screen has chosen one.</summary>
    public required string DefaultTeam { get; init; }

    /// <summary>The format that the set-up screen leaves behind, until the fixtures screen writes its own.</summary>
    public int HandOverFormat { get; init; } = Format;

    /// <summary>The type of the squads that take the field, where that is not the type of the teams on the screens.</summary>
    public string? MatchTeamType { get; init; }

    /// <summary>The first screen on the road to a new match.</summary>
    public string MatchSetUpScene { get; init; } = SceneNames.StadiumSelection;

    public bool IsOnBeach => MatchSetUpScene == SceneNames.TournamentSettings;

    /// <summary>The player may leave overs to the simulator.</summary>
    public bool AllowsAutoScore { get; init; } = true;

    public bool HasWeather { get; init; } = true;

    public required string PrizeKey { get; init; }

    public CoinBalances Purses { get; init; } = CoinBalances.Account;

    /// <summary>The winner of a final between two other teams is noted, and so shown again on every visit.</summary>
    public bool NotesSimulatedWinner { get; init; }
}
