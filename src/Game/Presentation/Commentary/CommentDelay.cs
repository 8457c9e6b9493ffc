using Zorvanta.Game.BallPlay;
using static Zorvanta.Game.BallPlay.Comment;

namespace Zorvanta.Game.Presentation.Commentary;

/// <summary>How long the commentator waits before he speaks of a moment, so that the crowd's roar is heard first.</summary>
static class CommentDelay
{
    const double Roar = 1.1;
    const double Stroke = 0.6;

    /// <summary>Seconds from the moment that brings a line to its first word.</summary>
    public static double Before(Comment line) =>
        line switch
        {
            Sixer or HatrickSixers or Four or HatrickFour => Roar,
            Bowled or BowledInsideEdge or CaughtByFielder or CaughtByBowler or DirectStumpHit or RunOut or LBWOut => Roar,
            BowlerHatrickWicket or FielderMissedCatch or FieldingTeamAppeal or LBWAppeal => Roar,
            (>= Batsman50 and <= Batsman1000) or OutBatsmanProud or CaptainReceivesTrophy => Roar,
            >= BowlingTeamHardWon and <= MatchTied => Roar,
            Wide or NoBall or WellLeft or HitPads => Stroke,
            BatsmanDefended or HatrickDotBall or BatsmanMissedAndSafe or NickToKeeper or InTheAir => Stroke,
            >= StrokeGapShot and <= LoftRevSweep => Stroke,
            _ => 0,
        };
}
