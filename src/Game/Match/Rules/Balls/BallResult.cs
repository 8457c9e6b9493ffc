namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>An outcome that is recorded of a ball; one ball can have several.</summary>
enum BallResult
{
    None,
    RunsSecured,
    BatsmanDefended,
    Wicket_BallCaught_Fielder,
    Wicket_BallCaught_Bowler,
    Wicket_BallCaught_Keeper,
    Wicket_Bowled,
    Wicket_StumpHit,
    Attempt_BallCaught,
    Attempt_StumpHit,
    Boundary,
    Sixer,
    Byes_Boundary,
    Byes_Sixer,
    Byes,
    BatsmanHurt_Body,
    BatsmanHurt_Head,
    Wide,
    NoBall,
    HitPads,
    LBW,
    BatsmanMissed,
}
