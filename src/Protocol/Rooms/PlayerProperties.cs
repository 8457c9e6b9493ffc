namespace Zorvanta.Protocol;

/// <summary>A player's own table in a room, with his score. It is always sent as a whole. Flags are 0 or 1.</summary>
public sealed record PlayerProperties
{
    // A single ball can bring eight: a no-ball with three runs and an overthrow to the rope. This leaves a little room.
    const int MostRunsOffBall = 10;

    const int MostRuns = 999;
    const int MostWickets = 10;
    const int MostBalls = 12;
    const int LongestOver = 60;

    public string USERNAME { get; init; } = "";
    public string TEAM_TYPE { get; init; } = "";
    public string TEAM_ID { get; init; } = "";
    public int SCORE { get; init; }

    /// <summary>The balls of this over, each followed by a semicolon, such as "1;4;W;Wd;".</summary>
    public string RUNS_PER_BALL { get; init; } = "";
    public int WICKETS_LOST { get; init; }
    public int BALL_COMPLETE { get; init; }
    public int IS_INNINGS_COMPLETE { get; init; }
    public int IS_FORFEIT { get; init; }
    public int IN_GAME_SCENE { get; init; }

    /// <summary>A player who is more than one ball ahead waits for the other, unless the other has finished his innings.</summary>
    public bool WaitsFor(PlayerProperties other) => BALL_COMPLETE - other.BALL_COMPLETE > 1 && other.IS_INNINGS_COMPLETE == 0;

    /// <summary>This table in place of an earlier one. A forfeit is kept, because a ball may have been sent at the same moment.</summary>
    public PlayerProperties After(PlayerProperties earlier) => earlier.IS_FORFEIT == 1 ? this with { IS_FORFEIT = 1 } : this;

    /// <summary>Whether this table can follow from an earlier one by a single ball.</summary>
    public bool CanFollow(PlayerProperties earlier)
    {
        int balls = BALL_COMPLETE - earlier.BALL_COMPLETE;
        int runs = SCORE - earlier.SCORE;
        int wickets = WICKETS_LOST - earlier.WICKETS_LOST;
        if (earlier.IS_INNINGS_COMPLETE == 1)
            return (balls, runs, wickets, IS_INNINGS_COMPLETE) is (0, 0, 0, 1);
        return (balls, runs, wickets) is (0 or 1, >= 0 and <= MostRunsOffBall, 0 or 1);
    }

    /// <summary>Whether another ball was bowled since. A wide or a no-ball doesn't count as a ball, but brings a run.</summary>
    public bool HasPlayedSince(PlayerProperties earlier) => (BALL_COMPLETE, SCORE) != (earlier.BALL_COMPLETE, earlier.SCORE);

    public bool IsSound() =>
        RoomRules.IsName(USERNAME)
        && RoomRules.IsName(TEAM_TYPE)
        && RoomRules.IsName(TEAM_ID)
        && RUNS_PER_BALL is { Length: <= LongestOver }
        && (SCORE, WICKETS_LOST, BALL_COMPLETE) is (>= 0 and <= MostRuns, >= 0 and <= MostWickets, >= 0 and <= MostBalls)
        && (IS_INNINGS_COMPLETE, IS_FORFEIT, IN_GAME_SCENE) is (0 or 1, 0 or 1, 0 or 1);
}
