using SkiaSharp;
using Zorvanta.Game.Screens;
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
    const float Faintest = 0.3f;
    const float Width = 1000;
    const float Height = 104;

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
        var plate = CurtainCloth.Logo.CenteredAcross(Width).AtTop(Height).Moved(0, -Height - Space.Wide);
        ui.Show(new PlateLook(), plate, Arrived);
        using var blink = ui.Fade(Arrived * float.Lerp(Faintest, 1, Ease.Cross(lit)));
        ui.Write(text, plate.Inset(Space.Wide, 0), Face.Head, Tone.Night, Align.Center);
    }

    protected override void OnClosed() => Object.Destroy();

    readonly record struct PlateLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Slab(0, 0, width, height, Tone.Chalk);
    }
}
