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

    /// <summary>Kept by <see cref="Balls.FreeHits"/>.</summary>
    public bool FreeHit { get; set; }

    public string TossStatus { get; set; } = "";

    public bool PlayerBats => PlayerTeam == Team.Batting;
    public bool IsChase => Innings == Innings.Second;

    /// <summary>Stays true until the next innings begins, if there is one.</summary>
    public bool HasInningsEnded => Status == GameStatus.GameEnded;
}
