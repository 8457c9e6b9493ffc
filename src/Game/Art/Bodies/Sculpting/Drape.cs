using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>
/// The muscles and folds of cloth around a trunk or a limb: how far it stands off at an angle and a height. They are drawn once, and then
/// looked up.
/// </summary>
sealed class Drape
{
    // The size of a dot of the drawing, and the distance over which its slope is felt, in metres.
    const float Dot = 0.0025f;
    const float Step = 0.004f;

    // Where two folds meet, one lies over the other.
    const float Overlap = 0.0025f;

    readonly float bottom;
    readonly int columns;
    readonly int rows;
    readonly float[] heights;

    // Where it is stiff, how far around that, and how much flatter it looks there.
    Vector2 stiff;
    Vector2 stiffSize = Vector2.One;
    float stiffness;

    /// <param name="radius">The approximate radius of what is wrapped.</param>
    public Drape(float radius, float bottom, float top)
    {
        this.bottom = bottom;
        columns = (int)(MathF.Tau * radius / Dot);
        rows = (int)((top - bottom) / Dot);
        heights = new float[columns * rows];
    }

    /// <summary>Adds a soft hill or hollow, such as a muscle that pushes from within. Sizes are metres around and up.</summary>
    public Drape Swell(float around, float up, float wide, float tall, float height)
    {
        var middle = new Vector2(around, up);
        var size = new Vector2(wide, tall);
        Draw(middle - size * 2.2f, middle + size * 2.2f, (old, spot) =>
            old + height * MathF.Exp(-((spot - middle) / size).LengthSquared())
        );
        return this;
    }

    /// <summary>
    /// Makes cloth look flatter where it is printed. Its height stays, because a ledge around the print would have a shade like a stain.
    /// </summary>
    public Drape Stiffen(float around, float up, float wide, float tall, float part)
    {
        (stiff, stiffSize, stiffness) = (new(around, up), new(wide, tall), part);
        return this;
    }

    /// <summary>Adds folds. Where two of them meet, the higher one shows.</summary>
    public Drape Lay(params IEnumerable<Fold> folds)
    {
        foreach (var fold in folds)
        {
            var (low, high) = fold.Box;
            Draw(low, high, (old, spot) => fold.At(spot) is > 0 and var fresh ? Overlapped(old, fresh) : old);
        }
        return this;
    }

    /// <summary>How far the cloth stands off at a point.</summary>
    /// <param name="x">To the side of the axis.</param>
    /// <param name="up">Along the axis.</param>
    /// <param name="z">To the front of the axis.</param>
    public float At(float x, float up, float z)
    {
        var column = (MathF.Atan2(x, z) / MathF.Tau + 1) * columns;
        var row = Math.Clamp((up - bottom) / Dot, 0, rows - 1.001f);
        var (left, low) = ((int)column, (int)row);
        var (u, v) = (column - left, row - low);
        left %= columns;
        var right = (left + 1) % columns;
        var here = low * columns;
        return Ramp.Mix(
            Ramp.Mix(heights[here + left], heights[here + right], u),
            Ramp.Mix(heights[here + columns + left], heights[here + columns + right], u),
            v
        );
    }

    /// <summary>
    /// How steeply the cloth rises around the axis and along it, and its tone, which is below 0 in a valley or under a fold.
    /// </summary>
    public (float Around, float Up, float Tone) Feel(Vector3 at)
    {
        const int near = 2;
        const int far = 5;
        var turn = MathF.Atan2(at.X, at.Z) / MathF.Tau;
        var column = (int)((turn + 1) * columns);
        var row = Math.Clamp((int)((at.Y - bottom) / Dot), far, rows - 1 - far);
        var around = (Height(column + near, row) - Height(column - near, row)) / (2 * near * Dot);
        var up = (Height(column, row + near) - Height(column, row - near)) / (2 * near * Dot);
        var surroundings = Height(column - far, row) + Height(column + far, row) + Height(column, row - far) + Height(column, row + far);
        var crest = (Height(column, row) - surroundings / 4) / (far * Dot);
        var soft = Softness(turn, at.Y);
        return (1.7f * soft * around, 1.7f * soft * up, soft * Math.Clamp(2.2f * crest - 0.17f * up, -0.13f, 0.22f));
    }

    float Softness(float turn, float up) =>
        1 - stiffness * SoftStep.Between(2.2f, 0.9f, ((new Vector2(turn * columns * Dot, up) - stiff) / stiffSize).Length());

    float Height(int column, int row) => heights[row * columns + column % columns];

    /// <summary>How light from above falls on the folds: from -0.35 under a steep one to 0.6 on top of it.</summary>
    public float Shade(float x, float up, float z)
    {
        var slope = (At(x, up - Step, z) - At(x, up + Step, z)) / (2 * Step);
        // Folds that run upwards have a bright crest and dark sides.
        var crest =
            (At(x, up, z) - 0.25f * (At(x, up - 3 * Step, z) + At(x, up + 3 * Step, z) + Aside(3 * Step) + Aside(-3 * Step))) / Step;
        return Softness(MathF.Atan2(x, z) / MathF.Tau, up) * Math.Clamp(0.8f * slope + 0.35f * crest, -0.35f, 0.6f);

        float Aside(float by)
        {
            var (sin, cos) = MathF.SinCos(by * MathF.Tau / (columns * Dot));
            return At(x * cos + z * sin, up, z * cos - x * sin);
        }
    }

    static float Overlapped(float old, float fresh)
    {
        var mixed = MathF.Max(Overlap - MathF.Abs(old - fresh), 0) / Overlap;
        return MathF.Max(old, fresh) + mixed * mixed * Overlap * 0.25f * Ramp.Clamp(old / Overlap) * Ramp.Clamp(fresh / Overlap);
    }

    void Draw(Vector2 low, Vector2 high, Func<float, Vector2, float> change)
    {
        var (first, last) = (Math.Max(0, (int)((low.Y - bottom) / Dot)), Math.Min(rows - 1, (int)((high.Y - bottom) / Dot)));
        var (left, right) = ((int)MathF.Floor(low.X / Dot), (int)MathF.Ceiling(high.X / Dot));
        for (var row = first; row <= last; row++)
        for (var column = left; column <= right; column++)
        {
            var at = row * columns + (column % columns + columns) % columns;
            heights[at] = change(heights[at], new Vector2(column * Dot, bottom + row * Dot));
        }
    }
}
