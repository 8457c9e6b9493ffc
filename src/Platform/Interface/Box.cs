/*
 * Holds a rectangle as its upper left corner and size, with y growing downwards, and divides it
 * into smaller ones. The Cut methods take their piece from the matching At method and then shrink
 * the box they are called on, so their order shapes the layout, and a cut made on a copy leaves
 * the caller's box whole. The other methods only return new boxes. Sizes aren't clamped: cutting
 * off more than is left makes the rest negative.
 */
using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>
/// A place on the canvas. A screen starts from a box of <see cref="Layout"/> and cuts rows and columns off it: each Cut… returns the piece,
/// and leaves the rest in the box, less a gap.
/// </summary>
public record struct Box(float Left, float Top, float Width, float Height)
{
    public readonly float Right => Left + Width;
    public readonly float Bottom => Top + Height;
    public readonly float MidX => Left + Width / 2;
    public readonly float MidY => Top + Height / 2;

    public static implicit operator Box(SKRect rect) => new(rect.Left, rect.Top, rect.Width, rect.Height);

    /// <summary>
    /// SKRect takes its right and lower edges, not a width and height.
    /// </summary>
    public static implicit operator SKRect(Box box) => new(box.Left, box.Top, box.Right, box.Bottom);

    public Box CutTop(float height, float gap = Space.Near)
    {
        // The piece is taken before the edge moves. With Top 0 and Height 100, a cut of 20 with
        // gap 5 leaves Top 25 and Height 75.
        var piece = AtTop(height);
        Top += height + gap;
        Height -= height + gap;
        return piece;
    }

    public Box CutBottom(float height, float gap = Space.Near)
    {
        var piece = AtBottom(height);
        Height -= height + gap;
        return piece;
    }

    public Box CutLeft(float width, float gap = Space.Near)
    {
        var piece = AtLeft(width);
        Left += width + gap;
        Width -= width + gap;
        return piece;
    }

    public Box CutRight(float width, float gap = Space.Near)
    {
        var piece = AtRight(width);
        Width -= width + gap;
        return piece;
    }

    public readonly Box AtTop(float height) => this with { Height = height };

    public readonly Box AtBottom(float height) => this with { Top = Bottom - height, Height = height };

    public readonly Box AtLeft(float width) => this with { Width = width };

    public readonly Box AtRight(float width) => this with { Left = Right - width, Width = width };

    public readonly Box Centered(float width, float height) => new(MidX - width / 2, MidY - height / 2, width, height);

    public readonly Box CenteredAcross(float width) => Centered(width, Height);

    public readonly Box CenteredDown(float height) => Centered(Width, height);

    public readonly Box Column(int index, int count, float gap = Space.Near)
    {
        // There is one gap fewer than columns, so one is added before dividing. Width 110 in 3
        // columns with gap 10 gives a step of 40: columns 30 wide at 0, 40 and 80, the last ending
        // at 110.
        float step = (Width + gap) / count;
        return this with { Left = Left + index * step, Width = step - gap };
    }

    public readonly Box Row(int index, int count, float gap = Space.Near)
    {
        float step = (Height + gap) / count;
        return this with { Top = Top + index * step, Height = step - gap };
    }

    /// <summary>
    /// Counts along each row first: with 3 columns, index 4 is the second cell of the second row.
    /// </summary>
    public readonly Box Cell(int index, int columns, int rows, float gap = Space.Near) =>
        Row(index / columns, rows, gap).Column(index % columns, columns, gap);

    public readonly Box Inset(float margin) => Inset(margin, margin);

    public readonly Box Inset(float across, float down) => new(Left + across, Top + down, Width - 2 * across, Height - 2 * down);

    public readonly Box Moved(float right, float down = 0) => this with { Left = Left + right, Top = Top + down };

    /// <summary>
    /// The right and lower edges are outside, so that a point on the border of two touching boxes
    /// belongs to only one.
    /// </summary>
    public readonly bool Contains(float x, float y) => x >= Left && x < Right && y >= Top && y < Bottom;
}
