using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Rain;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.Saving;

/// <summary>Goes on with a saved match where it stopped.</summary>
sealed class MatchResume(MatchEngine engine) : EnginePart(engine)
{
    MatchStateSaver? Saver => Engine.Saving.Saver;

    /// <summary>Goes on with the saved match of this format, even if it waits for rain to pass. Returns false if there is none.</summary>
    public bool TryResume()
    {
        if (CheckIfResumeRainMatch())
        {
            Curtain.Open();
            Engine.Rain.ResumeWait();
            return true;
        }
        if (!CheckLoadMatch())
            return false;
        if (!Curtain.IsCurtainDontOverrideEnabled)
            Curtain.Open();
        return true;
    }

    public bool CheckLoadMatch()
    {
        if (SavedMatch() is not { } saved || !TakeUp(saved))
            return false;
        Engine.Selections.RefreshCards();
        Engine.Purchases.TakeUp(saved);
        Engine.View.EnableGameScene(true);
        PlayOn();
        return true;
    }

    /// <summary>Restores the saved card of exactly this match. Its mode decides when play goes on.</summary>
    public bool TakeUpCard(string matchId)
    {
        if (SavedMatch() is not { } saved || saved.match_id != matchId || !TakeUp(saved))
            return false;
        Engine.InPlay = BallInPlay.LastOn(Host, Scorer);
        Engine.Selections.RefreshCards();
        Engine.Purchases.TakeUp(saved);
        return true;
    }

    /// <summary>Restores the elevens of a saved match, whatever has happened to the squads since it began.</summary>
    public void SeatSavedElevens()
    {
        if (SavedMatch() is { } saved)
            Seat(saved);
    }

    /// <summary>Deletes a saved match that these squads can't play. It would stop every new match.</summary>
    public void DropUnplayable() => SavedMatch();

    // A match that rain has stopped and whose target isn't revised yet.
    bool CheckIfResumeRainMatch() => SavedMatch() is { rainProbability: Weather.Stopped, rainDLSNewTarget: <= 0 } saved && TakeUp(saved);

    // A match that was saved with other teams is none of this match's business.
    MatchStateSaver.MatchState.Format? SavedMatch()
    {
        var saved = Saver?.GetFormat(Saver.LoadMatchState());
        if (saved?.player_team_id != Setup.PlayerTeamId || saved.opponent_team_id != Setup.OpponentTeamId)
            return null;
        if (new SavedMatchCheck(saved, Squads).IsSound)
            return saved;
        Host.Log.Warn("The saved match makes no sense with these squads: it is dropped.");
        Engine.Saving.ClearMatchState();
        return null;
    }

    bool TakeUp(MatchStateSaver.MatchState.Format saved)
    {
        Seat(saved);
        if (Saver?.GetScore(saved, Squads) is not { } score)
            return false;
        Saver.SetLoadMatch(true);
        Scorer.SetScore(score);
        Engine.Start.Adopt(Setup with { TotalOvers = saved.total_overs, MatchTime = saved.weather });
        Engine.InningsStart.ChooseSides(
            saved.player_team_id == saved.batting_team_id ? Team.Batting : Team.Bowling,
            saved.innings == 1 ? Innings.First : Innings.Second
        );
        Engine.Rain.TakeUp(saved);
        Progress.FreeHit = saved.isFreeHit;
        if (saved.match_id.Length > 0)
            Engine.Saving.MatchId = saved.match_id;

        Scorer.InningsReset(
            score.TotalOvers,
            score.TotalWickets,
            score.TargetRuns,
            score.PotentialRunRate,
            Progress.Innings,
            resetScore: false
        );
        Engine.InningsStart.ReadyInnings();
        return true;
    }

    void Seat(MatchStateSaver.MatchState.Format saved)
    {
        Squads.SetPlayerTeamPlayerIds(saved.player_team_playerids);
        Squads.SetOpponentTeamPlayerIds(saved.opponent_team_playerids);
        Squads.SetSavedMyTeamPlayers(saved.player_team_playerids, saved.player_team_captain_id, saved.player_team_keeper_id);
        Squads.SetSavedOpponentTeamPlayers(saved.opponent_team_playerids, saved.opponent_team_captain_id, saved.opponent_team_keeper_id);
        Squads.SetPlayerTeamWicketKeeper(saved.player_team_keeper_id);
        Squads.SetOpponentTeamWicketKeeper(saved.opponent_team_keeper_id);
        Squads.SetPlayerTeamCaptain(saved.player_team_captain_id);
        Squads.SetOpponentTeamCaptain(saved.opponent_team_captain_id);
        Mode.SeatPlayers();
    }

    void PlayOn()
    {
        if (Scorer.BallsComplete == 0 && !Scorer.IsBowlerBowling())
        {
            bool bothIn = Scorer.StrikerId > 0 && Scorer.NonStrikerId > 0;
            Engine.Flow.BeginInnings(isPairKnown: bothIn);
            return;
        }
        Engine.InPlay = BallInPlay.LastOn(Host, Scorer);
        Mode.PlayOn();
    }
}
