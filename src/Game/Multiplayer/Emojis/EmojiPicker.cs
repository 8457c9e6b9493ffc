/*
 * Draws the open emoji panel and reports a click to EmojiExchange, which sends the emoji and
 * closes this screen. The tray is laid out from the HUD's tool positions, and its width follows
 * from the number of emojis, so a new enum member gets a cell without further changes here.
 */
using SkiaSharp;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Multiplayer.Emojis;

/// <summary>A row of emojis below their button. It leaves the pitch free, because play goes on.</summary>
sealed class EmojiPicker() : Screen(ScreenLayer.Panel)
{
    const float Cell = 112;

    /// <summary>
    /// This array and the names are both sorted by the enum's values, so one index fits both.
    /// </summary>
    static readonly Emoji[] emojis = Enum.GetValues<Emoji>();
    static readonly string[] names = Enum.GetNames<Emoji>();

    protected override void Draw(Ui ui)
    {
        var tray = HudLayout.Tool(ui, 0).Moved(0, Space.Large).AtTop(Cell + Space.Near).AtLeft(emojis.Length * Cell + Space.Margin);
        if (ui.IconButton("close emojis", Icon.Close, HudLayout.Tool(ui, 1)))
            Close();
        using var entering = Enter();
        ui.Show(new TrayLook(), tray);
        for (int i = 0; i < emojis.Length; i++)
        {
            var cell = tray.Inset(Space.Wide, Space.Tight).Column(i, emojis.Length, gap: 0);
            bool isLit = ui.Control(names[i], cell, out bool clicked, first: i == 0) != ControlState.Normal;
            // A cell that is focused or otherwise not normal shows the last, strongest frame with
            // a rim and at full size; the others rest at frame 1.
            ui.Show(new EmojiLook(emojis[i], isLit ? EmojiLook.Frames - 1 : 1) { HasRim = isLit }, isLit ? cell : cell.Inset(Space.Tight));
            if (clicked)
                Require<EmojiExchange>().OnEmojiSelected((int)emojis[i]);
        }
    }

    readonly record struct TrayLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f));
    }
}
