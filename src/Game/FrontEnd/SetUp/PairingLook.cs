/*
 * Paints both teams' cloth as two halves, with badges at the outer ends, the names beside them and
 * a V on a slab over the seam. The margins follow from the height.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.SetUp;

/// <summary>Who plays whom, in one line of both teams' colours.</summary>
readonly record struct PairingLook(TeamBadge Left, string LeftName, TeamBadge Right, string RightName) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        float middle = width / 2;
        float sign = height * 0.75f;
        float names = height * 1.5f;
        // At 1000 by 100 the left name starts at 150 and has 250, so it ends by 400, clear of the
        // slab that starts at 440.
        float room = middle - names - height;
        // Cloth and word colour on the right come from this variant, while the badge is painted
        // from Right as given.
        var right = Right.Beside(Left);
        canvas.Box(0, 0, middle, height, Left.Cloth(height));
        canvas.Box(middle, 0, middle, height, right.Cloth(height));
        canvas.Badge(Left, sign, height / 2, height * 0.82f);
        canvas.Badge(Right, width - sign, height / 2, height * 0.82f);
        canvas.Write(LeftName, names, height / 2, Face.Head, Left.Word, maxWidth: room);
        canvas.Write(RightName, width - names, height / 2, Face.Head, right.Word, Align.Right, room);
        canvas.Slab(middle - height * 0.6f, 0, height * 1.2f, height, Tone.Chalk);
        canvas.Write("V", middle - 3, height / 2, Face.Title, Tone.Night, Align.Center);
    }
}
