namespace Zorvanta.Game.Match.Rules;

/// <summary>Why an innings ended. In a chase, overs or wickets complete mean that it failed.</summary>
enum MatchResult
{
    MatchTied,
    TotalOversComplete,
    WicketsComplete,
    ChallengeCompleted,
    ChallengeFailed,
    RunsComplete,
}
