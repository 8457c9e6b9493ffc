namespace Zorvanta.Server.Events;

/// <summary>One match of a live event. It is open from its first day to its last. The event begins on day 1.</summary>
sealed record MatchPlan(
    int FirstDay,
    int LastDay,
    string TeamA,
    string TeamB,
    int Overs,
    int Reward,
    int Difficulty,
    string Stadium = "1",
    int Pitch = 2,
    int Time = 7,
    string TeamType = "ODI"
);
