/*
 * Paints a string of signs from left to right: Paint splits it at the spaces, PaintSign draws each
 * part as a plain word, an arrow key or a lettered key, and both take their widths from WidthOf,
 * so that steps and keys agree.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>A row of keys or pad buttons that do the same as the hand.</summary>
/// <param name="IsAlternative">Whether the player uses the pointer at the moment. Then the row begins with "or".</param>
readonly record struct SignsLook(string Signs, bool IsAlternative) : ILook
{
    public const float Height = 60;

    const float KeySize = 44;

    static readonly Dictionary<string, Icon> arrows = new()
    {
        ["LEFT"] = Icon.Back,
        ["RIGHT"] = Icon.Next,
        ["UP"] = Icon.Up,
        ["DOWN"] = Icon.Down,
    };

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float left = 0;
        // Single spaces must part the signs, since an empty part has no first letter for IsWord to
        // read.
        string[] signs = IsAlternative ? ["or", .. Signs.Split(' ')] : Signs.Split(' ');
        foreach (string sign in signs)
        {
            PaintSign(canvas, sign, left, height / 2);
            left += WidthOf(sign) + Space.Tight;
        }
    }

    static void PaintSign(SKCanvas canvas, string sign, float left, float y)
    {
        float signWidth = WidthOf(sign);
        if (IsWord(sign))
        {
            canvas.Write(sign, left, y - 1, Face.Row, Tone.Muted);
            return;
        }
        // The key's edge comes first: it ends at y + 24, the face above it at y + 19, so 5 units
        // stay visible below.
        canvas.Box(left, y - KeySize / 2 + 4, signWidth, KeySize - 2, Tone.Muted, 9);
        canvas.Box(left, y - KeySize / 2, signWidth, KeySize - 3, Tone.Chalk, 9);
        if (arrows.TryGetValue(sign, out var arrow))
            arrow.Paint(canvas, left + signWidth / 2, y - 1, 26, Tone.Night);
        else
            canvas.Write(sign, left + signWidth / 2, y - 1, Face.Row, Tone.Night, Align.Center);
    }

    /// <summary>
    /// The first letter decides: in "hold SHIFT", only SHIFT becomes a key.
    /// </summary>
    static bool IsWord(string sign) => char.IsLower(sign[0]);

    /// <summary>
    /// Short names get a square of 44; longer ones widen with their text.
    /// </summary>
    static float WidthOf(string sign) =>
        arrows.ContainsKey(sign) ? KeySize
        : IsWord(sign) ? Face.Row.Measure(sign)
        : MathF.Max(KeySize, Face.Row.Measure(sign) + Space.Gap);
}
