/*
 * Plays net practice through Newcomer, which opens the nets, presses buttons and lets game time
 * pass. The shorter tests follow one ball, a pause or a camera view and compare what is on screen
 * and in the scene. Practise is the long run behind the last two theories: it goes through the
 * bowlers and batting hands, plays random balls and fails when a ball goes through the net or the
 * next one doesn't come. It returns how the balls ended, for the caller to judge.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Nets;
using Zorvanta.Platform.Input;
using static Zorvanta.Game.Nets.NetPracticePlayerSelector;

namespace Zorvanta.Game.Tests.Nets;

public class NetsTests
{
    [Fact]
    public void A_shot_is_told_its_name_and_its_worth_and_the_net_stops_it()
    {
        var player = Newcomer.InNets();
        player.Press("OK");
        Assert.Equal((BowlingType.RightArmOffSpin, BowlingSide.Left), (Bowling(player).GetBowlingType(), Bowling(player).BowlingSide));
        Assert.Equal("PAK", player.Host.Preferences.Get(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, ""));

        // Z rises as the ball comes on, so this swipes once it is on its way but not yet at the
        // bat.
        player.WaitUntil(() => player.Batting.IsBallComing && player.Ball.Position.Z > -25);
        player.Touch(0.05f, degrees: 235, length: 200);
        var shot = player.Batting.GetStriker().Strokes.Selected!;
        Assert.True(player.Reads(NetWords.NameOf(shot.shot.playType)!.ToUpperInvariant()));
        // The thrower changes to the batsman when bat meets ball, which tells a hit from a miss.
        player.WaitUntil(() => player.Ball.Thrower == PlayerType.Batsman, seconds: 1);
        player.Wait(1.5f);
        // The worth of the shot is the last text on screen, and "1 RUNS" keeps the plural.
        Assert.Matches("^[124] RUNS$", player.Host.Ui.Words[^1]);
        Assert.InRange(player.Ball.Position.X, -22, -10);
        Assert.Null(player.Host.Ui.Find("run"));
    }

    [Fact]
    public void A_new_set_up_returns_to_the_pause_and_begins_with_the_resume()
    {
        var player = Newcomer.InNets();
        player.Press("OK");
        player.WaitUntil(() => player.Ball.Position.Z > Creases.Popping);
        player.Hit(Key.Escape, thenWait: 0.6f);
        // The clock is held during the pause, so going through the set-up must leave the time
        // exactly as it was.
        double paused = player.Host.Time.Now;
        player.Press("CHANGE SET-UP", "BACK", "CHANGE SET-UP", "BOWLING", "FAST", "OK");
        Assert.Equal(paused, player.Host.Time.Now);

        player.Press("RESUME");
        // Bowling is now up to the player, and these two presses of Enter have to bring the ball.
        // The striker then plays by himself.
        player.Hit(Key.Enter, thenWait: 0.6f);
        player.Hit(Key.Enter);
        player.WaitUntil(() => player.Batting.IsBallComing, seconds: 2.5f); // The old set-up's next ball doesn't cut in.
        Assert.Equal(BowlingType.RightArmFast, Bowling(player).GetBowlingType());
        Assert.True(player.Batting.GetStriker().IsAutoPlay);

        player.Hit(Key.Escape, thenWait: 0.6f);
        player.Press("HOME");
        player.WaitUntil(() => player.Host.Scenes.Current != SceneNames.Nets, seconds: 2);
        // Leaving from the pause has to let the clock go too, or time would stand still in the
        // next scene.
        Assert.False(player.Host.Time.IsHeld);
    }

    [Theory]
    [InlineData(Play.Batting, "LOFT")]
    [InlineData(Play.Batting, "NOW!")]
    [InlineData(Play.Batting, "PERFECT")]
    [InlineData(Play.Bowling, "ROUND THE WICKET")]
    [InlineData(Play.Bowling, "Stop it: red is a no-ball")]
    public void No_word_of_play_stands_beside_the_set_up(Play play, string word)
    {
        var player = Newcomer.InNets();
        player.Press(play.ToString(), "OK");
        // Plays on until the word appears, since some words come only at a certain moment. While
        // bowling it keeps choosing a mark; while batting it plays a shot whenever UntilSwipe
        // reaches 0.
        player.WaitUntil(() =>
        {
            if (player.Reads(word))
                return true;
            if (play == Play.Bowling)
                player.Find<PitchIndicator>().Choose();
            else if (player.Find<BattingControls>().UntilSwipe == 0)
                player.Batting.PlayShot(235);
            return false;
        });
        player.Hit(Key.P, thenWait: 0.6f);
        player.Press("CHANGE SET-UP");
        // The title must be the first text on screen, so a word of play left standing before it
        // fails the test.
        Assert.Equal("NET PRACTISE", player.Host.Ui.Words[0]);
    }

    [Fact]
    public void A_left_hander_has_a_shot_for_a_swipe_straight_up()
    {
        var player = Newcomer.InNets();
        // Setting up directly goes round the menu, so the selector has to be closed by hand before
        // play can go on.
        player.Find<NetPracticeManager>().SetUp(Play.Batting, new(LEFT), new(FAST, RIGHT, LEFT));
        player.Find<NetPracticePlayerSelector>().Close();
        player.WaitUntil(() => player.Batting.IsBallComing);
        player.Touch(0.05f, degrees: 0, length: 200);
        Assert.NotNull(player.Batting.GetStriker().Strokes.Selected);
    }

    [Theory]
    [InlineData(1, Play.Batting, true)]
    [InlineData(1, Play.Bowling, false)]
    [InlineData(2, Play.Batting, false)]
    public void Only_a_batsman_with_the_pro_view_looks_from_behind(int view, Play play, bool isBehind)
    {
        // The preference is set through the callback that InNets takes, not after the nets have
        // been opened.
        var player = Newcomer.InNets(host => host.Preferences.Set(GameData.PREFS_BATSMAN_CAM_ID, view));
        player.Press(play.ToString(), "OK");
        // The camera's side and the reversed swipes must agree, or a swipe would send the ball the
        // opposite way to what is seen.
        Assert.Equal((isBehind, isBehind), (player.Host.View.Camera.Position.Z > 0, player.Find<IDeliveryCamera>().ReversesSwipes));
    }

    /// <summary>
    /// The prefix doesn't decide it: Loft_GolfShotOffSide isn't a loft drive, though two other
    /// Loft_ shots are.
    /// </summary>
    [Theory]
    [InlineData(PlayType.Loft_LoftedStraightDrive, true)]
    [InlineData(PlayType.Loft_LoftedThirdManGlance, true)]
    [InlineData(PlayType.Stroke_LoftedThirdManGlance, false)]
    [InlineData(PlayType.Loft_GolfShotOffSide, false)]
    public void The_unorthodox_shots_count_as_strokes(PlayType shot, bool isLoft) =>
        Assert.Equal(isLoft, new NetPracticeStrikeController().IsLoftDrive(shot));

    [Theory]
    [InlineData(Play.Batting)]
    [InlineData(Play.Bowling)]
    public void Ball_follows_ball(Play play) => Practise(play, ballsEach: 3);

    /// <summary>
    /// Four styles, two arms and two hands make 16 set-ups, and 63 balls each make 1008.
    /// Assert.Subset takes the larger set first: every end listed must have occurred, and others
    /// may occur too.
    /// </summary>
    [Theory]
    [Trait("Speed", "Slow")]
    [InlineData(Play.Batting, "bat body past stumps")]
    [InlineData(Play.Bowling, "bat past stumps")]
    public void A_thousand_balls_never_stall(Play play, string ends) =>
        Assert.Subset(Practise(play, ballsEach: 63), ends.Split(' ').ToHashSet());

    static BowlingController Bowling(Newcomer player) => player.Find<BowlingController>();

    /// <summary>Plays at random with every bowler against either hand, and returns the ways in which balls have ended.</summary>
    static SortedSet<string> Practise(Play play, int ballsEach)
    {
        const float frame = 0.04f;
        // The fixed seed repeats the same random choices from run to run, so that a failure can be
        // played again.
        var (player, random) = (Newcomer.InNets(), new Random(7));
        player.Press("OK");
        var (marker, meter, ball) = (player.Find<PitchIndicator>(), player.Find<BowlingSpeedIndicator>(), player.Ball);
        int begun = 0;
        // Counts planned deliveries. PlayOneBall relies on it to tell one ball from the next.
        Bowling(player).DeliveryPlanned += () => begun++;
        SortedSet<string> ends = [];
        string[] hands = [LEFT, RIGHT];
        foreach (string style in (string[])[FAST, MEDIUM_FAST, OFF_SPIN, LEG_SPIN])
        foreach (string arm in hands)
        foreach (string hand in hands)
        {
            player.Find<NetPracticeManager>().SetUp(play, new(hand), new(style, arm, hands[random.Next(2)]));
            for (int i = 0; i < ballsEach; i++)
                PlayOneBall();
        }
        return ends;

        // Expects its ball to be planned already, by SetUp or by the end of the previous call, and
        // returns once the next one is planned.
        void PlayOneBall()
        {
            int number = begun;
            if (play == Play.Bowling)
            {
                // Scales two values from 0 up to 1 into -1 up to 1, so the mark can be pushed in
                // any direction. The stick is let go before the mark is chosen.
                player.Host.Controls.LeftStick = new Vector2(random.NextSingle(), random.NextSingle()) * 2 - Vector2.One;
                player.Wait(random.NextSingle() * 0.6f, frame);
                player.Host.Controls.LeftStick = default;
                marker.Choose();
                player.Wait(0.2f + random.NextSingle() * 1.2f, frame);
                meter.Stop();
            }
            player.WaitUntil(() => player.Batting.IsBallComing, seconds: 3, frame);
            // No other delivery may have been planned while this one was awaited, or balls would
            // be skipped.
            Assert.Equal(number, begun);
            player.Wait(random.NextSingle(), frame);
            player.Find<LoftToggle>().IsOn = random.Next(3) == 0;
            // Three balls in four get a shot, in steps of 10 degrees from 0 to 350. The rest are
            // left alone, so that balls also end without the bat.
            if (random.Next(4) > 0)
                player.Batting.PlayShot(random.Next(36) * 10);
            player.Wait(0.9f, frame);
            // The first match wins: a ball that comes off the bat and hits the stumps counts as
            // "stumps".
            if (player.Find<StumpController>().IsStumpHit)
                ends.Add("stumps");
            else if (player.Batting.GetStriker().IsHit)
                ends.Add("body");
            else
                ends.Add(ball.Thrower == PlayerType.Batsman ? "bat" : "past");
            player.WaitUntil(
                () =>
                {
                    // Checked on each poll while waiting, not just at the end. X = -24 fails at Z
                    // = 5 but not at Z = -5.
                    Assert.False(
                        MathF.Abs(ball.Position.X) > 23 && ball.Position.Z > 0,
                        $"The ball is through the net, at {ball.Position}."
                    );
                    return begun > number;
                },
                seconds: 5,
                frame
            );
        }
    }
}
