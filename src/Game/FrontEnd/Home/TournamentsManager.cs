/*
 * Lists the cups and leagues, shows on each card what opens it, and lets the player buy those that
 * cost coins. TournamentUnlocks holds the rules; this page asks it both for the look of a card and
 * for the answer to a press. An open tournament goes straight to team loading, and a closed one to
 * IsUnlockPossible, which picks the fitting message. A purchase runs from there through
 * ShowUnlockPopup to UnlockedYesClicked.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The list of cups and leagues.</summary>
sealed class TournamentsManager() : FormatListPage("tournament", GameData.ZVT_TOURNAMENT_FORMAT_IDS)
{
    const float IconWidth = 96;

    protected override string Title => "TOURNAMENTS";

    /// <summary>
    /// Made at first use and then kept, because an initializer can't read Host.
    /// </summary>
    TournamentUnlocks Unlocks => field ??= new(Host.Preferences);

    protected override bool IsComingSoon(int format) => TournamentUnlocks.IsComingSoon(format);

    /// <summary>
    /// The cases run from the strongest to the weakest: not yet playable, open, opened by a level,
    /// opened by coins. A level hides the price, so a card never shows both.
    /// </summary>
    protected override PhotoCard CardOf(int format)
    {
        var card = new PhotoCard(Postcard.Of(Host, $"tournament_{format}"), NameOf(format)) { League = Competition.Listed(format) };
        if (IsComingSoon(format))
            return card with { Note = "In a later update" };
        if (Unlocks.IsTournamentUnlocked(format))
            return card with { Note = "Play for the cup" };
        return TournamentUnlocks.LevelOf(format) is { } level
            ? card with
            {
                HasLock = true,
                NoteIcon = Icon.Star,
                Note = $"From level {level}",
            }
            : card with
            {
                HasLock = true,
                NoteIcon = Icon.Coin,
                Note = $"{TournamentUnlocks.CostOf(format)}",
            };
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        base.DrawContent(ui, content);
        // As wide as all emblems together, so that they sit in the middle: 8 formats would take
        // 768.
        var strip = Layout.Foot.CenteredAcross(Formats.Length * IconWidth);
        // Emblems of cards outside the view are drawn at 0.35, which makes the strip show the
        // position in the list.
        for (int i = 0; i < Formats.Length; i++)
            ui.Show(new IconLook(Formats[i]), strip.CutLeft(IconWidth, gap: 0), IsInView(i) ? 1 : 0.35f);
    }

    protected override void CellViewSelected(int format)
    {
        // A tournament that is coming soon counts as locked too, so it also lands in
        // IsUnlockPossible.
        if (Unlocks.IsTournamentUnlocked(format))
            TeamLoading.Enter(Host, format);
        else
            IsUnlockPossible(format);
    }

    /// <summary>Tells a player who pressed a locked card how to open it.</summary>
    void IsUnlockPossible(int format)
    {
        // Keeps the order of CardOf, so that the message agrees with the card. A tournament with a
        // level is never offered for coins. The price itself is enough: at a cost of 500, a player
        // with 499 is sent to the store and one with 500 is asked to buy.
        if (IsComingSoon(format))
            MessageBox.Tell(Host, "", "THIS TOURNAMENT WILL BE AVAILABLE IN THE UPCOMING UPDATES!");
        else if (TournamentUnlocks.LevelOf(format) is { } level)
            ShowLocked($"YOU NEED TO BE IN LEVEL {level} TO UNLOCK THIS TOURNAMENT!", new Answer("OK"));
        else if (PreferenceUtility.GetCurrentCoins() < TournamentUnlocks.CostOf(format))
            ShowNotEnoughPopup(format);
        else
            ShowUnlockPopup(format);
    }

    void ShowUnlockPopup(int format) =>
        ShowLocked(
            $"WOULD YOU LIKE TO UNLOCK {NameOf(format)} FOR {TournamentUnlocks.CostOf(format)} COINS?",
            new Answer("NO"),
            new Answer("YES", () => UnlockedYesClicked(format)) { Costs = true }
        );

    /// <summary>
    /// Passing this page along makes the store's BACK return to the tournaments.
    /// </summary>
    void ShowNotEnoughPopup(int format) =>
        ShowLocked(
            $"TO UNLOCK {NameOf(format)} YOU NEED {TournamentUnlocks.CostOf(format)} COINS...\nPLEASE GO TO STORE FOR MORE OPTIONS!"
                + "\nTHE LIVE EVENTS PAY THE MOST FOR A WIN.",
            new Answer("CLOSE"),
            new Answer("STORE", () => Require<HomeUIManager>().OpenStorePanel(this))
        );

    void ShowLocked(string text, params Answer[] answers) => MessageBox.Show(Host, "", text, Tone.Coin, Icon.Lock, answers);

    void UnlockedYesClicked(int format)
    {
        // The purchase comes first, so that the top bar is refreshed with the coins that are left.
        Unlocks.Buy(format);
        Require<TopbarManager>().UpdateTopBar();
    }

    /// <summary>A tournament's emblem, in the strip that shows which part of the list is in view.</summary>
    readonly record struct IconLook(int Format) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) =>
            canvas.Emblem(Competition.Listed(Format), width / 2, height / 2, height * 0.8f);
    }
}
