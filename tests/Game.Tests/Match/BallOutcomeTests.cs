/*
 * Plays scripted balls on a MatchGround and checks the umpire's signals, the score, and the
 * comments and celebrations that Onlookers has gathered. A test hands Bowl a script in which
 * ScriptedPlay is told step by step what ball, batsmen and fielders do, and the results are read
 * once Bowl has returned. A script starts with Deliver, and the order of its later steps matters:
 * a run before the wicket breaks can count, one after it does not. Score, signals and free hits
 * carry over from ball to ball within a test, which is how streaks are built.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Input;
using static Zorvanta.Game.Umpiring.Umpire.Signal;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Tests.Match;

public sealed class BallOutcomeTests : IDisposable
{
    /// <summary>
    /// Twenty overs leave room for the longest test, which bowls 36 balls that count.
    /// </summary>
    readonly MatchGround ground = new(20, saves: false);
    /// <summary>
    /// Looked up anew at each use; the scene must hold an Onlookers, or the first access to a
    /// member throws.
    /// </summary>
    Onlookers Seen => ground.Host.Scenes.Find<Onlookers>()!;

    /// <summary>
    /// xUnit calls this after every test case, so each row of a theory has a ground of its own.
    /// </summary>
    public void Dispose() => ground.Dispose();

    /// <summary>
    /// Balls, what the umpire signals, and the score after them with whoever faces the next ball. P1 and P2 have opened, and P3 is the next
    /// man in.
    /// </summary>
    public static TheoryData<string, Action<ScriptedPlay>, Signal[], string> Balls =>
        new()
        {
            {
                "a four off a no-ball",
                play =>
                {
                    // One for the no-ball and four for the boundary make 5, and the ball is not
                    // counted in the over. The boundary is signalled before the no-ball.
                    play.Deliver(noball: true);
                    play.Hit();
                    play.Boundary();
                },
                [Umpire.Signal.Boundary, NoBallFreeHit],
                "5-0 (0.0) P1"
            },
            {
                "a wide to the rope",
                play =>
                {
                    // Again 1 + 4 = 5 with no ball counted, but here the wide is signalled before
                    // the boundary.
                    play.Deliver();
                    play.PassWide();
                    play.Bounce();
                    play.Boundary();
                },
                [Wide, Umpire.Signal.Boundary],
                "5-0 (0.0) P1"
            },
            {
                "byes to the rope",
                play =>
                {
                    // Byes leave the ball a good one, so the over moves on to 0.1. Four is an even
                    // number, so P1 keeps the strike.
                    play.Deliver();
                    play.Pass();
                    play.Bounce();
                    play.Boundary();
                },
                [Bye, Umpire.Signal.Boundary],
                "4-0 (0.1) P1"
            },
            {
                "a run off a wide",
                play =>
                {
                    // One for the wide and one for the run make 2. The batsmen have changed ends,
                    // so P2 faces although no ball was counted.
                    play.Deliver();
                    play.PassWide();
                    play.Run(1);
                    play.Gather(play.Keeper());
                },
                [Wide, Bye],
                "2-0 (0.0) P2"
            },
            {
                "a wide",
                play =>
                {
                    play.Deliver();
                    play.PassWide();
                    play.Gather(play.Keeper());
                },
                [Wide],
                "1-0 (0.0) P1"
            },
            {
                "a bye",
                play =>
                {
                    play.Deliver();
                    play.Pass();
                    play.Run(1);
                    play.Gather(play.Keeper());
                },
                [Bye],
                "1-0 (0.1) P2"
            },
            {
                "a bye after a miss",
                play =>
                {
                    // An unconnected stroke does not touch the ball, so the run is still signalled
                    // as a bye and not taken as one off the bat.
                    play.Deliver();
                    play.Edge(Shot.Unconnected);
                    play.Pass();
                    play.Run(1);
                    play.Gather(play.Keeper());
                },
                [Bye],
                "1-0 (0.1) P2"
            },
            {
                "a single",
                play =>
                {
                    // Runs off the bat that stay inside the rope call for no signal, hence the
                    // empty list.
                    play.Deliver();
                    play.Hit();
                    play.Run(1);
                    play.Return();
                },
                [],
                "1-0 (0.1) P2"
            },
            { "a catch", play => Catch(play), [Out], "0-1 (0.1) P3" },
            { "a catch after they have crossed", play => Catch(play, crossedBefore: 1), [Out], "0-1 (0.1) P2" },
            { "a catch after they have crossed twice", play => Catch(play, crossedBefore: 2), [Out], "0-1 (0.1) P3" },
            {
                "bowled, and they have crossed",
                play =>
                {
                    // The wicket is broken before the run, so the run neither scores nor changes
                    // the ends, and the new man P3 faces.
                    play.Deliver();
                    play.BreakWicket();
                    play.Run(1);
                },
                [Out],
                "0-1 (0.1) P3"
            },
            { "stumped", play => Stump(play), [Out], "0-1 (0.1) P3" },
            { "stumped off a wide", play => Stump(play, isWide: true), [Out, Wide], "1-1 (0.0) P3" },
            { "out of his ground off a no-ball", play => Stump(play, noball: true), [Out, NoBallFreeHit], "1-1 (0.0) P3" },
            { "a run-out on the second run", play => RunOut(play), [Out], "1-1 (0.1) P3" },
            { "a run-out off a no-ball", play => RunOut(play, noball: true), [Out, NoBallFreeHit], "2-1 (0.0) P3" },
            { "a throw that comes late", play => RunOut(play, isHome: true), [NotOut], "1-0 (0.1) P2" },
        };

    [Theory]
    [MemberData(nameof(Balls))]
    public void The_umpire_signals_what_happened_and_the_card_counts_it(
        string ball,
        Action<ScriptedPlay> bowl,
        Signal[] signals,
        string scoreAndStriker
    )
    {
        Bowl(bowl);
        // SequenceEqual compares the order of the signals as well as their number; the message
        // names the ball and what was signalled instead.
        Assert.True(signals.SequenceEqual(Seen.Signals), $"{ball}: {string.Join(", ", Seen.Signals)}");
        var score = ground.Score.GetScore();
        // The striker is read after the ball is over, so he is the one who faces the next ball.
        Assert.Equal(scoreAndStriker, $"{score.RunsTaken}-{score.Wickets} ({score.Overs}.{score.Balls}) {score.Striker.name}");
    }

    [Fact]
    public void Whoever_has_seen_enough_of_a_ball_presses_on()
    {
        // The same single is bowled twice, and the second time the presses must save at least one
        // second.
        double watched = SecondsOf(Single);
        double skipped = SecondsOf(play =>
        {
            Single(play);
            // The presses come after the return, so what they shorten is the time that follows the
            // action.
            for (int press = 0; press < 5; press++)
                ground.Host.Ui.Hands.Press(Key.Enter);
        });
        Assert.InRange(skipped, 0, watched - 1);

        static void Single(ScriptedPlay play)
        {
            play.Deliver();
            play.Hit();
            play.Run(1);
            play.Return();
        }

        double SecondsOf(Action<ScriptedPlay> ball)
        {
            double start = 0;
            Bowl(play =>
            {
                // The start is taken inside the script, which leaves out whatever time passes
                // before the delivery.
                start = ground.Host.Time.Now;
                ball(play);
            });
            return ground.Host.Time.Now - start;
        }
    }

    [Fact]
    public void A_press_ends_a_ball_that_is_only_on_its_way_back()
    {
        double thrown = 0;
        Bowl(play =>
        {
            play.Deliver();
            play.Hit();
            play.Run(1);
            play.Gather(play.Fielder(3, isDeep: true));
            // Taken when the deep fielder has the ball. The ball must be over within half a second
            // of the press, and the run already completed must still count.
            thrown = ground.Host.Time.Now;
            ground.Host.Ui.Hands.Press(Key.Enter);
        });
        Assert.InRange(ground.Host.Time.Now - thrown, 0, 0.5);
        Assert.Equal(1, ground.Score.RunsTaken);
    }

    [Fact]
    public void A_free_hit_lasts_until_a_good_ball_has_been_bowled()
    {
        // The no-ball earns the free hit, and the wide after it does not use it up. The third ball
        // is good and breaks the wicket, but the batsman stays in.
        Bowl(play =>
        {
            play.Deliver(noball: true);
            play.Pass();
            play.Gather(play.Keeper());
        });
        Bowl(play =>
        {
            play.Deliver();
            play.PassWide();
            play.Gather(play.Keeper());
        });
        Bowl(play =>
        {
            play.Deliver();
            play.BreakWicket();
        });
        // One run each for the no-ball and the wide make 2, and only the third ball is counted.
        Assert.Equal((0, 2, 1), (ground.Score.Wickets, ground.Score.RunsTaken, ground.Score.BallsComplete));
        // The free hit is spent by now, so the same script takes a wicket.
        Bowl(play =>
        {
            play.Deliver();
            play.BreakWicket();
        });
        Assert.Equal((1, 2), (ground.Score.Wickets, ground.Score.BallsComplete));
    }

    [Fact]
    public void Three_sixes_in_a_row_are_worth_a_word()
    {
        for (int ball = 0; ball < 3; ball++)
            Bowl(play =>
            {
                play.Deliver();
                play.Hit(Shot.Six_Level_5, inTheAir: true);
                play.Boundary();
            });
        Assert.Single(Seen.Comments, Comment.HatrickSixers);
        Assert.Equal(3, ground.Host.Preferences.Get(GameData.QM_SIX_COUNT, 0));
    }

    [Fact]
    public void A_third_wicket_in_a_row_is_celebrated_and_so_is_a_fourth()
    {
        BowlOut(batsmen: 2);
        Assert.Empty(Seen.Celebrations);
        // Wickets three and four each end a row of at least three, so each brings a celebration of
        // its own.
        BowlOut(batsmen: 2);
        Assert.Equal(["Hat-trick", "Hat-trick"], Seen.Celebrations);
    }

    [Fact]
    public void A_run_out_breaks_a_row_of_wickets()
    {
        // Five wickets fall on five balls, but the run-out in the middle leaves rows of two on
        // either side, and neither reaches three.
        BowlOut(batsmen: 2);
        Bowl(play => RunOut(play));
        BowlOut(batsmen: 2);
        Assert.Empty(Seen.Celebrations);
    }

    [Fact]
    public void A_streak_is_told_once_whatever_comes_after_it()
    {
        for (int ball = 0; ball < 3; ball++)
            Bowl(play =>
            {
                play.Deliver();
                play.Hit(Shot.Defense_Level_1);
                play.Return();
            });
        Assert.Single(Seen.Comments, Comment.HatrickDotBall);
        // Three balls pass the bat and three break the wicket, so the hat-trick comes with the
        // last of the six.
        for (int ball = 0; ball < 6; ball++)
            Bowl(play =>
            {
                play.Deliver();
                if (ball < 3)
                    play.Pass();
                else
                    play.BreakWicket();
                play.Gather(play.Keeper());
            });
        // A wide to the rope brings runs without a counted ball. The row of three wickets still
        // stands at that moment and must not be celebrated again.
        Bowl(play =>
        {
            play.Deliver();
            play.PassWide();
            play.Bounce();
            play.Boundary();
        });
        Assert.Single(Seen.Celebrations, "Hat-trick");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_run_that_is_completed_after_the_striker_is_bowled_counts_nothing(bool playsOn)
    {
        Bowl(play =>
        {
            play.Deliver();
            // Playing on puts a touch of the bat before the broken wicket; the run that follows
            // must count nothing either way.
            if (playsOn)
                play.Edge(Shot.InsideEdgeBowled);
            play.BreakWicket();
            play.Run(1);
        });
        Assert.Equal((0, 1, 1), (ground.Score.RunsTaken, ground.Score.Wickets, ground.Score.BallsComplete));
    }

    [Fact]
    public void A_fielder_who_had_the_ball_twice_is_named_once()
    {
        Bowl(play =>
        {
            play.Deliver();
            play.Hit();
            // The batsmen are under way but complete no run, so one of them can be caught out of
            // his ground.
            play.Batting.SetOff();
            play.Gather(play.Fielder(4));
            play.OverThrow();
            play.Gather(play.Fielder(4));
            // Not home and far from the crease when the wicket breaks, which makes it a run-out.
            // The same fielder gathered twice, yet P25 must stand only once in the text.
            play.Batting.IsHomeAtStriker = false;
            play.Batting.CreaseDistance = 900;
            play.BreakWicket();
        });
        Assert.Equal("RUNOUT P25", ground.Score.GetBatsmenScore().Values.Single(card => card.isOut).wicketBy);
    }

    [Fact]
    public void Every_fifty_and_hundred_is_celebrated_once()
    {
        // Sixes keep the strike within an over and the ends change after it, so each batsman gets
        // every other over. His first over brings 36, the third ball of his second 54, the fifth
        // of his third 102, and he finishes on 108.
        for (int ball = 0; ball < 36; ball++)
            Bowl(play =>
            {
                play.Deliver();
                play.Hit(Shot.Six_Level_5, inTheAir: true);
                play.Boundary();
            });
        Assert.Equal(["Half 54", "Half 54", "Full 102", "Full 102"], Seen.Celebrations);
        // A hundred takes the place of the fifty on the card, so fifties is back at 0.
        Assert.All(ground.Score.GetTopScorers("IND").Take(2), card =>
            Assert.Equal((108, 18, 1, 0), (card.runs, card.sixes, card.hundreds, card.fifties))
        );
    }

    [Fact]
    public void A_review_that_finds_no_edge_saves_the_batsman_and_forgets_the_wicket()
    {
        bool isReviewed = false;
        // Not every nick is reviewed, so up to twenty are bowled. On each, the wickets must rise
        // by one if Out is among the signals and stay as they were if not.
        for (int ball = 0; ball < 20; ball++)
        {
            int wickets = ground.Score.Wickets;
            // Signals pile up from ball to ball, so they are emptied to leave only those of the
            // next one.
            Seen.Signals.Clear();
            Bowl(play =>
            {
                play.Deliver();
                play.Edge(Shot.Nick);
                play.Gather(play.Keeper());
            });
            Assert.Equal(Seen.Signals.Contains(Out) ? wickets + 1 : wickets, ground.Score.Wickets);
            isReviewed |= Seen.Signals.Contains(Umpire.Signal.Replay);
            // Nine are out by now, and one more wicket would end the innings.
            if (ground.Score.Wickets > 8)
                break;
        }
        // Without a single review among the balls the checks above would prove nothing about
        // reviews.
        Assert.True(isReviewed);
    }

    /// <summary>
    /// The runs completed before the catch do not score, but they decide who faces: after one
    /// crossing it is P2, after none or two the new man P3.
    /// </summary>
    static void Catch(ScriptedPlay play, int crossedBefore = 0)
    {
        play.Deliver();
        play.Hit(inTheAir: true);
        play.Run(crossedBefore);
        play.Gather(play.Fielder(4));
    }

    static void Stump(ScriptedPlay play, bool isWide = false, bool noball = false)
    {
        play.Deliver(noball);
        if (isWide)
            play.PassWide();
        else
            play.Pass();
        // The batsman must be out of his ground before the keeper gathers, because the wicket is
        // broken from the keeper's AtStumps.
        play.Batting.IsHomeAtStriker = false;
        play.Batting.CreaseDistance = 50;
        play.Gather(play.Keeper() with { AtStumps = () => play.BreakWicket() });
    }

    static void RunOut(ScriptedPlay play, bool noball = false, bool isHome = false)
    {
        play.Deliver(noball);
        play.Hit();
        play.Run(1);
        // The first run is complete and counts; this starts the second, on which the throw comes
        // in. If isHome is set he has made his ground, and the score stays at the one run.
        play.Batting.SetOff();
        play.Gather(play.Fielder(4, isDeep: true));
        play.Batting.IsHomeAtStriker = isHome;
        play.Batting.CreaseDistance = 100;
        play.BreakWicket();
    }

    /// <summary>
    /// The wicket is broken straight after the delivery, so each man is bowled, which adds to a row
    /// of wickets where a run-out would break it.
    /// </summary>
    void BowlOut(int batsmen)
    {
        for (int i = 0; i < batsmen; i++)
            Bowl(play =>
            {
                play.Deliver();
                play.BreakWicket();
            });
    }

    void Bowl(Action<ScriptedPlay> ball) => ground.Bowl(ball);
}
