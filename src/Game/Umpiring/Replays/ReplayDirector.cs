using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Cuts one replay by its script: chooses what of the recording is seen, from where and how fast.</summary>
sealed class ReplayDirector
{
    /// <summary>Seconds that go by behind the curtain.</summary>
    public const float OpeningTime = 1;

    // Degrees by which the camera goes with somebody who turns, and towards the way of the ball.
    const float MostTurn = 60;
    const float MostToBall = 30;

    readonly ReplayScript script;
    readonly ReplayTake[] takes;
    readonly ReplayCamera camera;
    readonly Recording recording;
    readonly ReplayCast cast;
    readonly Func<BallMoment, float> timeOf;
    readonly float slowerFrom;

    /// <param name="timeOf">When each moment came, in seconds since the run-up began.</param>
    public ReplayDirector(ReplayScript script, ReplayCamera camera, Recording recording, ReplayCast cast, Func<BallMoment, float> timeOf)
    {
        this.script = script;
        this.camera = camera;
        this.recording = recording;
        this.cast = cast;
        this.timeOf = timeOf;
        takes = [.. script.Takes.Select(take => take.WithoutChase is { } other && !cast.IsChased ? other : take)];
        EndTime = TimeOf(script.End);
        slowerFrom = script.Slower is { } slower ? MathF.Max(TimeOf(slower.At), OpeningTime) : float.MaxValue;
    }

    public float EndTime { get; }

    /// <summary>The second of the recording that is seen.</summary>
    public float Shown { get; private set; }

    /// <summary>Whether that is what a take is about, and so must be in the picture.</summary>
    public bool IsAtMoment { get; private set; }

    /// <summary>The speed that it asks for after so many seconds; none keeps that of play.</summary>
    public float? ScaleAt(float time) =>
        time < OpeningTime ? null
        : time >= slowerFrom ? script.Slower!.Value.Scale
        : script.OpeningScale;

    /// <param name="time">Seconds since it began.</param>
    public void FocusCamera(float time)
    {
        var (take, part) = TakeAt(Math.Clamp((time - OpeningTime) / (EndTime - OpeningTime), 0, 1));
        float moment = timeOf(take.Moment);
        Shown = new SlowMotion(moment - take.Before, moment + take.After, moment + take.Still).At(part);
        IsAtMoment = MathF.Abs(Shown - moment) < 0.01f;
        var angle = take.Angle;
        float first = cast.FrontOf(angle.Subject, moment - MathF.Min(take.Before, 0.2f));
        float last = cast.FrontOf(angle.Subject, moment + MathF.Min(take.After, 0.2f));
        float turn = Math.Clamp(Turn.Between(Way(first), Way(last)), -MostTurn, MostTurn);
        var ball = recording.BallAt(moment + 0.2f) - recording.BallAt(moment + 0.02f);
        float toBall = Turn.Between(Way(first + turn), ball);
        float side = toBall < 0 ? -1 : 1;
        var (middle, reach) = cast.FrameOf(angle.Subject, Shown, angle.IsClose);
        float yaw = first + turn * part + Math.Clamp(toBall, -MostToBall, MostToBall) + side * angle.Aside;
        camera.Film(angle, middle, reach, yaw, take.Before >= 0 ? recording.BallAt(moment + 0.01f) : middle);
        cast.ClearView(angle.Subject, camera.Eye.Position, camera.Eye.BlurBeyond, Shown);
    }

    static Vector3 Way(float yaw) => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw));

    float TimeOf(ReplayScript.Time time) => timeOf(time.Moment) + time.Seconds;

    (ReplayTake Take, float Part) TakeAt(float part)
    {
        float left = part * takes.Sum(static take => take.Share);
        int i = 0;
        for (; i < takes.Length - 1 && left >= takes[i].Share; i++)
            left -= takes[i].Share;
        return (takes[i], left / takes[i].Share);
    }
}
