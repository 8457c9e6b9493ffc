/*
 * A short-lived button that leads to KitBag. OnStart closes the screen, so it waits until
 * something opens it. From then on Draw closes it by age or pause, shows the button while the game
 * UI is shown, and switches to KitBag on a press. Look paints what Draw hands it and keeps no
 * state between passes.
 */
using SkiaSharp;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>
/// Offers the kit bag to each batsman before his first ball, with a large button for some seconds. The game goes on meanwhile.
/// </summary>
sealed class KitOffer() : Screen(ScreenLayer.Overlay)
{
    const float Seconds = 4;
    const float Width = 420;

    MatchManager Match => field ??= Require<MatchManager>();
    PauseMenu Pause => field ??= Require<PauseMenu>();
    ScoreController Score => field ??= Require<ScoreController>();

    protected override void OnStart() => Close();

    protected override void Draw(Ui ui)
    {
        // This stands before the check of the game UI, so the offer also runs out while its button
        // is hidden. Draw goes on after Close, so a press in this last pass still counts.
        if (Age > Seconds || Pause.IsOpen)
            Close();
        if (!Match.IsGameUIShown)
            return;
        var box = HudLayout.Tool(ui, 2).AtLeft(Width);
        var state = ui.Control("OPEN THE KIT BAG", box, out bool clicked);
        using (Enter(from: -Space.Large))
            ui.Show(new Look(Score.Striker.name, state), box);
        if (clicked)
            SwitchTo(Require<KitBag>());
    }

    readonly record struct Look(string Striker, ControlState State) : ILook
    {
        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float left = 40;
            // Moves all that is painted afterwards down by 3 units, so the whole button looks
            // pressed.
            if (State == ControlState.Down)
                canvas.Translate(0, 3);
            canvas.Slab(0, 0, width, height, Tone.Coin);
            // At 420 wide the text has 310 units and ends by 350, before the arrow, which starts
            // near 361.
            canvas.Write("OPEN THE KIT BAG", left, height * 0.36f, Face.Row, Tone.Night, maxWidth: width - left - 70);
            canvas.Write(
                $"Bats and headgear for {Initials.Of(Striker)}",
                left - 6,
                height * 0.72f,
                Face.Label,
                Tone.Night,
                maxWidth: width - left - 80
            );
            Icon.Next.Paint(canvas, width - 42, height / 2, 34, Tone.Night);
            if (State == ControlState.Focused)
                canvas.FocusFrame(width, height);
        }
    }
}
