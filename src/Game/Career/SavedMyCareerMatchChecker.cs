using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Saving;

namespace Zorvanta.Game.Career;

/// <summary>A career match that was left unfinished. It must be played to its end before the career moves on.</summary>
sealed class SavedMyCareerMatchChecker
{
    readonly MatchStateSaver saver = new();

    public bool IsMyCareerMatchInProgress() => FindEntry() != null;

    /// <summary>Restores the match's set-up in the preferences, and tells the match scene to resume it.</summary>
    public void OnYes()
    {
        if (FindEntry() is not { } entry)
            return;
        saver.SetLoadMatch(true);
        saver.WriteGameSceneData(entry);
    }

    public void ClearCurrentMatchFormat()
    {
        var document = saver.LoadMatchState();
        if (saver.GetFormat(document) == null)
            return;
        saver.RemoveCurrentMatchData(ref document);
        saver.SaveMatchState(document);
    }

    MatchStateSaver.MatchState.Format? FindEntry() =>
        saver.LoadMatchState() is { version: GameData.SAVED_XML_TAG } document ? saver.GetFormat(document) : null;
}
