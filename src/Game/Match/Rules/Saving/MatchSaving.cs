using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Rules.Saving;

/// <summary>Saves the match after every ball, so that nothing but the ball in play is lost, whatever ends the game.</summary>
sealed class MatchSaving(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>Where the match is kept; without one it isn't saved.</summary>
    public MatchStateSaver? Saver { get; set; } = new();

    /// <summary>Tells this match from all others, also after a resume.</summary>
    public string MatchId { get; set; } = RecordedMatches.NewId(engine.Setup.Format);

    /// <summary>
    /// Saves the match as it stands for the next ball. While a ball is open there is nothing to save: the file holds the match
    /// as it stood before that ball, which will be bowled again.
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
            Engine.StrikeRotation.SettleStrike();
            Engine.BallEnd.CloseCompletedOver();
        }
        // With the set-up that a resume needs, and with what the match has counted or used up.
        Preferences.SaveTogether(() =>
        {
            FallenCoin.PickUp(Preferences);
            Saver.SaveScore(
                Saver.LoadMatchState(),
                Scorer.GetScore(),
                Players(),
                Engine.Rain.ExtraInfo(),
                IsNextBallFree,
                MatchId,
                Engine.Purchases.Write
            );
        });
    }

    /// <summary>Changes something in the saved match that doesn't wait for the ball in play.</summary>
    public void Amend(Action<MatchStateSaver.MatchState.Format> change)
    {
        var saved = Saver?.LoadMatchState();
        if (saved == null || Saver?.GetFormat(saved) is not { } match || match.match_id != MatchId)
            return;
        change(match);
        Saver.SaveMatchState(saved);
    }

    /// <summary>The player leaves in the middle of the match. Between two balls it is saved already.</summary>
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

    bool IsNextBallFree => Progress.FreeHit && InPlay.Type != BallType.GoodBall;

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
