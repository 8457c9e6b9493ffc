/*
 * Gathers the state of the over, the rain, the striker and the bowler, and lets PreBallCommentary
 * choose a line from it. CommentBeforeBall is the way in, and the other two methods work out the
 * facts that the score doesn't give directly. Without a match, a score or a chosen line nothing is
 * played.
 */
using Zorvanta.Game.Match.Scorecard;
using BowlerKind = Zorvanta.Game.BallPlay.PreBallCommentary.BowlerKind;

namespace Zorvanta.Game.BallPlay;

// What the commentator knows when the bowler turns at the top of his run-up.
public sealed partial class BowlingController
{
    void CommentBeforeBall()
    {
        if (match == null || score == null)
            return;
        var line = PreBallCommentary.Choose(
            new(
                score.BallsCompletePerOver,
                score.TotalOversComplete,
                score.RunsPerOver,
                WicketsTakenInThisOver(),
                match.IsRaining(),
                match.IsFreeHit(),
                match.GetStrikerPlayerScoreInfo().runs,
                KindOfBowler(),
                bowler.IsSpinBowler
            )
        );
        if (line is { } chosen)
            commentary.Play(chosen);
    }

    /// <summary>
    /// Counts the balls whose text is exactly "W"; without a panel the count is 0.
    /// </summary>
    int WicketsTakenInThisOver() =>
        Host.Scenes.Find<BallInformationPanel>()?.GeBallInfoItems().Count(static ball => ball.GetText() == "W") ?? 0;

    BowlerKind KindOfBowler()
    {
        int id = bowler.GetProfile().id;
        // The first role that fits wins: a captain who also leads the wickets is Captain, and Pace
        // is what remains. CommentBeforeBall has already checked that there is a match.
        return bowler.IsCaptain ? BowlerKind.Captain
            : id == match!.GetTopWicketTakerId(BowlingTeam.id) ? BowlerKind.TopWicketTaker
            : id == match.GetTopEconomicalBowlerId(BowlingTeam.id) ? BowlerKind.TopEconomical
            : bowler.IsAllRounder ? BowlerKind.AllRounder
            : bowler.IsPartTimeBowler ? BowlerKind.PartTime
            : bowler.IsSpinBowler ? BowlerKind.Spinner
            : BowlerKind.Pace;
    }
}
