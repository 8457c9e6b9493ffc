using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Rules.Saving;

/// <summary>Asks on set-up screens whether to go on with the saved match of this format or to discard it.</summary>
sealed class SavedGameChecker : Component
{
    public delegate void LOAD_SAVED_GAMES_CALLBACK();

    readonly MatchStateSaver matchStateSaver = new();
    MatchStateSaver.MatchState? matchState;
    LOAD_SAVED_GAMES_CALLBACK? yesCallback;
    LOAD_SAVED_GAMES_CALLBACK? noCallback;

    MessageBox? prompt;

    public bool IsShown => prompt is { IsOpen: true };

    /// <summary>Where the player goes if he presses BACK or Escape, which leave the saved match as it is.</summary>
    public string BackScene { get; set; } = SceneNames.LoadingHome;

    /// <summary>A match of another version of the game can only be discarded.</summary>
    public bool CanContinue { get; private set; }

    public void CheckSavedGames(LOAD_SAVED_GAMES_CALLBACK yes, LOAD_SAVED_GAMES_CALLBACK no)
    {
        yesCallback = yes;
        noCallback = no;
        matchState = matchStateSaver.LoadMatchState();
        CanContinue = matchState?.version == GameData.SAVED_XML_TAG;
        if (matchStateSaver.GetFormat(matchState) is { } entry)
            Ask(entry);
        else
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
        prompt?.Close();
        matchStateSaver.SetLoadMatch(true);
        matchStateSaver.WriteGameSceneData(entry);
        yesCallback?.Invoke();
    }

    public void OnNo()
    {
        matchStateSaver.RemoveCurrentMatchData(ref matchState);
        matchStateSaver.SaveMatchState(matchState);
        prompt?.Close();
        noCallback?.Invoke();
    }

    void Ask(MatchStateSaver.MatchState.Format saved)
    {
        string sides = $"{saved.player_team_id} v {saved.opponent_team_id}";

        // The quick matches of stadium and beach share one format, so the place tells them apart.
        string place =
            saved.is_beach ? " on the beach"
            : saved.id == GameData.QUICK_MATCH ? " in the stadium"
            : "";
        string score = $"{saved.batting_team_id} are {saved.runs_taken}-{saved.wickets} after {saved.overs}.{saved.balls} overs";
        string news = saved.IsDecided
            ? "is over, and its result waits for you.\nSee it,"
            : $"is still to be finished: {score}.\nContinue it,";
        prompt = MessageBox.Show(
            Host,
            "SAVED MATCH",
            $"{sides}{place} {news} or discard it and set up a new one?",
            Tone.Ball,
            Icon.Play,
            new("BACK", () => Host.Scenes.Load(BackScene)),
            new("DISCARD", OnNo) { Loses = true },
            new("CONTINUE", OnYes, CanContinue ? null : "It was saved by another version of the game")
        );
    }
}
