/*
 * Keeps the shown overs and difficulty in two fields and writes each change of them to the
 * preferences through MatchSetup. OnStart fills both fields, and Show then calls a setter only
 * when a row returns something other than its field holds.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Older;

/// <summary>The older choice of overs and difficulty, which is stored at once.</summary>
sealed class OversAndDifficultyManager : Component
{
    const int MATCH_OVERS = 5;

    static readonly string[] overs = [.. GameData.QUICKMATCH_OVERS.Select(static count => $"{count}")];

    int oversIndex;
    int difficulty;

    public void SetMatchOvers(int count)
    {
        // A count that is not in the list gives -1, which becomes the first entry.
        oversIndex = Math.Max(GameData.QUICKMATCH_OVERS.LastIndexOf(count), 0);
        MatchSetup.Choose(Host.Preferences, overs: count);
    }

    public void SetMatchDifficulty(int code)
    {
        difficulty = code;
        MatchSetup.Choose(Host.Preferences, difficulty: code);
    }

    public void Show(Ui ui, Box box)
    {
        int length = ui.Choice("Overs", overs, oversIndex, box.Row(0, 2));
        if (length != oversIndex)
            SetMatchOvers(GameData.QUICKMATCH_OVERS[length]);
        // Codes start at 1 and positions at 0: code 2 is shown at position 1.
        int code = ui.Choice("Difficulty", GameData.DIFFICULTY_NAMES.AsSpan(), difficulty - 1, box.Row(1, 2)) + 1;
        if (code != difficulty)
            SetMatchDifficulty(code);
    }

    protected override void OnStart()
    {
        SetMatchDifficulty(MatchSetup.Read(Host.Preferences).Difficulty);
        // The difficulty is taken from the last set-up, but the overs start from MATCH_OVERS each
        // time.
        SetMatchOvers(MATCH_OVERS);
    }
}
