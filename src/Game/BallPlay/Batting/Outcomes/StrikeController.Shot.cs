using Outcomes = System.Collections.Generic.IReadOnlyDictionary<
    (Zorvanta.Game.BallPlay.BallLengthIndicator.BallLength Length, Zorvanta.Game.BallPlay.Batsman.ActionTime Timing),
    Zorvanta.Game.BallPlay.StrikeController.Result
>;

namespace Zorvanta.Game.BallPlay;

public partial class StrikeController
{
    /// <summary>A band of swipe angles of the shot table, and what its shots come to along the ground and lofted.</summary>
    public readonly record struct Shot(float fromAngle, float toAngle, Outcomes stroke, Outcomes loft);
}
