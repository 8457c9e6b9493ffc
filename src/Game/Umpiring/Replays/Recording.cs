using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>The recording of the last ball, with a recorder for everybody and everything on the field.</summary>
sealed class Recording
{
    // The least time between two keys.
    const float LeastGapSeconds = 1 / 90f;

    // Longer than any ball takes.
    const float LongestSeconds = 45;

    readonly BallRecorder ball;
    readonly PersonRecorder[] umpires;
    readonly ObjectRecorder[] others;
    readonly SceneObject[] play;
    readonly PhysicsWorld physics;
    float lastFrame;

    public Recording(SceneDirector scene)
    {
        var (batting, fielding, stumps) = (
            scene.Require<BattingController>(),
            scene.Require<FielderController>(),
            scene.Require<StumpController>()
        );
        var umpire = scene.Require<Umpire>();
        SceneObject[] officials = [umpire.Object, umpire.LegUmpire!.Object];
        SceneObject[] fielders = [.. fielding.GetAllFielders().Select(static fielder => fielder.Object)];

        physics = umpire.Host.Physics;
        ball = new(scene.Require<Ball>());
        umpires = [.. officials.Select(RecorderOf)];
        Batsmen = [.. batting.Lineup.Both.Select(static batsman => RecorderOf(batsman.Object))];
        others =
        [
            .. umpires,
            .. Batsmen,
            .. fielders.Select(RecorderOf),
            new WicketRecorder(stumps.UpperStump),
            new WicketRecorder(stumps.LowerStump),
        ];
        play =
        [
            scene.Require<Ball>().Object,
            scene.Require<BowlingController>().Object,
            batting.Object,
            fielding.Object,
            stumps.Object,
            .. fielders,
            .. officials,
        ];

        static PersonRecorder RecorderOf(SceneObject person) => new(person.Require<Actor>());
    }

    public bool IsRunning { get; private set; }

    public IReadOnlyList<PersonRecorder> Batsmen { get; }

    public void Record()
    {
        IsRunning = true;
        lastFrame = -LeastGapSeconds;
        ball.Record();
        foreach (var recorder in others)
            recorder.Record();
    }

    public void Stop() => IsRunning = false;

    /// <summary>Records a flying ball in each physics step, since it may bounce or be hit between two frames.</summary>
    public void SampleStep(float time)
    {
        if (ball.IsFlying)
            ball.Sample(time);
    }

    /// <summary>Records the rest at the end of a frame, when every pose is as it is drawn.</summary>
    public void SampleFrame(float time)
    {
        if (time - lastFrame < LeastGapSeconds)
            return;
        IsRunning = time < LongestSeconds;
        lastFrame = time;
        if (!ball.IsFlying)
            ball.Sample(time);
        foreach (var recorder in others)
            recorder.Sample(time);
    }

    public void SuspendPlay(bool suspend)
    {
        physics.IsSuspended = suspend;
        foreach (var thing in play)
            Suspend(thing, suspend);
    }

    public Vector3 BallAt(float time) => ball.SightAt(time).Position;

    /// <summary>Where the ball flies or rolls off the bat. Null before the hit, and when somebody has it.</summary>
    public Vector3? HitBallAt(float time) =>
        ball.SightAt(time) is { IsStopped: false, Thrower: PlayerType.Batsman } sight ? sight.Position : null;

    public void HideUmpires()
    {
        foreach (var umpire in umpires)
            umpire.IsHidden = true;
    }

    public void PlayBack(float time)
    {
        ball.PlayBack(time);
        foreach (var recorder in others)
            recorder.PlayBack(time);
    }

    public void StopPlayBack()
    {
        ball.StopPlayBack();
        foreach (var recorder in others)
            recorder.StopPlayBack();
    }

    // The marks on the ground aren't stopped, because they leave the picture by themselves.
    static void Suspend(SceneObject thing, bool suspend)
    {
        foreach (var component in thing.Components)
            component.IsSuspended = suspend && component is not (BatsmanMarker or PitchIndicatorLook);
        foreach (var child in thing.Children)
            Suspend(child, suspend);
    }
}
