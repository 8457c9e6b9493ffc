using System.Numerics;

namespace Zorvanta.Server.Storage.Tables;

/// <summary>
/// How many accounts have a value in one narrow range. Counting everybody above a player takes as long as there are players; adding
/// up the bands above his own, and counting only inside it, doesn't. The value 0 is above nobody and has no band.
/// </summary>
sealed class ScoreBand
{
    // Values with the same five leading bits share a band: it is at most a sixteenth as wide as they are large.
    const int LeadingBits = 5;

    public Statistic Statistic { get; set; }

    /// <summary>The lowest value of the band.</summary>
    public int Floor { get; set; }
    public int Players { get; set; }

    public static int FloorOf(int value) => value & ~Spread(value);

    public static int CeilingOf(int value) => value | Spread(value);

    static int Spread(int value) => (1 << Math.Max(0, BitOperations.Log2((uint)value) + 1 - LeadingBits)) - 1;
}
