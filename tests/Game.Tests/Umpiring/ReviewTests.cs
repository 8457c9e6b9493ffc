/*
 * Checks reviews of leg before decisions: the offer to the player, the computer's conferring, the
 * count of reviews left and the signs on the board. Decide makes an appeal with a given decision
 * on the field, and its callback sets isAnswered. Await, from the base class, plays on until a
 * condition holds and returns the game time taken, which the tests compare with the expected
 * length of each stage.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Game.Umpiring.Reviews;
using Zorvanta.Game.Umpiring.Reviews.Edges;
using static Zorvanta.Game.Umpiring.Reviews.DRSController;

namespace Zorvanta.Game.Tests.Umpiring;

public sealed class ReviewTests : StoppedMatch
{
    /// <summary>
    /// Has to be false before each new appeal, or Await would return at once on the old answer;
    /// Decide sees to that.
    /// </summary>
    bool isAnswered;

    DRSController Reviews => The<DRSController>();

    [Fact]
    public void An_offer_that_drains_or_is_skipped_costs_nothing_and_the_decision_stands()
    {
        Decide(Result.Out);
        Host.Advance(1);
        Assert.Equal(["DECISION", "on the field", "OUT", "SKIP", "REVIEW"], Words.TakeLast(5));
        Assert.InRange(Await(() => isAnswered), 5, 12);

        Decide(Result.Out);
        Host.Advance(1);
        Host.Ui.Press("SKIP");
        Assert.InRange(Await(() => isAnswered), 0, 0.5);
        Assert.Equal((true, 1), (Reviews.IsThirdUmpireGivenOut, Reviews.ReviewsLeft(Team.Batting)));
    }

    [Fact]
    public void The_player_keeps_his_review_until_it_fails_and_then_is_offered_none()
    {
        var edge = The<UltraEdgeCutScene>();
        // The verdict falls by chance, so reviews are repeated until one fails. A successful one
        // costs nothing, which is why each round must begin with one review left.
        do
        {
            Assert.Equal(1, Reviews.ReviewsLeft(Team.Batting));
            Decide(Result.Out);
            Host.Advance(1);
            Host.Ui.Press("REVIEW");
            Await(() => The<DecisionBoard>().Sign == BoardSign.DecisionPending);
            Assert.Equal(5, Await(() => edge.IsShown), tolerance: 0.1);
            int spikes = 0;
            bool wasSpiking = false;
            Assert.Equal(13.5, Await(CountSpikes), tolerance: 0.1);
            Assert.Equal(Reviews.IsThirdUmpireGivenOut ? 4 : 0, spikes);
            Await(() => isAnswered);

            bool CountSpikes()
            {
                // Counts only the step from quiet to spiking, so a spike that lasts several frames
                // counts once.
                if (edge.IsSpiking && !wasSpiking)
                    spikes++;
                wasSpiking = edge.IsSpiking;
                return !edge.IsShown;
            }
        } while (!Reviews.IsThirdUmpireGivenOut);

        Assert.Equal((0, 1), (Reviews.ReviewsLeft(Team.Batting), Reviews.ReviewsLeft(Team.Bowling)));
        Assert.True(Ground.Batting.Object.IsOn && Ground.Ball.Object.IsOn);
        Decide(Result.Out);
        // With no review left there is no offer to wait for: the answer comes before Decide
        // returns.
        Assert.True(isAnswered);
    }

    [Fact]
    public void The_computer_confers_even_with_no_review_left()
    {
        // Uses up the bowling side's reviews first; a successful one leaves the count as it was,
        // so this may take several appeals.
        while (Reviews.ReviewsLeft(Team.Bowling) > 0)
        {
            Decide(Result.NotOut);
            Await(() => isAnswered);
        }
        Decide(Result.NotOut);
        Assert.Equal(8, Await(() => isAnswered), tolerance: 0.1);
        Assert.False(Reviews.IsThirdUmpireGivenOut);
    }

    [Fact]
    public void An_appeal_without_a_decision_is_answered_at_once()
    {
        Decide(Result.None);
        Assert.True(isAnswered);
    }

    [Fact]
    public void Referrals_cost_no_review_and_the_board_tells_the_verdict()
    {
        var board = The<DecisionBoard>();
        Reviews.CheckThirdUmpire(1, Result.None, () => isAnswered = true);
        Await(() => isAnswered);

        // Null stands for no sign. NoteSign adds only changes, so the list shows the order of the
        // signs and not how long each stayed.
        List<BoardSign?> signs = [null];
        Reviews.ShowResult(1, Result.Out, Result.Out, WicketType.RunOut, ReplayController.ReplayType.StumpHit);
        Await(NoteSign);
        Assert.Equal([null, BoardSign.Blank, BoardSign.DecisionPending, BoardSign.Blank, BoardSign.Out, null], signs);
        Assert.Equal((1, 1), (Reviews.ReviewsLeft(Team.Batting), Reviews.ReviewsLeft(Team.Bowling)));

        bool NoteSign()
        {
            if (board.Sign != signs[^1])
                signs.Add(board.Sign);
            return Reviews.Question == null;
        }
    }

    /// <summary>
    /// The chance differs on either side of a strike rate of 200. Over 40000 draws the average has
    /// a standard error of at most 0.0025, so a tolerance of 0.007 rarely fails by bad luck.
    /// </summary>
    [Theory]
    [InlineData(true, 200, 0.7861)]
    [InlineData(true, 201, 0.9166)]
    [InlineData(false, 200, 0.31)]
    [InlineData(false, 201, 0.7309)]
    public void An_edge_is_heard_by_chance(bool isComputerBatting, float strikeRate, double chance) =>
        Assert.Equal(
            chance,
            Enumerable.Range(0, 40000).Average(_ => EdgeVerdict.DecideOut(isComputerBatting, strikeRate) ? 1 : 0),
            tolerance: 0.007
        );

    void Decide(Result decision)
    {
        isAnswered = false;
        Reviews.WaitForLBWAppeal(Ground.Ball, 1, decision, DRSType.NICK, () => isAnswered = true);
    }
}
