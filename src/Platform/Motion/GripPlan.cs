using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// How one hand holds a handle all through a motion. Choosing moment by moment could end where no grip is left, and the hand would jump. So
/// the whole motion is planned at once, with the least strain and the least haste.
/// </summary>
sealed class GripPlan
{
    const int Elbows = 12;

    // The elbow of a nearly straight arm has no way of its own.
    const float Straight = 0.3f;

    // The costs of a change from one frame to the next: the hand round the handle, the elbow round the arm, and a leap of it.
    const float RoundHaste = 1 / 200f;
    const float ElbowHaste = 10;
    const float Leap = 25;

    static readonly float[] rounds = [-78, -52, -26, 0, 26, 52, 78];

    readonly List<(float[] Strain, Vector3[] Elbow)?> frames = [];
    (float Round, Vector3 Elbow)[] path = [];
    Grip? tried;

    /// <summary>Adds the next frame; none while the hand lets go.</summary>
    public void Add(Grip? held)
    {
        if (held is { } grip && tried is { } last && grip.IsLike(last))
        {
            frames.Add(frames[^1]);
            return;
        }
        frames.Add(held is { } other ? Try(other) : null);
        tried = held;
    }

    /// <summary>Finds the way through all frames.</summary>
    public void Find()
    {
        path = new (float, Vector3)[frames.Count];
        var from = new int[frames.Count][];
        float[]? least = null;
        for (var i = 0; i < frames.Count; i++)
        {
            if (frames[i] is not { } now)
            {
                least = null;
                continue;
            }
            from[i] = new int[now.Strain.Length];
            least = least is null ? now.Strain : Step(least, frames[i - 1]!.Value.Elbow, now, from[i]);
            if (i == frames.Count - 1 || frames[i + 1] is null)
                Trace(i, Array.IndexOf(least, least.Min()), from);
        }

        // The steps between the ways that were tried are coarse.
        for (var pass = 0; pass < 9; pass++)
            Smooth();
        frames.Clear();
    }

    /// <summary>How far round the handle the hand is in a frame, and where the elbow points.</summary>
    public (float Round, Vector3 Elbow) At(int frame) => path[frame];

    static (float[] Strain, Vector3[] Elbow) Try(in Grip grip)
    {
        var (strain, elbows) = (new float[rounds.Length * Elbows], new Vector3[rounds.Length * Elbows]);
        for (var elbow = 0; elbow < Elbows; elbow++)
        {
            var towards = grip.Towards(elbow * 360f / Elbows);
            for (var round = 0; round < rounds.Length; round++)
            {
                var hold = grip.At(rounds[round], towards);
                var state = round * Elbows + elbow;
                strain[state] = grip.Strain(rounds[round], hold);
                elbows[state] = hold.ElbowWay * MathF.Min(1, hold.Bent / Straight);
            }
        }
        return (strain, elbows);
    }

    static float[] Step(float[] least, Vector3[] elbows, (float[] Strain, Vector3[] Elbow) now, int[] from)
    {
        var reached = new float[least.Length];
        for (var to = 0; to < reached.Length; to++)
        {
            var (round, elbow, best) = (rounds[to / Elbows], now.Elbow[to], float.MaxValue);
            for (var before = 0; before < least.Length; before++)
            {
                if (least[before] >= best)
                    continue;
                var turned = round - rounds[before / Elbows];
                var swung = Vector3.DistanceSquared(elbow, elbows[before]);
                var cost = least[before] + turned * turned * RoundHaste + swung * (ElbowHaste + swung * Leap);
                if (cost < best)
                    (best, from[to]) = (cost, before);
            }
            reached[to] = best + now.Strain[to];
        }
        return reached;
    }

    void Trace(int last, int state, int[][] from)
    {
        for (var i = last; i >= 0 && frames[i] is { } frame; i--)
        {
            path[i] = (rounds[state / Elbows], frame.Elbow[state]);
            state = from[i][state];
        }
    }

    void Smooth()
    {
        var before = path.ToArray();
        for (var i = 1; i < path.Length - 1; i++)
        {
            if (frames[i - 1] is null || frames[i] is null || frames[i + 1] is null)
                continue;
            path[i] = (
                (before[i - 1].Round + 2 * before[i].Round + before[i + 1].Round) / 4,
                (before[i - 1].Elbow + 2 * before[i].Elbow + before[i + 1].Elbow) / 4
            );
        }
    }
}
