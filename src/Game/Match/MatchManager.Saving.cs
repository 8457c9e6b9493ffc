using System.Globalization;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Saving;

namespace Zorvanta.Game.Match;

// The match is saved after every ball, and resumed where it was saved.
public sealed partial class MatchManager
{
    // This match is in the lifetime statistics already: the game was closed on the result screen.
    bool isCounted;

    /// <summary>Where the match is kept; without one it isn't saved.</summary>
    public MatchStateSaver? Saver { get; set; } = new();

    /// <summary>
    /// Saves the match as it stands for the next ball. While a ball is open there is nothing to save: the file holds the match
    /// as it stood before that ball, which will be bowled again.
    /// </summary>
    public void SaveMatch()
    {
        bool isBowled = isBallOn && states.Contains(State.BallDelivered);
        if (Saver == null || (isBowled && !isDecided))
            return;
        ApplyHeldWicket();
        if (replays.IsReplayPlaying)
            replays.StopPlayBack();
        if (isBowled)
        {
            SettleStrike();
            if (IsOver)
                scoreController.OverComplete();
        }
        WriteMatch();
    }

    /// <summary>The player leaves in the middle of the match. Between two balls it is saved already.</summary>
    public void SaveMatchAndExit()
    {
        if (isBallOn)
            SaveMatch();
        Host.Scenes.Load("SceneLoadingHome");
    }

    void WriteMatch()
    {
        var players = new TeamPlayersInfo(
            gamePlayers.GetPlayerTeamCaptain().id,
            gamePlayers.GetOpponentTeamCaptain().id,
            gamePlayers.GetPlayerTeamWicketKeeper().id,
            gamePlayers.GetOpponentTeamWicketKeeper().id,
            gamePlayers.GetPlayerTeamPlayerIds(),
            gamePlayers.GetOpponentTeamPlayerIds()
        );
        string waitsSince = weather.HasStoppedPlay ? Time.Calendar().ToString("O", CultureInfo.InvariantCulture) : "";
        var extra = new MatchExtraInfo(
            weather.RainOver,
            weather.Probability,
            weather.BallsSinceTurn,
            DlsNewTarget,
            DlsNewTotOvers,
            waitsSince
        );
        bool isNextFree = FreeHit && ballType != BallType.GoodBall;
        Saver?.SaveScore(Saver.LoadMatchState(), scoreController.GetScore(), players, extra, isNextFree, isCounted);
    }

    void ForgetSavedMatch()
    {
        if (Saver == null)
            return;
        var saved = Saver.LoadMatchState();
        Saver.RemoveCurrentMatchData(ref saved);
        Saver.SaveMatchState(saved);
    }
}
