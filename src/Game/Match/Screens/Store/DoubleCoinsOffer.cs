/*
 * Slides a plate with two buttons in from the left while the offer is open. GameSceneStoreManager
 * opens it if the match may still double its coins and has earned some, and Show draws nothing
 * until then. Declining closes it here, while the video is left to the store, which doubles the
 * coins and closes the offer once the video is completed.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>
/// Offers double coins for an advert. It slides over the picture of the result page and is a part of that page, so that the player may
/// just as well go on without an answer.
/// </summary>
sealed class DoubleCoinsOffer : Component
{
    const float Width = 820;
    const float Height = 288;
    const float SignWidth = 200;

    bool isOpen;

    public void Open() => isOpen = true;

    public void Close() => isOpen = false;

    public void Show(Ui ui)
    {
        if (!isOpen)
            return;
        var plate = Layout.Foot.AtLeft(Width).AtBottom(Height);
        var buttons = plate.Inset(Space.Margin, Space.Wide).AtRight(Width - SignWidth - Space.Margin).AtBottom(Space.Control);
        var (away, seen) = Ease.Enter(ui.Since("double coins"), distance: -Width);
        // The shift lasts to the end of the method, so the plate and its buttons slide and fade in
        // together.
        using var entering = ui.Shift(away, 0, seen);
        ui.Show(new PlateLook(), plate);
        if (ui.Button("NO THANKS", buttons.Column(0, 2, Space.Tight)) || ui.Back())
            Close();
        // The offer stays open here, so a video that isn't completed leaves both answers
        // available.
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
            // Ends the lift after the panel, so that the sign and the texts are painted without
            // it.
            canvas.Restore();
            canvas.Slab(0, 0, SignWidth, height, Tone.Coin);
            canvas.Write("×2", SignWidth / 2, height / 2, Face.Title, Tone.Night, Align.Center);
            canvas.Write("DOUBLE COINS", SignWidth + Space.Wide, 68, Face.Title, Tone.Chalk);
            canvas.Write("Watch a video and double your coins?", SignWidth + Space.Near, 136, Face.Row, Tone.Muted);
        }
    }
}
