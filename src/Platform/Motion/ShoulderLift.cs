using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>How a shoulder goes along with its arm.</summary>
public static class ShoulderLift
{
    /// <summary>The turn of the collarbone against the chest.</summary>
    /// <param name="side">1 for the right shoulder, −1 for the left one.</param>
    /// <param name="reach">Where the arm reaches, as the chest sees it; of length 1 when the arm is stretched.</param>
    public static Quaternion Of(int side, Vector3 reach)
    {
        // A raised or crossing arm takes its shoulder along. One that reaches forward pulls it down, or the shoulders would hide the neck.
        var aside = reach.X * side;
        var up =
            17 * SoftStep.Between(0.15f, 1, reach.Y)
            + 4 * SoftStep.Between(-0.4f, -0.8f, reach.Y)
            - 5
            - 3 * SoftStep.Between(0.4f, 0.9f, reach.Z);
        var forward = 26 * reach.Z - (aside < 0 ? 12 : 4.5f) * aside;
        return Angles.Lean(-side * up) * Angles.Yaw(-side * forward);
    }
}
