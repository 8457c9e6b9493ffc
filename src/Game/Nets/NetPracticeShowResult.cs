using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Nets;

/// <summary>The plate at the foot of the picture: a shot's name at the swipe, and then what it was worth.</summary>
sealed class NetPracticeShowResult : Component
{
    const float Width = 1000,
        Height = 112;

    SKColor color;
    bool isShown;
    float age;

    // It stays while the plate fades out.
    string msg = "";

    /// <param name="accent">The plate's colour; a plain one when not given.</param>
    public void ShowResult(string text, SKColor? accent = null) =>
        (msg, color, isShown, age) = (text.ToUpperInvariant(), accent ?? Tone.Raised, true, 0);

    public void Hide() => isShown = false;

    protected override void OnShow(Ui ui)
    {
        age += ui.Seconds;
        var (away, seen) = Ease.Enter(age);
        var plate = Layout.Hud(ui).AtBottom(Height).CenteredAcross(Width).Moved(away, -Space.Large - Space.Gap);
        ui.Show(new PlateLook(msg, color), plate, seen * ui.Opened("shot", isShown, enter: 0.01f));
    }

    readonly record struct PlateLook(string Text, SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float wide = MathF.Min(Face.Title.Measure(Text) + 2 * Space.Control, width);
            canvas.Slab((width - wide) / 2, 0, wide, height, Brush.Ramp(0, 0, Color.Lighter(0.08f), 0, height, Color.Darker(0.12f)));
            canvas.Write(Text, width / 2, height / 2, Face.Title, Tone.TextOn(Color), Align.Center, wide - Space.Large);
        }
    }
}
