/*
 * Runs the practice as a loop of balls: Begin readies and starts both sides, the overrides pass on
 * what happens to the ball, and EndBall schedules the next Begin. OnStart only readies the scene
 * and opens the set-up panel, whose answer reaches SetUp and starts the first ball. The field
 * nextBall is shared by all the endings and marks the current ball as over. On the way, swipes,
 * verdicts and misses are written to the plate.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.BallPlay.Training;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Nets;

/// <summary>The coach in the nets, who has one ball bowled after the other, and comments on every shot.</summary>
sealed class NetPracticeManager : Coach
{
    const float SecondsBetweenBalls = 2;

    // A ball about which nothing is reported ends after so long.
    const float LongestBallSeconds = 4;

    BattingController battingController = null!;
    BowlingController bowlingController = null!;
    StumpController stumpController = null!;
    /// <summary>
    /// Null until OnCreate has run, which BowlerSideChanged allows for.
    /// </summary>
    NetPracticePlayerSelector? selector;
    NetPracticeShowResult showResult = null!;
    NetCamera camera = null!;
    BowlerFocusCam bowlerFocusCam = null!;
    /// <summary>
    /// PlayerTeam is derived from this, so it must be set before anything asks for the team.
    /// </summary>
    NetPracticePlayerSelector.Play play;
    /// <summary>
    /// Set by the first report that a ball is over, and null again once Ready has run.
    /// </summary>
    DelayedCall? nextBall;

    public override Team PlayerTeam => play == NetPracticePlayerSelector.Play.Batting ? Team.Batting : Team.Bowling;

    /// <summary>Applies the choices of the set-up panel, and begins a new ball.</summary>
    public void SetUp(
        NetPracticePlayerSelector.Play play,
        NetPracticePlayerSelector.Batsman batsman,
        NetPracticePlayerSelector.Bowler bowler
    )
    {
        // The choices must be in place before Begin, which starts batting and bowling with them.
        ChoosePlay(play);
        SelectBatsman(batsman);
        SelectBowler(bowler);
        Begin();
    }

    void GoBack()
    {
        // Only leaving from the first set-up panel remembers this page. The pause menu calls
        // GoHome directly.
        HomeNavigation.Remember(Host, GameData.NET_PRACTICE);
        GoHome();
    }

    public void GoHome()
    {
        MyPluginManager.instance?.ShowInterstitialOnWayHome();
        Host.Scenes.Load(SceneNames.LoadingHome);
    }

    // From the run-up to the bat.

    public override void BowlerDecidedBallPitchAndDirection(
        IBall ball,
        Vector3 pitch,
        Vector3 target,
        BallLength ballLength,
        BowlingType bowlingType
    ) => battingController.BowlerDecidedBallPitchAndDirection(ball, pitch, target, ballLength, bowlingType, freeHit: false);

    public override void BallDelivered(IBall ball, bool noball)
    {
        battingController.BallDelivered(ball, noball);
        stumpController.BallDelivered(ball, noball);
        bowlerFocusCam.Enable(false);
        // If nothing else ends the ball, this does after 4 seconds, and the next one begins 2
        // seconds later. If a report comes at 1 second, the next ball begins at 3, and Ready
        // cancels this call before it could cut the new ball short.
        After(LongestBallSeconds, EndBall);
    }

    /// <summary>Shows the name of the shot for every swipe, even if the batsman doesn't play it because he leaves the ball.</summary>
    public override bool CanBatsmanPlayShot(PlayType playType, float swipeAngle)
    {
        if (NetWords.NameOf(playType) is { } name)
        {
            showResult.ShowResult(name);
            // The stroke depends on the value returned below, so its timing can't be read yet and
            // is looked up in a later call.
            After(0, () => TellTiming(name));
        }
        return !battingController.GetStriker().Strokes.IsLeaving;
    }

    /// <summary>
    /// Keeps the panel's answer in step. Otherwise pressing OK there again would send the bowler
    /// back to his old side.
    /// </summary>
    public override void BowlerSideChanged(BowlingSide side) => selector?.BowlsFrom(side);

    // The ways in which a ball ends.

    public override void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult)
    {
        battingController.EnableRun(false);
        stumpController.BallPlayed(ball, isLoft, shotAngle, strikeResult);
        Require<SoundManager>().PlaySound(SoundManager.SoundType.BatsmanLoft);
        // The pattern matches only when there is a verdict. Without one, the name of the shot
        // stays on the plate.
        if (NetWords.VerdictOn(strikeResult) is var (text, color))
            showResult.ShowResult(text, color);
        // Ends the ball without BallFaced, since that could call a ball that was hit a miss.
        EndBall();
    }

    public override void BallReached(IBall ball) => BallFaced();

    public override void BallOutOfPitch(IBall ball) => BallFaced();

    public override void BatsmanHurt(IBall ball, BodyPart bodyPart) => EndBall();

    public override void BatsmanLegHitByBall(int batsmanId, IBall ball) => EndBall();

    public override void StumpHit(IStump stump, IBall ball)
    {
        stumpController.StumpHitType(
            stump,
            Bowling.IsSpin(bowlingController.GetBowlingType()) ? StumpHitType.SlowBall : StumpHitType.FastBall
        );
        // A ball that was played before it came to the stumps has already set nextBall, so it
        // isn't called a miss here.
        BallFaced();
    }

    protected override void OnCreate()
    {
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        MatchSetup.Choose(Host.Preferences, playerTeamType: "ODI", playerTeamId: "IND", opponentTeamType: "ODI", opponentTeamId: "PAK");
        GroundLoader.Of(Host).Show(GroundAndSky.Nets);

        battingController = Require<BattingController>();
        bowlingController = Require<BowlingController>();
        stumpController = Require<StumpController>();
        selector = Require<NetPracticePlayerSelector>();
        showResult = Require<NetPracticeShowResult>();
        camera = Require<NetCamera>();
        bowlerFocusCam = Require<BowlerFocusCam>();
        Require<DeliveryPlanner>().Habits = BowlingHabits.Practice;
        // After a hit, the net only passes BallFaced on to the batting. The miss and the second
        // ending are held back by nextBall.
        Require<Netting>().Touched += BallFaced;
        Require<BattingControls>().ShowsTiming = true;
    }

    protected override void OnStart()
    {
        MyPluginManager.instance?.LoadIronsourceInterstitialAd();
        NetPlayers.DressBowler(Require<Bowler>().Object.Require<Actor>());
        battingController.GetNonStriker().Object.IsOn = false;
        // Gives the batsman his stance for the picture behind the panel, before any answer has
        // come.
        SelectBatsman(selector!.ChosenBatsman);
        // Ready alone, without Begin, so no ball is bowled until the panel is answered.
        Ready();
        selector.Show(SetUp, GoBack);
    }

    /// <summary>Called when the shot's timing is known. If the batsman no longer played it, the swipe came too late.</summary>
    void TellTiming(string name)
    {
        var strokes = battingController.GetStriker().Strokes;
        // A selected stroke brings its own timing, and a late swipe without one counts as TooLate.
        // In any other case the plate keeps the bare name.
        if (strokes.Selected != null || strokes.IsTooLate)
            showResult.ShowResult(name, timing: strokes.Selected?.actionTime ?? ActionTime.TooLate);
    }

    /// <summary>Tells that the ball was missed. Otherwise the name of the shot would look like a hit.</summary>
    void TellMiss()
    {
        var shot = battingController.GetStriker().Strokes.Selected;
        // A miss needs a chosen stroke and a ball that no report has ended yet.
        if (shot != null && nextBall == null && Require<Ball>().Thrower == PlayerType.Bowler)
            showResult.ShowResult("Missed", Tone.Danger, shot.actionTime);
    }

    void ChoosePlay(NetPracticePlayerSelector.Play chosen)
    {
        // Must come first, because PlayerTeam below reads it.
        play = chosen;
        bool bats = PlayerTeam == Team.Batting;
        battingController.SetControlType(bats ? ControlType.Manual : ControlType.Auto);
        camera.DecideCamPos(bats);
        bowlingController.ChooseTeam(PlayerTeam);
        bowlingController.SetControlType(bats ? ControlType.Auto : ControlType.Manual);
    }

    void SelectBatsman(NetPracticePlayerSelector.Batsman batsman)
    {
        var striker = battingController.GetStriker();
        striker.SetProfile(NetPlayers.Batsman with { battingStyle = batsman.battingType });
        // Asks the striker for his hand only after the new profile is set, so the stumps get the
        // side that was just chosen.
        stumpController.BatsmanSide(striker.IsLeftHand ? BallDetector.Side.Left : BallDetector.Side.Right);
    }

    void SelectBowler(NetPracticePlayerSelector.Bowler bowler)
    {
        bowlingController.SetBowlingType(bowler.Kind);
        bowlingController.BowlingSideChanged(bowler.Side);
    }

    void Ready()
    {
        // Drops the calls left from the last ball, such as its time limit.
        CancelCalls();
        // Without this, EndBall would ignore every report about the new ball, and no further ball
        // would follow.
        nextBall = null;
        showResult.Hide();
        battingController.Reset();
        battingController.Ready();
        bowlingController.Ready();
        stumpController.Ready();
    }

    void Begin()
    {
        Ready();
        battingController.StartBatting();
        bowlerFocusCam.Enable(true);
        bowlingController.StartBowling();
    }

    void BallFaced()
    {
        // Must run before EndBall, which sets nextBall and would silence it.
        TellMiss();
        battingController.BallFaced();
        EndBall();
    }

    /// <summary>A ball may be reported as over several times. Only the first report counts.</summary>
    void EndBall() => nextBall ??= After(SecondsBetweenBalls, Begin);
}
