using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Cuts one replay by its script: places the camera, sets the speed and knows when it is over.</summary>
sealed class ReplayDirector
{
    /// <summary>Seconds of the run-up that go by behind the curtain.</summary>
    public const float OpeningTime = 1;

    // Seconds before a wicket breaks at which a throw is on its way to it.
    const float OnItsWay = 0.8f;

    readonly ReplayCamera camera;
    readonly Recording recording;
    readonly Queue<(float Time, ReplayScript.Cue Cue)> cues;
    readonly bool usesLowerEnd;
    readonly bool usesRightSide;
    bool followsBall;

    /// <param name="timeOf">When each moment came, in seconds since the run-up began.</param>
    public ReplayDirector(
        ReplayScript script,
        ReplayCamera camera,
        Recording recording,
        Func<BallMoment, float> timeOf,
        BowlingSide side,
        StumpLocation brokenEnd
    )
    {
        (this.camera, this.recording) = (camera, recording);
        var timed = script.Cues.Select(cue => (Time: TimeOf(cue.At), Cue: cue));
        cues = new(timed.Prepend((OpeningTime, new(default, script.OpeningScale))).OrderBy(static cue => cue.Item1));
        EndTime = TimeOf(script.End);
        usesLowerEnd = script.LooksAtBrokenWicket && brokenEnd == StumpLocation.Lower;
        // Whoever breaks a wicket stands beyond it as the throw comes: from the throw's side he hides nothing.
        usesRightSide = script.LooksAtBrokenWicket && recording.BallAt(timeOf(BallMoment.StumpHit) - OnItsWay).X > 0;

        followsBall = script.Fov == null;
        camera.FocusTarget(side == BowlingSide.Right ? script.Pose.OtherSide : script.Pose, script.Fov ?? camera.Eye.FieldOfView);

        float TimeOf(ReplayScript.Time time) => timeOf(time.Moment) + time.Seconds;
    }

    public float EndTime { get; }

    /// <summary>The speed that it asks for; none before its first word on that.</summary>
    public float? Scale { get; private set; }

    /// <param name="time">Where the recording is.</param>
    /// <param name="seconds">How far it has come since the last frame.</param>
    public void FocusCamera(float time, float seconds)
    {
        while (cues.TryPeek(out var next) && next.Time <= time)
            Give(cues.Dequeue().Cue);
        if (followsBall)
            camera.FocusTarget(recording.BallAt(time), seconds);
    }

    void Give(ReplayScript.Cue cue)
    {
        Scale = cue.Scale ?? Scale;
        if (cue.HidesUmpires)
            recording.HideUmpires();
        if (cue.Pose is not { } pose)
            return;
        followsBall = false;
        pose = usesLowerEnd ? pose.OtherEnd : pose;
        camera.FocusTarget(usesRightSide ? pose.OtherSide : pose, cue.Fov);
    }
}
