using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Timing;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>The computer's calling: it takes every run that it thinks is there, and turns back when it finds that one isn't.</summary>
sealed class RunCalls(Batsman striker, BattingController batting, FielderController fielding, AIBattingController plan, ComputerSkill skill)
{
    // Seconds between two looks at the ball.
    const float Glance = 0.1f;

    RunningBetweenWickets Running => batting.Running;

    // The run that is under way doesn't win the match yet, and there is no ball after this one.
    bool IsNowOrNever => plan.NeededOffLastBall > (Running.IsUnderWay ? 1 : 0);

    public IEnumerator<Wait> MakeRun()
    {
        float spare = Utility.Random(skill.Judgement.Boldest, skill.Judgement.Safest);
        while (CanTakeRun())
        {
            if (Running.CanReRun() && Running.IsRunThere(IsNowOrNever ? skill.Desperate : spare))
                Running.Run();
            yield return Wait.Seconds(Glance);
        }
    }

    /// <summary>A fielder has the ball, and the striker isn't half way yet and won't make it.</summary>
    public bool MustTurnBack()
    {
        if (striker.CurrentState != Batsman.State.Run || fielding.Pursuit.Holder is not { } holder)
            return false;
        float left = fielding.Wickets.SecondsToHome(striker.Ends.TargetStump);
        return left > Running.RunTime / 2 && left > Interceptions.SecondsToBreak(holder) + 0.1f;
    }

    public IEnumerator<Wait> TurnBack()
    {
        while (!Running.CanCancelRun())
            yield return Wait.Frame;
        Running.CancelRun();
    }

    bool CanTakeRun() => batting.LastStrikeResult is not (Result.Hurt or Result.Defense_Level_1);
}
