using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Cuts one replay by its script: places the camera, sets the speed and knows when it is over.</summary>
sealed class ReplayDirector
{
    /// <summary>Seconds of the run-up that go by behind the curtain.</summary>
    public const float OpeningTime = 1;

    const float LastOfThrow = 0.8f;

    readonly ReplayScript script;
    readonly ReplayCamera camera;
    readonly ThrowInset inset;
    readonly Recording recording;
    readonly Queue<(float Time, ReplayScript.ReplayCue Cue)> cues;
    readonly bool usesLowerEnd;
    readonly bool usesRightSide;
    readonly CameraPose fromRope;
    bool followsBall;

    /// <param name="timeOf">When each moment came, in seconds since the run-up began.</param>
    public ReplayDirector(
        ReplayScript script,
        ReplayCamera camera,
        ThrowInset inset,
        Recording recording,
        Func<BallMoment, float> timeOf,
        BowlingSide side,
        StumpLocation brokenEnd
    )
    {
        this.script = script;
        this.camera = camera;
        this.inset = inset;
        this.recording = recording;
        Vector3? hit = script.PastHitterTo is { } there ? recording.BallAt(timeOf(there.Moment) + there.Seconds) : null;
        var timed = CuesFor(hit).Select(cue => (Time: timeOf(cue.At.Moment) + cue.At.Seconds, Cue: cue));
        cues = new(timed.Prepend((OpeningTime, new(default, script.OpeningScale))).OrderBy(static cue => cue.Item1));
        EndTime = timeOf(script.End.Moment) + script.End.Seconds;
        usesLowerEnd = script.LooksAtBrokenWicket && brokenEnd == StumpLocation.Lower;
        // The fielder who breaks a wicket stands behind it, as seen from the throw: from that side he hides nothing.
        usesRightSide = script.LooksAtBrokenWicket && recording.BallAt(timeOf(BallMoment.StumpHit) - LastOfThrow).X > 0;

        followsBall = script.Fov == null;
        fromRope = ComesOver(script.Pose, recording.BallAt(timeOf(script.End.Moment))) ? script.FromOtherEnd ?? script.Pose : script.Pose;
        if (side == BowlingSide.Right)
            fromRope = fromRope.OtherSide;
        if (hit == null)
        {
            camera.FocusTarget(fromRope, script.Fov ?? camera.Eye.FieldOfView);
            return;
        }
        recording.HideLegUmpire();
        camera.FocusTarget(PastHitter.Of(hit.Value), PastHitter.NearFov);
        camera.Fov = (PastHitter.NearFov, PastHitter.FarFov);
        camera.Companion = PastHitter.Batsman;
    }

    public float EndTime { get; }

    /// <summary>The speed that it asks for; none before its first word on that.</summary>
    public float? Scale { get; private set; }

    /// <param name="time">Where the recording is.</param>
    /// <param name="seconds">How far it has come since the last frame.</param>
    public void FocusCamera(float time, float seconds)
    {
        var ball = recording.BallAt(time);
        while (cues.TryPeek(out var next) && next.Time <= time)
            Give(cues.Dequeue().Cue, ball);
        if (followsBall)
            camera.FocusTarget(ball, seconds);
        inset.Follow(ball, seconds, camera.Eye);
    }

    public void Show(Ui ui) => inset.Show(ui, ReplayFrame.PictureIn(ui));

    public void End() => inset.End();

    static bool ComesOver(CameraPose pose, Vector3 end)
    {
        const float nearest = 130;
        return (end.Z - pose.Position.Z) * MathF.Sign(pose.Target.Z - pose.Position.Z) < nearest;
    }

    IEnumerable<ReplayScript.ReplayCue> CuesFor(Vector3? hit) =>
        hit is { } end && PastHitter.LosesAfter(end) is { } seconds
            ? script.Cues.Prepend(new(new(BallMoment.Played, seconds), IsFromRope: true))
            : script.Cues;

    void Give(ReplayScript.ReplayCue cue, Vector3 ball)
    {
        Scale = cue.Scale ?? Scale;
        if (cue.IsFromRope)
            camera.FocusTarget(fromRope with { Target = ball }, camera.Eye.FieldOfView);
        camera.Closeness = cue.Closeness;
        if (cue.HidesUmpires)
            recording.HideUmpires();
        if (cue.Pose is not { } pose)
            return;
        if (script.LooksAtBrokenWicket)
            inset.Begin(camera.Eye);
        followsBall = false;
        pose = usesLowerEnd ? pose.OtherEnd : pose;
        camera.FocusTarget(usesRightSide ? pose.OtherSide : pose, cue.Fov);
    }
}
