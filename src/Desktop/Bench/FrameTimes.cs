using System.Diagnostics;

namespace Zorvanta.Desktop.Bench;

/// <summary>How long frames took, in milliseconds.</summary>
sealed class FrameTimes
{
    readonly List<double> times = new(1 << 13); // large enough to make no garbage while measuring

    public int Count => times.Count;

    public double Median => Quantile(0.5);

    public double Worst => Quantile(1);

    public int CountOver(double milliseconds) => times.Count(time => time > milliseconds);

    public void AddSince(long timestamp) => times.Add(Stopwatch.GetElapsedTime(timestamp).TotalMilliseconds);

    public override string ToString() =>
        $"median {Median, 6:0.0} ms   best tenth {Quantile(0.1), 6:0.0}   worst tenth {Quantile(0.9), 6:0.0}   worst {Worst, 6:0.0}";

    /// <param name="share">Of the frames that were quicker.</param>
    double Quantile(double share) => times.Order().ElementAtOrDefault((int)(share * (Count - 1)));
}
