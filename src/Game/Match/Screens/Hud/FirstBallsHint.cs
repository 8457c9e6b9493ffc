using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>Tells a player how to bat during the first balls of his life, in modes without a tutorial.</summary>
sealed class FirstBallsHint() : Screen(ScreenLayer.Overlay)
{
    const int Overs = 2;
    const float Width = 440;

    LoftToggle? Loft => Host.Scenes.Find<LoftToggle>();

    /// <param name="faced">The balls that he has faced in his whole life.</param>
    public void Ready(int faced) => SetOpen(faced < Overs * Score.BALLS_PER_OVER);

    protected override void Draw(Ui ui)
    {
        bool isWaiting = Loft is { IsShown: true } && Require<IPlayScreen>().IsGameUIShown;
        float seen = ui.Opened("first balls", isWaiting);
        var column = HudLayout.BesidePitch(ui, Width, HintLook.Height, Loft is { IsOnRight: true });
        var hints = BattingHints.For(ui).AsSpan();
        if (Loft is { IsOn: true })
            hints = hints[..BattingHints.LoftRow]; // Loft is on already, and another press would switch it off.
        foreach (var hint in hints)
        {
            ui.Show(hint, column, seen);
            column = column.Moved(0, HintLook.Height + Space.Tight);
        }
        ui.Show(BattingHints.Run(ui), column, seen);
    }
}
