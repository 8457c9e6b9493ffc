using System.Numerics;
using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Fielding;

/// <summary>Where a captain may put a man: the over's limits, the places that have to stay free, and room between two fielders.</summary>
/// <param name="MinOutField">The fewest and the most who may stand outside the ring.</param>
public readonly record struct FieldRules(int MinOutField, int MaxOutField)
{
    const int Placeable = 9;

    // The ring lies so far around the pitch.
    public const float Ring = 274, PitchEnd = Creases.Bowling;

    const float PitchWidth = 18, PitchLength = 125, LaneWidth = 16, LaneLength = 340, UmpiresRoom = 34, FieldersRoom = 24;

    static readonly Vector3 squareLegUmpire = new(190, 0, Creases.Popping);

    public static bool IsInRing(Vector3 place) =>
        Vector3.DistanceSquared(place with { Y = 0 }, new(0, 0, Math.Clamp(place.Z, -PitchEnd, PitchEnd))) <= Ring * Ring;

    /// <summary>Why a man can't stand there, or null when he can.</summary>
    /// <param name="wasInField">He comes from inside the ring.</param>
    /// <param name="others">The eight other men who can be placed, as a right-handed striker sees them.</param>
    public string? WhyNot(Vector3 place, bool wasInField, IReadOnlyCollection<Vector3> others)
    {
        int deep = others.Count(static other => !IsInRing(other)) + (wasInField ? 0 : 1);
        bool isInField = IsInRing(place);
        if (Boundary.IsOut(place)) return "YOU CANNOT PLACE FIELDER OUTSIDE THE BOUNDARY LINE";
        if (wasInField && !isInField && deep >= MaxOutField) return $"MINNIMUM {Placeable - MaxOutField} FIELDERS SHOULD BE INSIDE THE RING";
        if (!wasInField && isInField && deep <= MinOutField) return $"MINNIMUM {MinOutField} FIELDERS SHOULD BE OUTSIDE THE RING";
        float aside = MathF.Abs(place.X), along = MathF.Abs(place.Z);
        if (aside < PitchWidth && along < PitchLength) return "YOU CANNOT PLACE FIELDER INSIDE THE PITCH AREA";
        if (aside < LaneWidth && along < LaneLength) return "YOU CANNOT PLACE FIELDER IN THE RESTRICTED ZONE";
        if (IsNear(place, squareLegUmpire, UmpiresRoom)) return "YOU CANNOT PLACE FIELDER CLOSE OR BEHIND THE UMPIRE";
        return others.Any(other => IsNear(place, other, FieldersRoom)) ? "YOU CANNOT PLACE FIELDER TOO CLOSE TO ANOTHER FIELDER" : null;
    }

    static bool IsNear(Vector3 one, Vector3 other, float room) => Vector3.DistanceSquared(one, other) < room * room;
}
