using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// The round of a shoulder. Under an arm that reaches forward or across the chest, cloth and muscle are drawn flat over the joint: if they
/// only turned with the arm, they would stand on the back like a ball.
/// </summary>
/// <param name="Girth">How thick it still is; 1 at rest.</param>
/// <param name="Shift">Where its middle goes, in the chest's space.</param>
/// <param name="Rolled">How far it comes round with the arm, from 0 to 1, and no longer follows the arm's own twist.</param>
readonly record struct ShoulderCap(float Girth, Vector3 Shift, float Rolled)
{
    const float Thinnest = 0.72f;

    static readonly Vector3 inwards = new(-0.36f, -0.45f, 0);

    /// <param name="side">1 for the right shoulder, −1 for the left one.</param>
    /// <param name="arm">The turn of its upper arm against the chest.</param>
    public static ShoulderCap Of(int side, Quaternion arm)
    {
        var way = Vector3.Transform(side > 0 ? Skeleton.RightArm : Skeleton.LeftArm, arm);
        var drawn = Angles.Smooth(-0.65f, 0.1f, way.Y) * Angles.Smooth(0.85f, 0.1f, way.X * side);
        return new(float.Lerp(1, Thinnest, drawn), inwards * new Vector3(side, 1, 1) * drawn, RolledBy(way with { X = way.X * side }));
    }

    // Not by an arm that hangs, lies aside, is behind the body or over the head.
    static float RolledBy(Vector3 way) =>
        Angles.Smooth(-0.95f, -0.4f, way.Y)
        * Angles.Smooth(0.9f, 0.3f, way.Y)
        * Angles.Smooth(0.85f, 0.1f, way.X)
        * Angles.Smooth(0, 0.5f, way.Z - way.X);

    /// <summary>The same so far down the sleeve: its middle changes most, and its ends stay where trunk and arm have them.</summary>
    public ShoulderCap At(float part)
    {
        var share = 4 * part * (1 - part);
        return this with { Girth = float.Lerp(1, Girth, share), Shift = Shift * share };
    }
}
