using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>Tells the player in a few words what he could have done better.</summary>
static class ShotAdvice
{
    const string TooLate = "Swiped too late";
    const string OnTime = "Swipe just before it bounces";

    /// <summary>The mistake that cost a wicket, or an empty text if there was none.</summary>
    public static string OfWicket(Batsman striker, BallLength length, WicketType how) =>
        (striker.Strokes.Selected, how) switch
        {
            _ when striker.IsAutoPlay || how == WicketType.RunOut => "",
            (null, _) => striker.Strokes.WasAskedTooLate ? TooLate : "No shot in time",
            ({ } shot, _) when OfTiming(shot) is { Length: > 0 } timing => timing,
            ({ } shot, WicketType.Caught) when IsLoft(shot) && length is BallLength.Yorker => "Lofted off a yorker",
            ({ } shot, WicketType.Caught) when IsLoft(shot) && length is BallLength.Good => "Lofted off a good length",
            _ => "",
        };

    /// <summary>For a ball without a shot. There is no advice if an experienced player left it on purpose.</summary>
    public static ShotLessonLook OfNoShot(bool wasAskedTooLate, bool isLearner) =>
        wasAskedTooLate ? new("TOO LATE", Tone.Danger, OnTime)
        : isLearner ? new("NO SHOT", Tone.Danger, OnTime)
        : new("", default, "");

    /// <summary>For a shot: how it was timed, and what would have been better.</summary>
    /// <param name="areLoftsRisky">Whether the loft button had warned him.</param>
    public static ShotLessonLook OfShot(SelectedShot shot, BallLength length, GoodDirections ways, ShotFate fate, bool areLoftsRisky)
    {
        var (grade, color) = TimingGrade.Of(shot.actionTime);
        if (shot.actionTime != ActionTime.Perfect)
            return new(grade, color, shot.actionTime < ActionTime.Perfect ? "Swipe a moment later" : "Swipe a moment earlier");
        if (fate == ShotFate.Missed && IsLoft(shot) && areLoftsRisky)
            return new("MISSED", Tone.Danger, "The loft was risky");
        if (fate == ShotFate.Missed)
            return new("OUT OF REACH", Tone.Danger, "Step to its line first");
        if (!ways.Has(shot.shotAngle))
            return new(grade, color, WayOf(length, IsLoft(shot) && ways.IsEmpty));
        return new(grade, color, fate == ShotFate.Stopped ? "But straight to a fielder" : "");
    }

    static string WayOf(BallLength length, bool cannotBeLofted) =>
        length switch
        {
            BallLength.Yorker when cannotBeLofted => "Yorker: keep it down",
            BallLength.Good when cannotBeLofted => "Good length: keep it down",
            BallLength.Yorker => "Yorker: hit it straight",
            BallLength.Full => "Full ball: hit it straight",
            BallLength.Short or BallLength.VeryShort => "Short ball: hit it square",
            _ => "Good length: hit it forward",
        };

    static string OfTiming(SelectedShot shot) =>
        shot.actionTime switch
        {
            ActionTime.Late or ActionTime.TooLate => TooLate,
            ActionTime.Early or ActionTime.TooEarly => "Swiped too early",
            _ => "",
        };

    static bool IsLoft(SelectedShot shot) => shot.PlayType >= PlayType.Loft_LoftedStraightDrive;
}
