namespace Zorvanta.Game.Match.Rules.Saving;

/// <summary>The weather and the revised target, as the saved match keeps them.</summary>
public sealed record MatchExtraInfo(
    float rainOver,
    float rainProbability,
    int rainToleranceOverCnt,
    int rainDLSNewTarget,
    float rainDLSNewTotOvers,
    string rainWaitTime
);
