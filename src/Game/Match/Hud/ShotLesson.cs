/*
 * Watches for the end of each delivery and then shows a plate of advice, with a dial if a shot was
 * played. OnFrame notices the change and calls BallFaced, which records the stroke, the good ways
 * and the fielders' places. OnShow draws from that record until End hides it, after a delay or
 * when the next ball is in the air.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Hud;

/// <summary>
/// After each of the player's balls: how he timed it, where he hit it, and where it would have gone farther. So he learns from ball to
/// ball why one swipe is worth a single and the next one four.
/// </summary>
sealed class ShotLesson : Component
{
    // Of game time.
    const float Seconds = 3.5f;

    /// <summary>
    /// Gathered once at the start; whoever joins the scene later is not on the dial.
    /// </summary>
    IFielder[] fielders = [];
    Vector2[] places = [];
    StrokePlay? strokes;
    SelectedShot? shot;
    GoodWays ways;
    /// <summary>
    /// Whether the ball was in the air at the last frame. BallFaced runs only on the change from
    /// true to false, once for each ball.
    /// </summary>
    bool wasComing;
    bool isBeaten;
    bool isShown;

    BattingController Batting => field ??= Require<BattingController>();
    BattingControls Controls => field ??= Require<BattingControls>();
    BowlingController Bowling => field ??= Require<BowlingController>();
    IPlayScreen PlayScreen => field ??= Require<IPlayScreen>();
    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();

    protected override void OnStart() =>
        fielders = [.. Host.Scenes.Objects.SelectMany(static thing => thing.Components).OfType<IFielder>()];

    protected override void OnFrame()
    {
        bool isComing = Batting.IsBallInTheAir;
        // Also stops the timer of the last lesson, which could otherwise hide the next one too
        // soon.
        if (isComing)
            End();
        else if (wasComing && !Batting.GetStriker().IsAutoPlay)
            BallFaced(Batting.GetStriker());
        wasComing = isComing;
    }

    protected override void OnShow(Ui ui)
    {
        var (word, color, advice) = Words();
        // No words exist before the first ball, and the loft button has precedence over the plate.
        bool isWanted = isShown && word != "" && PlayScreen.IsGameUIShown && !Controls.LoftButton.IsShown;
        float seen = ui.Opened("shot lesson", isWanted);
        if (seen == 0 || word == "")
            return;
        bool isTurned = Camera.ReversesSwipes;
        var look = new ShotLessonLook(word, color, advice);
        // Slides in from one margin to the left.
        var plate = look.Place(ui, shot != null).Moved((Ease.Settle(seen) - 1) * Space.Margin);
        ui.Show(look, plate, seen);
        if (shot == null)
            return;
        var dial = ShotLessonLook.Dial(plate);
        ui.Show(new ShotDial(ways, shot.shotAngle, isTurned), dial, seen);
        // The dial turns itself by 180 degrees but not these dots, so their places are negated to
        // match.
        foreach (var place in places)
            ui.Show(new ShotDial.Fielder(), ShotDial.Spot(dial, isTurned ? -place : place), seen);
    }

    void BallFaced(Batsman striker)
    {
        strokes = striker.Strokes;
        shot = strokes.Selected;
        // Still the bowler's ball: no one else has become its thrower.
        isBeaten = Require<Ball>().Thrower == PlayerType.Bowler;
        ways = shot == null ? default : GoodWays.Of(Batting, striker, shot);
        // Taken now, so the dots stay where the men stood at this moment, even as they run on.
        places = [.. fielders.Select(static fielder => FieldRadar.Spot(fielder.Position))];
        isShown = true;
        After(Seconds, End);
    }

    void End()
    {
        CancelCalls();
        // The shot and its places are kept, because the plate still needs them while it fades.
        isShown = false;
    }

    (string Word, SKColor Color, string Advice) Words()
    {
        if (strokes == null)
            return ("", default, "");
        return shot == null
            ? ShotAdvice.OfNoShot(strokes.WasAskedTooLate, Controls.ShowsTiming)
            : ShotAdvice.OfShot(shot, Bowling.Planner.BallLength, ways, isBeaten, Require<StrikeController>().AreLoftsRisky);
    }
}
