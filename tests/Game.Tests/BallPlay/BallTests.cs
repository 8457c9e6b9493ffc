/*
 * Throws a ball in a small scene and follows it frame by frame, without a window or a match. A
 * flight is prepared by setting the position and then one or more destinations, each with the
 * seconds to reach it, and begins with Throw or FakeThrow; the host's clock then moves it. The
 * tests compare the ball's way with those destinations, with the prediction and with the traced
 * line. Each test has its own host and ball, because xUnit makes a new instance of the class for
 * each.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Tests.BallPlay;

public class BallTests
{
    static readonly Vector3 hand = new(4, 21, -85);
    static readonly Vector3 pitch = new(0, 0, 55);
    static readonly Vector3 stumps = new(0, 5, 100);

    readonly Host host = new(new());
    readonly Ball ball;

    public BallTests()
    {
        // The scene has to be registered before it can be loaded, and a frame of no length runs
        // before the ball is looked up.
        host.Scenes.Register(new("Test", scene => scene.Add("ball").Add<Ball>().Object.Add<BallLook>()));
        host.Scenes.Load("Test");
        host.Frame(0);
        ball = host.Scenes.Find<Ball>()!;
    }

    [Theory]
    [InlineData(0.85f)] // as fast as anybody bowls
    [InlineData(1.4f)]
    public void A_delivery_pitches_where_it_was_aimed_goes_on_to_its_target_and_then_flies_by_itself(float seconds)
    {
        Vector3? landed = null;
        // Keeps only the first bounce; later ones leave the value alone.
        ball.Pitched += () => landed ??= ball.Position;
        Bowl(seconds);
        float nearest = float.MaxValue;
        // Runs 0.05 s longer than the delivery, so that the moment nearest to the stumps is surely
        // among the frames.
        for (float passed = 0; passed < seconds + 0.05f; passed += 0.01f)
        {
            host.Frame(0.01f);
            nearest = MathF.Min(nearest, Vector3.Distance(ball.Position, stumps));
        }
        // At 0.85 s the ball covers the 140 units to the pitch in 0.612 s, about 2.3 in each
        // frame, so the limit of 2.5 allows for little more than one frame.
        Assert.True(landed is { } place && Vector3.Distance(place, pitch) < 2.5f, $"pitched at {landed}");
        Assert.True(nearest < 2.5f, $"missed its target by {nearest}");
        Assert.Equal(1, ball.GroundPitchCount);

        // After its last destination nothing guides the ball any more, yet it must go on by more
        // than 10 units in the next 0.1 s.
        float z = ball.Position.Z;
        host.Advance(0.1f);
        Assert.True(ball.Position.Z > z + 10);
    }

    [Fact]
    public void A_second_ball_flies_beside_the_first_and_leaves_it_in_play()
    {
        var inPlay = host.Physics.Ball;
        var second = host.Scenes.Add("second ball").Add<Ball>();
        // Both balls get the same start, destination and time, so their positions must agree
        // exactly later on.
        foreach (var thrown in new[] { ball, second })
        {
            thrown.SetPosition(hand);
            thrown.SetDestination(pitch, 1);
            thrown.Throw(PlayerType.Batsman);
        }
        host.Advance(1.1f);
        Assert.Equal(1, ball.GroundPitchCount);
        Assert.Equal(ball.Position, second.Position);
        // The destroyed ball stays where it was while the first flies on, and the physics must
        // still hold the first as the ball in play.
        second.Object.Destroy();
        host.Advance(0.1f);
        Assert.Same(inPlay, host.Physics.Ball);
        Assert.True(ball.Position.Z > second.Position.Z);
    }

    [Fact]
    public void A_throw_with_a_bounce_meets_the_bounce_point_and_the_stumps()
    {
        ball.SetPosition(new(300, 15, 0));
        // Destinations are reached one after the other, each time counting from the one before:
        // the bounce after 0.9 s, the stumps at 1.15 s. The 120 frames below last 1.2 s and so
        // cover both.
        ball.AddDestination(new(60, 0, 0), 0.9f);
        ball.AddDestination(new(0, 4, 0), 0.25f);
        ball.Throw(PlayerType.Fielder);
        float nearest = float.MaxValue;
        for (int i = 0; i < 120; i++)
        {
            host.Frame(0.01f);
            nearest = MathF.Min(nearest, Vector3.Distance(ball.Position, new(0, 4, 0)));
        }
        Assert.True(nearest < 3, $"missed the stumps by {nearest}");
    }

    [Fact]
    public void The_path_is_foretold_past_an_object_and_down_to_the_catching_hands()
    {
        Bowl(1);
        // At an even speed the ball needs 0.72 s to the pitch and 33/45 of 0.28 s from there to z
        // = 88, about 0.93 s in all, which lies within the range below.
        var passing = ball.Prediction.GetBallTargetPosition(new(0, 5, 88), 25, out float time);
        Assert.Equal(88, passing.Z, 5f);
        Assert.InRange(time, 0.85f, 0.97f);

        Vector3 landing = default;
        Vector3 catching = default;
        ball.Stop();
        ball.SetPosition(new(0, 6, 90));
        ball.SetDestination(new(300, 0, 0), 2.5f);
        ball.Reset();
        ball.Throw(PlayerType.Batsman);
        // Asked right after the throw, before any frame has passed, so both places are foretold
        // and not observed. The catching place comes back short of the landing and with a height
        // of 0.
        ball.Prediction.PredictBallLandingPosition(ref landing, ref catching, 15);
        Assert.Equal(300, landing.X, 2f);
        Assert.InRange(catching.X, 270, 299);
        Assert.Equal(0, catching.Y);
    }

    [Fact]
    public void A_traced_ball_draws_its_way_and_stops_at_the_plane()
    {
        int reached = 0;
        var line = new Trail();
        ball.Trace.SetTraceRouteRenderer(line);
        // The end point and the line are set before the ball is bowled, and tracing is switched on
        // after it. The counter shows that the callback runs exactly once.
        ball.Trace.SetTraceRouteEndPoint(new(0, 0, 100, 180), () => reached++);
        Bowl(1);
        ball.Trace.EnableTraceRoute(true);
        // Longer than the flight of 1 s, so a ball that wasn't stopped would have gone past the
        // plane.
        host.Advance(1.5f);
        Assert.Equal((1, true), (reached, ball.IsStopped));
        Assert.Equal(100, ball.Position.Z, 0.01f);
        Assert.Equal(hand, line.Points[0]);
        Assert.Equal(ball.Position, line.Points[^1]);
        // Neighbouring points must lie close together, or the drawn way would show gaps or
        // corners.
        Assert.True(line.Points.Zip(line.Points.Skip(1)).All(pair => Vector3.Distance(pair.First, pair.Second) < 12));
    }

    [Theory]
    [InlineData(GameData.QUICK_MATCH, GameData.TIME_NIGHT, "", BallColour.White)]
    [InlineData(GameData.TEST, GameData.TIME_DAY, "", BallColour.Red)]
    [InlineData(GameData.TEST, GameData.TIME_NIGHT_OVERCAST, "", BallColour.Pink)]
    [InlineData(GameData.NET_PRACTICE, GameData.TIME_NIGHT, "", BallColour.Red)]
    [InlineData(GameData.MY_CAREER_MATCH, GameData.TIME_NIGHT, "STREET", BallColour.Red)]
    [InlineData(GameData.MY_CAREER_MATCH, GameData.TIME_NIGHT, "SCHOOL", BallColour.Pink)]
    [InlineData(GameData.MY_CAREER_MATCH, GameData.TIME_NIGHT, "CLUB", BallColour.White)]
    public void The_match_and_its_hour_choose_the_colour(int format, int time, string team, BallColour colour)
    {
        // The settings are written before the scene is loaded again, so that a new BallLook comes
        // up with them. It is looked up afresh, as the field still holds the ball of the first
        // scene.
        host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, format);
        host.Preferences.Set(GameData.PREFS_MATCH_TIME, time);
        host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, team);
        host.Scenes.Load("Test");
        host.Frame(0);
        Assert.Equal(colour, host.Scenes.Find<BallLook>()!.Colour);
    }

    [Fact]
    public void A_held_ball_goes_where_the_hand_goes()
    {
        // Half a second passes after the last Follow, and the ball must not have moved at all:
        // neither gravity nor an old flight may act on a held ball.
        ball.Hold();
        ball.Follow(new(7, 12, 3));
        host.Advance(0.5f);
        Assert.Equal(new Vector3(7, 12, 3), ball.Position);
    }

    /// <summary>
    /// Bowls from the hand by way of the pitch to the stumps. The shares of 0.72 and 0.28 add up to
    /// the given seconds. Reset comes after the destinations and has to leave them in place, as the
    /// throw still needs them.
    /// </summary>
    void Bowl(float seconds)
    {
        ball.SetPosition(hand);
        ball.AddDestination(pitch, seconds * 0.72f);
        ball.AddDestination(stumps, seconds * 0.28f);
        ball.Reset();
        ball.FakeThrow(PlayerType.Bowler);
    }
}
