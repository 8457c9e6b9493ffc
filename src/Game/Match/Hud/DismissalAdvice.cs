/*
 * Turns a dismissal into a short phrase that starts with a comma, to be appended to other text;
 * the first matching arm wins, so bad timing is named before a badly chosen loft, and the null arm
 * covers a striker without a selected shot.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.Match.Hud;

/// <summary>The lesson of a lost wicket, in a few words.</summary>
static class DismissalAdvice
{
    /// <summary>Nothing if the player could not have done better.</summary>
    public static string Of(Batsman striker, BallLength length, WicketType how) =>
        (striker.Strokes.Selected, how) switch
        {
            _ when striker.IsAutoPlay || how == WicketType.RunOut => "",
            (null, _) => ", no shot in time",
            ({ actionTime: ActionTime.Late or ActionTime.TooLate }, _) => ", swiped too late",
            ({ actionTime: ActionTime.Early or ActionTime.TooEarly }, _) => ", swiped too early",
            ({ } shot, WicketType.Caught) when IsLoft(shot) && length is BallLength.Yorker => ", lofting a yorker",
            ({ } shot, WicketType.Caught) when IsLoft(shot) && length is BallLength.Good => ", lofting a good length",
            _ => "",
        };

    /// <summary>
    /// Relies on the order of PlayType: values from Loft_LoftedStraightDrive upwards count as
    /// lofts.
    /// </summary>
    static bool IsLoft(SelectedShot shot) => shot.shot.playType >= PlayType.Loft_LoftedStraightDrive;
}
