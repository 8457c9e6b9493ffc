/*
 * Draws the store and turns presses into calls on the other half of the class, which holds the
 * state. OnShow shows the buttons in play or the open kit bag, then at most one question. A press
 * on a card goes through Card to UnlockItem or UseItem; these may set the texts that OnShow reads
 * next, and that is how a question follows a press. Apart from that state there are just fixed
 * tables, whose order is tied to ids from 1.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Store;

// The kit bag before a batsman's first ball, its questions, and two buttons in play.
public sealed partial class GameSceneStoreManager
{
    /// <summary>
    /// The order is that of the cards, not of the ids: the drink stands fourth but has id 7, so its
    /// price is prices[6], 1000 coins. Look prices up by id, not by place.
    /// </summary>
    static readonly (int Id, string Name)[] items =
    [
        (ITEM_CAP, "CAP"),
        (ITEM_HAT, "HAT"),
        (ITEM_HELMET, "HELMET"),
        (ITEM_DRINK, "DRINK"),
        (ITEM_BAT1, "RED BAT"),
        (ITEM_BAT2, "BLUE BAT"),
        (ITEM_BAT3, "VIOLET BAT"),
    ];

    /// <summary>
    /// Place i belongs to bat id i + 1 and must match BAT_VIDEO_CNT and BAT_POWER, which are read
    /// with the same index: place 3, the frying pan, costs 2 videos and adds 15%.
    /// </summary>
    static readonly string[] bats = ["COCONUT TRUNK", "TENNIS RACKET", "CRICKET BAT", "FRY PAN", "BASEBALL BAT", "INDIAN CLUB"];

    static readonly string[] prices = [.. ITEMS_COST.Select(static cost => $"{cost:N0}")];
    static readonly string[] powers = [.. BAT_POWER.Select(static power => power == 0 ? "FREE" : $"POWER +{power:0}%")];
    /// <summary>
    /// Both use the same pad button, so ShowButtons offers kits while the player's team bats and
    /// attack while it bowls.
    /// </summary>
    static readonly Shortcut attack = new(Key.X, PadButton.Y),
        kits = new(Key.K, PadButton.Y);

    /// <param name="id">Counts from 1.</param>
    internal static string NameOfBat(int id) => bats[id - 1];

    protected override void OnShow(Ui ui)
    {
        if (match.IsGameUIShown && !IsKitsShown)
            ShowButtons(ui);
        // Asked again after ShowButtons, since a press there may just have opened the bag; it is
        // then drawn in the same pass.
        if (IsKitsShown)
            ShowKits(ui);
        if (VideoBalance.Length > 0)
            Ask(ui, VideoBalance, Icon.Film, "WATCH VIDEO", WatchBalanceVideo, CloseVideoBalancePopup);
        else if (PurchaseQuestion.Length > 0)
            Ask(ui, PurchaseQuestion, Icon.Coin, "YES", OnUnlockYesClicked, ClosePurchasePanel);
        else if (IsAttackBallOfferShown)
            Ask(
                ui,
                "Watch a video for one attack ball?",
                Icon.Ball,
                "WATCH VIDEO",
                OnAttackBallWatchVideoClicked,
                CloseAttackBallVideoPopup
            );
        else if (IsDoubleCoinsShown)
            Ask(
                ui,
                "Watch a video and double your coins?",
                Icon.Coin,
                "WATCH VIDEO",
                OnDoubleCoinsWatchVideoClicked,
                CloseDoubleCoinsPopup
            );
        else if (
            IsNotEnoughShown
            && ui.Message("NOT ENOUGH COINS", $"You have {PreferenceUtility.GetCurrentCoins():N0} coins.", Tone.Danger, Icon.Coin, "OK")
                == 0
        )
            CloseNotEnoughPanel();
    }

    static void Ask(Ui ui, string question, Icon icon, string yes, Action accept, Action refuse)
    {
        // The answers count from 0 in the order of their labels, so 1 is yes. Until one is pressed
        // neither action runs.
        int answer = ui.Message("", question, Tone.Coin, icon, "NO THANKS", yes);
        if (!(answer != MessageWidget.None))
            return;
        if (answer == 1)
            accept();
        else
            refuse();
    }

    void ShowButtons(Ui ui)
    {
        float left = ui.Window.Left + Space.Margin;
        if (
            match.IsPlayerTeamBatting()
            && IsBatKitButtonShown
            && ui.IconButton("kits", Icon.Bat, left + 92, ui.Window.Top + Space.Title, Weight.Quiet, shortcut: kits)
        )
            OpenKitsPanel();
        if (!match.IsPlayerTeamBowling() || !IsAttackBallShown)
            return;
        const float width = 196,
            height = 124;
        float y = ui.Window.Bottom - 640;
        var state = ui.Control("attack ball", left, y, width, height, out bool clicked);
        float prompt = AttackBallPrompts == 0 ? 1 : Ease.Part(ui.Since(("attack ball prompt", AttackBallPrompts)), 0, 1.6f);
        // Four hops that die away: with prompt at 1/8 the button is 21 up, at 3/8 15, at 5/8 9 and
        // at 7/8 3. Only the picture hops; the control stays at y, so the place to press doesn't
        // move.
        float hop = prompt < 1 ? MathF.Abs(MathF.Sin(prompt * MathF.PI * 4)) * 24 * (1 - prompt) : 0;
        ui.Show(new AttackBallLook(AvailableAttackBalls, state, attack.Sign(ui.LastUsed)), left, y - hop, width, height);
        if ((clicked || ui.WasPressed(attack)))
            OnAttackBallClicked();
    }

    void ShowKits(Ui ui)
    {
        const float height = 320,
            lean = height * Space.Lean,
            gap = Space.Tight,
            top = 176;
        float age = ui.BeginPanel("kits");
        var team = TeamBadge.Of(Host, match.GetScoreController().GetScore().GetBattingTeam().flag);
        ui.Fill(new Dim(0.9f), MathF.Min(age * 6, 1));
        ui.Header("KIT BAG", match.GetScoreController().Striker.name, team.First, 1300);
        ui.Show(new PurseLook(PreferenceUtility.GetCurrentCoins()), 1556, 52, 300, 64);
        for (int i = 0; i < items.Length; i++)
        {
            var (id, name) = items[i];
            if (Card(i, items.Length, top, name, CanUse(id), out var box, out var state))
                UnlockItem(id);
            ui.Show(new KitCard(id, false, name, prices[id - 1], Icon.Coin, team, state), box.X, box.Y, box.Width, height, box.Seen);
        }
        for (int i = 0; i < bats.Length; i++)
        {
            if (Card(i, bats.Length, top + height + 56, bats[i], true, out var box, out var state))
                UseItem(i + 1);
            ui.Show(new KitCard(i + 1, true, bats[i], powers[i], null, team, state), box.X, box.Y, box.Width, height, box.Seen);
            if (BAT_VIDEO_CNT[i] > 0)
                ui.Show(new VideosLook(BAT_VIDEO_CNT[i]), box.X + box.Width - 96, box.Y + 12, 76, 36, box.Seen);
        }
        // The single | makes both calls run on each pass; with || a press of PLAY would leave Back
        // unasked.
        bool closes = ui.NextButton("PLAY") | ui.Back();
        ui.EndPanel();
        if (closes)
            CloseKitsPanel();

        bool Card(
            int place,
            int count,
            float y,
            string name,
            bool enabled,
            out (float X, float Y, float Width, float Seen) box,
            out ControlState state
        )
        {
            // Neighbours overlap by lean - gap, so that their slanted sides run along each other.
            // All the widths less count - 1 overlaps make up Space.Across, whatever the number of
            // cards.
            float width = (Space.Across + (count - 1) * (lean - gap)) / count,
                x = Space.Margin + place * (width - lean + gap);
            var (away, seen) = Ease.Enter(age, place, 120);
            box = (x, y + away, width, seen);
            // The control keeps between the slanted sides and at the final y, while box carries
            // the picture on its way in.
            state = ui.Control(name, x + lean / 2, y, width - lean, height, out bool clicked, enabled);
            return clicked;
        }
    }
}
