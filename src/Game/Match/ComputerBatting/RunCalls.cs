using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Timing;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.ComputerBatting;

/// <summary>The computer's calling: it takes every run that it thinks is there, and turns back when it finds that one isn't.</summary>
sealed class RunCalls(Batsman striker, BattingController batting, FielderController fielding, ComputerSkill skill)
{
    // Seconds from crease to crease, with the first steps; and to turn for another run.
    const float RunTime = 3.2f,
        TurnTime = 0.9f;

    // Seconds between two looks at the ball.
    const float Glance = 0.1f;

    RunningBetweenWickets Running => batting.Running;

    /// <summary>Both are home with so many seconds to spare before a wicket can be broken. A six is only watched.</summary>
    public static bool IsRunThere(FielderController fielding, float spare) =>
        !fielding.Forecast.IsSix && fielding.Pursuit.SecondsToReturn() > RunTime + spare;

    public IEnumerator<Wait> MakeRun()
    {
        float spare = Utility.Random(skill.Judgement.Boldest, skill.Judgement.Safest);
        while (CanTakeRun())
        {
            if (Running.CanReRun() && IsRunThere(fielding, spare + (striker.CurrentState == Batsman.State.Run ? TurnTime : 0)))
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
        return left > RunTime / 2 && left > ChaseJudge.SecondsToBreak(holder) + 0.1f;
    }

    public IEnumerator<Wait> TurnBack()
    {
        while (!Running.CanCancelRun())
            yield return Wait.Frame;
        Running.CancelRun();
    }

    bool CanTakeRun() => batting.LastStrikeResult is not (Result.Hurt or Result.Defense_Level_1);
}
