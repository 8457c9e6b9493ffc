/*
 * Builds a small world for the bowling tests: a Host with one scene that holds the batting side,
 * the bowling side, a coach and a Witness. The constructor sets the preferences, loads the scene,
 * runs one frame and readies the stumps; a test then drives it through PlayUntil, or launches a
 * ball with Send. The properties look their object up in the scene at each call, so they hold
 * nothing themselves.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.BallPlay.Training;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.BallPlay;

/// <summary>A pitch with stumps and a bowler. The batsmen stay away until they are readied.</summary>
sealed class BowlingGround
{
    public BowlingGround(int seed = 1, params (string Key, int Value)[] preferences)
    {
        Host = new(new() { Seed = seed });
        // Set before the scene is loaded, so that objects which read a preference while they are
        // built already find it.
        foreach (var (key, value) in preferences)
            Host.Preferences.Set(key, value);
        Host.Scenes.Register(new("Bowling", scene =>
            {
                BattingSide.AddTo(scene);
                BowlingScene.AddTo(scene);
                scene.Add("practice").Add<Coach>().Object.Add<EmptyGround>();
                scene.Add("witness").Add<Witness>();
            }));
        Host.Scenes.Load("Bowling");
        // A frame of no length lets the host run once over the new scene without game time
        // passing.
        Host.Frame(0);
        Stumps.Ready();
    }

    public Host Host { get; }
    public Ball Ball => Host.Scenes.Find<Ball>()!;
    public Bowler Bowler => Host.Scenes.Find<Bowler>()!;
    public BowlingController Bowling => Host.Scenes.Find<BowlingController>()!;
    public StumpController Stumps => Host.Scenes.Find<StumpController>()!;
    public BallDetector Detector => Host.Scenes.Find<BallDetector>()!;
    public Witness Witness => Host.Scenes.Find<Witness>()!;
    public PitchIndicator Marker => Host.Scenes.Find<PitchIndicator>()!;

    /// <summary>Lets game time pass until this is true. Returns false if that takes longer than the seconds.</summary>
    public bool PlayUntil(Func<bool> holds, float seconds, float frame = 1 / 60f)
    {
        // The condition is tested before each frame and once more after the last, so one that
        // comes true in the final frame still counts. Three seconds at the normal frame are about
        // 180 frames.
        for (float passed = 0; passed < seconds; passed += frame)
        {
            if (holds())
                return true;
            Host.Controls.BeginFrame();
            Host.Frame(frame);
        }
        return holds();
    }

    /// <summary>Launches a ball as the bowler's hand does.</summary>
    public void Send(Bowling bowling, Vector3 pitch, Vector3 target, float speedRatio)
    {
        Stumps.Ready();
        Stumps.BallDelivered(Ball, noball: false);
        Ball.GroundPitchCount = 0;
        // Matches a real release from the left side: BowlerTests expects x near -5, y between 18
        // and 23 and z between -90 and -82.
        Ball.SetPosition(new(-5, 20, -86));
        bowling.SetSpeedRatio(speedRatio);
        bowling.Bowl(Ball, pitch, target);
        // Wipes what an earlier ball left, so that Passed speaks of this one.
        Witness.Forget();
    }
}
