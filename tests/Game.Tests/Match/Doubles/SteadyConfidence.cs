using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Confidence that never changes.</summary>
sealed class SteadyConfidence : Component, IConfidenceMeter
{
    /// <summary>How many times as long as its page says a shot takes.</summary>
    public float ShotStretch { get; set; } = 1;

    public float CalculateBallReachTime(float reachTime) => reachTime * ShotStretch;

    public float GetCurrentConfidence() => 50;

    public float GetStrikerConfidence() => 50;
}
