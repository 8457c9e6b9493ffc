/*
 * Turns results and shot types into the words on the practice plate. The manager asks NameOf at
 * the swipe and VerdictOn once the ball is played, so a verdict replaces the name. Null from
 * either means that nothing new is written, and the plate keeps what it had. VerdictOn compares
 * ranges, so it rests on the order of the Result enum: whatever lies from Four_Level_1 to
 * Four_Level_5 reads "4 Runs", and a value inserted there would too. The colour goes along with
 * the text and becomes the colour of the plate.
 */
using SkiaSharp;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Interface.Painting;
using static Zorvanta.Game.BallPlay.Shots.PlayType;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Nets;

/// <summary>The names of shots in the nets, and the verdicts on them.</summary>
static class NetWords
{
    /// <summary>Null for results that aren't commented on.</summary>
    public static (string Text, SKColor Color)? VerdictOn(Result result) =>
        result switch
        {
            Result.InsideEdgeBowled => ("InsideEdge!", Tone.Danger),
            Result.Nick => ("Nick!", Tone.Danger),
            Result.Close => ("Close!", Tone.Coin),
            Result.Single_Level_1 => ("1 Runs", Tone.Chalk),
            Result.Twos_Level_1 or Result.Twos_Level_2 => ("2 Runs", Tone.Chalk),
            >= Result.Four_Level_1 and <= Result.Four_Level_5 => ("4 Runs", Tone.Good),
            >= Result.Six_Level_1 and <= Result.Six_Level_4 => ("6 Runs", Tone.Ball),
            >= Result.Infield_catch_1 and <= Result.Outfield_catch_1 => ("Caught!", Tone.Danger),
            >= Result.Slip_1 and <= Result.Slip_5 => ("Slip!", Tone.Danger),
            _ => null,
        };

    /// <summary>
    /// Matches each shot by itself and not by range, so the order of PlayType doesn't matter here.
    /// Where a stroke and its lofted form share an arm they share a name, as Stroke_Scoop and
    /// Loft_Scoop are both "Scoop". A shot without an arm gives null: the swipe then shows no name
    /// and no timing is told, though the batsman may still play it, and a miss is still announced.
    /// A new PlayType therefore needs an arm here to be named. The plate puts the text in capitals,
    /// so "Late Cut" appears as "LATE CUT".
    /// </summary>
    public static string? NameOf(PlayType shot) =>
        shot switch
        {
            Stroke_FrontFootDefence or Loft_FrontFootDefence => "Front Foot Defence",
            Stroke_BackFootDefence or Loft_BackFootDefence => "Back Foot Defence",
            Stroke_BackFootFrontPush => "Back Foot Front Push",
            Stroke_LegGlance => "Leg Glance",
            Stroke_LateCut or Loft_LateCut => "Late Cut",
            Stroke_SquareCut => "Square Cut",
            Stroke_SweepShot or Loft_SweepShot => "Sweep Shot",
            Stroke_StraightDrive => "Straight Drive",
            Stroke_CoverDrive => "Cover Drive",
            Stroke_OffDrive => "Off Drive",
            Stroke_OnDrive => "On Drive",
            Stroke_MidWicketPush => "Mid Wicket Push",
            Stroke_UpperCut or Loft_UpperCut => "Upper Cut",
            Stroke_UpperPullShot => "Upper Pull Shot",
            Stroke_LowerPullShot => "Lower Pull Shot",
            Stroke_ReverseSweep or Loft_ReverseSweep => "Reverse Sweep",
            Stroke_Scoop or Loft_Scoop => "Scoop",
            Stroke_Escape => "Escape",
            Stroke_BackFootStraightDrive => "Back Foot Straight Drive",
            Stroke_SquareDrive => "Square Drive",
            Stroke_WideSquareCut => "Wide Square Cut",
            Stroke_LoftedSquareCut or Loft_LoftedSquareCut => "Lofted Square Cut",
            Stroke_LoftedThirdManGlance or Loft_LoftedThirdManGlance => "Lofted Third Man Glance",
            Loft_LoftedStraightDrive => "Lofted Straight Drive",
            Loft_LoftedOnDrive => "Lofted On Drive",
            Loft_LoftedOffDrive => "Lofted Off Drive",
            Loft_LoftedUpperCoverDrive => "Lofted Upper Cover Drive",
            Loft_LoftedLowerCoverDrive => "Lofted Lower Cover Drive",
            Loft_OnSideSlog => "On Side Slog",
            Loft_HelicopterShot => "Helicopter Shot",
            Loft_HookShot => "Hook Shot",
            Loft_DownTheTrackStraight => "Down The Track Straight",
            Loft_DownTheTrackOff => "Down The Track Off",
            Loft_DownTheTrackOn => "Down The Track On",
            Loft_LoftedSweepShot => "Lofted Sweep Shot",
            Loft_LoftedPullShot => "Lofted Pull Shot",
            Loft_SquareSlog => "Square Slog",
            Stroke_LegSideFlick => "Leg Side Flick",
            Stroke_SlipEdge => "Slip Edge",
            Loft_BrixFineLeg => "Unorthodox Fine Leg",
            Loft_DownTheTrackFrontFootDefence => "Down The Track Front Foot Defence",
            Loft_GolfShotOffSide => "Unorthodox Shot Off Side",
            Loft_GolfShotLegSide => "Unorthodox Shot Leg Side",
            Loft_TavoLongOn => "Unorthodox Loft Shot Tavorek long on",
            _ => null,
        };
}
