namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>One cross-section of a loft, in metres.</summary>
/// <param name="At">Where along the loft it lies.</param>
/// <param name="CentreX">How far aside of the loft's axis its middle lies.</param>
/// <param name="CentreZ">How far in front of the axis its middle lies.</param>
/// <param name="Front">How far it reaches from its middle to the front.</param>
/// <param name="Back">How far it reaches to the back.</param>
/// <param name="Squareness">2 is round. Higher values have corners.</param>
readonly record struct Section(float At, float CentreX, float CentreZ, float HalfWidth, float Front, float Back, float Squareness = 2);

/// <summary>A solid that runs through cross-sections, as a tailor measures a body: chest, waist and hips.</summary>
sealed class Loft
{
    // The measures are worked out at so many places along the loft, and looked up from then on.
    const int Steps = 160;

    static readonly int columns = Enum.GetValues<Column>().Length;

    readonly float[] table;
    readonly float start;
    readonly float end;
    readonly float stepsPerMetre;

    enum Column
    {
        CentreX,
        CentreZ,
        HalfWidth,
        Front,
        Back,
        Squareness,
    }

    public Loft(params Section[] sections)
    {
        table = new float[Steps * columns];
        start = sections[0].At;
        end = sections[^1].At;
        stepsPerMetre = (Steps - 1) / (end - start);
        Fill(Column.CentreX, s => s.CentreX);
        Fill(Column.CentreZ, s => s.CentreZ);
        Fill(Column.HalfWidth, s => s.HalfWidth);
        Fill(Column.Front, s => s.Front);
        Fill(Column.Back, s => s.Back);
        Fill(Column.Squareness, s => s.Squareness);

        void Fill(Column column, Converter<Section, float> measure)
        {
            var curve = new MonotoneCurve(Array.ConvertAll(sections, s => s.At), Array.ConvertAll(sections, measure));
            for (var i = 0; i < Steps; i++)
                table[i * columns + (int)column] = curve.At(start + i / stepsPerMetre);
        }
    }

    /// <summary>The distance to the surface. Inside it is below 0.</summary>
    public float Distance(float along, float x, float z)
    {
        var step = Math.Clamp((along - start) * stepsPerMetre, 0, Steps - 1.001f);
        var row = (int)step * columns;
        var part = step - (int)step;
        x -= Measure(row, part, Column.CentreX);
        z -= Measure(row, part, Column.CentreZ);
        var width = Measure(row, part, Column.HalfWidth);
        var depth = Measure(row, part, z > 0 ? Column.Front : Column.Back);

        var length = MathF.Sqrt(x * x + z * z);
        var distance =
            length < 1e-5f
                ? -MathF.Min(width, depth)
                : length * (1 - 1 / Reach(MathF.Abs(x) / width, MathF.Abs(z) / depth, Measure(row, part, Column.Squareness)));
        var beyond = MathF.Max(start - along, along - end);
        if (beyond <= 0)
            return MathF.Max(distance, beyond);
        return distance <= 0 ? beyond : MathF.Sqrt(distance * distance + beyond * beyond);
    }

    // Between two rows of the table.
    float Measure(int row, float part, Column column)
    {
        var a = table[row + (int)column];
        return a + (table[row + columns + (int)column] - a) * part;
    }

    /// <summary>How far out a point lies, where the outline of the cross-section is at 1.</summary>
    static float Reach(float x, float z, float squareness)
    {
        if (squareness < 2.02f)
            return MathF.Sqrt(x * x + z * z);
        var (more, less) = x > z ? (x, z) : (z, x);
        return less < 0.001f * more ? more : more * MathF.Pow(1 + MathF.Pow(less / more, squareness), 1 / squareness);
    }
}
