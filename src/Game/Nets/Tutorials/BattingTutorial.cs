using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>
/// Teaches a batsman one thing with each ball: to swipe, to step across, and to loft. He learns to run when the first run is safe.
/// </summary>
sealed class BattingTutorial : Component, TutorialController.ITutorialPlayer
{
    public const string MOVE_STRIKER_TEXT = "Touch and drag anywhere on the screen to position the Batsman.";
    public const string LOFT_SELECTION_TEXT = "Tap on Loft button if you wish to go for a swing!";
    public const string BALL_DELIVERED_TEXT = "Swipe in any direction to hit the ball to that direction.";
    public const string SHOT_TOO_EARLY_TEXT = "You were too early. Wait untill the ball reach the batsman!";
    public const string RUN_TEXT = "Tap on Run button to take a run.";

    // The longest time in seconds for which the first hint and the one about running hold the game.
    const float FirstFreezeSeconds = 10;
    const float RUN_NOTIFICATOIN_WAIT_TIME = 20;

    // Seconds of game time: from the first hint to its freeze, from the shot to the hint about running, from a freeze to what follows it,
    // and for the warning.
    const float FirstFreezeDelay = 0.5f;
    const float RunHintDelay = 1;
    const float DelayAfterFreeze = 0.1f;
    const float SHOT_TOO_EARLY_NOTIFICATOIN_WAIT_TIME = 5;

    // The lesson ends after so many balls even if none of them was good for a run.
    const int MostBalls = 12;

    // A newcomer reacts slowly, so his first run must be safe by this much.
    const float SecondsToSpare = 0.5f;

    // The ball is stopped in the air when it is this near to the striker: the square of about 12 m, in world units.
    const float STRIKER_BALL_SQR_RANGE = 15000;

    // These words are shown before the run-up, and so also tell when to swipe. The others are shown while the ball hangs in the air.
    public const string SwipeInTime = BALL_DELIVERED_TEXT + " Do it just before it bounces.";

    const ActionTime correctActionTime = ActionTime.Perfect;
    const ActionTime wrongActionTime = ActionTime.Late;

    MatchManager match = null!;
    BattingController battingController = null!;
    Ball ball = null!;
    HintBoard board = null!;
    TapWatcher taps = null!;
    Routine? freeze;
    DelayedCall? nextHint;
    Lesson lesson;
    bool isTaught;
    bool isRunTaught;
    bool canPlayedShot;
    bool playerPlayedShot;

    // The ball hangs outside the picture, where nobody can aim at it. It flies on, and the player chooses his own shot.
    bool isBallUnseen;

    // The finger that has ended a freeze is still down. Its movement plays no shot.
    bool isAnsweringHint;

    enum Lesson
    {
        Swipe,
        Step,
        Loft,
        Run,
    }

    public int BallsOfLesson => isRunTaught ? (int)Lesson.Run : MostBalls;

    /// <summary>Whether the player has switched the hints on himself. Then he gets help with every ball.</summary>
    bool IsWanted => Host.Preferences.IsOn(GameData.PREFS_TUTORIALS_BATTING);

    /// <summary>Whether the ball hangs in the air before the bat until he swipes.</summary>
    bool HangsBall => lesson == Lesson.Swipe || IsWanted;

    public void Stop()
    {
        if (isTaught)
            lesson = LessonAfter((int)lesson + 1);
        StopRoutines();
        CancelCalls();
        Time.LetGo(this);
        board.Clear();
        isTaught = false;
        canPlayedShot = false;
        playerPlayedShot = false;
        isAnsweringHint = false;
        isBallUnseen = false;
    }

    public void BowlerStartedBowling()
    {
        switch (lesson)
        {
            case Lesson.Swipe:
                board.Show(SwipeInTime, HintCue.Swipe);
                freeze = Run(SwipeHint());
                break;
            case Lesson.Step:
                board.Show(MOVE_STRIKER_TEXT, HintCue.Step);
                break;
            // One more tap would switch the loft off, and nobody should be told to do what its button warns against.
            case Lesson.Loft when !Require<LoftToggle>().IsWanted && !Require<StrikeController>().AreLoftsRisky:
                board.Show(LOFT_SELECTION_TEXT, HintCue.Loft);
                break;
        }
    }

    public void BallDelivered()
    {
        isTaught = lesson != Lesson.Swipe;
        if (HangsBall)
        {
            board.Cue = null; // from now on, he should watch the ball
            Run(WaitTillBallReach());
        }
        else
            board.Clear();
    }

