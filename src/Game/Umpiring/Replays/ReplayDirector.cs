using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Cuts one replay by its script: one shot after the other, and how fast play goes meanwhile.</summary>
sealed class ReplayDirector
{
    /// <summary>Seconds that go by behind the curtain.</summary>
    public const float OpeningTime = 1;

    // A take is poor from this part of the best one's worth on, but some changes there are in any case, unless it is worth nothing.
    const float Poor = 0.5f;
    const float Useless = 0.35f;
    const int LeastShots = 2;

    readonly ReplayScript script;
    readonly Camera eye;
    readonly Recording recording;
    readonly ReplayCast cast;
    readonly Func<BallMoment, float> timeOf;
    readonly List<ReplayShot> shots = [];
    readonly float slowerFrom;
    int planned;

    /// <param name="timeOf">When each moment came, in seconds since the run-up began.</param>
    public ReplayDirector(ReplayScript script, Camera eye, Recording recording, ReplayCast cast, Func<BallMoment, float> timeOf)
    {
        this.script = script;
        this.eye = eye;
        this.recording = recording;
        this.cast = cast;
        this.timeOf = timeOf;
        while (shots.Count == 0) // a stand-in may come later
            PrepareNext();
        Shot = shots[0];
        EndTime = TimeOf(script.End);
        slowerFrom = script.Slower is { } slower ? MathF.Max(TimeOf(slower.At), OpeningTime) : float.MaxValue;

        float TimeOf(ReplayScript.Time time) => timeOf(time.Moment) + time.Seconds;
    }

    public float EndTime { get; }

    /// <summary>What is seen now.</summary>
    public ReplayShot Shot { get; private set; }

    /// <summary>The speed that it asks for after so many seconds; none keeps that of play.</summary>
    public float? ScaleAt(float time) =>
        time < OpeningTime ? null
        : time >= slowerFrom ? script.Slower!.Value.Scale
        : script.OpeningScale;

    /// <param name="time">Seconds since it began.</param>
    public void FocusCamera(float time)
    {
        while (planned < script.Takes.Length)
        {
            PrepareNext();
            if (time < OpeningTime)
                break; // one a frame, so that the curtain doesn't jerk
        }
        float left = MathF.Min(Watched(time) / Watched(EndTime), 1) * shots.Sum(static shot => shot.Share);
        Shot = shots[0];
        for (int next = 1; next < shots.Count && left >= Shot.Share; next++)
        {
            left -= Shot.Share;
            Shot = shots[next];
        }
        Shot.Film(eye, left / Shot.Share);
    }

    // What makes a poor picture, against the others, is left to them once all are planned.
    void PrepareNext()
    {
        var wanted = script.Takes[planned++];
        var take = wanted;
        while (take.Otherwise is { } other && !cast.CanShow(take))
            take = other;
        float[] knownSides = [.. shots.SelectMany(static shot => shot.Sides)];
        if (take == wanted || !script.Takes.Contains(take)) // a stand-in that is shown anyway adds nothing
            shots.Add(new(take, cast, recording, timeOf(take.Moment), knownSides));
        if (planned < script.Takes.Length)
            return;
        var best = shots.OrderByDescending(static shot => shot.Worth).ToArray();
        shots.RemoveAll(shot => !shot.IsNeeded && shot.Worth < (Array.IndexOf(best, shot) < LeastShots ? Useless : Poor) * best[0].Worth);
    }

    // How long it has been watched by then: slow motion script.Takes longer.
    float Watched(float time) =>
        MathF.Max(MathF.Min(time, slowerFrom) - OpeningTime, 0) / (script.OpeningScale ?? GameData.DEFAULT_TIME_SCALE)
        + (time > slowerFrom ? (time - slowerFrom) / script.Slower!.Value.Scale : 0);
}
