/*
 * Holds one toast and draws it at the left of the screen, easing it in when it is asked for and
 * out again after five seconds. The count against the goal arrives ready in the text, from
 * StageBoundaries.
 */
using SkiaSharp;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.Matches;

/// <summary>Slides in after a boundary of the career batsman, and counts it against the goal of his stage.</summary>
sealed class MyCareerObjNotification() : Screen(ScreenLayer.Overlay)
{
    const float Delay = 5;

    ToastLook toast = new("", default);
    bool isShown;

    public void ShowObjectiveNotification(string text, Rgba color)
    {
        toast = new(text, color.ToSkia());
        isShown = true;
        After(Delay, HideObjectiveNotification);
    }

    protected override void Draw(Ui ui)
    {
        float part = Ease.Settle(ui.Opened("objective", isShown));
        // The part runs from 0, hidden, to 1, in place: at 0.5 the box is still two margins away.
        // Hiding leaves the text in the toast, since it is still drawn on the way out.
        if (part > 0)
            ui.Show(toast, new Box(Space.Margin, 260, 360, 100).Moved((part - 1) * 4 * Space.Margin), part);
    }

    void HideObjectiveNotification() => isShown = false;

    readonly record struct ToastLook(string Text, SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Night.Fade(0.92f));
            canvas.Stripe(0, 0, 22, height, Color);
            canvas.Write("STAGE OBJECTIVE", 62, 26, Face.Label, Tone.Muted);
            canvas.Write(Text, 54, 66, Face.Head, Tone.Chalk, maxWidth: width - 84);
        }
    }
}
