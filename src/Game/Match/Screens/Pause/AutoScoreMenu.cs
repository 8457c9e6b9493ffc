/*
 * Sells simulated overs. A click on a card stores the mode and opens a question about payment;
 * coins then lead to PerformAutoScore and a watched advert to PerformFreeAutoScore. Both hand
 * Queue to the engine's purchases, and Queue passes the stored mode to the match and clears it.
 * Closing the menu also closes its two message boxes.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.AutoPlay;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Pause;

/// <summary>Offers to simulate five overs or the rest of the innings, for coins or a watched advert.</summary>
sealed class AutoScoreMenu() : Screen(ScreenLayer.Panel, holdsTime: true), IAutoScoreOffer
{
    const int NoMode = -1;

    /// <summary>
    /// The choice that waits for payment. AskForPayment sets it, and Queue puts it back to NoMode
    /// once it is used.
    /// </summary>
    int currentAutoScoreMode = NoMode;
    MessageBox? coinsRequired;
    MessageBox? notEnough;

    public int CoinsNeeded { get; set; } = 500;
    public bool CanPlayFiveOvers { get; private set; }
    public bool IsNotEnoughShown => notEnough is { IsOpen: true };

    MatchManager Match => field ??= Require<MatchManager>();

    public bool IsActive() => IsOpen;

    public void Show(bool show) => SetOpen(show);

    public void OnAutoScore5OversClicked()
    {
        // The card is disabled in this case too, but the method is public and can be called
        // without it.
        if (CanPlayFiveOvers)
            AskForPayment(AutoScoreHelper.FIVEOVERS_AUTOPLAY);
    }

    public void OnAutoScoreCompleteInningsClicked() => AskForPayment(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY);

    public void PerformAutoScore()
    {
        if (PreferenceUtility.GetCurrentCoins() >= CoinsNeeded)
        {
            // Queue goes along as a callback and reads the mode when it runs, so the mode must not
            // be cleared here.
            Match.Engine.Purchases.Buy(CoinsNeeded, Queue);
            Close();
            return;
        }
        // The first question gives way to the second, which offers only the video. The mode stays
        // set, so the video still pays for the same choice.
        coinsRequired?.Close();
        string text = $"This costs {CoinsNeeded} coins. A short video does it too.";
        notEnough = MessageBox.Show(Host, "NOT ENOUGH COINS", text, Tone.Danger, Icon.Coin, new("BACK"), WatchVideo());
    }

    /// <summary>Called when the player has watched an advert.</summary>
    public void PerformFreeAutoScore()
    {
        // Without a choice there is nothing to queue. As Queue clears the mode, a second report of
        // a watched advert ends here as well.
        if (currentAutoScoreMode == NoMode)
            return;
        Match.Engine.Purchases.Settle(Queue);
        Close();
    }

    public void OnCancel()
    {
        // Cancelling leads back to the pause and not straight into play.
        Match.OnPause();
        Close();
    }

    public override void GoBack() => OnCancel();

    /// <summary>
    /// Worked out once at each opening. The limit is compared with balls, and exactly five overs
    /// left are not enough: the whole innings would then be the same offer.
    /// </summary>
    protected override void OnOpened() => CanPlayFiveOvers = Require<ScoreController>().BallsRemaining > AutoScoreHelper.FiveOvers;

    protected override void OnClosed()
    {
        coinsRequired?.Close();
        notEnough?.Close();
    }

    protected override void Draw(Ui ui)
    {
        var cards = Layout.Content.Inset(160, Space.Margin);
        // The cards are slanted, so their boxes have to overlap for the visible gap to be
        // Space.Gap. If the height were 500, the lean 0.1 and the gap 20, this would give -30.
        float gap = Space.Gap - cards.Height * Space.Lean;
        ui.Ground(Tone.Raised);
        ui.Header("AUTO SCORE", $"The overs are played for you, for {CoinsNeeded} coins or a short video");
        string? whyNot = CanPlayFiveOvers ? null : "No more than five overs are left";
        using (Enter(0, from: -160))
            if (Offer(ui, "FIVE OVERS", "5", "Then you take over again", cards.Column(0, 2, gap), whyNot))
                OnAutoScore5OversClicked();
        using (Enter(0, from: 160))
            if (Offer(ui, "WHOLE INNINGS", "ALL", "To the last ball or the last wicket", cards.Column(1, 2, gap), whyNot: null))
                OnAutoScoreCompleteInningsClicked();
        if (ui.BackButton("CANCEL"))
            OnCancel();
    }

    static bool Offer(Ui ui, string name, string sign, string line, Box card, string? whyNot)
    {
        // The control is narrower than the card by half the slant on each side. That undoes the
        // overlap of the boxes, so a press between two cards can't belong to both.
        var state = ui.Control(name, card.Inset(card.Height * Space.Lean / 2, 0), out bool clicked, first: true, whyNot: whyNot);
        ui.Show(new OfferLook(name, sign, line, state), card);
        return clicked;
    }

    // The question stays open, because the player may close the advert too early for a reward.
    static Answer WatchVideo() => new("WATCH VIDEO", MiscManager.WatchVideoToAutoScore) { Closes = false, Costs = true };

    void AskForPayment(int mode)
    {
        // Stored before the box opens, because its answers take no argument and find the mode
        // here.
        currentAutoScoreMode = mode;
        string text = $"{CoinsNeeded} coins, or a short video.";
        Answer pay = new($"{CoinsNeeded} COINS", PerformAutoScore) { Costs = true };
        coinsRequired = MessageBox.Show(Host, "PAY FOR THE OVERS", text, Tone.Coin, Icon.Coin, new("BACK"), WatchVideo(), pay);
    }

    void Queue()
    {
        // The mode is passed on before it is cleared; the other way round, the match would get
        // NoMode.
        Match.QueueAutoScore(true, currentAutoScoreMode);
        currentAutoScoreMode = NoMode;
        Require<PopUp>().Show("Autoscore is queued! The overs follow this ball.");
    }

    readonly record struct OfferLook(string Name, string Sign, string Line, ControlState State) : ILook
    {
        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            bool isOff = State == ControlState.Disabled;
            var face = State is ControlState.Focused or ControlState.Down ? Tone.Ball : Tone.Raised;
            var word = isOff ? Tone.Off : Tone.Chalk;
            float lean = height * Space.Lean;
            // When disabled, both ends of the gradient are Tone.Panel, which leaves the card flat.
            canvas.Slab(0, 0, width, height, Brush.Down(0, isOff ? Tone.Panel : face, height, Tone.Panel));
            // Each text is shifted to stay on the middle line of the slanted card, by about lean
            // times (0.5 - its height): 0.15 to the right at 0.35, and roughly 0.25 and 0.35 to
            // the left at 0.73 and 0.86. Move a text up or down, and its shift must change too.
            canvas.Write(Sign, width / 2 + lean * 0.15f, height * 0.35f, Face.Curtain with { Size = 272 }, word, Align.Center);
            canvas.Write(Name, width / 2 - lean * 0.25f, height * 0.73f, Face.Title, word, Align.Center);
            canvas.Write(Line, width / 2 - lean * 0.35f, height * 0.86f, Face.Row, isOff ? Tone.Off : Tone.Muted, Align.Center);
            if (State == ControlState.Focused)
                canvas.FocusFrame(width, height);
        }
    }
}
