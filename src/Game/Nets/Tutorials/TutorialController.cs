using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>
/// The switch of the tutorials. A newcomer's lesson for bat or ball ends by itself; afterwards, only the player uses the switch.
/// </summary>
sealed partial class TutorialController : Component, ITutorialController
{
    MatchManager matchManager = null!;
    BattingController batting = null!;
    BowlingController bowling = null!;
    HintBoard board = null!;
    ITutorialPlayer battingTutorial = null!;
    ITutorialPlayer bowlingTutorial = null!;
    ITutorialPlayer? tutorialPlayer;
    int ballsTaught;

    public bool IsTutorialEnabled { get; private set; }

    bool IsStoredOn => Host.Preferences.IsOn(GameData.PREFS_TUTORIALS, otherwise: true);

    /// <summary>From then on, only the player himself switches the tutorials on.</summary>
    bool HasLearntAll => Host.Preferences.IsOn(GameData.PREFS_TUTORIALS_BATTING) && Host.Preferences.IsOn(GameData.PREFS_TUTORIALS_BOWLING);

    string LessonKey => matchManager.IsPlayerTeamBatting() ? GameData.PREFS_TUTORIALS_BATTING : GameData.PREFS_TUTORIALS_BOWLING;

    bool PlaysByHand => tutorialPlayer == bowlingTutorial ? bowling.IsPlayedByHand : batting.Lineup.ControlType == ControlType.Manual;

    ITutorialPlayer? Listener => IsTutorialEnabled && PlaysByHand ? tutorialPlayer : null;

    /// <summary>Must come after the match's display, so that the hints lie above it.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var tutorials = scene.Add("tutorials");
        tutorials.Add<TutorialController>();
        tutorials.Add<TapWatcher>();
        tutorials.Add<BattingTutorial>();
        tutorials.Add<BowlingTutorial>();
        tutorials.Add<HintBoard>();
    }

    public void Inititalize(Team playerTeam)
    {
        string lesson = playerTeam == Team.Bowling ? GameData.PREFS_TUTORIALS_BOWLING : GameData.PREFS_TUTORIALS_BATTING;

        // What he has learnt, he isn't told again because his other lesson is still open.
        bool hasUse = !Host.Preferences.IsOn(lesson) || Host.Preferences.IsOn(GameData.PREFS_TUTORIALS_WANTED, otherwise: HasLearntAll);
        IsTutorialEnabled = IsStoredOn && hasUse && matchManager.Mode.HasTutorial;
        tutorialPlayer?.Stop();
        var tutorial = playerTeam == Team.Bowling ? bowlingTutorial : battingTutorial;
        if (tutorial != tutorialPlayer) // a batsman who left in the middle of his lesson goes on with it
            ballsTaught = tutorial == battingTutorial ? Host.Preferences.Get(GameData.PREFS_TUTORIALS_BALLS, 0) : 0;
        tutorialPlayer = tutorial;
    }

    public void EnableTutorial(bool enable)
    {
        if (enable == IsTutorialEnabled || !matchManager.Mode.HasTutorial)
            return;
        IsTutorialEnabled = enable;
        Host.Preferences.Switch(GameData.PREFS_TUTORIALS, enable);
        Host.Preferences.Switch(GameData.PREFS_TUTORIALS_WANTED, enable);
        Host.Preferences.Set(LessonKey, 1);
        if (!enable)
            tutorialPlayer?.Stop();
    }

    /// <summary>Begins a new ball. Whatever was left to say about the last one is dropped.</summary>
    public void Ready()
    {
        tutorialPlayer?.Stop();
        if (ballsTaught >= tutorialPlayer?.BallsOfLesson && Host.Preferences.Get(LessonKey, 0) == 0)
            EnableTutorial(false);
    }

    public void StartPlay() => Listener?.StartPlay();

    public void PlayerSelectedPitchAndDirection() => Listener?.PlayerSelectedPitchAndDirection();

    public void PlayerSelectedBowlingSpeed() => Listener?.PlayerSelectedBowlingSpeed();

    public void BowlerStartedBowling() => Listener?.BowlerStartedBowling();

    public void BallDelivered(IBall ball, bool noball)
    {
        if (Listener is not { } listener)
            return;
        ballsTaught++;
        if (tutorialPlayer == battingTutorial)
            Host.Preferences.Set(GameData.PREFS_TUTORIALS_BALLS, ballsTaught);
        listener.BallDelivered();
    }

    public bool CanBatsmanPlayShot(PlayType playType, float swipeAngle) => Listener?.CanBatsmanPlayShot(playType, swipeAngle) ?? true;

    public void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult) => Listener?.BallPlayed();

    protected override void OnCreate()
    {
        matchManager = Require<MatchManager>();
        batting = Require<BattingController>();
        bowling = Require<BowlingController>();
        battingTutorial = Object.Require<BattingTutorial>();
        bowlingTutorial = Object.Require<BowlingTutorial>();
        board = Object.Require<HintBoard>();
        board.SwitchedOff += () => EnableTutorial(false);
        Require<SettingsUIManager>().TutorialsSwitched += EnableTutorial;
        IsTutorialEnabled = IsStoredOn;
    }

    // The player can leave his side to the computer in the middle of a ball.
    protected override void OnFrame()
    {
        if (board.IsInUse && !PlaysByHand)
            tutorialPlayer?.Stop();
    }
}
