using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Zorvanta.Platform.Drawing;

/// <summary>
/// Takes the steps out of the edges in a finished picture: each pixel along a step is mixed with the one beyond. Several threads may work
/// on different rows.
/// </summary>
public sealed class EdgeSmoother
{
    const int MostPixelsToStepEnd = 8;

    const int PixelsAtOnce = 16;

    // Smaller differences in brightness, out of 255, are no edge. In bright places, neither are those below an eighth.
    const short LeastBrightnessStep = 14;

    readonly int width;
    readonly int height;
    readonly int stride;

    // The brightness of each pixel, with a rim around the picture so that the search needs no checks there.
    readonly short[] brightness;

    /// <param name="width">At least 16.</param>
    public EdgeSmoother(int width, int height)
    {
        (this.width, this.height) = (width, height);
        stride = width + 2 * PixelsAtOnce;
        brightness = new short[stride * (height + 2 * MostPixelsToStepEnd)];
    }

    /// <summary>Must be done for all rows of a picture before any is smoothed.</summary>
    public void Measure(ReadOnlySpan<uint> picture, int fromRow, int toRow)
    {
        for (int y = fromRow; y < toRow; y++)
        {
            var row = picture.Slice(y * width, width);
            var bright = brightness.AsSpan(Place(0, y), width);
            ref uint pixels = ref MemoryMarshal.GetReference(row);
            ref short values = ref MemoryMarshal.GetReference(bright);
            for (int x = 0; x < width; x = Next(x))
            {
                var first = Brightness(Vector256.LoadUnsafe(ref pixels, (nuint)x));
                var second = Brightness(Vector256.LoadUnsafe(ref pixels, (nuint)x + PixelsAtOnce / 2));
                Vector256.Narrow(first, second).AsInt16().StoreUnsafe(ref values, (nuint)x);
            }
            ContinueBeyond(y);
        }
    }

    // No step ends at the rim of a picture, so its pixels are repeated beyond it.
    void ContinueBeyond(int y)
    {
        brightness.AsSpan(Place(-PixelsAtOnce, y), PixelsAtOnce).Fill(brightness[Place(0, y)]);
        brightness.AsSpan(Place(width, y), PixelsAtOnce).Fill(brightness[Place(width - 1, y)]);
        var row = brightness.AsSpan(Place(-PixelsAtOnce, y), stride);
        for (int i = 1; i <= MostPixelsToStepEnd; i++)
        {
            if (y == 0)
                row.CopyTo(brightness.AsSpan(Place(-PixelsAtOnce, -i)));
            if (y == height - 1)
                row.CopyTo(brightness.AsSpan(Place(-PixelsAtOnce, y + i)));
        }
    }

    /// <summary>Writes smoothed rows of a picture that has been measured as a whole.</summary>
    public void Smooth(ReadOnlySpan<uint> picture, Span<uint> smooth, int fromRow, int toRow)
    {
        for (int y = fromRow; y < toRow; y++)
        {
            int row = y * width;
            if (y == 0 || y == height - 1)
            {
                picture.Slice(row, width).CopyTo(smooth[row..]);
                continue;
            }
            ref uint from = ref MemoryMarshal.GetReference(picture[(row - width)..(row + 2 * width)]);
            ref uint to = ref MemoryMarshal.GetReference(smooth.Slice(row, width));
            for (int x = 0; x < width; x = Next(x))
                SmoothTogether(ref Unsafe.Add(ref from, width + x), ref Unsafe.Add(ref to, x), ref brightness[Place(x, y)]);
        }
    }

    int Place(int x, int y) => (y + MostPixelsToStepEnd) * stride + PixelsAtOnce + x;

    // Pixels go in groups. The last group of a row may overlap the one before it.
    int Next(int x) => x + PixelsAtOnce >= width ? width : Math.Min(x + PixelsAtOnce, width - PixelsAtOnce);

    static Vector256<uint> Brightness(Vector256<uint> pixels)
    {
        var channel = Vector256.Create(255u);
        return ((pixels & channel) + 2 * (pixels >> 8 & channel) + (pixels >> 16 & channel)) >> 2;
    }

