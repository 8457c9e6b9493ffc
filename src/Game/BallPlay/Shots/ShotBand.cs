using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The shots for swipes from one angle up to, but without, the other.</summary>
public sealed record ShotBand(float fromAngle, float toAngle, IReadOnlyList<ShotBand.ShotProperty> shotProperties)
{
    /// <summary>The shots off a ball of one length: along the ground, and lofted.</summary>
    public readonly record struct ShotProperty(BallLength ballLength, PlayType strokeType, PlayType loftType);
}
