namespace Zorvanta.Protocol;

/// <summary>What a member of a room says of himself. It is always written whole; the flags are 0 or 1.</summary>
public sealed record PlayerProperties
{
    const int MostRuns = 999,
        MostWickets = 10,
        MostBalls = 300,
        LongestOver = 120;

    public string USERNAME { get; init; } = "";
    public string TEAM_TYPE { get; init; } = "";
    public string TEAM_ID { get; init; } = "";
    public int SCORE { get; init; }

    /// <summary>The balls of this over, each followed by a semicolon: "1;4;W;Wd;".</summary>
    public string RUNS_PER_BALL { get; init; } = "";
    public int WICKETS_LOST { get; init; }
    public int BALL_COMPLETE { get; init; }
    public int IS_INNINGS_COMPLETE { get; init; }
    public int IS_FORFEIT { get; init; }
    public int IN_GAME_SCENE { get; init; }

    /// <summary>Who is more than one ball ahead waits for the other, but never for an innings that is over.</summary>
    public bool WaitsFor(PlayerProperties other) => BALL_COMPLETE - other.BALL_COMPLETE > 1 && other.IS_INNINGS_COMPLETE == 0;

    /// <summary>This table in place of an earlier one. A forfeit stands, even if a ball was on its way at that moment.</summary>
    public PlayerProperties After(PlayerProperties earlier) => earlier.IS_FORFEIT == 1 ? this with { IS_FORFEIT = 1 } : this;

    public bool IsSound() =>
        RoomRules.IsName(USERNAME)
        && RoomRules.IsName(TEAM_TYPE)
        && RoomRules.IsName(TEAM_ID)
        && RUNS_PER_BALL is { Length: <= LongestOver }
        && (SCORE, WICKETS_LOST, BALL_COMPLETE) is (>= 0 and <= MostRuns, >= 0 and <= MostWickets, >= 0 and <= MostBalls)
        && (IS_INNINGS_COMPLETE, IS_FORFEIT, IN_GAME_SCENE) is (0 or 1, 0 or 1, 0 or 1);
}
