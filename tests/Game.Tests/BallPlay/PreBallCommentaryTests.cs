/*
 * Holds PreBallCommentary.Choose to a table of situations and the line, or the silence, that
 * belongs to each. Choose takes the whole situation as one argument, so no match scene is needed;
 * rain, spin and the striker's 5 runs stay the same throughout.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using BowlerKind = Zorvanta.Game.BallPlay.Deliveries.PreBallCommentary.BowlerKind;

namespace Zorvanta.Game.Tests.BallPlay;

public class PreBallCommentaryTests
{
    /// <summary>
    /// A null line means that nothing is said. Runs before the first counted ball can only be
    /// extras, so the bowler then counts as introduced, and the fifth row gets BB_BatsmanReady
    /// where the third gets an introduction. Wickets outrank dots: three balls without a run give
    /// B3_HatrickDots, but with 2 wickets among them BB_HatrickBall.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, false, BowlerKind.Captain, Comment.BB_CapBowlerIntroNewBall)]
    [InlineData(0, 3, 0, 0, true, BowlerKind.TopWicketTaker, Comment.BB_FreeHitGen)] // a free hit is more than an introduction
    [InlineData(0, 3, 0, 0, false, BowlerKind.TopWicketTaker, Comment.BB_WTBowlerIntro)]
    [InlineData(0, 0, 1, 0, true, BowlerKind.Captain, Comment.BB_FreeHitGen)] // the run is a no-ball's
    [InlineData(0, 3, 1, 0, false, BowlerKind.TopWicketTaker, Comment.BB_BatsmanReady)] // and this one a wide's
    [InlineData(2, 3, 2, 0, false, BowlerKind.Pace, Comment.B2_2Runs)]
    [InlineData(2, 3, 3, 0, false, BowlerKind.Pace, null)]
    [InlineData(3, 3, 0, 0, false, BowlerKind.Pace, Comment.B3_HatrickDots)]
    [InlineData(3, 3, 18, 0, false, BowlerKind.Pace, Comment.B3_HatrickSixes)]
    [InlineData(3, 3, 0, 2, false, BowlerKind.Pace, Comment.BB_HatrickBall)]
    [InlineData(4, 3, 11, 0, false, BowlerKind.Pace, Comment.B4_GT10Runs)]
    [InlineData(5, 3, 10, 0, false, BowlerKind.Pace, null)]
    [InlineData(5, 3, 21, 0, false, BowlerKind.Pace, Comment.B5_GT20Runs)]
    public void The_line_before_a_ball_fits_the_over(
        int balls,
        int overs,
        int runs,
        int wickets,
        bool isFreeHit,
        BowlerKind bowler,
        Comment? line
    ) =>
        Assert.Equal(
            line,
            PreBallCommentary.Choose(
                new(
                    balls,
                    overs,
                    runs,
                    wickets,
                    IsRaining: false,
                    isFreeHit,
                    StrikerRuns: 5,
                    bowler,
                    IsSpinner: false,
                    IsIntroduced: balls == 0 && runs > 0
                )
            )
        );
}
