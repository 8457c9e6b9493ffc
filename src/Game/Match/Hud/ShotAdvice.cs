/*
 * Turns the state of a stroke into a short phrase for the player. Timing comes first in both
 * public methods, and only a well-timed shot is judged by whether it was a loft. OfWicket stays
 * silent for run-outs and automatic batsmen; OfMiss has no such check, so its caller must make it.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.Match.Hud;

/// <summary>The lesson of a lost wicket or a missed ball, in a few words.</summary>
static class ShotAdvice
{
    /// <summary>
    /// Serves a shot that was played late and also a request that came too late to give any shot.
    /// </summary>
    const string TooLate = "Swiped too late";

    /// <summary>Nothing if the player could not have done better.</summary>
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

    /// <param name="areLoftsRisky">The button has warned him.</param>
    public static string OfMiss(SelectedShot shot, bool areLoftsRisky) =>
        OfTiming(shot) is { Length: > 0 } timing ? $"Missed: {timing}"
        : IsLoft(shot) && areLoftsRisky ? "Missed: the loft was risky"
        : "Missed: out of reach";

    /// <summary>
    /// Empty for any other timing, which lets the callers go on to their next reason.
    /// </summary>
    static string OfTiming(SelectedShot shot) =>
        shot.actionTime switch
        {
            ActionTime.Late or ActionTime.TooLate => TooLate,
            ActionTime.Early or ActionTime.TooEarly => "Swiped too early",
            _ => "",
        };

    /// <summary>
    /// Goes by the order of the enum: every value from this one upwards counts as a loft, so a new
    /// shot's place in it matters.
    /// </summary>
    static bool IsLoft(SelectedShot shot) => shot.shot.playType >= PlayType.Loft_LoftedStraightDrive;
}
