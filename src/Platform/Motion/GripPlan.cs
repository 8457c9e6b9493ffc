using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// How one hand holds a handle all through a motion. It is planned at once, because choices made moment by moment could lead to where no
/// grip is left, and the hand would jump.
/// </summary>
sealed class GripPlan
{
    const int ElbowCount = 12;

    // An elbow this near to the line of its arm points nowhere in particular.
    const float StraightArmOffset = 0.3f;

    // The costs of a change from one frame to the next: of the hand round the handle, and of the elbow round the arm.
    const float RoundChangeCost = 1 / 200f;
    const float ElbowChangeCost = 10;
    const float ElbowLeapCost = 25;

    static readonly float[] rounds = [-78, -52, -26, 0, 26, 52, 78];

    readonly List<Ways?> frames = [];
    (float Round, Vector3 Elbow)[] path = [];
    ArmLine?[] arms = [];
    Grip? tried;

    /// <summary>Adds the next frame; null while the hand lets go.</summary>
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

    /// <param name="other">The plan of the other hand, whose arm is in the way. It must have been found already.</param>
    public void Find(GripPlan? other)
    {
        path = new (float, Vector3)[frames.Count];
        arms = new ArmLine?[frames.Count];

        // For each grip that was tried in a frame: the grip before it that leads there at the least cost, and that cost.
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
            var strain = other?.arms[i] is { } arm ? now.Beside(arm) : now.Strain;
            least = least is null ? strain : Step(least, frames[i - 1]!.Elbow, strain, now.Elbow, from[i]);
            if (i == frames.Count - 1 || frames[i + 1] is null)
                Trace(i, Array.IndexOf(least, least.Min()), from);
        }

        // The grips that were tried lie far apart, so the way from one to the next is smoothed.
        for (var pass = 0; pass < 9; pass++)
            Smooth();
        frames.Clear();
    }

    public (float Round, Vector3 Elbow) At(int frame) => path[frame];

    static Ways Try(in Grip grip)
    {
        var count = rounds.Length * ElbowCount;
        var ways = new Ways(new float[count], new Vector3[count], new ArmLine[count]);
        for (var elbow = 0; elbow < ElbowCount; elbow++)
        {
            var towards = grip.Towards(elbow * 360f / ElbowCount);
            for (var round = 0; round < rounds.Length; round++)
            {
                var hold = grip.At(rounds[round], towards);
                var state = round * ElbowCount + elbow;
                ways.Strain[state] = grip.Strain(rounds[round], hold);
                ways.Elbow[state] = hold.ElbowDirection * MathF.Min(1, hold.Bent / StraightArmOffset);
                ways.Arm[state] = grip.Arm(hold);
            }
        }
        return ways;
    }

    static float[] Step(float[] least, Vector3[] elbows, float[] strain, Vector3[] newElbows, int[] from)
    {
        var reached = new float[least.Length];
        for (var to = 0; to < reached.Length; to++)
        {
            var (round, elbow, best) = (rounds[to / ElbowCount], newElbows[to], float.MaxValue);
            for (var before = 0; before < least.Length; before++)
            {
                if (least[before] >= best)
                    continue;
                var turned = round - rounds[before / ElbowCount];
                var swung = Vector3.DistanceSquared(elbow, elbows[before]);
                var cost = least[before] + turned * turned * RoundChangeCost + swung * (ElbowChangeCost + swung * ElbowLeapCost);
                if (cost < best)
                    (best, from[to]) = (cost, before);
            }
            reached[to] = best + strain[to];
        }
        return reached;
    }

    void Trace(int last, int state, int[][] from)
    {
        for (var i = last; i >= 0 && frames[i] is { } frame; i--)
        {
            path[i] = (rounds[state / ElbowCount], frame.Elbow[state]);
            arms[i] = frame.Arm[state];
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

    sealed record Ways(float[] Strain, Vector3[] Elbow, ArmLine[] Arm)
    {
        public float[] Beside(ArmLine other) => [.. Strain.Select((strain, i) => strain + Arm[i].Strain(other))];
    }
}
