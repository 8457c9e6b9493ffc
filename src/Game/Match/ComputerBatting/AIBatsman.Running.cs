using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Match.ComputerBatting;

// Calling for runs: he takes every one that he thinks is there, and turns back when he finds it isn't.
public sealed partial class AIBatsman
{
    // Seconds from crease to crease, with the first steps; and to turn for another run.
    const float RunTime = 3.2f,
        TurnTime = 0.9f;

    // Seconds between two looks at the ball.
    const float Glance = 0.1f;

    // Seconds that he wants to spare on this ball; below 0 he takes a chance.
    float judgement;

    bool CanTakeRun() => batting.LastStrikeResult is not (StrikeController.Result.Hurt or StrikeController.Result.Defense_Level_1);

    IEnumerator<Wait> MakeRuns()
    {
        judgement = Utility.Random(skill.Judgement.Boldest, skill.Judgement.Safest);
        while (CanTakeRun())
        {
            if (batting.Running.CanReRun() && IsRunThere())
                batting.Running.Run();
            yield return Wait.Seconds(Glance);
        }
    }

    /// <summary>Both are home before a wicket can be broken, if he judges it well. A six he just watches.</summary>
    bool IsRunThere()
    {
        if (fielding == null || fielding.Forecast.IsSix)
            return false;
        bool isTurning = batsman.CurrentState == Batsman.State.Run;
        return fielding.Pursuit.SecondsToReturn() > RunTime + (isTurning ? TurnTime : 0) + judgement;
    }

    IEnumerator<Wait> TurnBack()
    {
        while (!batting.Running.CanCancelRun())
            yield return Wait.Frame;
        batting.Running.CancelRun();
    }

    // What he hears while the ball is live.

    /// <summary>A fielder has it. Who isn't half way yet and won't make it turns back.</summary>
    public void BallCaughtByFielder()
    {
        if (!IsAutoPlay || !batsman.IsStriker || fielding?.Pursuit.Holder is not { } holder)
            return;
        StopRoutines();
        float left = fielding.Wickets.SecondsToHome(batsman.Ends.TargetStump);
        if (batsman.CurrentState == Batsman.State.Run && left > RunTime / 2 && left > ChaseJudge.SecondsToBreak(holder) + 0.1f)
            Run(TurnBack());
    }

    public void OverThrow() => RunAgain();

    public void StopCalling() => StopRoutines();

    void RunAgain()
    {
        if (IsAutoPlay && batsman.IsStriker)
            Run(MakeRuns());
    }
}
