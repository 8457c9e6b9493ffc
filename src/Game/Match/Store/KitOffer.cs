using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Match.Hud;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Store;

/// <summary>
/// The closed kit bag, offered to each batsman before his first ball. Who doesn't want it plays on by himself in a moment. It lies
/// neither where the player bats nor where he runs, so that no press of the last ball buys anything.
/// </summary>
sealed class KitOffer() : Screen(ScreenLayer.Panel, holdsTime: true)
{
    const float Seconds = 4;
    const float Width = 1060;
    const float Height = 136;
    const float ButtonsWidth = 640;
    const float BarHeight = 8;

    ScoreController Score => field ??= Require<ScoreController>();

    protected override bool OpensUnasked => true;

    protected override void Draw(Ui ui)
    {
        var plate = HudLayout.AboveCorners(ui, Height).CenteredAcross(Width);
        // The small buttons in the corner lie under the offer: they can be pressed all the same.
        bool isPausePressed = ui.IconButton("pause", Icon.Pause, HudLayout.Tool(ui, 0), Weight.Quiet, shortcut: Shortcut.Pause);
        bool isBagPressed = ui.IconButton("kits", Icon.Bat, HudLayout.Tool(ui, 1), Weight.Quiet, meaning: "Kit bag");

        using var entering = Enter(from: -Space.Large);
        ui.Show(new PlateLook(Score.Striker.name), plate);
        var buttons = plate.AtRight(ButtonsWidth).Inset(Space.Margin, 0).CenteredDown(Space.Control);
        if (ui.Button("LOOK INSIDE", buttons.Column(0, 2), icon: Icon.Store) || isBagPressed)
            SwitchTo(Require<KitBag>());
        if (isPausePressed)
        {
            Require<GameSceneStoreManager>().CloseKitsPanel();
            Require<MatchManager>().OnPause();
        }
        ui.Progress(Age / Seconds, buttons.Column(1, 2).Moved(0, Space.Control + Space.Near).AtTop(BarHeight));
        if ((ui.Button("PLAY", buttons.Column(1, 2), Weight.Primary, Icon.Next) || Age > Seconds) && IsOpen)
            Require<GameSceneStoreManager>().CloseKitsPanel();
    }

    readonly record struct PlateLook(string Striker) : ILook
    {
        const float SignWidth = 112;

        public static float Bleed => 40;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float left = SignWidth + Space.Wide;
            float room = width - ButtonsWidth - left;
            canvas.Lift(16, 0.7f);
            canvas.Slab(0, 0, width, height, Tone.Panel);
            canvas.Restore();
            canvas.Slab(0, 0, SignWidth, height, Tone.Coin);
            Icon.Bat.Paint(canvas, SignWidth / 2, height / 2, 60, Tone.Night);
            canvas.Write("KIT BAG", left, height * 0.34f, Face.Head, Tone.Chalk, maxWidth: room);
            canvas.Write($"For {Striker}", left, height * 0.68f, Face.Row, Tone.Muted, maxWidth: room);
        }
    }
}
