using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Fielding.Fields;

/// <summary>The places in the field that have a name, such as slip or long on, for a right-handed striker.</summary>
/// <param name="striker">Angles and distances are measured from here.</param>
public sealed class FieldPlaces(Vector3 striker)
{
    // How far inside the rope a deep fielder stands.
    const float InsideRope = 42;

    readonly Dictionary<string, (string Name, Vector3 Place)> places = [];

    public Vector3 this[string key] => places[key].Place;

    /// <summary>A key may have a dot and more after its name. This tells places apart that share a name.</summary>
    public void Add(string key, float angle, float distance) =>
        places[key] = (
            key.Split('.')[0].Replace('_', ' ').ToUpperInvariant(),
            striker + Vector3.Transform(Vector3.UnitZ * distance, Turn.Yaw(angle))
        );

    public void AddDeep(string key, float angle) => Add(key, angle, Boundary.DistanceFrom(striker, angle) - InsideRope);

    /// <summary>The name of a fielder's place. In the ring it is that of the nearest place. Outside it, the one in his direction.</summary>
    public string NameOf(Vector3 spot)
    {
        bool isInRing = FieldRules.IsInRing(spot);
        var (best, least) = ("", float.MaxValue);
        foreach (var (name, place) in places.Values)
        {
            float away = isInRing ? Vector3.Distance(place, spot) : Vector3.Distance(Direction(place), Direction(spot));
            if (away < least && FieldRules.IsInRing(place) == isInRing)
            {
                best = name;
                least = away;
            }
        }
        return best;
    }

    Vector3 Direction(Vector3 place) => Vector3.Normalize(place - striker);
}
