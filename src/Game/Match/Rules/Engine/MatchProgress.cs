using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;
using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>How far a match has come, beyond what its scorecard says.</summary>
sealed class MatchProgress
{
    /// <summary>Begins anew with each innings.</summary>
    public GameStatus Status { get; set; }

    public Innings Innings { get; set; }

    /// <summary>The part of the human player's side in this innings.</summary>
    public Team PlayerTeam { get; set; }

    /// <summary>The coming ball can't take the striker's wicket. Set by a no-ball, it lasts until a good ball has been bowled.</summary>
    public bool FreeHit { get; set; }

    /// <summary>Who won the toss and what he decided, in words.</summary>
    public string TossStatus { get; set; } = "";

    public bool PlayerBats => PlayerTeam == Team.Batting;
    public bool IsChase => Innings == Innings.Second;
    public bool HasEnded => Status == GameStatus.GameEnded;
}
