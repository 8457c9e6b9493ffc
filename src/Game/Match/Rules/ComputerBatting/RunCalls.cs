using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Timing;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>The computer's batsmen take every run that looks safe, and turn back if it isn't.</summary>
sealed class RunCalls(Batsman striker, BattingController batting, FielderController fielding, AIBattingController plan, ComputerSkill skill)
{
    const float SecondsBetweenLooks = 0.1f;

    RunningBetweenWickets Running => batting.Running;

    // Whether the last ball of a chase is in play, and the run in progress doesn't win the match.
    bool NeedsRunOffLastBall => plan.NeededOffLastBall > (Running.IsUnderWay ? 1 : 0);

    public IEnumerator<Wait> MakeRun()
    {
        float spare = Utility.Random(skill.SpareSeconds.Boldest, skill.SpareSeconds.Safest);
        while (CanTakeRun())
        {
            if (Running.CanReRun() && Running.IsRunThere(NeedsRunOffLastBall ? skill.LastBallSpareSeconds : spare))
                Running.Run();
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }

    /// <summary>Whether a fielder has the ball, and the striker isn't half way yet and won't get home in time.</summary>
    public bool MustTurnBack()
    {
        if (striker.CurrentState != Batsman.State.Run || fielding.Pursuit.Holder is not { } holder)
            return false;
        float secondsToHome = fielding.Wickets.SecondsToHome(striker.Ends.TargetStump);
        return secondsToHome > Running.RunTime / 2 && secondsToHome > Interceptions.SecondsToBreak(holder) + 0.1f;
    }

    public IEnumerator<Wait> TurnBack()
    {
        while (!Running.CanCancelRun())
            yield return Wait.Frame;
        Running.CancelRun();
    }

    bool CanTakeRun() => batting.LastStrikeResult is not (Result.Hurt or Result.Defense_Level_1);
}
