/*
 * Tells how many seconds a line has to wait, counted from when CommentryManager queues it, not
 * from the end of the line before. The manager looks only at the head of its queue, so a line with
 * no delay still waits behind a delayed one.
 */
using Zorvanta.Game.BallPlay;
using static Zorvanta.Game.BallPlay.Comment;

namespace Zorvanta.Game.Presentation.Commentary;

/// <summary>How long the commentator waits before he speaks of a moment, so that the crowd's roar is heard first.</summary>
static class CommentDelay
{
    const double RoarSeconds = 1.1;
    const double StrokeSeconds = 0.6;

    /// <summary>
    /// The range arms go by the numeric order of Comment, so a member put between two bounds takes
    /// on their delay.
    /// </summary>
    public static double Before(Comment line) =>
        line switch
        {
            Sixer or HatrickSixers or Four or HatrickFour => RoarSeconds,
            Bowled or BowledInsideEdge or CaughtByFielder or CaughtByBowler or DirectStumpHit or RunOut or LBWOut => RoarSeconds,
            BowlerHatrickWicket or FielderMissedCatch or FieldingTeamAppeal or LBWAppeal => RoarSeconds,
            (>= Batsman50 and <= Batsman1000) or OutBatsmanProud or CaptainReceivesTrophy => RoarSeconds,
            >= BowlingTeamHardWon and <= MatchTied => RoarSeconds,
            Wide or NoBall or WellLeft or HitPads => StrokeSeconds,
            BatsmanDefended or HatrickDotBall or BatsmanMissedAndSafe or NickToKeeper or InTheAir => StrokeSeconds,
            >= StrokeGapShot and <= LoftRevSweep => StrokeSeconds,
            _ => 0,
        };
}
