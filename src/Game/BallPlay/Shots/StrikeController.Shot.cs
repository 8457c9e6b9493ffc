using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.BallPlay.Shots;

public partial class StrikeController
{
    /// <summary>A band of swipe angles of the shot table, and what its shots come to along the ground and lofted.</summary>
    public readonly record struct Shot(
        float fromAngle,
        float toAngle,
        IReadOnlyDictionary<(BallLength Length, ActionTime Timing), Result> stroke,
        IReadOnlyDictionary<(BallLength Length, ActionTime Timing), Result> loft
    );
}
