namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>One cross-section of a loft. It has a depth to the front and one to the back, and a squareness, of which 2 is round.</summary>
readonly record struct Section(float At, float CentreX, float CentreZ, float HalfWidth, float Front, float Back, float Squareness = 2);

/// <summary>A solid that runs through cross-sections, as a tailor measures a body: chest, waist and hips.</summary>
sealed class Loft
{
    const int Steps = 160;
    const int Columns = 6;

    readonly float[] table = new float[Steps * Columns];
    readonly float start;
    readonly float end;
    readonly float scale;

    public Loft(params Section[] sections)
    {
        start = sections[0].At;
        end = sections[^1].At;
        scale = (Steps - 1) / (end - start);
        var places = Array.ConvertAll(sections, s => s.At);
        Func<Section, float>[] measures = [s => s.CentreX, s => s.CentreZ, s => s.HalfWidth, s => s.Front, s => s.Back, s => s.Squareness];
        for (var column = 0; column < Columns; column++)
        {
            var curve = new MonotoneCurve(places, Array.ConvertAll(sections, s => measures[column](s)));
            for (var i = 0; i < Steps; i++)
                table[i * Columns + column] = curve.At(start + i / scale);
        }
    }

    /// <summary>The distance to the surface.</summary>
    public float Distance(float along, float x, float z)
    {
        var step = Math.Clamp((along - start) * scale, 0, Steps - 1.001f);
        var row = (int)step * Columns;
        var part = step - (int)step;
        x -= Measure(row, part, 0);
        z -= Measure(row, part, 1);
        var width = Measure(row, part, 2);
        var depth = Measure(row, part, z > 0 ? 3 : 4);

        var length = MathF.Sqrt(x * x + z * z);
        var distance =
            length < 1e-5f
                ? -MathF.Min(width, depth)
                : length * (1 - 1 / Reach(MathF.Abs(x) / width, MathF.Abs(z) / depth, Measure(row, part, 5)));
        var beyond = MathF.Max(start - along, along - end);
        if (beyond <= 0)
            return MathF.Max(distance, beyond);
        return distance <= 0 ? beyond : MathF.Sqrt(distance * distance + beyond * beyond);
    }

    float Measure(int row, float part, int column)
    {
        var a = table[row + column];
        return a + (table[row + Columns + column] - a) * part;
    }

    static float Reach(float x, float z, float squareness)
    {
        if (squareness < 2.02f)
            return MathF.Sqrt(x * x + z * z);
        var (more, less) = x > z ? (x, z) : (z, x);
        return less < 0.001f * more ? more : more * MathF.Pow(1 + MathF.Pow(less / more, squareness), 1 / squareness);
    }
}
