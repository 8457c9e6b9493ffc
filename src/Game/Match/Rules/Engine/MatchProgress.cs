using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;
using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>How far a match has come, beyond what its scorecard says.</summary>
sealed class MatchProgress
{
    public GameStatus Status { get; set; }

    public Innings Innings { get; set; }

    /// <summary>Whether the human player's side bats or bowls in this innings.</summary>
    public Team PlayerTeam { get; set; }

    /// <summary>
    /// Whether the striker can only be run out off the next ball. A no-ball sets this, and it lasts until a good ball has been bowled.
    /// </summary>
    public bool FreeHit { get; set; }

    public string TossStatus { get; set; } = "";

    public bool PlayerBats => PlayerTeam == Team.Batting;
    public bool IsChase => Innings == Innings.Second;
    public bool HasEnded => Status == GameStatus.GameEnded;
}
