/*
 * Paints a leaning card in layers: the slab, a dark foot, the drawing of the item, three lines of
 * text and last the focus frame. KitBag makes a new card at each pass with the state of its
 * control, and the card itself keeps nothing between passes.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>An item of the kit bag, for coins, or a special bat, for watched adverts.</summary>
/// <param name="Use">What it does for the batsman.</param>
/// <param name="Price">The number of coins or adverts. The sign tells which.</param>
readonly record struct KitCard(
    int Id,
    bool IsSpecialBat,
    string Name,
    string Use,
    string Price,
    Icon? Sign,
    TeamBadge Team,
    ControlState State
) : ILook
{
    /// <summary>
    /// Holds three lines, 36 apart, with 28 units above the first middle and 28 below the last: 28
    /// + 36 + 36 + 28 = 128.
    /// </summary>
    const float Foot = 128;
    const float LineHeight = 36;

    public static float Bleed => 16;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool isOff = State == ControlState.Disabled;
        bool isLit = State is ControlState.Focused or ControlState.Down;
        canvas.Slab(0, 0, width, height, Brush.Down(0, isLit ? Tone.Line : Tone.Raised, height, Tone.Panel));
        canvas.Save();
        // The foot is a plain box, so it is clipped to the slab's outline. Otherwise its corners
        // would stick out past the leaning sides.
        using (var outline = Brush.SlabPath(0, 0, width, height))
            canvas.ClipPath(outline, SKClipOperation.Intersect, true);
        canvas.Box(0, height - Foot, width, Foot, Tone.Night.Fade(0.75f));
        canvas.Restore();

        // The middle moves right above half height and left below it. With a height of 400 and a
        // lean of 0.2 it would be 40 to the right at the top and 40 to the left at the bottom.
        float MiddleAt(float y) => width / 2 + (height / 2 - y) * Space.Lean;
        float center = (height - Foot) / 2 + 2;
        // The layer fades the whole drawing at once when the card is disabled, to 70 of 255. The
        // texts lie outside it and take Tone.Off instead.
        using (var veil = new SKPaint { Color = SKColors.White.WithAlpha((byte)(isOff ? 70 : 255)) })
            canvas.SaveLayer(veil);
        canvas.Lift(8, 0.6f);
        if (IsSpecialBat)
            canvas.SpecialBat(Id, MiddleAt(center), center, height - Foot - 44);
        else
            canvas.Item(Id, Team, MiddleAt(center), center, height - Foot - 44);
        canvas.Restore();
        canvas.Restore();

        // The lean takes its share of the width at any height, and 20 more units keep the text off
        // the edges.
        float room = width - height * Space.Lean - 20;
        float y = height - Foot + 28;
        canvas.Write(Name, MiddleAt(y), y, Face.Row, isOff ? Tone.Off : Tone.Chalk, Align.Center, room);
        y += LineHeight;
        canvas.Write(Use, MiddleAt(y), y, Face.Label, isOff ? Tone.Off : Tone.Muted, Align.Center, room);
        y += LineHeight;
        // Sign and price are centred as one group. A price 60 wide makes 92 with its sign, so the
        // group starts 46 left of the middle. Without a sign the price alone is centred.
        float sign = Sign == null ? 0 : 32;
        float left = MiddleAt(y) - (Face.Figure.Measure(Price) + sign) / 2;
        Sign?.Paint(canvas, left + 12, y, 26, isOff ? Tone.Off : Tone.Coin);
        canvas.Write(Price, left + sign, y, Face.Figure, isOff ? Tone.Off : Tone.Coin, maxWidth: room);
        if (State == ControlState.Focused)
            canvas.FocusFrame(width, height);
    }
}
