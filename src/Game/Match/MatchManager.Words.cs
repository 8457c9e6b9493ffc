namespace Zorvanta.Game.Match;

// The words in which everybody on the ground speaks with the match engine. Their numbers are stored and sent: keep them.
public sealed partial class MatchManager
{
    /// <summary>What a ball can go through. A ball keeps the list of all it went through.</summary>
    public enum State
    {
        Ready,
        BallDelivered,
        BallPlayed,
        BallCaught,
        Bowled,
        StumpHit,
        Boundary,
        Sixer,
        Out,
        NotOut,
        LBW_BodyHit,
        OverComplete,
    }

    /// <summary>What can be recorded of a ball; one ball can have several.</summary>
    public enum BallResult
    {
        None,
        RunsSecured,
        BatsmanDefended,
        Wicket_BallCaught_Fielder,
        Wicket_BallCaught_Bowler,
        Wicket_BallCaught_Keeper,
        Wicket_Bowled,
        Wicket_StumpHit,
        Attempt_BallCaught,
        Attempt_StumpHit,
        Boundary,
        Sixer,
        Byes_Boundary,
        Byes_Sixer,
        Byes,
        BatsmanHurt_Body,
        BatsmanHurt_Head,
        Wide,
        NoBall,
        HitPads,
        LBW,
        BatsmanMissed,
    }

    /// <summary>Whom runs are credited to: the batsman, or one of the extras.</summary>
    public enum RunType
    {
        Secured,
        Byes,
        LegByes,
        Wide,
        NoBall,
    }

    /// <summary>Why an innings ended. In a chase, overs or wickets complete mean that it failed.</summary>
    public enum MatchResult
    {
        MatchTied,
        TotalOversComplete,
        WicketsComplete,
        ChallengeCompleted,
        ChallengeFailed,
        RunsComplete,
    }

    public enum GameStatus
    {
        GameNotStarted,
        GameStarted,
        GameEnded,
    }

    /// <summary>The scorecard and the saved match count innings from 1, the match engine from 0.</summary>
    public enum Innings
    {
        First,
        Second,
    }

    /// <summary>The preferences count difficulties from 1, the match engine from 0.</summary>
    public enum MatchDifficulty
    {
        Easy,
        Medium,
        Hard,
    }

    /// <summary>Who plays, as the saved match keeps it.</summary>
    public sealed record TeamPlayersInfo(
        int playerCaptainId,
        int opponentCaptainId,
        int playerWicketKeeperId,
        int opponentWicketKeeperId,
        string playerTeamPlayerIds,
        string opponentTeamPlayerIds
    );

    /// <summary>The weather and the revised target, as the saved match keeps them.</summary>
    public sealed record MatchExtraInfo(
        float rainOver,
        float rainProbability,
        int rainToleranceOverCnt,
        int rainDLSNewTarget,
        float rainDLSNewTotOvers,
        string rainWaitTime
    );

    /// <summary>One side's totals, from which a revised target is worked out.</summary>
    public readonly record struct TeamScoreInfo(int RunsScored, int BallsFaced, int WicketsLost);
}
