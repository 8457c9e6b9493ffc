using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Rules.Saving;

/// <summary>Saves the match after every ball, so that nothing but the ball in play is lost, whatever ends the game.</summary>
sealed class MatchSaving(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>Null for a match that isn't saved.</summary>
    public MatchStateSaver? Saver { get; set; } = new();

    /// <summary>Stays the same when the match is resumed.</summary>
    public string MatchId { get; set; } = RecordedMatches.NewId(engine.Setup.Format);

    /// <summary>
    /// Saves the match as it stands for the next ball. While the outcome of a ball is open, the file keeps the match as it stood before
    /// that ball, which will be bowled again.
    /// </summary>
    public void SaveMatch()
    {
        bool isBowled = InPlay is { WasBowled: true, HasEnded: false };
        if (Saver == null || (isBowled && Engine.DeadBalls.IsBallOpen))
            return;
        Engine.Dismissals.ApplyPendingWicket();
        if (Replays.IsReplayPlaying)
            Replays.StopPlayBack();
        if (isBowled)
        {
            Engine.BallEnd.SettleStrike();
            Engine.BallEnd.CloseCompletedOver();
        }
        // In one write with the preferences that a resumed match needs.
        Preferences.SaveTogether(() =>
        {
            KeptToss.Forget(Preferences);
            Saver.SaveScore(
                Saver.LoadMatchState(),
                Scorer.GetScore(),
                Players(),
                Engine.Rain.ExtraInfo(),
                Engine.FreeHits.IsNextBallFree,
                MatchId,
                Engine.Purchases.Write
            );
        });
    }

    /// <summary>Changes the saved match at once, without waiting for the end of the ball.</summary>
    public void Amend(Action<MatchStateSaver.MatchState.Format> change)
    {
        var saved = Saver?.LoadMatchState();
        if (saved == null || Saver?.GetFormat(saved) is not { } match || match.match_id != MatchId)
            return;
        change(match);
        Saver.SaveMatchState(saved);
    }

    public void SaveMatchAndExit()
    {
        if (!InPlay.HasEnded)
            SaveMatch();
        Host.Scenes.Load(SceneNames.LoadingHome);
    }

    public void ClearMatchState()
    {
        if (Saver == null)
            return;
        var saved = Saver.LoadMatchState();
        Saver.RemoveCurrentMatchData(ref saved);
        Saver.SaveMatchState(saved);
    }

    TeamPlayersInfo Players() =>
        new(
            Squads.GetPlayerTeamCaptain().id,
            Squads.GetOpponentTeamCaptain().id,
            Squads.GetPlayerTeamWicketKeeper().id,
            Squads.GetOpponentTeamWicketKeeper().id,
            Squads.GetPlayerTeamPlayerIds(),
            Squads.GetOpponentTeamPlayerIds()
        );
}
