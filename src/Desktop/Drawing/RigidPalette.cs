using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// Where the bones are of a thing that has none. All of them are at its own place, so it doesn't matter to which of them a vertex belongs.
/// </summary>
sealed class RigidPalette
{
    const int RowsEach = 3;

    readonly Vector4[] rows = new Vector4[Skeleton.Count * RowsEach];

    /// <summary>The same array each time, with new content.</summary>
    public Vector4[] At(in Matrix4x4 place)
    {
        Vector4 x = new(place.M11, place.M21, place.M31, place.M41);
        Vector4 y = new(place.M12, place.M22, place.M32, place.M42);
        Vector4 z = new(place.M13, place.M23, place.M33, place.M43);
        for (int i = 0; i < rows.Length; i += RowsEach)
            (rows[i], rows[i + 1], rows[i + 2]) = (x, y, z);
        return rows;
    }
}
