/*
 * Shows a speaker's portrait and a speech bubble over a dimmed screen until the player presses OK.
 * Expect must come before the screen opens, because it sets the remark and the message that Draw
 * uses. Opening it sets a preference flag and plays a sound. Draw then lays out the sweep, the
 * portrait and the bubble, and leaves the painting to the three nested looks.
 */
using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.Story;

/// <summary>Somebody steps into the picture and has a word with the batsman.</summary>
sealed class MyCareerPopupManager() : Screen(ScreenLayer.Panel)
{
    const float PortraitHeight = 960;
    const float PortraitWidth = PortraitHeight * 0.75f;

    static readonly TypeStyle speech = new(38, 500, 92);

    Remark remark;
    string message = "";

    /// <summary>
    /// Looked up anew at each use, so a portrait that is finished while the popup is open replaces
    /// the shadow at a later draw.
    /// </summary>
    string? Portrait => Portraits.Of(Host).FindCivilian($"{remark.Who}");

    /// <summary>Takes the remark for the next opening. The portrait of the speaker can be made until then.</summary>
    public void Expect(Remark next)
    {
        (remark, message) = (next, next.ChooseMessage(Host.Assets));
        _ = Portrait; // Asking for it orders it.
    }

    protected override void OnOpened()
    {
        Host.Preferences.Switch(GameData.PREFS_MYC_CHARPOPUP_SHOWN, true);
        SFXManager.instance?.PlayPopupSound();
    }

    protected override void Draw(Ui ui)
    {
        var accent = remark.IsBadNews ? Tone.Danger : Tone.Xp;
        ui.Fill(new Dim(0.93f), Arrived);
        using (Enter(from: -4 * Space.Margin))
        {
            // Taking off the window's left edge keeps the sweep's right edge at 820: with a left
            // edge of -100 it is 920 wide.
            ui.Show(new SweepLook(accent), ui.Window.AtLeft(820 - ui.Window.Left));

            // The speaker stands on the window's lower edge, whatever its shape.
            ui.Show(new PortraitLook(Portrait), new Box(40, ui.Window.Bottom - PortraitHeight, PortraitWidth, PortraitHeight));
        }

        // The bubble grows with the text: three lines need 3 * 38 * LineSpacing, plus 190 for the
        // name tag and the margins. Style and width must match those in SpeechLook.Paint, or the
        // lines would break differently from what was measured.
        float height = Brush.Wrap(message, speech, SpeechLook.TextWidth).Count * speech.Size * Brush.LineSpacing + 190;
        var bubble = Layout.Content.AtRight(1020).CenteredDown(height);
        using (Enter(order: 3, from: Space.Margin))
            ui.Show(new SpeechLook(remark.Title, message, accent), bubble);
        if (ui.NextButton("OK"))
            Close();
    }

    readonly record struct SweepLook(SKColor Accent) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width - 30, height, Brush.Down(0, Accent.Darker(0.3f), height, Accent.Darker(0.8f)), leftLeans: false);
            canvas.Stripe(width - height * Space.Lean - 18, 0, 18, height, Accent);
        }
    }

    /// <summary>A shadow stands in until the picture is made.</summary>
    readonly record struct PortraitLook(string? Portrait) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            if (Portrait == null)
                Icon.Person.Paint(canvas, width / 2, height - width * 0.39f, width, Tone.Night.Fade(0.5f));
            else
                canvas.Snapshot(Portrait, 0.5f, 0.5f, 1, width, height);
        }
    }

    readonly record struct SpeechLook(string Speaker, string Text, SKColor Accent) : ILook
    {
        public const float TextWidth = 900;

        /// <summary>
        /// The tail reaches 64 to the left of the box, so this leaves 8 to spare.
        /// </summary>
        public static float Bleed => 72;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The paper starts at 40, so the name tag, 80 high from 0, straddles its upper edge.
            const float top = 40;
            using var tail = SKPath.ParseSvgPathData("M2 110 L-64 176 L2 168 Z");
            using var paper = Brush.Fill(Tone.Chalk);
            // Paper and tail are drawn before the matching Restore, so that both are lifted
            // together, and the name tag comes after it.
            canvas.Lift(16, 0.6f);
            canvas.Box(0, top, width, height - top, Tone.Chalk, corner: 12);
            canvas.DrawPath(tail, paper);
            canvas.Restore();
            canvas.Slab(40, 0, Face.Head.Measure(Speaker) + 96, 80, Accent);
            canvas.Write(Speaker, 86, 40, Face.Head, Tone.TextOn(Accent));
            canvas.WriteLines(Text, 60, 146, speech, Tone.Night, TextWidth);
        }
    }
}
