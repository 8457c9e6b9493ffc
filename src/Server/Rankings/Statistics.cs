using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Rankings;

/// <summary>Finds a statistic by its key, and its value in an account's totals.</summary>
static class Statistics
{
    public static readonly IReadOnlyList<Statistic> All = Enum.GetValues<Statistic>();

    public static Statistic? Named(string key) => Enum.GetNames<Statistic>().Contains(key) ? Enum.Parse<Statistic>(key) : null;

    /// <summary>Negative values count as 0.</summary>
    public static int ValueIn(this Statistic statistic, UserSettings totals) =>
        Math.Max(0, Wire.Number(statistic == Statistic.maiden_over ? totals.maiden_overs : Wire.Field(totals, statistic.ToString())));
}
