/*
 * Gives the batsmen their parts in the scenes around play. A scene mostly begins with `TakeStage`
 * and a named part, and its End method calls `LeaveStage` on the same men; short reactions use
 * `PlayPart` alone. Scenes for one man find him by id, through `ById` or the stricter `Known`, and
 * `Partner` gives the other.
 */
namespace Zorvanta.Game.BallPlay.Batting;

// What the scenes around the play want of the batsmen. The parts are the motions of the batsmen's page.
public sealed partial class BattingController
{
    const string CelebratingTeam = "BAN",
        ProudLand = "PAK_";

    public void CutSceneBatsmenEntryBegin() => Both("entry_1", "entry_2");

    public void CutSceneBatsmenEntryEnd() => BothLeave();

    /// <summary>
    /// A mood that is neither shame nor frustration falls to the proud exit.
    /// </summary>
    public void CutSceneBatsmanExitBegin(int id, BatsmanMood mood) =>
        Leaves(
            id,
            mood switch
            {
                BatsmanMood.Shame => "exit_shame",
                BatsmanMood.Frustrated => "exit_frustrated",
                _ => "exit_proud",
            }
        );

    /// <summary>
    /// Only the man who left is released: his partner was given "stand" by `PlayPart` and never
    /// took the stage.
    /// </summary>
    public void CutSceneBatsmanExitEnd(int id) => ById(id).LeaveStage();

    public void CutSceneRetireBatsmanExitBegin(int id) => Leaves(id, "exit_retired");

    public void CutSceneRetireBatsmanExitEnd(int id) => ById(id).LeaveStage();

    public void CutSceneBatsmanEnterBegin(int id) => ById(id).TakeStage("enter");

    public void CutSceneBatsmanEnterEnd(int id) => ById(id).LeaveStage();

    public void CutSceneRetireBatsmanEnterBegin(int id) => ById(id).TakeStage("enter_retired");

    /// <summary>The partner's part when a retired player walks in.</summary>
    public void CutSceneNonRetireBatsmanEnterBegin(int id) => ById(id).TakeStage("enter_with_retired");

    public void CutSceneRetireBatsmanEnterEnd(int id) => ById(id).LeaveStage();

    public void CutSceneStrikerRelaxingBegin() => striker.PlayPart("relax");

    /// <summary>
    /// Relaxing began with `PlayPart`, so it ends by starting the idle motion instead of leaving a
    /// stage.
    /// </summary>
    public void CutSceneStrikerRelaxingEnd() => striker.PlayStrikerIdleAnim();

    public void CutSceneBatsmenDiscussionBegin()
    {
        striker.TakeStage("discuss_striker");
        nonStriker.TakeStage("discuss_non_striker");
    }

    public void CutSceneBatsmenDiscussionEnd()
    {
        striker.LeaveStage("stance", 0.05f);
        nonStriker.LeaveStageAsNonStriker();
    }

    public void CutSceneBatsmenExitNeutralBegin() => Both("exit_neutral_1", "exit_neutral_2");

    public void CutSceneBatsmenExitNeutralEnd()
    {
        batsman1.LeaveStage("stance", 0.25f);
        batsman2.LeaveStage("stance", 0.25f);
    }

    /// <summary>One team has a celebration of its own.</summary>
    public void CutSceneMatchWon()
    {
        if (BattingTeam.id == CelebratingTeam)
            Both("won_dancing_1", "won_dancing_2");
        else
            Both("won_1", "won_2");
    }

    public void CutSceneMatchLost() => Both("lost_1", "lost_2");

    public void CutSceneStrikerOut()
    {
        striker.PlayPart("out");
        nonStriker.PlayPart("gaze");
    }

    public void CutSceneStrikerReactingToSledgingBegin() => striker.TakeStage("hear_sledging");

    public void CutSceneStrikerReactingToSledgingEnd() => striker.LeaveStage("stance");

    public void CutSceneBatsmanFullCenturyBegin(int id)
    {
        // The prefix is matched ordinally, so case counts: a face id starting "PAK_" kneels, one
        // starting "pak_" doesn't. An unknown id plays nothing.
        if (Known(id) is { } batsman)
            batsman.TakeStage(batsman.GetProfile().faceId.StartsWith(ProudLand, StringComparison.Ordinal) ? "century_kneeling" : "century");
    }

    public void CutSceneBatsmanFullCenturyEnd(int id) => Known(id)?.LeaveStage();

    /// <summary>The stage is his alone.</summary>
    public void CutSceneBatsmanHalfCenturyBegin(int id)
    {
        if (Known(id) is not { } batsman)
            return;
        batsman.TakeStage("half_century");
        // Switches off the partner's whole object, so the End method must follow with the same id
        // to bring him back.
        Partner(batsman).Object.IsOn = false;
    }

    public void CutSceneBatsmanHalfCenturyEnd(int id)
    {
        if (Known(id) is not { } batsman)
            return;
        batsman.LeaveStage();
        Partner(batsman).Object.IsOn = true;
    }

    // While a decision is reviewed.

    public void StartDRS()
    {
        striker.TakeStage("review_striker");
        nonStriker.TakeStage("review_non_striker");
    }

    public void AppealDRS() => striker.PlayPart("ask_for_review");

    public void StopDRS()
    {
        striker.LeaveStage("stance");
        nonStriker.LeaveStageAsNonStriker();
    }

    /// <summary>
    /// The parts go to the two fixed men, whichever of them is on strike.
    /// </summary>
    void Both(string part1, string part2)
    {
        batsman1.TakeStage(part1);
        batsman2.TakeStage(part2);
    }

    void BothLeave()
    {
        batsman1.LeaveStage();
        batsman2.LeaveStage();
    }

    /// <summary>
    /// The partner stands by while the man with this id walks off.
    /// </summary>
    void Leaves(int id, string part)
    {
        ById(id).TakeStage(part);
        Partner(ById(id)).PlayPart("stand");
    }

    /// <summary>
    /// Expects the id of one of the two: any id other than the striker's gives the non-striker,
    /// even an unknown one.
    /// </summary>
    Batsman ById(int id) => striker.Id == id ? striker : nonStriker;

    /// <summary>
    /// Unlike `ById`, answers null for a stranger, so the century scenes can skip him.
    /// </summary>
    Batsman? Known(int id) =>
        batsman1.Id == id ? batsman1
        : batsman2.Id == id ? batsman2
        : null;

    Batsman Partner(Batsman batsman) => batsman == batsman1 ? batsman2 : batsman1;
}
