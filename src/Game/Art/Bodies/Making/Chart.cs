using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>A rectangle of the body's picture, as shares of its side.</summary>
readonly record struct Patch(float X, float Y, float Width, float Height);

/// <summary>What a fold does at a point.</summary>
/// <param name="Slope">How steeply it rises, and in which direction.</param>
/// <param name="Tone">How much lighter or darker than the cloth it is.</param>
readonly record struct Crease(Vector3 Slope, float Tone);

/// <summary>
/// Lays a stretch of surface out flat in the body's picture, and finds the surface again for every pixel. So paint can be described in
/// space.
/// </summary>
abstract class Chart
{
    /// <summary>A point this near to a surface lies on it.</summary>
    public const float Near = 0.0003f;

    /// <summary>The name by which kits and faces find their brush.</summary>
    public required string Name { get; init; }

    public required Patch Patch { get; init; }

    /// <summary>How much the fine relief replaces the mesh's own normals. It fades towards the chart's borders.</summary>
    public Func<Vector3, float> Trust { get; init; } = _ => 1;

    /// <summary>The solid to paint, where other cloth would hide it; null for the part's own solid.</summary>
    public Func<Vector3, float>? Under { get; init; }

    /// <summary>Whether it shows what is worn left and right. Both sides then share the right one's paint.</summary>
    public bool Paired { get; init; }

    /// <summary>The ways in which cloth lies in folds here, of which everybody wears one.</summary>
    public Drape[] Folds { get; init; } = [];

    /// <summary>Whether the left edge continues at the right one, as around an arm.</summary>
    public virtual bool Wraps => false;

    /// <summary>From a point of the surface to the flat picture, 0 to 1 both ways.</summary>
    public abstract Vector2 Flatten(Vector3 p);

    /// <summary>The direction from which a point is looked at. Surfaces that turn away from there have no fine relief.</summary>
    public abstract Vector3 Facing(Vector3 p);

    /// <summary>From the flat picture back to the surface of the solid.</summary>
    public abstract Vector3 Find(Vector2 at, Func<Vector3, float> solid);

    /// <summary>What the folds of one set do at a point of the surface.</summary>
    public virtual Crease CreaseAt(Vector3 p, int set) => default;

    /// <summary>Walks in a direction until it reaches the surface.</summary>
    protected static Vector3 March(Vector3 from, Vector3 direction, Func<Vector3, float> solid, float farthest)
    {
        var gone = 0f;
        for (var step = 0; step < 24 && gone < farthest; step++)
        {
            var distance = solid(from + direction * gone);
            if (MathF.Abs(distance) < Near)
                break;
            gone += distance * 0.9f;
        }
        return from + direction * Math.Clamp(gone, 0, farthest);
    }
}
