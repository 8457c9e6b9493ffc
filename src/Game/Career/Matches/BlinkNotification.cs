using SkiaSharp;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.Matches;

/// <summary>Blinks on the shut curtain while a career match skips ahead.</summary>
sealed class BlinkNotification() : Screen(ScreenLayer.Panel)
{
    const float BlinkSeconds = 1;
    const float Faintest = 0.2f;

    // Below the game's name, where the curtain has its captions.
    static readonly Box plate = new(460, 740, 1000, 104);

    string text = "";

    protected override bool CanGoBack => false;

    public static BlinkNotification Show(Host host, string text)
    {
        var notice = host.Scenes.Add("skip notice").Add<BlinkNotification>();
        notice.text = text;
        notice.Open();
        return notice;
    }

    protected override void Draw(Ui ui)
    {
        float lit = 0.5f + 0.5f * MathF.Cos(MathF.Tau * Age / BlinkSeconds);
        ui.Show(new PlateLook(text), plate, Arrived * float.Lerp(Faintest, 1, Ease.Cross(lit)));
    }

    protected override void OnClosed() => Object.Destroy();

    readonly record struct PlateLook(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Chalk);
            canvas.Write(Text, width / 2, height / 2, Face.Head, Tone.Night, Align.Center, width - 2 * Space.Wide);
        }
    }
}
