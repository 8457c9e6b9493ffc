using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>
/// How something looks, as plain values: write it as a <c>readonly record struct</c>. Two equal looks give the same picture, so each is
/// painted once. Paint may use nothing but the record's own values.
/// </summary>
public interface ILook
{
    /// <summary>Room around the box for a glow, a shadow or a focus frame.</summary>
    static virtual float Bleed => 0;

    /// <summary>
    /// Above 1, the picture is painted this many times smaller and then stretched. That is enough for large surfaces without detail.
    /// </summary>
    static virtual int Stretch => 1;

    static virtual bool IsOpaque => false;

    /// <summary>Paints into a box of this size, in canvas units, with the origin in its upper left corner.</summary>
    void Paint(SKCanvas canvas, float width, float height);
}
