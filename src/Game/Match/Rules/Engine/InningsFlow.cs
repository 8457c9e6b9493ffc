using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation.CutScenes;
using static Zorvanta.Game.Match.Rules.MatchManager;
using ExitType = Zorvanta.Game.Presentation.CutScenes.PlayersExitCutScene.ExitType;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>
/// The course of a match, from the opening pair to the result. Only this class decides what comes next. A step that is written
/// <c>then =></c>, or only named, calls back when it is over; one that is written <c>_ =></c> lasts until somebody calls
/// <see cref="EndStep"/>.
/// </summary>
sealed class InningsFlow(MatchEngine engine) : EnginePart(engine)
{
    readonly Steps steps = new();

    // Where the course can begin.

    /// <param name="isPairKnown">Whether the openers were chosen before the match was saved. The player then only confirms them.</param>
    public void BeginInnings(bool isPairKnown = false) => steps.Start(PlayInnings(isPairKnown));

    /// <summary>Goes on from a scorecard that was saved, given or simulated, as if a ball had just been bowled.</summary>
    /// <param name="hotUpdate">Whether the player hasn't seen this score yet. Then it is shown before the next ball.</param>
    public void BeginNextBall(bool hotUpdate = false) => steps.Start(PlayOn(showsScore: hotUpdate));

    /// <summary>Leads on to the chase.</summary>
    public void FirstInningsOver() => steps.Start(LeadToChase());

    /// <summary>Leads on to the end of the match.</summary>
    public void SecondInningsOver(MatchResult why) => steps.Start(EndMatch(why));

    /// <summary>For a mode that has a course of its own.</summary>
    public void Take(IEnumerable<Step> others) => steps.Start(others);

    /// <summary>Ends the step that play waits for: somebody was chosen, a ball is over, or the player has answered a screen.</summary>
    public void EndStep() => steps.EndStep();

    public void Stop() => steps.Stop();

    public IEnumerable<Step> WalkOut(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker)
    {
        Fielding.AssignFaceToPlayers(Squads, Progress.PlayerTeam);
        yield return CutScenes.PlayersEntry.StartFieldersEntryScene;
        yield return then => CutScenes.PlayersEntry.StartBatsmenEntryScene(striker, nonStriker, Batting.BattingTeam.flag, then);
    }

    IEnumerable<Step> PlayInnings(bool isPairKnown)
    {
        yield return _ => Engine.Selections.SelectBatsmen(isPairKnown);
        foreach (var step in WalkOut(Scorer.Striker, Scorer.NonStriker))
            yield return step;
        yield return _ => Bowling.SelectBowler();
        yield return IntroduceBowler;
        foreach (var step in PlayBall())
            yield return step;
        foreach (var step in PlayOn(showsScore: false))
            yield return step;
    }

    /// <summary>What can follow a ball.</summary>
    /// <param name="showsScore">Whether the score is shown before the next ball, even in the middle of an over.</param>
    IEnumerable<Step> PlayOn(bool showsScore)
    {
        while (true)
        {
            showsScore |= Engine.BallEnd.Settle();
            while (Scorer.HasBatsmanReachedRuns() is { } card)
            {
                yield return then => Engine.BallEnd.BatsmanReachedRuns(card, then);
                showsScore |= Engine.BallEnd.Settle(); // The player may have skipped overs during the celebration.
            }
            Engine.BallEnd.Reset();
            if (Mode.WhyInningsEnds() is { } result)
            {
                Engine.InningsEnd.GameOver();
                Mode.EndInnings(result);
                yield break;
            }
            Engine.Rain.BallEnded();
            Mode.BallEnded();
            Confidence.Reset();

            bool isOut = InPlay.State == State.Out;
            // The state says so for a score that wasn't played here, even if it has no ball yet.
            bool isOverUp = Engine.IsOverComplete || InPlay.State == State.OverComplete;
            if (isOverUp && !isOut)
                Engine.BallEnd.PauseBetweenOvers();
            if ((isOverUp || isOut) && Engine.Rain.IsStopDue)
            {
                foreach (var step in StopForRain())
                    yield return step;
                yield break;
            }
            if (isOut)
            {
                yield return _ => Engine.Selections.SelectBatsmen();
                if (Mode.TakesOverAfterWicket())
                    yield break;
                yield return ShowNewBatsman;
            }
            if (isOverUp)
            {
                Engine.View.EnableGameUI(false);
                Confidence.OverComplete();
                if (!isOut)
                {
                    Cameras.EnableUmpireCamera();
                    yield return ShowScoreBoard;
                }
                yield return _ => Engine.BallEnd.NextOver();
                yield return IntroduceBowler;
            }
            else if (showsScore && !isOut)
                yield return ShowScoreBoard;
            foreach (var step in PlayBall())
                yield return step;
            showsScore = false;
        }
    }

