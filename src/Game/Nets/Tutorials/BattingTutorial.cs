using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Match;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>
/// Walks a batsman through a ball: it stops the game to show him how to step across, to loft and to run, lets the ball hang in the air
/// until he swipes, and times his shot for him.
/// </summary>
sealed class BattingTutorial : Component, TutorialController.ITutorialPlayer
{
    public const string MOVE_STRIKER_TEXT = "Touch and drag anywhere on the screen to position the Batsman.";
    public const string LOFT_SELECTION_TEXT = "Tap on Loft button if you wish to go for a swing!";
    public const string BALL_DELIVERED_TEXT = "Swipe in any direction to hit the ball to that direction.";
    public const string SHOT_TOO_EARLY_TEXT = "You were too early. Wait untill the ball reach the batsman!";
    public const string RUN_TEXT = "Tap on Run button to take a run.";

    // Seconds for which a hint holds the game at most.
    const float MOVE_STRIKER_NOTIFICATION_WAIT_TIME = 10;
    const float LoftFreeze = 10;
    const float RUN_NOTIFICATOIN_WAIT_TIME = 20;

    // Seconds of game time: into the run-up, from the first hint to the second, after the shot, after a freeze, and of the warning.
    const float FirstFreezeDelay = 1.5f;
    const float MOVE_STRIKER_NOTIFICATOIN_WAIT_TIME = 3;
    const float RunHintDelay = 1;
    const float AfterFreeze = 0.1f;
    const float SHOT_TOO_EARLY_NOTIFICATOIN_WAIT_TIME = 5;

    // A first run is a slow one.
    const float SecondsToSpare = 0.5f;

    const float STRIKER_BALL_SQR_RANGE = 15000;

    const ActionTime correctActionTime = ActionTime.Perfect;
    const ActionTime wrongActionTime = ActionTime.Late;

    MatchManager match = null!;
    BattingController battingController = null!;
    Ball ball = null!;
    HintBoard board = null!;
    TapWatcher taps = null!;
    Routine? freeze;
    DelayedCall? nextHint;
    bool isLoftHintDue;
    bool canPlayedShot;
    bool playerPlayedShot;

    // The finger that has ended a freeze is still down. It only wanted to go on, and plays no shot.
    bool isAnsweringHint;

    public void Stop()
    {
        StopRoutines();
        CancelCalls();
        Time.LetGo(this);
        board.Clear();
        isLoftHintDue = canPlayedShot = playerPlayedShot = isAnsweringHint = false;
    }

    public void BowlerStartedBowling()
    {
        isLoftHintDue = true;
        board.Show(MOVE_STRIKER_TEXT, HintCue.Step);
        freeze = Run(MoveStrikerHint());
    }

    public void BallDelivered()
    {
        // Most run-ups are over before the hint's time has come, and after the shot it would be of no use.
        if (isLoftHintDue)
            ShowLoftHint();
        Run(WaitTillBallReach());
    }

    public bool CanBatsmanPlayShot(PlayType playType, float swipeAngle)
    {
        if (match.IsPauseMenuActive())
            return false;
        if (isAnsweringHint || (!canPlayedShot && board.Text == LOFT_SELECTION_TEXT))
            return false;
        playerPlayedShot = true;
        if (canPlayedShot)
        {
            Time.LetGo(this);
            board.Cue = null;
        }
        else
            WarnOfEarlySwipe();
        var timing = canPlayedShot ? correctActionTime : wrongActionTime;
        Run(WaitForActionTime(WithoutCatch(playType, swipeAngle, timing), swipeAngle, timing));
        return false;
    }

    public void BallPlayed()
    {
        if (!canPlayedShot)
            return;
        board.Clear();
        nextHint = After(RunHintDelay, ShowRunHint);
    }

    protected override void OnCreate()
    {
        match = Require<MatchManager>();
        battingController = Require<BattingController>();
        ball = Require<Ball>();
        board = Object.Require<HintBoard>();
        taps = Object.Require<TapWatcher>();
    }

    protected override void OnLateStep() => isAnsweringHint &= Host.Ui.Field.IsHeld;

    void WaitForLoftHint()
    {
        board.Clear();
        nextHint = After(MOVE_STRIKER_NOTIFICATOIN_WAIT_TIME, ShowLoftHint);
    }

    void ShowLoftHint()
    {
        isLoftHintDue = false;
        if (Require<LoftToggle>().IsWanted)
        {
            DropHints(); // One more tap would switch it off.
            board.Clear();
            return;
        }
        board.Show(LOFT_SELECTION_TEXT, HintCue.Loft);
        Freeze(LoftFreeze, board.Clear);
    }

