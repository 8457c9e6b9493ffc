using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>The planes at which a solid is measured. They may lie closer together where detail is needed, as at eyes and lips.</summary>
sealed class Grid
{
    public required float[] X { get; init; }
    public required float[] Y { get; init; }
    public required float[] Z { get; init; }

    public static Grid Even(Vector3 low, Vector3 high, float cell) =>
        new()
        {
            X = Planes(low.X, high.X, _ => cell),
            Y = Planes(low.Y, high.Y, _ => cell),
            Z = Planes(low.Z, high.Z, _ => cell),
        };

    /// <summary>A coarser grid with every n-th plane, which is quick to measure and rough to look at.</summary>
    public Grid Every(int planes) =>
        planes == 1
            ? this
            : new()
            {
                X = Thin(X, planes),
                Y = Thin(Y, planes),
                Z = Thin(Z, planes),
            };

    // The last plane closes the box and must stay.
    static float[] Thin(float[] all, int every) => [.. all.Where((_, i) => i % every == 0 || i == all.Length - 1)];

    /// <summary>The planes across one axis.</summary>
    /// <param name="cell">How far behind a plane the next one lies.</param>
    public static float[] Planes(float from, float to, Func<float, float> cell)
    {
        var planes = new List<float> { from };
        while (planes[^1] < to)
            planes.Add(planes[^1] + cell(planes[^1]));
        return [.. planes];
    }
}
