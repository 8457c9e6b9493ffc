/*
 * Names the moments of a match for a commentator, from the salutation to the award speeches, as an
 * enum nested in CommentryManager. The classes of the Commentary namespace import the Comment of
 * Zorvanta.Game.BallPlay, which is a separate type, so a change here doesn't reach them.
 */
namespace Zorvanta.Game.Presentation;

public partial class CommentryManager
{
    /// <summary>Everything the commentators can be asked to talk about.</summary>
    public enum Comment
    {
        /// <summary>
        /// No member has an explicit value, so each is one more than the member before it, starting
        /// with Salutation at 0. A new name at the end leaves the other values alone; one in the
        /// middle raises all that follow.
        /// </summary>
        Salutation, WeatherForecastRainy, WeatherForecastSunny, BeginToss, TossWonBatFirst, TossWonBowlFirst,
        PitchAssessment, BatsmenEntry, FirstBall, FirstBallBatsmanReady, InningsEnd, SecondInningsBegin,
        ShortRecessBegin, LongRecessBegin, RainInterruptionBegin, Sixer, HatrickSixers, Four, HatrickFour,
        HatrickDotBall, OverCompleteWithMoreRuns, OverCompleteWithLessRuns, OverCompleteWithNoBoundary,
        OverCompleteWithNoRuns, Wide, NoBall, Byes, FreeHit, Bowled, BowledInsideEdge, CaughtByFielder, NickToKeeper,
        CaughtByBowler, RunOut, KeeperAppeal, DirectStumpHit, OverThrow, OverThrowBoundary, LBWAppeal, LBWOut,
        NotOut, FieldingTeamAppeal, Out, BowlerHatrickWicket, DuckOut, OutBatsmanFrustrated, OutBatsmanProud,
        NextBatsmanEntry, DRSBattingTeamReview, DRSFieldingTeamReview, DRSReviewInProgress, DRSReviewNotTaken,
        /// <summary>
        /// The milestones run without a gap from Batsman50 at 54 to Batsman1000 at 73, one for
        /// every fifty runs. The value is thus 53 + runs / 50: 150 runs give 56.
        /// </summary>
        BatsmanHurtBody, BatsmanHurtHead, Batsman50, Batsman100, Batsman150, Batsman200, Batsman250, Batsman300,
        Batsman350, Batsman400, Batsman450, Batsman500, Batsman550, Batsman600, Batsman650, Batsman700, Batsman750,
        Batsman800, Batsman850, Batsman900, Batsman950, Batsman1000, WellLeft, BatsmanStrugglingToScore,
        BatsmanDefended, BatsmanMissedAndSafe, FielderSavesRuns, FielderDiveToSave, FielderMissed, KeeperMissed,
        /// <summary>
        /// The five results from BowlingTeamHardWon at 85 to MatchTied at 89 stand together, so one
        /// range can cover them.
        /// </summary>
        CaptainNotHappy, FielderMissedCatch, Replay, BowlingTeamHardWon, BowlingTeamEasyWon, BattingTeamHardWon,
        BattingTeamEasyWon, MatchTied, MOM, MOS, CaptainReceivesTrophy, MatchTiedCaptainShareTrophy,
        TestInningsEndDay_1, TestInningsEndDay_2, TestInningsEndDay_3, TestInningsEndDay_4, InTheAir, HitPads,
        SledgingBegin, SledgingEnd, RainWeatherChange, RainStartingDrizzle, RainStopPlay, RainComebackLater,
        /// <summary>
        /// The calls and results of the toss take 106 to 109, and the strokes follow directly from
        /// StrokeGapShot at 110 to LoftRevSweep at 121.
        /// </summary>
        P_CallTails, P_CallHeads, ResultIsTails, ResultIsHeads, StrokeGapShot, StrokeStraightDrive, StrokeOnDrive,
        StrokeOffDrive, StrokeCoverDrive, StrokeMidWicket, StrokeFineLeg, StrokeSquareCut, StrokeSweep, LoftHook,
        LoftHelicopter, LoftRevSweep, BB_BatsmanReady, BB_SpinBowlerIntroNewBall, BB_PaceBowlerIntroNewBall,
        BB_CapBowlerIntroNewBall, BB_SpinBowlerIntro, BB_PaceBowlerIntro, BB_CapBowlerIntro, BB_ARBowlerIntro,
        BB_PTBowlerIntro, BB_WTBowlerIntro, BB_EcoBowlerIntro, BB_FreeHitGen, BB_FreeHitAttack,
        BB_FreehitFireBatsman, BB_HatrickBall, BB_AttackBall, B1_Six, B1_Four, B1_Wicket, B1_Rain, B2_0Run, B2_1Run,
        B2_2Runs, B2_Attack, B2_Rain, B3_0Run, B3_1Run, B3_2Runs, B3_Attack, B3_Rain, B3_HatrickSixes,
        B3_HatrickDots, B4_0Run, B4_1Run, B4_LT3Runs, B4_GT10Runs, B4_Attack, B4_AttackFireBatsman, B5_0Run, B5_1Run,
        B5_LT3Runs, B5_GT10Runs, B5_GT15Runs, B5_GT20Runs, B5_WicketBall, B5_Rain, B5_Attack, B5_AttackFireBatsman,
        B5_Maiden, P_TossBatFirst, P_TossBowlFirst, P_MomAwardSpeech, H_TossWin, H_Congrats, Misc_CallMoM,
    }
}
