using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.Fielding.Fields;

/// <summary>
/// Where a captain may put a fielder, for a right-handed striker. How many may stand outside the ring in which overs, <see
/// cref="FieldBook"/> reads from the fields' page.
/// </summary>
sealed record FieldRules(int MinOutField, int MaxOutField)
{
    /// <summary>A rectangle of the ground, and the message to a captain who puts a fielder there.</summary>
    public readonly record struct Zone(Vector3 Low, Vector3 High, string Message)
    {
        public bool Holds(Vector3 place) => place.X >= Low.X && place.X <= High.X && place.Z >= Low.Z && place.Z <= High.Z;
    }

    public const int TOTAL_SELECTABLE_FIELDERS = 9;

    // How far the ring is from the line between the wickets.
    public const float Ring = 274;

    public const float PitchEnd = Creases.Bowling;

    // The least distance between two fielders.
    public const float FieldersRoom = 24;

    // Nobody may stand on the pitch or in the lanes behind it: how far they go to each side, and where each of them ends along z.
    const float HalfLaneWidth = 18;
    const float PitchAreaZ = 125;
    const float LaneEndZ = 340;

    const string Restricted = "YOU CANNOT PLACE FIELDER IN THE RESTRICTED ZONE";

    static readonly Zone[] zones =
    [
        new(new(-HalfLaneWidth, 0, -PitchAreaZ), new(HalfLaneWidth, 0, PitchAreaZ), "YOU CANNOT PLACE FIELDER INSIDE THE PITCH AREA"),
        new(new(-HalfLaneWidth, 0, PitchAreaZ), new(HalfLaneWidth, 0, LaneEndZ), Restricted),
        new(new(-HalfLaneWidth, 0, -LaneEndZ), new(HalfLaneWidth, 0, -PitchAreaZ), Restricted),
        new(new(162, 0, Creases.Popping - 26), new(Ring, 0, Creases.Popping + 26), "YOU CANNOT PLACE FIELDER CLOSE OR BEHIND THE UMPIRE"),
    ];

    readonly string tooManyDeep = $"MINNIMUM {TOTAL_SELECTABLE_FIELDERS - MaxOutField} FIELDERS SHOULD BE INSIDE THE RING";
    readonly string tooFewDeep = $"MINNIMUM {MinOutField} FIELDERS SHOULD BE OUTSIDE THE RING";

    /// <summary>The pitch, the lanes behind keeper and bowler, and the square-leg umpire with the grass behind him.</summary>
    public static ReadOnlySpan<Zone> Zones => zones;

    public static bool IsInRing(Vector3 place) =>
        Vector3.DistanceSquared(place with { Y = 0 }, new(0, 0, Math.Clamp(place.Z, -PitchEnd, PitchEnd))) <= Ring * Ring;

    /// <summary>Why this number of fielders can't stand deep in this over, or null if they can.</summary>
    public string? WhyNot(int deep) =>
        deep > MaxOutField ? tooManyDeep
        : deep < MinOutField ? tooFewDeep
        : null;

    /// <summary>Why a fielder can't stand there, or null if he can.</summary>
    public string? WhyNot(Vector3 place, ReadOnlySpan<Vector3> others)
    {
        if (WhyNot(Deep(others) + (IsInRing(place) ? 0 : 1)) is { } limit)
            return limit;
        if (Boundary.IsOut(place))
            return "YOU CANNOT PLACE FIELDER OUTSIDE THE BOUNDARY LINE";
        foreach (var zone in zones)
            if (zone.Holds(place))
                return zone.Message;
        foreach (var other in others)
            if (Vector3.DistanceSquared(place, other) < FieldersRoom * FieldersRoom)
                return "YOU CANNOT PLACE FIELDER TOO CLOSE TO ANOTHER FIELDER";
        return null;
    }

    public static int Deep(ReadOnlySpan<Vector3> places)
    {
        int deep = 0;
        foreach (var place in places)
            if (!IsInRing(place))
                deep++;
        return deep;
    }
}
