using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match.AutoPlay;

/// <summary>Splits totals into believable parts that add up to them.</summary>
static class Portions
{
    // How often a ball brings these runs off the bat in an innings of about one run a ball.
    static readonly (int Runs, double Share)[] balls = [(0, 0.44), (1, 0.37), (2, 0.06), (3, 0.005), (4, 0.09), (6, 0.035)];

    /// <summary>Parts of a total: larger ones where the draw was larger.</summary>
    public static List<int> FragmentValues(int total, int count)
    {
        if (count <= 0)
            return [];
        var weights = Enumerable.Range(0, count).Select(_ => Utility.Random(1, 8)).ToList();
        int sum = weights.Sum(),
            given = 0,
            weighed = 0;
        return weights.ConvertAll(weight =>
        {
            weighed += weight;
            int part = total * weighed / sum - given;
            given += part;
            return part;
        });
    }

    /// <summary>
    /// Runs off the bat for each of these balls, as batsmen make them: many balls without a run and singles, some fours, few sixes, never
    /// five. They add up to the total as far as the balls can carry it.
    /// </summary>
    public static List<int> RunsOfBalls(int total, int count)
    {
        if (count <= 0)
            return [];
        total = Math.Clamp(total, 0, count * 6);
        double[] shares = SharesFor((double)total / count);
        var runs = Enumerable.Range(0, count).Select(_ => Draw(shares)).ToList();
        int missing = total - runs.Sum(),
            ball = Utility.Random(0, count);
        for (int tries = count * 12; missing != 0 && tries > 0; tries--, ball = (ball + 1) % count)
        {
            int nearer = Step(runs[ball], missing);
            missing -= nearer - runs[ball];
            runs[ball] = nearer;
        }
        runs[0] += missing; // No ball can take a last single when all have gone for four or six.
        return runs;
    }

    static int Step(int runs, int missing) =>
        (missing > 0, runs) switch
        {
            (true, < 4) => runs + 1,
            (true, 4) when missing > 1 => 6,
            (false, 6) => 4,
            (false, > 0) => runs - 1,
            _ => runs,
        };

    // Bends the shares towards large or small numbers until they give the wanted average.
    static double[] SharesFor(double average)
    {
        double low = -8,
            high = 8;
        double[] shares = [];
        for (int i = 0; i < 40; i++)
        {
            double bend = (low + high) / 2;
            shares = [.. balls.Select(ball => ball.Share * Math.Exp(bend * ball.Runs))];
            double sum = shares.Sum();
            for (int k = 0; k < shares.Length; k++)
                shares[k] /= sum;
            if (balls.Zip(shares).Sum(pair => pair.First.Runs * pair.Second) < average)
                low = bend;
            else
                high = bend;
        }
        return shares;
    }

    static int Draw(double[] shares)
    {
        double chance = Utility.Random(0f, 1f);
        for (int i = 0; i < shares.Length; i++)
            if ((chance -= shares[i]) < 0)
                return balls[i].Runs;
        return 0;
    }
}
