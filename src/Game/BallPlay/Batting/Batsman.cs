using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>One of the two batsmen: waits in his stance, meets the ball, runs, and wears his team's kit.</summary>
public sealed partial class Batsman : Component, IBatsman
{
    BattingController batting = null!;
    BatsmanManners manners = null!;
    MotionLibrary motions = null!;
    Actor actor = null!;
    Ball ball = null!;
    DelayedCall? bowledLook;

    /// <summary>The computer inside him.</summary>
    public IAIBatsman AI { get; private set; } = null!;

    public State CurrentState { get; private set; }

    /// <summary>Where the ball may strike him: off once it has passed.</summary>
    BodyHitDetector[] bodyHitDetectors = [];

    protected override void OnCreate()
    {
        batting = Host.Scenes.Find<BattingController>()!;
        ball = Host.Scenes.Find<Ball>()!;
        actor = Object.Get<Actor>()!;
        AI = Object.Get<IAIBatsman>() ?? new IAIBatsman.Silent();
        bodyHitDetectors = [.. Object.Components.OfType<BodyHitDetector>()];
        motions = Motions.Of(Host);
        manners = new BatsmanManners(Host);
        matchDifficulty = Host.Preferences.Get(GameData.PREFS_MATCH_DIFFICULTY, 1);
        Host.Preferences.Set(GameData.PREFS_BATKIT_ID, 0);
        actor.Motion.Happened += MotionHappened;
        ListShots();
    }

    protected override void OnFrame()
    {
        if (CurrentState == State.Run)
            RunStep();
        else if (IsStriker && ballPlayed)
            RegainGround();
        if (IsStriker && isBallDelivered)
            LeaveBall();
        else if (IsStriker)
            ShuffleStep();
        // The body is drawn at the end of the frame, and has to be fitted to the ball before.
        if (actor.Body != null)
            _ = Pose;
    }

    protected override void OnPhysicsStep()
    {
        if (Selected?.animation != actor.Motion.Current)
            fit.End();
        Object.Position += Vector3.Transform(fit.Walk(actor.Motion.Time), Object.Rotation);
    }

    // What he hears.

    public void BowlerDecidedBallPitchAndDirection(Vector3 pitch, Vector3 target, BallLength ballLength, bool freeHit) =>
        AI.BowlerDecidedBallPitchAndDirection(ball, pitch, target, ballLength, freeHit);

    public void BallDelivered(bool noball)
    {
        isBallDelivered = true;
        Move(SwipeController.Touch.End);
        AI.BallDelivered(noball);
    }

    /// <summary>The ball is past him or gone from his bat.</summary>
    public void BallFaced()
    {
        EnableHitDetectors(false);
        if (IsNonStriker || ballPlayed || ballLeft || bodyHit)
            return;
        Leave(0);
    }

    /// <summary>The ball has struck him.</summary>
    public void BodyHit(BodyPart bodyPart, Vector3 hitPosition)
    {
        bodyHit = true;
        EndShot();
        if (bodyPart != BodyPart.Leg)
            Play(bodyPart == BodyPart.Head ? "hurt_head" : "hurt_body", 0.1f);
        EnableHitDetectors(false);
        AI.BatsmanHurt();
        batting.BatsmanHitByBall(this, ball, bodyPart, hitPosition);
    }

    /// <summary>His stumps are broken behind him. He looks round when his stroke is over.</summary>
    public void Bowled() => bowledLook = After(0.35f, () => Play("bowled", 0.45f));

    /// <summary>He is out. Who is running first comes to a stop.</summary>
    public void Wicket()
    {
        AI.Wicket();
        if (CurrentState == State.Run)
            wicket = true;
        else
            CurrentState = State.Out;
    }

    public void EnableHitDetectors(bool enable)
    {
        foreach (var detector in bodyHitDetectors)
            detector.Enable(enable);
    }

    // How he moves.

    /// <summary>Starts one of the motions for something. Where the game has none, he goes on as he is.</summary>
    void Play(string what, float fade = 0) => PlayMotion(manners.Motion(what), fade);

    void PlayMotion(string motion, float fade)
    {
        EndShot();
        if (motions.Has(motion))
            actor.Motion.Play(motion, fade);
        else
            Host.Log.Warn($"A batsman can't move: there is no motion \"{motion}\".");
    }
}
