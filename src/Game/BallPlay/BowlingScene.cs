/*
 * Puts together the objects of a delivery: ball, bowler, bowling side, stumps, rope and
 * confidence. AddTo is the one entry, and AddStumps builds the wicket at each end. Components that
 * work together sit on the same object or in the same scene, where they look each other up by
 * type, so moving one to another object can break such a search.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay;

/// <summary>Adds the ball, the bowling side, the stumps and everything that notices the ball to a scene.</summary>
static class BowlingScene
{
    /// <summary>The bowler's object is a fielder's as well. The fielding side finds it by its <see cref="Bowler"/>.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var ball = scene.Add("ball");
        ball.Add<Ball>();
        ball.Add<BallLook>();
        ball.Add<BallSounds>();
        ball.Add<BallIndicator>();
        var bowler = scene.Add("bowler");
        bowler.Add<Actor>();
        bowler.Add<Bowler>();
        bowler.Add<RunningFeet>();

        var bowling = scene.Add("bowling side");
        bowling.Add<BowlingController>();
        bowling.Add<DeliveryPlanner>();
        // Its OnCreate gets the BowlingController from its own object, so the two have to stay
        // together here.
        bowling.Add<PitchIndicator>();
        bowling.Add<PitchIndicatorLook>();
        bowling.Add<BowlingSpeedIndicator>();
        bowling.Add<SpeedMeterLook>();
        bowling.Add<BallSpeedLabel>();
        bowling.Add<ExtraCard>();
        // One child for each value of the enum, each with a controller that is told its side.
        foreach (var side in Enum.GetValues<BowlingSide>())
            bowling.AddChild($"{side} side of the wicket").Add<BowlingSideController>(controller => controller.Side = side);

        var stumps = scene.Add("stumps");
        stumps.Add<StumpController>();
        stumps.Add<BallDetector>();
        // The wickets mirror each other around the origin: Upper stands at plus Creases.Bowling on
        // z, Lower at minus the same distance.
        AddStumps(stumps, StumpLocation.Upper, Creases.Bowling);
        AddStumps(stumps, StumpLocation.Lower, -Creases.Bowling);
        var rope = scene.Add("rope");
        rope.Add<Boundary>();
        rope.Add<CrowdCatch>();

        var confidence = scene.Add("confidence");
        confidence.Add<ConfidenceMeter>();
        confidence.Add<ConfidenceMeterUI>();
    }

    static void AddStumps(SceneObject parent, StumpLocation location, float z)
    {
        var wicket = parent.AddChild($"{location} stumps");
        // Set on the parent of the pieces, so one z value places the whole wicket.
        wicket.Position = new(0, 0, z);
        wicket.Add<Stump>(stump => stump.Location = location);
        wicket.Add<StumpGlow>();
        WicketPieces.AddTo(wicket);
    }
}
