/*
 * Each pass of Draw lays out the shop and answers its presses at once. DrawItems goes through
 * KitItem.All and DrawBats through the special bats, and both hand a KitCard to the Ui. A press
 * goes straight to GameSceneStoreManager, which carries out the sale or closes the panel. The
 * label tables are built once from the cost, power and advert lists, so those lists must keep the
 * order of the ids, which start at 1.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>The store's offers for the striker: a row of items for coins, and a row of bats for watched adverts.</summary>
sealed class KitBag() : Screen(ScreenLayer.Panel, holdsTime: true)
{
    const float CaptionHeight = 40;

    /// <summary>
    /// Indexed by item id less one, so id 3 shows prices[2]. An id in KitItem.All without a cost
    /// here makes DrawItems throw.
    /// </summary>
    static readonly string[] prices = [.. GameSceneStoreManager.ITEMS_COST.Select(static cost => $"{cost}")];
    /// <summary>
    /// The length of this table decides how many bats DrawBats shows, so videos needs at least as
    /// many entries. A power of 12.4 would read "Power +12%".
    /// </summary>
    static readonly string[] powers =
    [
        .. BatsmanGear.BAT_POWER.Select(static power => power == 0 ? "For the looks" : $"Power +{power:0}%"),
    ];
    /// <summary>
    /// DrawBats compares with the word FREE to leave out the film sign, so both places must change
    /// together.
    /// </summary>
    static readonly string[] videos = [.. GameSceneStoreManager.BAT_VIDEO_CNT.Select(static count => count == 0 ? "FREE" : $"{count}")];

    GameSceneStoreManager Store => field ??= Require<GameSceneStoreManager>();
    ScoreController Score => field ??= Require<ScoreController>();

    public override void GoBack() => Store.CloseKitsPanel();

    protected override void Draw(Ui ui)
    {
        var team = TeamBadge.Of(Host, Score.GetScore().GetBattingTeam().flag);
        ui.Ground(team.Dusk);
        ui.Header("KIT BAG", Score.Striker.name, team.First);
        ui.Show(new PurseLook(PreferenceUtility.GetCurrentCoins()), Layout.TopBar.AtRight(300).CenteredDown(Space.Margin));
        DrawItems(ui, team, Layout.Content.Row(0, 2));
        DrawBats(ui, team, Layout.Content.Row(1, 2));
        if (Store.CanDoubleCoins && ui.Button("DOUBLE THE MATCH'S COINS", Layout.Foot.AtLeft(600), icon: Icon.Film))
            Store.OnFreeCoinsWatchVideoClicked();
        if (ui.NextButton("PLAY"))
            Store.CloseKitsPanel();
    }

    void DrawItems(Ui ui, TeamBadge team, Box row)
    {
        ui.Write("FOR COINS: WITH MORE CONFIDENCE HE HITS THE BALL HARDER", row.CutTop(CaptionHeight, gap: 0), Face.Row, Tone.Muted);
        for (int i = 0; i < KitItem.All.Count; i++)
        {
            var item = KitItem.All[i];
            var card = CardOf(row, i, KitItem.All.Count);
            // The control comes first because the card is painted from its state. The sale follows
            // the painting, so a new purse or a changed card shows at the next pass.
            var state = ui.Control(item.Name, Reach(card), out bool clicked, whyNot: Store.WhyNot(item.Id));
            using (Enter(i, from: 120))
                ui.Show(new KitCard(item.Id, false, item.Name, item.Use, prices[item.Id - 1], Icon.Coin, team, state), card);
            if (clicked)
                Store.UnlockItem(item.Id);
        }
    }

    void DrawBats(Ui ui, TeamBadge team, Box row)
    {
        ui.Write(
            "FOR VIDEOS: THE MORE POWER A BAT HAS, THE FASTER THE BALL RUNS AWAY FROM IT",
            row.CutTop(CaptionHeight, gap: 0),
            Face.Row,
            Tone.Muted
        );
        for (int i = 0; i < powers.Length; i++)
        {
            string name = GameSceneStoreManager.NameOfBat(i + 1);
            var card = CardOf(row, i, powers.Length);
            var state = ui.Control(name, Reach(card), out bool clicked);
            using (Enter(i, from: 120))
                ui.Show(new KitCard(i + 1, true, name, powers[i], videos[i], videos[i] == "FREE" ? null : Icon.Film, team, state), card);
            if (clicked)
                Store.UseItem(i + 1);
        }
    }

    /// <summary>
    /// The gap shrinks by the lean, so that slanted edges sit side by side. If the lean took 60
    /// units, the boxes would overlap by 60 less Space.Tight, and Reach would take 30 off both
    /// sides, which leaves the pressable parts Space.Tight apart.
    /// </summary>
    static Box CardOf(Box row, int index, int count) => row.Column(index, count, Space.Tight - row.Height * Space.Lean);

    // The cards lean, so their boxes overlap. Only the middle part can be pressed.
    static Box Reach(Box card) => card.Inset(card.Height * Space.Lean / 2, 0);

    readonly record struct PurseLook(int Coins) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel);
            canvas.Slab(0, 0, 84, height, Tone.Coin);
            Icon.Coin.Paint(canvas, 42, height / 2, 40, Tone.Night);
            // In the purse's 300 units the number ends at 264 and is at most 170 wide, so it
            // starts at 94 or later, clear of the coin's 84.
            canvas.Write($"{Coins}", width - 36, height / 2, Face.Action, Tone.Chalk, Align.Right, width - 130);
        }
    }
}
