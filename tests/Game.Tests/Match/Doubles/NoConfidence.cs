/*
 * Reports a confidence of 0 whatever the batsmen have done, and hands a reach time back unchanged,
 * so timing depends on the caller's value alone.
 */
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where nobody keeps count.</summary>
sealed class NoConfidence : Component, IConfidenceMeter
{
    public void IncrementBatsmanConfidence(IBatsman batsman) { }

    public float GetCurrentConfidence() => 0;

    public float GetStrikerConfidence() => 0;

    public float CalculateBallReachTime(float reachTime) => reachTime;
}