    void SmoothTogether(ref uint pixels, ref uint smooth, ref short here)
    {
        var middle = At(ref here, 0);
        var above = At(ref here, -stride);
        var below = At(ref here, stride);
        var left = At(ref here, -1);
        var right = At(ref here, 1);
        var most = Vector256.Max(Vector256.Max(Vector256.Max(above, below), Vector256.Max(left, right)), middle);
        var least = Vector256.Min(Vector256.Min(Vector256.Min(above, below), Vector256.Min(left, right)), middle);
        var isEdge = Vector256.GreaterThan(most - least, Vector256.Max(Vector256.Create(LeastBrightnessStep), most >> 3));
        if (isEdge == Vector256<short>.Zero)
        {
            Vector256.LoadUnsafe(ref pixels).StoreUnsafe(ref smooth);
            Vector256.LoadUnsafe(ref pixels, PixelsAtOnce / 2).StoreUnsafe(ref smooth, PixelsAtOnce / 2);
            return;
        }

        // Which way the edge runs, and on which side of the pixel.
        var (aboveLeft, aboveRight) = (At(ref here, -stride - 1), At(ref here, -stride + 1));
        var (belowLeft, belowRight) = (At(ref here, stride - 1), At(ref here, stride + 1));
        var changeDown = Bend(aboveLeft, left, belowLeft) + 2 * Bend(above, middle, below) + Bend(aboveRight, right, belowRight);
        var changeAcross = Bend(aboveLeft, above, aboveRight) + 2 * Bend(left, middle, right) + Bend(belowLeft, below, belowRight);
        var isLevel = Vector256.GreaterThanOrEqual(changeDown, changeAcross);
        var before = Vector256.ConditionalSelect(isLevel, above, left);
        var behind = Vector256.ConditionalSelect(isLevel, below, right);
        var (stepBefore, stepBehind) = (Vector256.Abs(before - middle), Vector256.Abs(behind - middle));
        var isBefore = Vector256.GreaterThanOrEqual(stepBefore, stepBehind);
        var enough = Vector256.Max(stepBefore, stepBehind) >> 1;
        var pair = middle + Vector256.ConditionalSelect(isBefore, before, behind);

        // The distance to both ends of the step, where the two pixels beside the edge are together brighter or darker than here.
        var (isGoingBack, isGoingOn) = (isEdge, isEdge);
        var (back, on) = (Vector256<short>.Zero, Vector256<short>.Zero);
        var (endBack, endOn) = (Vector256<short>.Zero, Vector256<short>.Zero);
        for (int far = 1; far <= MostPixelsToStepEnd && (isGoingBack | isGoingOn) != Vector256<short>.Zero; far++)
        {
            endBack = Vector256.ConditionalSelect(isGoingBack, Pair(ref here, -far, isLevel, isBefore) - pair, endBack);
            endOn = Vector256.ConditionalSelect(isGoingOn, Pair(ref here, far, isLevel, isBefore) - pair, endOn);
            back -= isGoingBack;
            on -= isGoingOn;
            isGoingBack &= Vector256.LessThan(Vector256.Abs(endBack), enough);
            isGoingOn &= Vector256.LessThan(Vector256.Abs(endOn), enough);
        }

        // The straight line crosses this pixel only on the half of the step that leans towards it.
        var end = Vector256.ConditionalSelect(Vector256.LessThan(back, on), endBack, endOn);
        var leans = isEdge & (end ^ (middle + middle - pair)) >> 15;
        var (levelFirst, levelSecond) = Vector256.Widen(isLevel);
        var (beforeFirst, beforeSecond) = Vector256.Widen(isBefore);
        var (nearestFirst, nearestSecond) = Vector256.Widen(Vector256.Min(back, on) & leans);
        var (lengthFirst, lengthSecond) = Vector256.Widen(back + on);
        Mix(ref pixels, ref smooth, levelFirst, beforeFirst, nearestFirst, lengthFirst);
        Mix(
            ref Unsafe.Add(ref pixels, PixelsAtOnce / 2),
            ref Unsafe.Add(ref smooth, PixelsAtOnce / 2),
            levelSecond,
            beforeSecond,
            nearestSecond,
            lengthSecond
        );
    }

    static Vector256<short> At(ref short here, int offset) => Vector256.LoadUnsafe(ref Unsafe.Add(ref here, offset));

    static Vector256<short> Bend(Vector256<short> one, Vector256<short> two, Vector256<short> three) =>
        Vector256.Abs(one + three - two - two);

    Vector256<short> Pair(ref short here, int far, Vector256<short> isLevel, Vector256<short> isBefore)
    {
        ref short along = ref Unsafe.Add(ref here, far);
        ref short down = ref Unsafe.Add(ref here, far * stride);
        var level = At(ref along, 0) + Vector256.ConditionalSelect(isBefore, At(ref along, -stride), At(ref along, stride));
        var upright = At(ref down, 0) + Vector256.ConditionalSelect(isBefore, At(ref down, -1), At(ref down, 1));
        return Vector256.ConditionalSelect(isLevel, level, upright);
    }

    /// <param name="nearest">The distance to the nearer end of the step, or 0 where the pixel stays as it is.</param>
    void Mix(
        ref uint pixels,
        ref uint smooth,
        Vector256<int> isLevel,
        Vector256<int> isBefore,
        Vector256<int> nearest,
        Vector256<int> length
    )
    {
        var share = Vector256.Create(128f) - Vector256.ConvertToSingle(nearest) * 256f / Vector256.ConvertToSingle(length);
        var part = (Vector256.ConvertToInt32(share) & Vector256.GreaterThan(nearest, Vector256<int>.Zero)).AsUInt32();
        var whole = Vector256.Create(256u) - part;
        var beyond = Vector256.ConditionalSelect(
            isLevel.AsUInt32(),
            Vector256.ConditionalSelect(isBefore.AsUInt32(), Neighbour(ref pixels, -width), Neighbour(ref pixels, width)),
            Vector256.ConditionalSelect(isBefore.AsUInt32(), Neighbour(ref pixels, -1), Neighbour(ref pixels, 1))
        );
        var own = Vector256.LoadUnsafe(ref pixels);
        var even = Vector256.Create(0x00FF00FFu); // two channels at once
        var first = ((own & even) * whole + (beyond & even) * part) >> 8 & even;
        var second = ((own >> 8 & even) * whole + (beyond >> 8 & even) * part) & ~even;
        (first | second).StoreUnsafe(ref smooth);
    }

    static Vector256<uint> Neighbour(ref uint pixels, int offset) => Vector256.LoadUnsafe(ref Unsafe.Add(ref pixels, offset));
}
