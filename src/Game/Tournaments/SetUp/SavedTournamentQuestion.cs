/*
 * Builds the message box for a player who returns to a tournament already begun. The state of the
 * saved file decides the question and whether CONTINUE is open, and the caller's callbacks carry
 * out what follows. Nothing saved is changed here unless the answer is NEW.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Saving;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tournaments.SetUp;

/// <summary>Asks whether to go on with a tournament that was begun before, collect its prize, or begin a new one.</summary>
static class SavedTournamentQuestion
{
    public static void Ask(Host host, TournamentKind kind, Action goBack, Action beginAnew, Action continueSaved)
    {
        var saved = new SavedTournament(kind);
        // Tested ahead of the prize, since a file of another version may still load a state but
        // can't be continued.
        bool canContinue = saved.IsSavedXMLAccessible();
        string what = kind.Rules.IsSeries ? "series" : "tournament";
        string question =
            !canContinue ? $"Your saved {what} can't be read.\nYou can begin a new one."
            : saved.IsPrizeWaiting() ? $"It is over, and your prize is waiting.\nA new {what} gives it up."
            : $"Go on where you left off?\nA new {what} ends this one.";
        MessageBox.Show(
            host,
            $"{what.ToUpperInvariant()} IN PROGRESS",
            question,
            kind.Competition.Accent,
            Icon.Trophy,
            new Answer("BACK", goBack),
            new Answer("NEW", BeginAnew) { Loses = true },
            new Answer("CONTINUE", continueSaved, canContinue ? null : "Its file is missing, damaged or of another version")
        );

        void BeginAnew()
        {
            // Clearing comes first, because it resets the competition's keys and could otherwise
            // wipe what the new start writes.
            saved.ClearTournamentState();
            beginAnew();
        }
    }
}
