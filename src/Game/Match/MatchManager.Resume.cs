/*
 * Brings a saved match back into play. SavedMatch looks up the entry and turns down one of other
 * teams; TakeUp copies it into the manager's fields, the score controller, the weather and the
 * preferences; PlayOn picks the step at which play continues. CheckLoadMatch runs this whole path,
 * while CheckIfResumeRainMatch stops after TakeUp, with play still halted. The team ids must be
 * set beforehand, as LoadMatchSetting does, since they decide whether the entry fits.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rain;
using Zorvanta.Game.Match.Saving;

namespace Zorvanta.Game.Match;

// A saved match goes on where it stopped.
public sealed partial class MatchManager
{
    /// <summary>Takes up a match that rain has stopped and whose target isn't revised yet.</summary>
    public bool CheckIfResumeRainMatch()
    {
        // A revised target above 0 means the break has been settled, and CheckLoadMatch takes up
        // such a match.
        if (SavedMatch() is not { } saved || saved.rainProbability != Weather.Stopped || saved.rainDLSNewTarget > 0)
            return false;
        return TakeUp(saved);
    }

    /// <summary>Takes up the saved match of this format and plays on.</summary>
    public bool CheckLoadMatch()
    {
        if (SavedMatch() is not { } saved || !TakeUp(saved))
            return false;
        RefreshCards();
        EnableGameScene(true);
        PlayOn();
        return true;
    }

    /// <summary>The revised target was shown: the match goes on from its saved state.</summary>
    public void ResumeAfterRain()
    {
        stadium.BringRainCover(false);
        ShowAllGroundCharacters();
        CheckLoadMatch();
    }

    /// <summary>
    /// Null comes back without a Saver, without an entry or with other teams in it. Even then the
    /// game UI is already off.
    /// </summary>
    MatchStateSaver.MatchState.Format? SavedMatch()
    {
        EnableGameUI(false);
        Saver?.SetLoadMatch(true);
        return Saver?.GetFormat(Saver.LoadMatchState()) is { } saved && IsOfThisMatch(saved) ? saved : null;
    }

    // An entry of other teams is not this match.
    bool IsOfThisMatch(MatchStateSaver.MatchState.Format saved) =>
        saved.player_team_id == playerTeamId && saved.opponent_team_id == oppoTeamId;

    /// <summary>
    /// The elevens are seated first because GetScore works with gamePlayers. False means there was
    /// no score: length, sides and weather are then untouched.
    /// </summary>
    bool TakeUp(MatchStateSaver.MatchState.Format saved)
    {
        SeatSavedElevens(saved);
        if (Saver?.GetScore(saved, gamePlayers) is not { } score)
            return false;
        scoreController.SetScore(score);
        playerTeam = saved.player_team_id == saved.batting_team_id ? Team.Batting : Team.Bowling;
        innings = saved.innings == 1 ? Innings.First : Innings.Second;
        SetLength(saved.total_overs);
        targetRuns = saved.target_runs;
        ChooseSides();

        (weather.Probability, weather.RainOver, weather.BallsSinceTurn) = (
            saved.rainProbability,
            saved.rainOver,
            saved.rainToleranceOverCnt
        );
        if (saved.rainDLSNewTarget > 0)
            DlsNewTarget = saved.rainDLSNewTarget;
        if (saved.rainDLSNewTotOvers > 0)
            DlsNewTotOvers = saved.rainDLSNewTotOvers;
        // LoadMatchSetting blanks this time, so the saved one goes back; it is empty if rain
        // hadn't stopped play.
        Host.Preferences.Set(GameData.PREFS_LAST_SAVED_RAIN_TIME, saved.rainWaitTime);
        Host.Preferences.Set(GameData.PREFS_MATCH_TIME, saved.weather);
        (FreeHit, isCounted) = (saved.isFreeHit, saved.isCounted);

        // The score set above must survive, unlike in PlayerChooseTeam, which passes true.
        scoreController.InningsReset(totalOvers, score.TotalWickets, targetRuns, score.PotentialRunRate, innings, resetScore: false);
        scoreController.SetBattingTeam(batting.BattingTeam);
        scoreController.SetBowlingTeam(bowling.BowlingTeam);
        ReadyInnings();
        return true;
    }

    void SeatSavedElevens(MatchStateSaver.MatchState.Format saved)
    {
        // With either list empty both elevens stay as they are, so one side isn't replaced alone.
        if (saved.player_team_playerids.Length == 0 || saved.opponent_team_playerids.Length == 0)
            return;
        gamePlayers.SetPlayerTeamPlayerIds(saved.player_team_playerids);
        gamePlayers.SetOpponentTeamPlayerIds(saved.opponent_team_playerids);
        gamePlayers.SetSavedMyTeamPlayers(saved.player_team_playerids, saved.player_team_captain_id, saved.player_team_keeper_id);
        gamePlayers.SetSavedOpponentTeamPlayers(
            saved.opponent_team_playerids,
            saved.opponent_team_captain_id,
            saved.opponent_team_keeper_id
        );
        gamePlayers.SetPlayerTeamWicketKeeper(saved.player_team_keeper_id);
        gamePlayers.SetOpponentTeamWicketKeeper(saved.opponent_team_keeper_id);
        gamePlayers.SetPlayerTeamCaptain(saved.player_team_captain_id);
        gamePlayers.SetOpponentTeamCaptain(saved.opponent_team_captain_id);
        if (IsCareerMatch)
            SetMyCareerPlayerInSquad();
    }

    // Puts the scorecard's batsmen and bowler on the field, and shows the score.
    void RefreshCards()
    {
        batting.UpdateBatsmenScore();
        bowling.UpdateBowlersInfo();
        scoreController.UpdateScores();
    }

    void PlayOn()
    {
        // With 0 balls complete and nobody bowling, the innings hasn't begun and SelectBatsman
        // leads on, without a choice if both batsmen are in.
        bool isOverOpen = scoreController.IsBowlerBowling();
        bool hasBegun = scoreController.BallsComplete > 0 || isOverOpen;
        if (!hasBegun)
        {
            bool bothIn = scoreController.StrikerId > 0 && scoreController.NonStrikerId > 0;
            batting.SelectBatsman(enableSelection: !bothIn, enableManualSelection: IsPlayerTeamBatting());
            return;
        }
        // An over without a legal ball has begun with a wide or a no-ball.
        ballType = isOverOpen && scoreController.BallsCompletePerOver == 0 ? BallType.Wide : BallType.None;
        // A wicket goes before the end of the over: with a batsman out on the last ball the state
        // is Out, and NewBatsmanSelected sees to the next over. With an over open and nobody out
        // the state stays as it was.
        if (scoreController.IsBatsmanOut(scoreController.StrikerId) || scoreController.IsBatsmanOut(scoreController.NonStrikerId))
            CurrentState = State.Out;
        else if (!isOverOpen)
            CurrentState = State.OverComplete;
        if (IsCareerMatch && WhyInningsEnds() == null)
            PlayOnWithCareer();
        else
            BeginNextBall(hotUpdate: true);
    }

    void ResumeRainWait()
    {
        scoreController.UpdateScores();
        // Either condition ends the wait before any rain is shown.
        if (rainStatsMenu.IsRainOver() || rainStatsMenu.GetRemainingTime().TotalSeconds >= GameData.RAIN_WAIT_SECS)
        {
            OnRainOver();
            return;
        }
        stadium.StartRain(0.7f);
        HideAllGroundCharacters();
        ShowRainWait();
    }
}
