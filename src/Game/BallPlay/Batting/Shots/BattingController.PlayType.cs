/*
 * Names the strokes a batsman can be asked to play: StrokePlay.PlayShot finds the first
 * PlayProperty with the given value and picks one of its motions, and a value without one still
 * uses up his shot at this ball.
 */
namespace Zorvanta.Game.BallPlay;

public partial class BattingController
{
    /// <summary>The shots. The shot table says which of them are lofted, whatever their names begin with.</summary>
    public enum PlayType
    {
        /// <summary>
        /// Numbers follow position: None is 0, the default, and Stroke_LateCut is 5, so a name
        /// inserted before it would make it 6 and shift the rest.
        /// </summary>
        None, Stroke_FrontFootDefence, Stroke_BackFootDefence, Stroke_BackFootFrontPush, Stroke_LegGlance,
        Stroke_LateCut, Stroke_SquareCut, Stroke_SweepShot, Stroke_StraightDrive, Stroke_CoverDrive, Stroke_OffDrive,
        Stroke_OnDrive, Stroke_MidWicketPush, Stroke_UpperCut, Stroke_UpperPullShot, Stroke_LowerPullShot,
        Stroke_ReverseSweep, Stroke_Scoop, Stroke_Escape, Stroke_BackFootStraightDrive, Stroke_SquareDrive,
        Stroke_WideSquareCut, Stroke_LoftedSquareCut, Stroke_LoftedThirdManGlance, Loft_LoftedStraightDrive,
        Loft_FrontFootDefence, Loft_LoftedOnDrive, Loft_LoftedOffDrive, Loft_LoftedUpperCoverDrive,
        Loft_LoftedLowerCoverDrive, Loft_OnSideSlog, Loft_HelicopterShot, Loft_HookShot, Loft_DownTheTrackStraight,
        Loft_ReverseSweep, Loft_BackFootDefence, Loft_LateCut, Loft_SweepShot, Loft_UpperCut, Loft_Scoop,
        Loft_DownTheTrackOff, Loft_DownTheTrackOn, Loft_LoftedSweepShot, Loft_LoftedPullShot, Loft_SquareSlog,
        /// <summary>
        /// Stroke_ names come again after the Loft_ ones, so a numeric range can't tell the two
        /// prefixes apart.
        /// </summary>
        Loft_LoftedSquareCut, Loft_LoftedThirdManGlance, Stroke_LegSideFlick, Stroke_SlipEdge, Loft_BrixFineLeg,
        Loft_DownTheTrackFrontFootDefence, Loft_GolfShotOffSide, Loft_GolfShotLegSide, Loft_TavoLongOn,
    }
}