    IEnumerable<Step> PlayBall()
    {
        if (!Engine.NextDelivery.Ready())
            yield return static _ => { }; // This step never ends, because the match was decided elsewhere.
        if (Engine.Sixes.IsRewardDue)
            yield return _ => Engine.Sixes.ShowSixerCountClaimReward();
        yield return _ => Engine.NextDelivery.StartPlay(); // Everybody plays, until a rule ends the ball with BallOutcomes.End.

        var after = InPlay.After;
        yield return then => Engine.OutcomeShow.ShowSignals(after, then);
        Engine.OutcomeShow.React(after);
        if (after.SceneFirst)
            yield return then => Engine.OutcomeShow.ShowScene(after, then);
        yield return then => Engine.OutcomeShow.ShowReplay(after, then);
        if (!after.SceneFirst)
            yield return then => Engine.OutcomeShow.ShowScene(after, then);
        if (!after.IsOut)
            yield break;

        bool isRevived = false; // It stays so for now: the offer is switched off, and its screen always answers no.
        if (Progress.PlayerBats)
            yield return then =>
                Screens.OfferRevival(answer =>
                {
                    isRevived = answer;
                    then();
                });
        if (!isRevived)
        {
            yield return Engine.Dismissals.WalkOff;
            yield break;
        }
        Engine.Dismissals.Revive();
        yield return then => InPlay.Later(1, then);
        Curtain.Open();
        foreach (var step in PlayBall())
            yield return step;
    }

    /// <summary>Play stops until the rain has passed. Then the match goes on from its saved state.</summary>
    IEnumerable<Step> StopForRain()
    {
        Engine.Rain.StopPlay();
        yield return then => CutScenes.PlayersExit.StartPlayersExitScene(ExitType.Rain, PlayersExitCutScene.NoResult, then);
        yield return then => Engine.Summaries.PauseGameForRecess("Match Stopped due to Rain", then);
        yield return Engine.Rain.CoverPitch;
        Commentary.Play(Comment.RainComebackLater);
        Screens.ShowRainWait();
    }

    IEnumerable<Step> LeadToChase()
    {
        Engine.InningsEnd.ClearField();
        Commentary.Queue(Comment.InningsEnd);
        if (Engine.Summaries.HasRecess)
            Commentary.Queue(Comment.LongRecessBegin);
        yield return ShowScoreBoard;
        Engine.View.ShowAllGroundCharacters();
        yield return then => CutScenes.PlayersExit.StartPlayersExitScene(ExitType.Neutral, PlayersExitCutScene.NoResult, then);
        yield return TakeInningsBreak;
        Engine.InningsStart.ReadyChase();
        Mode.StartInnings(Progress.PlayerBats ? Team.Bowling : Team.Batting, Innings.Second);
    }

    IEnumerable<Step> EndMatch(MatchResult why)
    {
        MiscManager.StartBGM(fadeIn: BGMManager.OvationFadeSeconds);
        var outcome = Engine.MatchEnd.OutcomeOf(why);
        Commentary.Queue(outcome.Comment);
        Batting.SetBatsmanNotReady();
        yield return then => CutScenes.PlayersExit.StartPlayersExitScene(outcome.Exit, outcome.Text, then);
        yield return TakeInningsBreak; // Both innings are shown once more, under the same title as between them.
        yield return then => Engine.MatchEnd.HoldCeremony(outcome, then);
        Engine.MatchEnd.ShowResult(outcome);
    }

    void ShowNewBatsman(Action then)
    {
        Commentary.Play(Comment.NextBatsmanEntry);
        CutScenes.BatsmanEnter.StartBatsmenEnterScene(Batting.BattingTeam.flag, Engine.Selections.NewBatsman, then);
    }

    void IntroduceBowler(Action then) => CutScenes.BowlerIntro.StartBowlerIntroScene(Bowling.BowlingTeam.flag, Bowling.GetBowler(), then);

    void ShowScoreBoard(Action then) => Screens.ShowScoreBoard(Batting.BattingTeam.id, then);

    void TakeInningsBreak(Action then) => Engine.Summaries.PauseGameForRecess("Innings Break", then);
}
