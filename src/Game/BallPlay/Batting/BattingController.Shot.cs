using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.BallPlay.Batting;

public partial class BattingController
{
    /// <summary>The shots for swipes from one angle up to, but without, the other.</summary>
    public sealed record Shot(float fromAngle, float toAngle, IReadOnlyList<ShotProperty> shotProperties);

    /// <summary>The shots off a ball of one length: along the ground, and lofted.</summary>
    public readonly record struct ShotProperty(BallLength ballLength, PlayType strokeType, PlayType loftType);
}
