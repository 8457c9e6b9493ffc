using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>Shows after each of the player's balls how he timed it, and what would have been better.</summary>
sealed class ShotLesson : Component
{
    // How long a lesson is shown, in game time.
    const float Seconds = 3.5f;

    // A ball that is held later than this after the stroke had to be chased: the stroke was a good one.
    const float StraightToFielderSeconds = 1.8f;

    // The lesson is hidden when the ball comes this close to it in the picture.
    const float Clearance = 40;

    // A cut scene that follows leaves it this much time.
    const float SecondsInScene = 1;

    StrokePlay strokes = null!;

    // The ball that the lesson is about.
    BallInPlay? judged;

    GoodDirections ways;
    ShotFate fate;
    ShotLessonLook look;
    bool wasComing;
    bool isShown;
    double until;
    double facedAt;

    Ball Ball => field ??= Require<Ball>();
    BattingController Batting => field ??= Require<BattingController>();
    BattingControls Controls => field ??= Require<BattingControls>();
    BowlingController Bowling => field ??= Require<BowlingController>();
    StrikeController Strikes => field ??= Require<StrikeController>();
    MatchManager Match => field ??= Require<MatchManager>();
    CutSceneRunner Scenes => field ??= Require<CutSceneRunner>();
    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();

    protected override void OnFrame()
    {
        bool isComing = Batting.IsBallComing;
        if (isComing)
            End();
        else if (wasComing && !Controls.IsSwipeJudged && !Batting.GetStriker().IsAutoPlay)
            BallFaced(Batting.GetStriker());
        wasComing = isComing;
        bool isStopped = Ball.IsHolded && Time.Now < facedAt + StraightToFielderSeconds;
        if (fate == ShotFate.OnItsWay && isStopped && !Match.Engine.InPlay.IsDecided)
            Settle(ShotFate.Stopped);
        if (Scenes.Troupe.OnStage.Count > 0)
            until = Math.Min(until, Time.Now - Scenes.Age + SecondsInScene);
        if (Time.Now >= until || Match.Engine.InPlay != judged) // by the next ball, his shot is forgotten
            isShown = false;
        if (isShown)
            look = Read();
    }

    protected override void OnShow(Ui ui)
    {
        bool isOut = judged?.PendingWicket != null; // the plate that tells how takes this place
        bool isWanted = isShown && !isOut && look.Word != "" && PlayScreen.IsGameUIShown && !HidesBall(ui);
        float seen = ui.Opened("shot lesson", isWanted);
        if (seen > 0 && !Controls.LoftButton.IsShown)
            ui.Show(look, PlaceIn(ui).Moved((Ease.Settle(seen) - 1) * Space.Margin), seen);
    }

    Box PlaceIn(Ui ui) => look.Place(ui, Controls.LoftButton.IsOnRight);

    bool HidesBall(Ui ui) =>
        !Ball.IsHolded && ui.SpotOf(Host.View.Camera, Ball.Position) is { } ball && PlaceIn(ui).Inset(-Clearance).Contains(ball.X, ball.Y);

    void BallFaced(Batsman striker)
    {
        if (Batting.IsBallCaughtOut)
            return; // Whether he touched it is for the umpires to decide.
        facedAt = Time.Now;
        strokes = striker.Strokes;
        ways = strokes.Selected is { } shot ? GoodDirections.Of(Batting, striker, shot) : default;
        Settle(Ball.Thrower == PlayerType.Bowler ? ShotFate.Missed : ShotFate.OnItsWay);
    }

    void Settle(ShotFate newFate)
    {
        fate = newFate;
        judged = Match.Engine.InPlay;
        isShown = true;
        until = Time.Now + Seconds;
    }

    void End()
    {
        fate = ShotFate.Missed;
        isShown = false;
    }

    // Read anew in every frame, because he may still swipe when the ball is past him, and a fielder may still stop it.
    ShotLessonLook Read()
    {
        if (strokes.Selected is not { } shot)
            return ShotAdvice.OfNoShot(strokes.WasAskedTooLate, Controls.ShowsTiming);
        var told = ShotAdvice.OfShot(shot, Bowling.Planner.BallLength, ways, fate, Strikes.AreLoftsRisky);
        bool mayBeFour = fate == ShotFate.OnItsWay && shot.actionTime == ActionTime.Perfect;
        return mayBeFour ? told with { Advice = "" } : told;
    }
}
