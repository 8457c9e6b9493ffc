/*
 * Draws a number field and a WIN button, and turns a press into a recorded win for the player's
 * team. The result goes into the manager's tournament, and the manager then plays on and saves as
 * after a real match. Show's return value tells the caller that what it has derived from the
 * tournament is out of date.
 */
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Fixtures;

/// <summary>Lets a developer win a match by typing its number. Start the game with <c>--set DEVELOPER_ENTRIES=1</c> to get it.</summary>
sealed class DeveloperEntry(FixtureManager manager)
{
    string ipMatchNum = $"{manager.Tournament.CurrentMatch?.matchNum}";

    public static bool IsWanted(Host host) => host.Preferences.Get("DEVELOPER_ENTRIES", 0) == 1;

    /// <summary>Returns whether a match was won.</summary>
    public bool Show(Ui ui, Box box)
    {
        bool isPressed = ui.Button("WIN", box.CutRight(Layout.Back.Width));
        ipMatchNum = ui.TextField("MATCH NUMBER", ipMatchNum, box, maxLength: 3);
        // With no current match the field starts empty, and text that isn't a number changes
        // nothing.
        if (!isPressed || !int.TryParse(ipMatchNum, out int matchNum))
            return false;
        UpdateMyResult(matchNum);
        ipMatchNum = $"{manager.Tournament.CurrentMatch?.matchNum}";
        return true;
    }

    void UpdateMyResult(int matchNum)
    {
        var tournament = manager.Tournament;
        if (tournament.Knockout.IsSet)
            tournament.Knockout.SetMyTeamPlayOffsResult(matchNum, tournament.MyTeamName, isWon: true);
        else
            tournament.SetMyTeamResult(matchNum, TableAward.Win(1.5f), TableAward.Loss(-0.5f));
        // Recording comes first, since this call plays up to the player's next match and saves
        // what it finds.
        manager.UpdateMatchResults();
    }
}
