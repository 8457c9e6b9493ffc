using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Cuts one replay by its script: one shot after the other, and how fast play goes meanwhile.</summary>
sealed class ReplayDirector
{
    /// <summary>Seconds that go by behind the curtain.</summary>
    public const float OpeningTime = 1;

    // Of several views so many are shown; and one less, if it would be worth less than this, or less than this part of the best one.
    const int Views = 2;
    const float Useless = 0.2f;
    const float Worse = 0.5f;

    readonly ReplayScript script;
    readonly Camera eye;
    readonly Recording recording;
    readonly ReplayCast cast;
    readonly StrokeChoice strokes;
    readonly Func<BallMoment, float> timeOf;
    readonly List<ReplayShot> shots = [];
    readonly float slowerFrom;
    int planned;

    /// <param name="strokes">How who only watches has seen the last hits.</param>
    /// <param name="timeOf">When each moment came, in seconds since the run-up began.</param>
    public ReplayDirector(
        ReplayScript script,
        Camera eye,
        Recording recording,
        ReplayCast cast,
        StrokeChoice strokes,
        Func<BallMoment, float> timeOf
    )
    {
        this.script = script;
        this.eye = eye;
        this.recording = recording;
        this.cast = cast;
        this.strokes = strokes;
        this.timeOf = timeOf;
        PrepareNext();
        Shot = shots[0];
        EndTime = TimeOf(script.End);
        slowerFrom = script.Slower is { } slower ? MathF.Max(TimeOf(slower.At), OpeningTime) : float.MaxValue;

        float TimeOf(ReplayScript.Time time) => timeOf(time.Moment) + time.Seconds;
    }

    public float EndTime { get; }

    /// <summary>Whether nothing of the ball is worth a picture yet: a replay is short, and ends as late as its script tells.</summary>
    public bool IsIdle { get; private set; }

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
        float length = shots.Sum(static shot => shot.Length);
        float whole = Watched(EndTime);
        float left = whole > length ? length - whole + Watched(time) : length * Watched(time) / whole;
        IsIdle = left < 0;
        Shot = shots[0];
        for (int next = 1; next < shots.Count && left >= Shot.Length; next++)
        {
            left -= Shot.Length;
            Shot = shots[next];
        }
        Shot.Film(eye, Math.Clamp(left / Shot.Length, 0, 1));
    }

    // Once all are planned, the best ones are left.
    void PrepareNext()
    {
        var take = script.Takes[planned++];
        while (take.Otherwise is { } other && !cast.CanShow(take))
            take = other;
        float[] seen = take is { Moment: BallMoment.AtBat, IsNeeded: false }
            ? recording.SidesOfStroke(cast.Striker, timeOf(take.Moment))
            : [];
        shots.Add(new(take, cast, recording, strokes, timeOf(take.Moment), [.. seen, .. shots.SelectMany(static shot => shot.Sides)]));
        if (planned < script.Takes.Length)
            return;
        var best = shots.OrderByDescending(static shot => shot.IsNeeded).ThenByDescending(static shot => shot.Worth).Take(Views).ToArray();
        float least = MathF.Max(Useless, Worse * best[0].Worth);
        shots.RemoveAll(shot => !best.Contains(shot) || (!shot.IsNeeded && shot != best[0] && shot.Worth < least));
    }

    // How long it has been watched by then: slow motion script.Takes longer.
    float Watched(float time) =>
        MathF.Max(MathF.Min(time, slowerFrom) - OpeningTime, 0) / (script.OpeningScale ?? GameData.DEFAULT_TIME_SCALE)
        + (time > slowerFrom ? (time - slowerFrom) / script.Slower!.Value.Scale : 0);
}
