/*
 * Shows one offer at a time, chosen by a tab, and asks the plug-in for the rewarded video that
 * belongs to it. Whoever opens the store sets CameFrom first, as HomeUIManager.OpenStorePanel
 * does, because GoBack returns there. The reward isn't paid here: the page only passes on the
 * offer's placement.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The store: coins and duel tokens, each for watching a video.</summary>
sealed class StoreManager : HomePage
{
    /// <summary>
    /// In the same order as offers, since the index of the chosen tab picks the offer.
    /// </summary>
    static readonly string[] tabs = ["COINS", "TOKENS"];

    static readonly Offer[] offers =
    [
        new(
            "RewardCoins",
            $"{GameData.WATCH_VIDEO_REWARD_COINS} FREE COINS",
            "Coins open tournaments, pay the fee of league teams and buy kit during a match.",
            IsToken: false
        ),
        new(
            "RewardToken",
            "1 FREE TOKEN",
            "Tokens are your stake in a duel against another player. Win, and you get them back.",
            IsToken: true
        ),
    ];

    /// <summary>
    /// Not reset in OnOpened, so the page opens again on the tab that was chosen last.
    /// </summary>
    int tab;

    protected override string Title => "STORE";
    protected override bool ShowsBatsman => true;

    /// <summary>The page to which BACK leads.</summary>
    public Screen? CameFrom { get; set; }

    /// <summary>
    /// The home screen is the way out if no caller was set.
    /// </summary>
    public override void GoBack() => SwitchTo(CameFrom ?? Require<HomeScreen>());

    protected override void OnOpened() => Require<TopbarManager>().UpdateTopBar();

    protected override void DrawContent(Ui ui, Box content)
    {
        var column = content.AtLeft(1040);
        // Tabs takes the current index and returns the chosen one, so the offer and the button
        // below already follow a press in the same drawing.
        tab = ui.Tabs(tabs, tab, column.CutTop(Space.Control, Space.Gap).AtLeft(560));
        using var enter = Enter(order: 1);
        ui.Show(offers[tab], column);
        // Placed inside the offer's own box, so it has to be drawn after the offer or it would be
        // covered.
        if (ui.Button("WATCH VIDEO", column.Inset(Space.Margin).AtBottom(Space.Large).AtRight(400), icon: Icon.Film))
            MyPluginManager.instance?.ShowIronsourceRewardedVideo(offers[tab].Placement);
    }

    readonly record struct Offer(string Placement, string Title, string Text, bool IsToken) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float middle = 250;
            const float left = 500;
            var color = IsToken ? Tone.Token : Tone.Coin;
            canvas.Box(0, 0, width, height, Tone.Panel.Fade(0.96f));
            canvas.Box(0, 0, width, height, Brush.Glow(middle, height / 2, 380, color.Fade(0.4f)));
            canvas.Box(0, height - 8, width, 8, color);
            // Lasts until Restore: only the token or the coins are lifted, not the panel before or
            // the text after.
            canvas.Lift(14);
            if (IsToken)
                canvas.Token(middle, height / 2, 320);
            else
                canvas.CoinHeap(middle, height / 2 - 20, 380, 6);
            canvas.Restore();
            // Ends the title short of the right edge: from 500 on, it may use what the width
            // leaves after the margin.
            canvas.Write(Title, left, 180, Face.Title, Tone.Chalk, maxWidth: width - left - Space.Wide);
            canvas.WriteLines(Text, left, 264, Face.Body with { Size = 30 }, Tone.Muted, width - left - Space.Margin);
        }
    }
}
