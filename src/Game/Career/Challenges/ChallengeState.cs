namespace Zorvanta.Game.Career.Challenges;

/// <summary>In each list exactly one challenge is open: the one after the last that was completed.</summary>
enum ChallengeState
{
    Completed,
    Open,
    Locked,
}
