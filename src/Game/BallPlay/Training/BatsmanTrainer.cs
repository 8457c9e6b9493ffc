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

/// <summary>A developer's tool: plays every shot's motion in turn, to measure the timing table or to try it against a ball.</summary>
sealed class BatsmanTrainer : Component
{
    public enum Action
    {
        None,

        /// <summary>Measures the table, and writes it to the data folder.</summary>
        Predict,

        /// <summary>Shoots a ball at every motion's contact point, and plays the motion against it.</summary>
        AutoTrial,

        /// <summary>The same by hand: space shoots, a click plays.</summary>
        ManualTrial,
    }

    // How long the game all but stands still at the contact, in game time.
    const float Frozen = 0.01f;
    const float AutoFreeze = 0.02f;
    const float ManualFreeze = 0.1f;

    // Squared: how near the contact point the ball's way is looked for.
    const float SearchRange = 1000;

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
            Freeze(ManualFreeze, then: null);
        else if (Doing == Action.AutoTrial && ++animationsPointer < animations.Length)
            Freeze(AutoFreeze, TryNext);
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
        Time.Scale = Frozen;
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

    /// <summary>As in a match: waits until the bat has just the time that it needs, or hurries.</summary>
    void Play(string clip, float sinceShot)
    {
        Ball.Prediction.GetBallTargetPosition(GrabPoint, SearchRange, out float left);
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
