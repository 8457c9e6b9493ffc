using Zorvanta.Game.Art;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

// What he plays, on the field and in the scenes between the balls.
public sealed partial class Bowler
{
    const string Idle = "field_stand",
        Celebration = "joy_bowled",
        Sledging = "cut_bowl_sledging";

    Place beforeCutScene;

    static readonly Dictionary<BowlingType, string> actions = new()
    {
        [BowlingType.RightArmFast] = "g_bwl_right_arm_fast",
        [BowlingType.RightArmMediumFast] = "g_bwl_right_arm_medium_fast",
        [BowlingType.LeftArmFast] = "g_bwl_left_arm_fast",
        [BowlingType.LeftArmMediumFast] = "g_bwl_left_arm_medium_fast",
        [BowlingType.RightArmOffSpin] = "g_bwl_right_arm_off_spin",
        [BowlingType.RightArmLegSpin] = "g_bwl_right_arm_leg_spin",
        [BowlingType.LeftArmOffSpin] = "g_bwl_left_arm_off_spin",
        [BowlingType.LeftArmLegSpin] = "g_bwl_left_arm_leg_spin",
    };

    /// <summary>The run-up of a type from a side. Pace bowlers have theirs in variants.</summary>
    public static string RunUpName(BowlingType type, BowlingSide side) =>
        $"{actions[type]}_{(side == BowlingSide.Left ? "left" : "right")}{(Bowling.IsSpin(type) ? "" : "_v1")}";

    /// <summary>Loosens up with the ball in his hand, at a mark of the scene.</summary>
    public void CutSceneBowlerWarmUpBegin(Place mark, Ball ball)
    {
        beforeCutScene = Object.Place;
        Object.Place = mark;
        Take(ball);
        Play(IsSpinBowler ? "bowl_warm_up_spin" : "bowl_warm_up");
    }

    public void CutSceneBowlerWarmUpEnd() => Object.Place = beforeCutScene;

    /// <summary>Has a word with the batsman. The scene's clips carry everybody's places, seen from the middle of the pitch.</summary>
    public void CutSceneBowlerSledgingBatsmanBegin()
    {
        beforeCutScene = Object.Place;
        Object.Place = Place.Origin;
        Play(Sledging);
    }

    public void CutSceneBowlerSledgingBatsmanEnd() => Object.Place = beforeCutScene;

    void Play(string motion)
    {
        if (Motions.Of(Host).Has(motion))
            actor.Act(motion, 0.2f);
        else
            Host.Log.Warn($"The bowler can't move: there is no motion \"{motion}\".");
    }
}
