/*
 * Draws a button in the left thumb's corner while the match shows its controls and the player's
 * team bowls. The rules live in GameSceneStoreManager: it sets Stock, opens and closes this
 * screen, and decides on a click whether to spend from the stock or to ask about a video. Prompt
 * only notes the time, from which Draw works out the hop anew in each frame.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>Makes the player's next delivery an attack ball, from his stock or for a watched advert.</summary>
sealed class AttackBallButton() : Screen(ScreenLayer.Overlay)
{
    const float HopSeconds = 1.6f;
    const float HopHeight = 24;

    const string Meaning = "Makes your next ball much harder to play";
    const string MeaningWithVideo = Meaning + ", for a short video";

    static readonly Shortcut key = new(Key.X, PadButton.Y);

    /// <summary>
    /// Infinitely long ago, so that the hop counts as over until Prompt is first called.
    /// </summary>
    double promptedAt = double.NegativeInfinity;

    public int Stock { get; set; }

    MatchManager Match => field ??= Require<MatchManager>();

    /// <summary>Makes the button hop, to catch the player's eye.</summary>
    public void Prompt() => promptedAt = Time.Wall;

    protected override void Draw(Ui ui)
    {
        // This comes before the shortcut is read too, so the key does nothing while the button is
        // hidden.
        if (!Match.IsGameUIShown || !Match.IsPlayerTeamBowling())
            return;
        var box = ScoreCorners.LeftThumb(ui);
        float part = Ease.Part((float)(Time.Wall - promptedAt), 0, HopSeconds);
        // The sine's four half waves make four hops, and the last factor flattens them: the first
        // peak, at part 1/8, is 21 high, and the last, at 7/8, only 3.
        float hop = MathF.Abs(MathF.Sin(part * MathF.PI * 4)) * HopHeight * (1 - part);
        var state = ui.Control("attack ball", box, out bool clicked, meaning: Stock > 0 ? Meaning : MeaningWithVideo);
        // Only the picture hops. The control keeps the unmoved box, so the place to press stays
        // still.
        ui.Show(new AttackBallLook(Stock, state, key.Sign(ui.LastUsed)), box.Moved(0, -hop));
        if (clicked || ui.WasUsed(key))
            Require<GameSceneStoreManager>().OnAttackBallClicked();
    }

    readonly record struct AttackBallLook(int Stock, ControlState State, string Hint) : ILook
    {
        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            if (State == ControlState.Down)
                canvas.Translate(0, 3);
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.9f));
            canvas.Ball(78, height * 0.38f, 32, Tone.Danger, 20);
            if (Stock > 0)
                canvas.Write($"{Stock}", 134, height * 0.38f, Face.Head, Tone.Coin, Align.Center);
            else
                Icon.Film.Paint(canvas, 138, height * 0.38f, 40, Tone.Coin);
            canvas.Write("ATTACK", width / 2 - 8, height * 0.78f, Face.Action, Tone.Chalk, Align.Center, width - 50);
            if (State == ControlState.Focused)
                canvas.FocusFrame(width, height);
            if (Hint != "")
                canvas.KeySign(Hint, width - 6, -10, 30);
        }
    }
}
