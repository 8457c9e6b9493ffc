using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Match;

// Every ball ends here, and only here.
public sealed partial class MatchManager
{
    // Seconds without any news after which a ball is dead: while it rolls or flies, and while somebody holds it.
    const float LongestSilence = 15,
        LongestHold = 8;

    // Seconds after which it is dead when it lies where nobody wants it and nobody runs.
    const float LongestRest = 2.5f;

    long ballsEnded;

    // From the moment when everybody is ready until the ball is over.
    bool isBallOn;

    bool isHeld;
    DelayedCall? ballWatch;

    /// <summary>
    /// The ball is over. Leads to exactly one of: the next ball, the next batsman, the next over, the end of the innings, or a
    /// stop for rain.
    /// </summary>
    /// <param name="hotUpdate">The score has changed by other means than play: it is shown before play goes on.</param>
    public void BeginNextBall(bool hotUpdate = false)
    {
        EndBall();
        if (IsAutoScoreQueued)
            hotUpdate |= PlayQueuedOvers();
        if (scoreController.HasBatsmanReachedRuns() is { } card)
        {
            BatsmanReachedRuns(card, OfThisBall(() => BeginNextBall(hotUpdate)));
            return;
        }
        Reset();
        if (IsOver)
            scoreController.OverComplete();
        SaveMatch();
        EnableGameUI(false);
        if (WhyInningsEnds() is { } result)
        {
            GameOver(result);
            return;
        }
        PassTime();
        confidence.Reset();

        if (CurrentState == State.Out)
            NextBatsman();
        else if (CurrentState == State.OverComplete || IsOver)
            FinishOver();
        else if (hotUpdate)
            ShowScoreBoard(batting.BattingTeam.id, Ready);
        else
            Ready();
    }

    public void Reset()
    {
        ball?.Enable(false);
        bowling.Reset();
        batting.Reset();
        fielding.Reset();
        umpire.Reset();
    }

    void EndBall()
    {
        ballsEnded++;
        (isBallOn, isDecided) = (false, true);
        dismissed = null;
        CancelCalls();
        StopRoutines();
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        scoreController.ResetBoundaryCounter();
        SetMatchLighting(false);
        SettleStrike();
    }

    // Whoever stands at the striker's end when the ball is over will face the next one, and is saved as the striker.
    void SettleStrike()
    {
        int next = batting.GetNextStriker().Id;
        if (next != scoreController.NonStrikerId)
            return;
        SetNonStriker(scoreController.StrikerId);
        SetStriker(next);
    }

    /// <summary>Why the innings is over, or null while it goes on.</summary>
    MatchResult? WhyInningsEnds()
    {
        if (IsChallenge && IsChallengeCompleted())
            return MatchResult.ChallengeCompleted;
        if (IsChallenge && IsChallengeFailed())
            return MatchResult.ChallengeFailed;
        if (innings == Innings.Second && !IsChallenge)
            return WhyChaseEnds();
        if (scoreController.IsTotalOversComplete)
            return MatchResult.TotalOversComplete;
        return scoreController.IsWicketsComplete ? MatchResult.WicketsComplete : null;
    }

    MatchResult? WhyChaseEnds()
    {
        if (scoreController.RunsTaken >= TargetInForce)
            return MatchResult.RunsComplete;
        bool oversAreUp = IsRevised ? scoreController.BallsComplete >= RevisedBalls : scoreController.IsTotalOversComplete;
        if (!oversAreUp && !scoreController.IsWicketsComplete)
            return IsBeyondReach ? MatchResult.TotalOversComplete : null;
        if (scoreController.RunsTaken == TargetInForce - 1)
            return MatchResult.MatchTied;
        return oversAreUp ? MatchResult.TotalOversComplete : MatchResult.WicketsComplete;
    }

    void NextBatsman()
    {
        if (RainStopsPlay)
            StopForRain();
        else
            batting.SelectBatsman(enableSelection: true, enableManualSelection: IsPlayerTeamBatting() && !IsCareerMatch);
    }

    void FinishOver()
    {
        SetMatchLighting(false);
        if (!IsMultiplayerMode())
            MiscManager.ShowRandomAd();
        if (RainStopsPlay)
        {
            StopForRain();
            return;
        }
        confidence.OverComplete();
        cameras.EnableUmpireCamera();
        ShowScoreBoard(batting.BattingTeam.id, NextOver);
    }

    // The batsmen change ends first: the bowler may be chosen at once.
    void NextOver()
    {
        batting.OverComplete();
        bowling.OverComplete();
    }

    // A ball that nobody plays on with would last for ever. Every report about it starts the wait anew.
    void WatchBall()
    {
        if (IsDead || !states.Contains(State.BallDelivered))
            return;
        ballWatch?.Cancel();
        ballWatch = After(isHeld ? LongestHold : LongestSilence, () =>
        {
            Host.Log.Warn($"Nothing happens to the ball after {CurrentState}: it is dead.");
            DeadBall();
        });
    }

    void StopWatching() => ballWatch?.Cancel();

    // The fielders leave a blocked ball alone now and then.
    IEnumerator<Wait> WatchRest()
    {
        const float step = 0.25f;
        for (float rested = 0; rested < LongestRest; rested = IsLeftAlone ? rested + step : 0)
            yield return Wait.Seconds(step);
        if (!IsDead)
            DeadBall();
    }

    bool IsLeftAlone =>
        ball is { IsAtRest: true }
        && (!batting.IsRunMade || (batting.BatsmanInsideCrease(StumpLocation.Upper) && batting.BatsmanInsideCrease(StumpLocation.Lower)));

    void BatsmanReachedRuns(BatsmanScore card, Action callback)
    {
        int fifties = card.runs / ScoreController.HALF_CENTURY;
        bool isHundred = fifties % 2 == 0;
        commentary.Queue(Comment.Batsman50 + Math.Min(fifties, 20) - 1);
        batsmanShowOff.StartBatsmanShowOffScene(
            isHundred ? BatsmanShowOffCutScene.Century.Full : BatsmanShowOffCutScene.Century.Half,
            batting.BattingTeam.flag,
            card,
            callback
        );
    }
}
