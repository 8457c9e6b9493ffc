/*
 * Names the scenes that IIntermediatCutScene.StartScene accepts. The members have no explicit
 * numbers, so one inserted in the middle shifts the value of each later one.
 */
namespace Zorvanta.Game.Presentation;

public partial class IntermediatCutScene
{
    /// <summary>The small scenes between two balls.</summary>
    public enum Scene
    {
        BowlerNotHappy,
        CaptainNotHappy,
        StrikerRelaxing,
        BatsmenDiscussion,
        BowlerSettingField,
        CaptainBowlerDiscussion,
        CheerLeaders4,
        CheerLeaders6,
        CommentaryDiscussion,
        BowlerSledingBatsman,
        BatsmanSledgingBowler,
        CameraFocusGrass,
        Dugout,
    }
}
