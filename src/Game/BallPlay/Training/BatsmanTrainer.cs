using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;
using Shot = Zorvanta.Game.BallPlay.Shots.BatsmanShotAnimationsXML.ShotDetails.Shot;

namespace Zorvanta.Game.BallPlay.Training;

/// <summary>
/// A developer's tool. It plays the motions of all shots one by one, to measure the timing table or to try it against a ball.
/// </summary>
sealed class BatsmanTrainer : Component
{
    public enum Action
    {
        None,

        Predict,

        /// <summary>Sends a ball to the contact point of each motion, and plays the motion so that they meet.</summary>
        AutoTrial,

        /// <summary>The same by hand: the space bar sends the ball, and a click plays the motion.</summary>
        ManualTrial,
    }

    // At the contact, time runs at the first rate for one of the other two, in seconds of game time.
    const float FrozenTimeScale = 0.01f;
    const float AutoFreezeSeconds = 0.02f;
    const float ManualFreezeSeconds = 0.1f;

    const float SearchSqrRange = 1000;

    readonly Trail line = new() { Width = 0.15f, Fades = false };
    BallShooter ballShooter = null!;
    Batsman batsman = null!;
    string[] animations = [];
    Dictionary<string, float> shotTimings = [];
    int animationsPointer;
    double ballShootTime;

    public Action Doing { get; private set; }

    MotionPlayer Motion => batsman.Body.Motion;
    bool HasClipsLeft => animationsPointer < animations.Length;
    string Clip => animations[animationsPointer];
    Vector3 GrabPoint => new HitTrigger(batsman, batsman.Body.ContactOf(Clip).Place).GrabPoint.Position;

    Ball Ball => field ??= Require<Ball>();

    public void Begin(Action action, Batsman striker)
    {
        Doing = action;
        batsman = striker;
        animationsPointer = 0;
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        Motion.Happened += AnimationClipFrame;
        shotTimings = action == Action.Predict ? [] : BatsmanShotAnimationsXML.LoadShotTimings(Host);
        if (action == Action.Predict)
            PlayNow(Clip, 1);
        else if (action == Action.AutoTrial)
            TryNext();
    }

    protected override void OnCreate()
    {
        ballShooter = new BallShooter(Ball);
        animations = [.. Require<BattingController>().Book.Motions.Values.SelectMany(static names => names).Distinct()];
    }

    protected override void OnSwitchedOn() => Host.View.Trails.Add(line);

    protected override void OnSwitchedOff() => Host.View.Trails.Remove(line);

    protected override void OnFrame()
    {
        if (Doing != Action.ManualTrial)
            return;
        if (Host.Controls.Keys.WasPressed(Key.Space))
        {
            Time.Scale = GameData.DEFAULT_TIME_SCALE;
            if (HasClipsLeft)
                Shoot();
            else
                Doing = Action.None;
        }
        else if (Host.Controls.Mouse.WasPressed(MouseButton.Left) && HasClipsLeft && !Ball.IsStopped)
        {
            Play(Clip, (float)(Time.Now - ballShootTime));
            animationsPointer++;
        }
    }

    void AnimationClipFrame(ClipEvent moment)
    {
        if (moment.Name != "contact")
            return;
        if (Doing == Action.Predict)
            Measured(Motion.Time);
        else if (Doing == Action.ManualTrial)
            Freeze(ManualFreezeSeconds, then: null);
        else if (Doing == Action.AutoTrial && ++animationsPointer < animations.Length)
            Freeze(AutoFreezeSeconds, TryNext);
        else
            Doing = Action.None;
    }

    void Measured(float seconds)
    {
        Host.Log.Note($"Animation:{Clip} Time:{seconds}");
        shotTimings[Clip] = seconds;
        if (++animationsPointer < animations.Length)
        {
            PlayNow(Clip, 1);
            return;
        }
        BatsmanShotAnimationsXML.SaveShotDetails(Host, new() { shots = [.. animations.Select(name => new Shot(name, shotTimings[name]))] });
        Doing = Action.None;
    }

    void Freeze(float seconds, System.Action? then)
    {
        Time.Scale = FrozenTimeScale;
        After(seconds, () =>
        {
            Time.Scale = GameData.DEFAULT_TIME_SCALE;
            then?.Invoke();
        });
    }

    void TryNext()
    {
        Shoot();
        Host.Log.Note($"GrabPoint:{Clip} is shot-time present:{shotTimings.ContainsKey(Clip)}");
        Play(Clip, sinceShot: 0);
    }

    void Shoot()
    {
        ballShooter.SetTarget(GrabPoint);
        ballShooter.FakeShoot();
        ballShooter.DrawPath(line, Host.Physics.Gravity);
        ballShootTime = Time.Now;
    }

    /// <summary>Plays a motion as a match does: it waits until the bat needs just the time that is left, or plays faster.</summary>
    void Play(string clip, float sinceShot)
    {
        Ball.Prediction.GetBallTargetPosition(GrabPoint, SearchSqrRange, out float left);
        left -= sinceShot;
        float needed = shotTimings.GetValueOrDefault(clip);
        if (needed < left)
            After(left - needed, () => PlayNow(clip, 1));
        else
            PlayNow(clip, StrokePlay.SwingSpeed(needed, left));
    }

    void PlayNow(string clip, float speed)
    {
        batsman.Body.PlayMotion(clip, fade: 0);
        Motion.Speed = speed;
    }
}
