/*
 * Plays a whole match on a bare ground, screens included, and checks that the score and the
 * batting controller agree on who is in and who faces. PlayUntil drives it frame by frame until a
 * condition holds, with or without strokes. The fixed seed keeps the course of play repeatable,
 * and the steps of the test build on each other.
 */
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

/// <summary>The batting side in a match with the real engine and bowlers, but without fielders.</summary>
public class BattingSideTests
{
    readonly Host host = new(new() { Seed = 3 });

    public BattingSideTests() => BareGround.OpenMatch(host, overs: 5);

    BattingController Batting => host.Scenes.Find<BattingController>()!;
    ScoreController Score => host.Scenes.Find<ScoreController>()!;

    [Fact]
    public void An_over_is_hit_then_ends_change_and_a_bowled_batsman_makes_room_for_the_next()
    {
        PlayUntil(() => Score.BallsComplete == 6, swings: true);
        Assert.True(Score.RunsTaken > 8, $"only {Score.RunsTaken} runs in an over of good shots");
        int last = Score.StrikerId;
        // The seventh ball is the first of the second over, so the batsmen have changed ends by
        // then.
        PlayUntil(() => Score.BallsComplete == 7, swings: true);
        Assert.Equal(Score.StrikerId, Batting.GetStriker().Id);
        Assert.NotEqual(last, Batting.GetStriker().Id);

        // Without strokes the balls go unplayed until one takes a wicket. The second wait lasts
        // until a batsman faces again, so that the new pair is read and not the old one.
        PlayUntil(() => Score.Wickets == 1, swings: false);
        PlayUntil(() => Batting.IsPlayerFacing, swings: false);
        int gone = Score.GetBatsmenScore().Values.Single(static card => card.isOut).id;
        Assert.DoesNotContain(gone, new[] { Batting.GetStriker().Id, Batting.GetNonStriker().Id });
        Assert.Contains(3, new[] { Batting.GetBattingOrder(Batting.GetStriker().Id), Batting.GetBattingOrder(Batting.GetNonStriker().Id) });
    }

    /// <summary>Presses OK on every screen, and plays a straight drive to every ball.</summary>
    void PlayUntil(Func<bool> holds, bool swings)
    {
        for (int frame = 0; !holds(); frame++)
        {
            // 30,000 frames are 500 seconds of play, after which the test fails instead of
            // hanging.
            Assert.True(frame < 30_000, "The match stands still.");
            host.Frame(1 / 60f);
            BareGround.AcceptScreens(host);
            if (swings && Batting.IsBallComing && WouldTimeItPerfectly())
                Batting.PlayShot(200);
        }
    }

    /// <summary>
    /// Looks up the striker anew on each call, since he changes with runs, overs and wickets.
    /// </summary>
    bool WouldTimeItPerfectly()
    {
        var striker = Batting.GetStriker();
        return striker.Strokes.GetActionTime(striker.Strokes.GetPlayProperty(PlayType.Stroke_StraightDrive)!.hitTrigger.GrabPoint)
            == ActionTime.Perfect;
    }
}
