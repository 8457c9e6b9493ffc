/*
 * Reads the bowling types and their pitch points from two comma-separated tables and builds one
 * Bowling for each type. The points are grouped first, because each type names the group it draws
 * from. The indexer then hands out the same Bowling each time, so a speed set on it is seen by
 * everybody who uses that type.
 */
using System.Globalization;
using Zorvanta.Platform.Storage;
using Direction = Zorvanta.Game.BallPlay.Deliveries.PitchIndicator.Direction;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>The eight types of bowling, from two tables in the assets.</summary>
sealed class BowlingBook
{
    readonly Dictionary<BowlingType, Bowling> types;

    public BowlingBook(AssetFolder assets)
    {
        var points = Rows(assets, "bowling/pitch-points.csv", Point.Read).ToLookup(static point => point.Group);
        // A type listed twice throws here. A group name without points gives an empty sequence
        // instead of an error.
        types = Rows(assets, "bowling/types.csv", Type.Read)
            .ToDictionary(static type => type.Name, type => new Bowling(type, points[type.Points]));
    }

    public Bowling this[BowlingType type] => types[type];

    /// <summary>
    /// Skips the heading row and splits at every comma, so a cell can't contain one. A missing
    /// table throws at once, but rows are parsed only as the caller goes through them.
    /// </summary>
    static IEnumerable<T> Rows<T>(AssetFolder assets, string table, Func<string[], T> read) =>
        File.ReadLines(assets.Find(table) ?? throw new FileNotFoundException($"Nobody can bowl without {table}."))
            .Skip(1)
            .Select(line => read(line.Split(',')));

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Names are separated by exactly one space; a second one would leave an empty name, which
    /// Enum.Parse rejects.
    /// </summary>
    static Direction[] Lines(string text) => Array.ConvertAll(text.Split(' '), static line => Enum.Parse<Direction>(line));

    internal sealed record Type(
        BowlingType Name,
        BowlingSide Side,
        float Fastest,
        float Slowest,
        Direction[] Lines,
        float Spacing,
        int NoBallOneIn,
        string Points
    )
    {
        public static Type Read(string[] row) =>
            new(
                Enum.Parse<BowlingType>(row[0]),
                Enum.Parse<BowlingSide>(row[1]),
                Number(row[2]),
                Number(row[3]),
                BowlingBook.Lines(row[4]),
                Number(row[5]),
                int.Parse(row[6], CultureInfo.InvariantCulture),
                row[7]
            );
    }

    internal sealed record Point(string Group, string Set, float X, float Z, Direction[] Lines)
    {
        public static Point Read(string[] row) => new(row[0], row[1], Number(row[2]), Number(row[3]), BowlingBook.Lines(row[4]));
    }
}
