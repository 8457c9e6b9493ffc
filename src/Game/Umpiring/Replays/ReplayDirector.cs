using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Plays one replay by its script: places the camera, sets the speed, and knows when it is over.</summary>
sealed class ReplayDirector
{
    /// <summary>The seconds at the beginning of the recording that the curtain hides.</summary>
    public const float OpeningTime = 1;

    // This many seconds before a wicket breaks, the throw is on its way to it.
    const float ThrowBeforeSeconds = 0.8f;

    readonly ReplayCamera camera;
    readonly Recording recording;
    readonly Queue<(float Time, ReplayScript.Cue Cue)> cues;
    readonly bool usesLowerEnd;
    readonly bool usesRightSide;
    bool followsBall;

    /// <param name="timeOf">Gives the time of each moment, in seconds since the run-up began.</param>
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
        var opening = (Time: OpeningTime, Cue: new ReplayScript.Cue(default, script.OpeningScale));
        var others = script.Cues.Select(cue => (Time: TimeOf(cue.At), Cue: cue));
        cues = new(others.Prepend(opening).OrderBy(static cue => cue.Time));
        EndTime = TimeOf(script.End);
        usesLowerEnd = script.LooksAtBrokenWicket && brokenEnd == StumpLocation.Lower;
        // the fielder who breaks a wicket stands behind it, as the thrower sees it, so from the thrower's side he hides nothing
        usesRightSide = script.LooksAtBrokenWicket && recording.BallAt(timeOf(BallMoment.StumpHit) - ThrowBeforeSeconds).X > 0;

        followsBall = script.Fov == null;
        camera.FocusTarget(side == BowlingSide.Right ? script.Pose.OtherSide : script.Pose, script.Fov ?? camera.Eye.FieldOfView);

        float TimeOf(ReplayScript.Time time) => timeOf(time.Moment) + time.Seconds;
    }

    public float EndTime { get; }

    public float? Scale { get; private set; }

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
