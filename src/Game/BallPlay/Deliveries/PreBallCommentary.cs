/*
 * Maps the state of an over before a ball to one commentary line, or to null for silence. Choose
 * tries its cases from the top and takes the first match, so the opening ball comes before a free
 * hit, and a free hit before the bowler's introduction and the methods for each ball count.
 * Nothing is stored: the result depends only on the Moment passed in.
 */
namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Chooses what the commentator says before a ball, if anything.</summary>
public static class PreBallCommentary
{
    /// <summary>What is special about the bowler. The first that applies is mentioned.</summary>
    public enum BowlerKind
    {
        Captain,
        TopWicketTaker,
        TopEconomical,
        AllRounder,
        PartTime,
        Spinner,
        Pace,
    }

    /// <param name="IsIntroduced">Whether a wide or a no-ball has come before the first ball, so that the bowler has been
    /// introduced.</param>
    public readonly record struct Moment(
        int BallsOfOver,
        int OversComplete,
        int RunsOfOver,
        int WicketsOfOver,
        bool IsRaining,
        bool IsFreeHit,
        int StrikerRuns,
        BowlerKind Bowler,
        bool IsSpinner,
        bool IsIntroduced = false
    );

    /// <summary>
    /// Null comes only from AfterTwo and AfterFive. With no ball counted but the bowler already
    /// introduced, both introductions are skipped, and without a free hit the last case gives
    /// BB_BatsmanReady. On a free hit, a striker on 20 gets BB_FreeHitGen and one on 21 gets
    /// BB_FreehitFireBatsman.
    /// </summary>
    public static Comment? Choose(Moment now) =>
        now switch
        {
            { BallsOfOver: 0, OversComplete: 0, IsIntroduced: false } => now.Bowler == BowlerKind.Captain ? Comment.BB_CapBowlerIntroNewBall
            : now.IsSpinner ? Comment.BB_SpinBowlerIntroNewBall
            : Comment.BB_PaceBowlerIntroNewBall,
            { IsFreeHit: true } => now.StrikerRuns >= 21 ? Comment.BB_FreehitFireBatsman : Comment.BB_FreeHitGen,
            { BallsOfOver: 0, IsIntroduced: false } => Introduce(now.Bowler),
            { BallsOfOver: 1 } => AfterOne(now),
            { BallsOfOver: 2 } => AfterTwo(now),
            { BallsOfOver: 3 } => AfterThree(now),
            { BallsOfOver: 4 } => AfterFour(now),
            { BallsOfOver: 5 } => AfterFive(now),
            _ => Comment.BB_BatsmanReady,
        };

    /// <summary>
    /// Pace shares the last case with any value outside the enum, so the switch can't throw.
    /// </summary>
    static Comment Introduce(BowlerKind bowler) =>
        bowler switch
        {
            BowlerKind.Captain => Comment.BB_CapBowlerIntro,
            BowlerKind.TopWicketTaker => Comment.BB_WTBowlerIntro,
            BowlerKind.TopEconomical => Comment.BB_EcoBowlerIntro,
            BowlerKind.AllRounder => Comment.BB_ARBowlerIntro,
            BowlerKind.PartTime => Comment.BB_PTBowlerIntro,
            BowlerKind.Spinner => Comment.BB_SpinBowlerIntro,
            _ => Comment.BB_PaceBowlerIntro,
        };

    /// <summary>
    /// Rain outranks the score, and a total of 4 or 6 outranks a wicket. A single run without a
    /// wicket falls through to BB_BatsmanReady.
    /// </summary>
    static Comment? AfterOne(Moment now) =>
        now switch
        {
            { IsRaining: true } => Comment.B1_Rain,
            { RunsOfOver: 6 } => Comment.B1_Six,
            { RunsOfOver: 4 } => Comment.B1_Four,
            { WicketsOfOver: 1 } => Comment.B1_Wicket,
            _ => Comment.BB_BatsmanReady,
        };

    /// <summary>
    /// Wickets aren't looked at here. Three or more runs give null unless it rains.
    /// </summary>
    static Comment? AfterTwo(Moment now) =>
        now switch
        {
            { IsRaining: true } => Comment.B2_Rain,
            { RunsOfOver: 0 } => Comment.B2_0Run,
            { RunsOfOver: 1 } => Comment.B2_1Run,
            { RunsOfOver: 2 } => Comment.B2_2Runs,
            _ => null,
        };

    /// <summary>
    /// Wickets are tested before runs, so two wickets and no run give BB_HatrickBall, not
    /// B3_HatrickDots.
    /// </summary>
    static Comment? AfterThree(Moment now) =>
        now switch
        {
            { WicketsOfOver: 2 } => Comment.BB_HatrickBall,
            { RunsOfOver: 0 } => Comment.B3_HatrickDots,
            { RunsOfOver: 1 } => Comment.B3_1Run,
            { RunsOfOver: 2 } => Comment.B3_2Runs,
            { RunsOfOver: 18 } => Comment.B3_HatrickSixes,
            _ => Comment.BB_BatsmanReady,
        };

    /// <summary>
    /// Looks at runs alone: 3 to 10 give BB_BatsmanReady, and 11 is the first total to give
    /// B4_GT10Runs.
    /// </summary>
    static Comment? AfterFour(Moment now) =>
        now.RunsOfOver switch
        {
            0 => Comment.B4_0Run,
            1 => Comment.B4_1Run,
            2 => Comment.B4_LT3Runs,
            <= 10 => Comment.BB_BatsmanReady,
            _ => Comment.B4_GT10Runs,
        };

    /// <summary>
    /// The bounds run from high to low because the first match wins: 18 runs fail &gt; 20 and give
    /// B5_GT15Runs. Without rain or two wickets, 3 to 10 runs give null.
    /// </summary>
    static Comment? AfterFive(Moment now) =>
        now switch
        {
            { IsRaining: true } => Comment.B5_Rain,
            { WicketsOfOver: 2 } => Comment.B5_WicketBall,
            { RunsOfOver: 0 } => Comment.B5_Maiden,
            { RunsOfOver: 1 } => Comment.B5_1Run,
            { RunsOfOver: 2 } => Comment.B5_LT3Runs,
            { RunsOfOver: > 20 } => Comment.B5_GT20Runs,
            { RunsOfOver: > 15 } => Comment.B5_GT15Runs,
            { RunsOfOver: > 10 } => Comment.B5_GT10Runs,
            _ => null,
        };
}
