/*
 * Shows a notice made of a blinking text on a plate and a steady score under it. Show creates a
 * scene object for it, fills in both strings and opens it; the caller keeps the returned notice
 * and has to close it. Closing ends in OnClosed, which destroys that object.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.Matches;

/// <summary>Stands below the name on the shut curtain while a career match skips ahead. What happens blinks, and the score stays.</summary>
sealed class BlinkNotification() : Screen(ScreenLayer.Panel)
{
    const float BlinkSeconds = 1;
    const float Faintest = 0.3f;
    const float Width = 1000;
    const float Height = 104;

    string text = "";
    string score = "";

    protected override bool CanGoBack => false;

    public static BlinkNotification Show(Host host, string text, string score)
    {
        var notice = host.Scenes.Add("skip notice").Add<BlinkNotification>();
        (notice.text, notice.score) = (text, score);
        notice.Open();
        return notice;
    }

    protected override void Draw(Ui ui)
    {
        // The cosine runs from 1 at age 0 to 0 at half a second and back, so the text starts fully
        // lit and never fades below Faintest.
        float lit = 0.5f + 0.5f * MathF.Cos(MathF.Tau * Age / BlinkSeconds);
        var plate = CurtainCloth.WordmarkPlace.CenteredAcross(Width).AtBottom(Height).Moved(0, Height + Space.Large);
        ui.Show(new PlateLook(), plate, Arrived);
        using (ui.Fade(Arrived))
            ui.Write(score, plate.Moved(0, Height), Face.Head, Tone.Chalk, Align.Center);
        // This fade holds to the end of the method, so the score has to be written before it.
        using var blink = ui.Fade(Arrived * float.Lerp(Faintest, 1, Ease.Cross(lit)));
        ui.Write(text, plate.Inset(Space.Wide, 0), Face.Head, Tone.Night, Align.Center);
    }

    protected override void OnClosed() => Object.Destroy();

    readonly record struct PlateLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Slab(0, 0, width, height, Tone.Chalk);
    }
}
