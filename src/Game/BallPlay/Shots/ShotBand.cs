using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The shots for a range of swipe angles. The last angle belongs to the next range.</summary>
public sealed record ShotBand(float fromAngle, float toAngle, IReadOnlyList<ShotBand.ShotProperty> shotProperties)
{
    public readonly record struct ShotProperty(BallLength ballLength, PlayType strokeType, PlayType loftType);
}
