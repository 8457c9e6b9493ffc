using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Engine;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform;
using static Zorvanta.Game.Match.MatchManager;

namespace Zorvanta.Game.Match.Balls;

/// <summary>Every ball ends here, and only here.</summary>
sealed class BallEnd(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>
    /// The ball is over. Leads to exactly one of: the next ball, the next batsman, the next over, the end of the innings, or a
    /// stop for rain.
    /// </summary>
    /// <param name="hotUpdate">The score has changed by other means than play: it is shown before play goes on.</param>
    public void BeginNextBall(bool hotUpdate = false)
    {
        Ball.End();
        Host.Time.Scale = GameData.DEFAULT_TIME_SCALE;
        Scorer.ResetBoundaryCounter();
        Engine.View.SetMatchLighting(false);
        Engine.Running.SettleStrike();
        hotUpdate |= Engine.SkippedOvers.PlayQueued();
        CloseCompletedOver();
        Engine.Saving.SaveMatch(); // Before any celebration: the player may leave during it.
        if (Scorer.HasBatsmanReachedRuns() is { } card)
        {
            BatsmanReachedRuns(card, () => BeginNextBall(hotUpdate));
            return;
        }
        Reset();
        if (Scorer.BallsCompletePerOver == Score.BALLS_PER_OVER - 1)
            MobileAdManager.Instance?.RequestInterstitial(); // So that one is ready when the over ends.
        Engine.View.EnableGameUI(false);
        if (Mode.WhyInningsEnds() is { } result)
            Engine.InningsEnd.GameOver(result);
        else
            LeadOn(hotUpdate);
    }

    public void CloseCompletedOver()
    {
        if (Engine.IsOver)
            Scorer.OverComplete();
    }

    /// <summary>The batsmen change ends first: the bowler may be chosen at once.</summary>
    public void NextOver()
    {
        Batting.OverComplete();
        Bowling.OverComplete();
    }

    void Reset()
    {
        Cast.Ball.Enable(false);
        Bowling.Reset();
        Batting.Reset();
        Fielding.Reset();
        Umpires.Reset();
    }

    void LeadOn(bool hotUpdate)
    {
        Engine.Rain.BallEnded();
        Mode.BallEnded();
        Confidence.Reset();
        if (Ball.State == State.Out)
            NextBatsman();
        else if (Ball.State == State.OverComplete || Engine.IsOver)
            FinishOver();
        else if (hotUpdate)
            Engine.Summaries.ShowScoreBoard(Batting.BattingTeam.id, Engine.Deliveries.Ready);
        else
            Engine.Deliveries.Ready();
    }

    void NextBatsman()
    {
        if (!Engine.Rain.StopPlayIfDue())
            Engine.Selections.SelectBatsmen();
    }

    void FinishOver()
    {
        Engine.View.SetMatchLighting(false);
        if (Mode.HasAdvertsBetweenOvers)
            MiscManager.ShowRandomAd();
        if (Engine.Rain.StopPlayIfDue())
            return;
        Confidence.OverComplete();
        Cameras.EnableUmpireCamera();
        Engine.Summaries.ShowScoreBoard(Batting.BattingTeam.id, NextOver);
    }

    void BatsmanReachedRuns(BatsmanScore card, Action callback)
    {
        const int mostFifties = 20;
        int fifties = card.runs / Milestones.HALF_CENTURY;
        var century = fifties % 2 == 0 ? BatsmanShowOffCutScene.Century.Full : BatsmanShowOffCutScene.Century.Half;
        Commentary.Queue(Comment.Batsman50 + Math.Min(fifties, mostFifties) - 1);
        CutScenes.BatsmanShowOff.StartBatsmanShowOffScene(century, Batting.BattingTeam.flag, card, callback);
    }
}
