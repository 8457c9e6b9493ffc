using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>
/// Offers double coins for an advert. It covers only the picture of the result page, so that the result can be read meanwhile.
/// </summary>
sealed class DoubleCoinsOffer() : Screen(ScreenLayer.Panel)
{
    const float Width = 820;
    const float Height = 288;
    const float SignWidth = 200;

    protected override void Draw(Ui ui)
    {
        var plate = Layout.Foot.AtLeft(Width).AtBottom(Height);
        var buttons = plate.Inset(Space.Margin, Space.Wide).AtRight(Width - SignWidth - Space.Margin).AtBottom(Space.Control);
        using var entering = Enter(from: -Width);
        ui.Show(new PlateLook(), plate);
        if (ui.Button("NO THANKS", buttons.Column(0, 2, Space.Tight), Weight.Primary))
            Close();
        if (ui.Button("WATCH VIDEO", buttons.Column(1, 2, Space.Tight), icon: Icon.Film))
            Require<GameSceneStoreManager>().OnFreeCoinsWatchVideoClicked();
    }

    readonly record struct PlateLook : ILook
    {
        public static float Bleed => 40;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(16, 0.7f);
            canvas.Slab(0, 0, width, height, Tone.Panel);
            canvas.Restore();
            canvas.Slab(0, 0, SignWidth, height, Tone.Coin);
            canvas.Write("×2", SignWidth / 2, height / 2, Face.Title, Tone.Night, Align.Center);
            canvas.Write("DOUBLE COINS", SignWidth + Space.Wide, 68, Face.Title, Tone.Chalk);
            canvas.Write("Watch a video and double your coins?", SignWidth + Space.Near, 136, Face.Row, Tone.Muted);
        }
    }
}
