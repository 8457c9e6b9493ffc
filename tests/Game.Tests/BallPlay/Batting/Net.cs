/*
 * Builds a small scene with the batting side, a ball and the bowling scene, and lets tests play it
 * by hand. A test usually calls Ready, then Bowl, then SwipeWhen or its own input, and then Wait
 * or Advance to see what follows. Time passes only through Frame, which the other waiting methods
 * call, so nothing moves between two calls.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Training;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

/// <summary>Two batsmen, a ball, and a machine that bowls any ball.</summary>
sealed class Net
{
    const float FrameTime = 1 / 60f;

    readonly BowlingMachine machine;

    /// <summary>
    /// Difficulty is stored before the scene is loaded, and a frame of zero length passes before
    /// the controllers are used. Tests can add their own objects through addMore, which runs after
    /// the batting and bowling parts are in place.
    /// </summary>
    public Net(int difficulty = 2, int seed = 1, Action<Platform.Scenes.SceneDirector>? addMore = null, float shotStretch = 1.4f)
    {
        Host = new(new() { Seed = seed });
        machine = new BowlingMachine(Host);
        Host.Preferences.Set(GameData.PREFS_MATCH_DIFFICULTY, difficulty);
        Host.Scenes.Register(new("Net", scene =>
            {
                scene.Add("confidence").Add<SteadyConfidence>(meter => meter.ShotStretch = shotStretch);
                BattingSide.AddTo(scene);
                BowlingScene.AddTo(scene);
                addMore?.Invoke(scene);
                scene.Add("practice").Add<Coach>().Object.Add<EmptyGround>();
            }));
        Host.Scenes.Load("Net");
        Host.Frame(0);
        Batting.SetControlType(ControlType.Manual);
        Ready();
    }

    public Host Host { get; }
    public Ball Ball => Host.Scenes.Find<Ball>()!;
    public BattingController Batting => Host.Scenes.Find<BattingController>()!;
    public BattingControls Controls => Host.Scenes.Find<BattingControls>()!;
    /// <summary>
    /// Asked anew each time, so after a change of ends it gives the other man. Keep the batsman in
    /// a variable to follow one person.
    /// </summary>
    public Batsman Striker => Batting.GetStriker();

    /// <summary>
    /// Stops the old ball before the batsmen take their places, so it must be called before each
    /// new ball.
    /// </summary>
    public void Ready()
    {
        Ball.Stop();
        Batting.Ready();
        Batting.StartBatting();
    }

    /// <param name="line">Where the ball comes to the stumps, as x from the middle stump.</param>
    public void Bowl(BowlingType type, BallLength length, float line = -1.5f, float speed = 0.5f) =>
        machine.Bowl(Ball, Batting, type, length, line, speed);

    /// <summary>Waits for the right moment and swipes. Returns false if the ball has gone past.</summary>
    public bool SwipeWhen(ActionTime timing, float angle, bool isLoft = false)
    {
        Controls.LoftButton.IsOn = isLoft;
        // Tries for 120 frames, or 2 seconds. It also gives up at once when the angle, loft and
        // batting hand lead to no stroke.
        for (int frame = 0; frame < 120; frame++)
        {
            if (Striker.Strokes.GetPlayProperty(Batting.GetPlayType(angle, isLoft, Striker.IsLeftHand)) is not { } shot)
                return false;
            if (Striker.Strokes.GetActionTime(shot.hitTrigger.GrabPoint) == timing)
            {
                Batting.PlayShot(angle);
                return true;
            }
            Frame();
        }
        return false;
    }

    public void Wait(float seconds = 0.8f)
    {
        // Ends early as soon as the ball no longer counts as thrown by the bowler, as after a
        // strike.
        for (float passed = 0; passed < seconds && Ball.Thrower == PlayerType.Bowler; passed += FrameTime)
            Frame();
    }

    /// <summary>Plays one frame, as the window does 60 times a second.</summary>
    public void Frame(Action<Controls>? hands = null)
    {
        // The input frame begins before the hands act, so that their presses belong to the frame
        // played next.
        Host.Controls.BeginFrame();
        hands?.Invoke(Host.Controls);
        Host.Frame(FrameTime);
    }

    /// <summary>
    /// Unlike Wait, it runs for the full time whatever the ball does, rounded up to whole frames:
    /// 0.11 seconds makes 7.
    /// </summary>
    public void Advance(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += FrameTime)
            Frame();
    }
}
