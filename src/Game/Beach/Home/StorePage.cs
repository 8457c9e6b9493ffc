/*
 * Offers rewarded videos, one card each, with a button that asks the plugin to show the video of
 * that placement. The page adds no coins itself; KVR_HomeManager.CreditReward does that with the
 * amount it is given.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Beach.Home;

/// <summary>The beach's store: coins for watching a video.</summary>
sealed class StorePage : BeachHomePage
{
    /// <summary>
    /// The amount in a title is only text. Changing "200 COINS" changes the card, not what is paid.
    /// </summary>
    static readonly Offer[] offers = [new("RewardCoins", "200 COINS", Heap: 3), new("Reward1000Coins", "1000 COINS", Heap: 8)];

    protected override string Title => "STORE";

    protected override void DrawColumn(Ui ui, Box column)
    {
        for (int i = 0; i < offers.Length; i++)
        {
            using var enter = Enter(order: i * 2);
            var card = column.Column(i, offers.Length, Space.Gap);
            ui.Show(new SandLook(), card);
            ui.Show(offers[i], card);
            var button = card.Inset(Space.Margin, Space.Wide + Space.Near).AtBottom(Space.Large);
            // Both buttons have the same label, so the offer's title serves as the name that tells
            // them apart.
            if (ui.Button("WATCH VIDEO", button, icon: Icon.Film, name: offers[i].Title))
                MyPluginManager.instance?.ShowIronsourceRewardedVideo(offers[i].Placement);
        }
    }

    readonly record struct Offer(string Placement, string Title, int Heap) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Box(0, 0, width, height, Brush.Glow(width / 2, height * 0.34f, width / 2, BeachStyle.Lagoon.Fade(0.6f)));
            // Restore ends the effect of Lift, so it must come before the title is written.
            canvas.Lift(12, 0.3f);
            canvas.CoinHeap(width / 2, height * 0.32f, 340, Heap);
            canvas.Restore();
            canvas.Write(Title, width / 2, height * 0.7f, Face.Title, Tone.Night, Align.Center);
        }
    }
}
