using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>Shows the striker again, as he was when the ball came and struck him.</summary>
sealed class StruckBatsman
{
    // He is shown as he was when the ball was still this far from the place where it touched him.
    const float StopsBefore = 0.3f;

    // To find when the ball was at a place, the recording is searched in steps of this length, and for no longer than this.
    const float SearchStep = 0.01f;
    const float LongestSearch = 2;

    // What must be in a picture of him, his hips first, with the room that it takes.
    static readonly (Bone Bone, Vector3 Off, float Room)[] parts =
    [
        (Bone.Pelvis, default, 1),
        (Bone.Head, new(0, 1.6f, 0), 1.4f),
        (Bone.LeftHand, default, 1),
        (Bone.RightHand, default, 1),
        (Bone.LeftFoot, default, 1.4f),
        (Bone.RightFoot, default, 1.4f),
        (Bone.LeftFoot, new(0, -0.4f, 1.7f), 0.8f),
        (Bone.RightFoot, new(0, -0.4f, 1.7f), 0.8f),
        (Bone.Prop, BatsmanBody.BatToe, 0.4f),
    ];
    static readonly Bone[] bones = [.. parts.Select(static part => part.Bone)];

    readonly Recording recording;
    readonly PersonRecorder striker;
    readonly float delivered;
    readonly float struck;
    readonly Vector3 impact;

    public StruckBatsman(Recording recording, float delivered, Vector3 impact)
    {
        (this.recording, this.delivered, this.impact) = (recording, delivered, impact);
        var guard = new Vector3(0, 0, Creases.Popping);
        striker = recording.Batsmen.MinBy(man => Vector3.Distance(man.JointsAt(delivered, bones)[0].Position, guard))!;
        struck = TimeOf(impact.Z - StopsBefore);
    }

    /// <summary>What must be in a picture of him when the ball has come this far, his hips first.</summary>
    public List<Spot> SpotsAt(float ball) =>
        [.. striker.JointsAt(TimeAt(ball), bones).Zip(parts, static (joint, part) => new Spot(joint.Carry(part.Off), part.Room))];

    /// <summary>Shows him as he was when the ball had come this far. Once it has struck him, he stays as he is.</summary>
    public void Show(float ball) => striker.PlayBack(TimeAt(ball));

    public void Leave() => striker.StopPlayBack();

    float TimeAt(float ball) => ball < impact.Z ? MathF.Min(TimeOf(ball), struck) : struck;

    float TimeOf(float z)
    {
        float time = delivered;
        while (time < delivered + LongestSearch && recording.BallAt(time).Z < z)
            time += SearchStep;
        var (before, after) = (recording.BallAt(time - SearchStep).Z, recording.BallAt(time).Z);
        return after > z && before < z ? time - SearchStep * (after - z) / (after - before) : time;
    }
}
