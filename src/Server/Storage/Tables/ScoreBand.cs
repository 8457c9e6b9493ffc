using System.Numerics;

namespace Zorvanta.Server.Storage.Tables;

/// <summary>
/// Counts the accounts whose value is in a narrow range. To find a player's rank, the counts of the higher bands are added, and only the
/// accounts in his own band are compared. That is quicker than to compare all accounts. The value 0 has no band.
/// </summary>
sealed class ScoreBand
{
    // Values with the same five leading bits share a band. So its width is at most a sixteenth of its values.
    const int LeadingBits = 5;

    public Statistic Statistic { get; set; }

    public int Floor { get; set; }
    public int Players { get; set; }

    public static int FloorOf(int value) => value & ~Spread(value);

    public static int CeilingOf(int value) => value | Spread(value);

    static int Spread(int value) => (1 << Math.Max(0, BitOperations.Log2((uint)value) + 1 - LeadingBits)) - 1;
}
