using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Saving;

namespace Zorvanta.Game.Online.Events;

/// <summary>The events screen's view of the saved match of its format.</summary>
sealed class SavedEventMatchChecker
{
    readonly MatchStateSaver saver = new();

    public bool IsLiveEventMatchInProgress() => OversInProgress() != null;

    /// <summary>
    /// The number of overs that was chosen for the saved match. One that another version of the game has saved doesn't count.
    /// </summary>
    public int? OversInProgress() =>
        saver.LoadMatchState() is { version: GameData.SAVED_XML_TAG } saved ? saver.GetFormat(saved)?.total_overs : null;

    /// <summary>Prepares the match scene to go on with it.</summary>
    public void OnYes()
    {
        if (saver.GetFormat(saver.LoadMatchState()) is not { } match)
            return;
        saver.SetLoadMatch(true);
        saver.WriteGameSceneData(match);
    }

    public void ClearCurrentMatchFormat()
    {
        var saved = saver.LoadMatchState();
        if (saver.GetFormat(saved) == null)
            return;
        saver.RemoveCurrentMatchData(ref saved);
        saver.SaveMatchState(saved);
    }
}
