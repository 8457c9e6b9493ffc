using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match.Rules.AutoPlay;

/// <summary>Splits totals into believable parts.</summary>
static class TotalSplitter
{
    // The most runs that a ball can bring, and the number that it never brings.
    const int Six = 6;
    const int Five = 5;

    /// <summary>Splits a total into a number of random parts, in random order.</summary>
    public static List<int> Shares(int total, int count) => Shuffle(FragmentValues(total, count, parts: Utility.Random(4, 10)));

    /// <summary>The runs of this many balls, in random order. Their sum may pass the total.</summary>
    public static IEnumerable<int> DrawBalls(int total, int count) => Shuffle(LimitFragmentValues(total, count)).Take(count);

    /// <summary>The runs of this many balls, in random order, with exactly this sum.</summary>
    public static List<int> Balls(int total, int count) => Shuffle(VerifyValues(LimitFragmentValues(total, count), total, count));

    /// <summary>Draws a weight for every part, and splits the total by these weights.</summary>
    /// <param name="parts">Weights stay below this.</param>
    public static List<int> FragmentValues(int total, int fragmentCount, int parts)
    {
        List<int> weights = [.. Enumerable.Range(0, Math.Max(fragmentCount, 0)).Select(_ => Utility.Random(1, parts))];
        int sum = weights.Sum();
        int remaining = total;
        return weights.ConvertAll(weight =>
        {
            // Rounded up in whole numbers, so the total is always used up.
            int value = Math.Min((weight * total + sum - 1) / sum, remaining);
            remaining -= value;
            return value;
        });
    }

    /// <summary>
    /// Draws runs ball by ball, more of them for a higher total. The list is longer than asked for if the total needs more balls, and its
    /// sum may pass the total.
    /// </summary>
    public static List<int> LimitFragmentValues(int total, int fragmentCount)
    {
        if (fragmentCount <= 0)
            return total > 0 ? [total] : [];
        var values = new List<int>();
        int remaining = total;
        while (remaining >= Six)
        {
            for (int draws = 0; draws < fragmentCount && remaining > 0; draws++)
            {
                int runs = DrawRuns(remaining, fragmentCount - values.Count);
                values.Add(runs == Five ? Utility.Random(0, Five) : runs);
                remaining -= values[^1];
            }
        }
        remaining = Math.Max(remaining, 0);
        if (values.Count < fragmentCount)
            return [.. values, remaining, .. new int[fragmentCount - values.Count - 1]];
        AddWhereRoomIs(values, remaining);
        return values;
    }

    // If even six off every ball aren't enough, the first ball gets the rest, so that no run is lost.
    static void AddWhereRoomIs(List<int> values, int runs)
    {
        for (int i = 0; i < values.Count && runs > 0; i++)
        {
            int more = Math.Min(Six - values[i], runs);
            if (values[i] + more == Five)
                more--;
            values[i] += more;
            runs -= more;
        }
        values[0] += runs;
    }

    /// <summary>Brings a list to exactly this number of entries and this sum.</summary>
    public static List<int> VerifyValues(List<int> values, int total, int count)
    {
        if (count <= 0)
            return [];
        List<int> verified = [.. values.Concat(new int[count]).Take(count)];
        int excess = verified.Sum() - total;
        if (excess < 0)
            verified[Utility.Random(0, count)] -= excess;
        for (int i = 0; i < count && excess > 0; i++)
        {
            int cut = Math.Min(verified[i], excess);
            verified[i] -= cut;
            excess -= cut;
        }
        return verified;
    }

    public static List<int> Shuffle(List<int> values) => [.. values.OrderBy(_ => Utility.Random(0, int.MaxValue))];

    static int DrawRuns(int remaining, int ballsLeft)
    {
        if (ballsLeft <= 0)
            return Utility.Random(4, Six + 1);
        if (ballsLeft == 1 || remaining >= Six * ballsLeft)
            return Six;
        if (remaining >= 4 * ballsLeft)
            return Utility.Random(4, Six + 1);
        if (remaining >= 3 * ballsLeft)
            return Utility.Random(3, Six + 1);
        return Utility.Probablity(0, 3) ? Utility.Random(0, Six + 1) : Utility.Random(0, 3);
    }
}