    void ShowRunHint()
    {
        if (Require<RunUI>() is not { IsShown: true, StartsRun: true } || battingController.GetStriker().IsAutoPlay)
            return; // The ball is dead already, or somebody has taken care of the run.
        if (battingController.IsRunMade)
            return; // A player who runs by himself has understood.
        if (!battingController.Running.IsRunSafe(SecondsToSpare))
            return; // A player who follows a hint must not be run out.
        board.Show(RUN_TEXT, HintCue.Run);
        Freeze(RUN_NOTIFICATOIN_WAIT_TIME, board.Clear);
    }

    /// <summary>Who follows a hint shall not be caught either: what can't be lofted is hit along the ground.</summary>
    PlayType WithoutCatch(PlayType playType, float swipeAngle, ActionTime timing)
    {
        var striker = battingController.GetStriker();
        bool isCatch =
            striker.Strokes.GetPlayProperty(playType) is { } shot
            && battingController.Foresee(striker, new("", shot, swipeAngle, timing))
                is Result.Infield_catch_1
                    or Result.Infield_catch_2
                    or Result.Outfield_catch_1;
        return isCatch ? battingController.GetPlayType(swipeAngle, isLoft: false, striker.IsLeftHand) : playType;
    }

    void WarnOfEarlySwipe()
    {
        DropHints();
        board.Blip(SHOT_TOO_EARLY_TEXT, cue: null);
        nextHint = After(HintBoard.BLIP_TEXT_SHOW_DELAY + SHOT_TOO_EARLY_NOTIFICATOIN_WAIT_TIME, board.Clear);
    }

    /// <summary>What an earlier hint still had to do would get in the way of the one that comes now.</summary>
    void DropHints()
    {
        nextHint?.Cancel();
        freeze?.Stop();
        board.WaitsForTap = false;
        Time.LetGo(this);
    }

    void Freeze(float seconds, Action then)
    {
        DropHints();
        freeze = Run(PauseForSeconds(seconds, then));
    }

    /// <summary>A player who steps across by himself has understood the first hint.</summary>
    IEnumerator<Wait> MoveStrikerHint()
    {
        var striker = battingController.GetStriker().Object;
        var guard = striker.Position;
        for (float passed = 0; passed < FirstFreezeDelay; passed += Time.Delta)
        {
            yield return Wait.Frame;
            if (striker.Position == guard)
                continue;
            HintAnswered(WaitForLoftHint);
            yield break;
        }
        Freeze(MOVE_STRIKER_NOTIFICATION_WAIT_TIME, WaitForLoftHint);
    }

    IEnumerator<Wait> PauseForSeconds(float seconds, Action callback)
    {
        Time.Hold(this);
        board.WaitsForTap = true;
        foreach (var wait in taps.Await(seconds))
            yield return wait;
        board.WaitsForTap = false;
        Time.LetGo(this);
        HintAnswered(callback);
    }

    void HintAnswered(Action callback)
    {
        isAnsweringHint = Host.Ui.Field.IsHeld;
        nextHint = After(AfterFreeze, callback);
    }

    IEnumerator<Wait> WaitTillBallReach()
    {
        var striker = battingController.GetStriker().Object;
        while (!playerPlayedShot && Vector3.DistanceSquared(striker.Position, ball.Position) > STRIKER_BALL_SQR_RANGE)
            yield return Wait.Frame;
        if (playerPlayedShot)
            yield break;
        DropHints();
        board.Show(BALL_DELIVERED_TEXT, HintCue.Swipe);
        Require<JoystickController>().Reset(); // A stick that was tried out too soon would never release the ball.
        Time.Hold(this);
        canPlayedShot = Require<BattingControls>().IsTimingGiven = true;
        while (battingController.IsBallInTheAir)
            yield return Wait.Frame;
        if (board.Text == BALL_DELIVERED_TEXT)
            board.Clear();
    }

    IEnumerator<Wait> WaitForActionTime(PlayType playType, float swipeAngle, ActionTime actionTime)
    {
        var strokes = battingController.GetStriker().Strokes;
        if (strokes.GetPlayProperty(playType) is not { } shot)
            yield break;
        ActionTime timing;
        while ((timing = strokes.GetActionTime(shot.hitTrigger.GrabPoint)) != actionTime && timing != ActionTime.TooLate)
            yield return Wait.Frame;
        if (timing == actionTime)
            strokes.PlayShot(playType, swipeAngle);
    }
}