    public bool CanBatsmanPlayShot(PlayType playType, float swipeAngle)
    {
        if (match.IsPauseMenuActive())
            return false;
        if (isAnsweringHint || (canPlayedShot && Host.Ui.Field.WasTapped))
            return false;
        playerPlayedShot = true;
        if (!HangsBall || isBallUnseen)
            return true;
        if (canPlayedShot)
        {
            isTaught = true;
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
        if (!playerPlayedShot)
            return;
        board.Clear();
        if (!isRunTaught)
            Run(AwaitRun());
    }

    protected override void OnCreate()
    {
        match = Require<MatchManager>();
        battingController = Require<BattingController>();
        ball = Require<Ball>();
        board = Object.Require<HintBoard>();
        taps = Object.Require<TapWatcher>();
        lesson = LessonAfter(Host.Preferences.Get(GameData.PREFS_TUTORIALS_BALLS, 0));
    }

    protected override void OnLateStep() => isAnsweringHint &= Host.Ui.Field.IsHeld;

    Lesson LessonAfter(int balls) => (Lesson)(IsWanted ? balls % (int)Lesson.Run : Math.Min(balls, (int)Lesson.Run));

    /// <summary>Waits until a run is safe, because a player who follows a hint must not be run out.</summary>
    IEnumerator<Wait> AwaitRun()
    {
        yield return Wait.Seconds(RunHintDelay);
        while (Require<RunUI>() is { IsShown: true, StartsRun: true } && !battingController.GetStriker().IsAutoPlay)
        {
            isRunTaught |= battingController.IsRunMade; // A player who runs without the hint doesn't need it.
            if (isRunTaught)
                yield break;
            if (battingController.Running.IsRunSafe(SecondsToSpare))
                ShowRunHint();
            else
                yield return Wait.Frame;
        }
    }

    void ShowRunHint()
    {
        isRunTaught = true;
        board.Show(RUN_TEXT, HintCue.Run);
        Freeze(RUN_NOTIFICATOIN_WAIT_TIME, board.Clear);
    }

    /// <summary>A player who follows a hint shouldn't be caught either. What can't be lofted safely is hit along the ground.</summary>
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
        Require<BattingControls>().IsSwipeJudged = true;
        board.Blip(SHOT_TOO_EARLY_TEXT, cue: null);
        nextHint = After(HintBoard.BLIP_TEXT_SHOW_DELAY + SHOT_TOO_EARLY_NOTIFICATOIN_WAIT_TIME, board.Clear);
    }

    /// <summary>Cancels what earlier hints still had to do, because it would disturb the new one.</summary>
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

    IEnumerator<Wait> SwipeHint()
    {
        yield return Wait.Seconds(FirstFreezeDelay);
        Freeze(FirstFreezeSeconds, static () => { }); // the words stay, because he needs them in a moment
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
        nextHint = After(DelayAfterFreeze, callback);
    }

    IEnumerator<Wait> WaitTillBallReach()
    {
        var striker = battingController.GetStriker().Object;
        while (!playerPlayedShot && Vector3.DistanceSquared(striker.Position, ball.Position) > STRIKER_BALL_SQR_RANGE)
            yield return Wait.Frame;
        if (playerPlayedShot)
            yield break;
        DropHints();
        isBallUnseen = Host.Ui.SpotOf(Host.View.Camera, ball.Position) is not { } spot || !Host.Ui.Window.Contains(spot.X, spot.Y);
        if (isBallUnseen)
        {
            board.Clear();
            yield break;
        }
        board.Show(BALL_DELIVERED_TEXT, HintCue.Swipe);
        Require<JoystickController>().Reset(); // a stick that was tried out too early would never release the ball
        Time.Hold(this);
        canPlayedShot = Require<BattingControls>().IsTimingGiven = true;
        while (battingController.IsBallComing)
            yield return Wait.Frame;
        if (board.Text == BALL_DELIVERED_TEXT)
            board.Clear();
    }

    IEnumerator<Wait> WaitForActionTime(PlayType playType, float swipeAngle, ActionTime actionTime)
    {
        var strokes = battingController.GetStriker().Strokes;
        if (strokes.GetPlayProperty(playType) is not { } shot)
            yield break;
        var timing = strokes.GetActionTime(shot.hitTrigger.GrabPoint);
        while (timing != actionTime && timing != ActionTime.TooLate)
        {
            yield return Wait.Frame;
            timing = strokes.GetActionTime(shot.hitTrigger.GrabPoint);
        }
        if (timing == actionTime)
            strokes.PlayShot(playType, swipeAngle);
    }
}
