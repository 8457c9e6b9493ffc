using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Saving;

/// <summary>Asks on set-up screens whether to go on with the saved match of this format or to discard it.</summary>
public sealed class SavedGameChecker : Component
{
    public delegate void LOAD_SAVED_GAMES_CALLBACK();

    readonly MatchStateSaver matchStateSaver = new();
    MatchStateSaver.MatchState? matchState;
    LOAD_SAVED_GAMES_CALLBACK? yesCallback,
        noCallback;

    public bool IsShown { get; private set; }

    /// <summary>A match of another version of the game can only be discarded.</summary>
    public bool CanContinue { get; private set; }

    public void CheckSavedGames(LOAD_SAVED_GAMES_CALLBACK yes, LOAD_SAVED_GAMES_CALLBACK no)
    {
        (yesCallback, noCallback) = (yes, no);
        matchState = matchStateSaver.LoadMatchState();
        CanContinue = matchState?.version == GameData.SAVED_XML_TAG;
        IsShown = matchStateSaver.GetFormat(matchState) != null;
        if (!IsShown)
            no();
    }

    public void OnYes()
    {
        if (!CanContinue)
            return;
        if (matchStateSaver.GetFormat(matchState) is not { } entry)
        {
            OnNo();
            return;
        }
        IsShown = false;
        matchStateSaver.SetLoadMatch(true);
        matchStateSaver.WriteGameSceneData(entry);
        yesCallback?.Invoke();
    }

    public void OnNo()
    {
        matchStateSaver.RemoveCurrentMatchData(ref matchState);
        matchStateSaver.SaveMatchState(matchState);
        IsShown = false;
        noCallback?.Invoke();
    }
}
