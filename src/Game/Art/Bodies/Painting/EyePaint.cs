/*
 * Paints an eyeball in layers: white, iris, pupil, the shade of the upper lid, the rim of the
 * lower one. The catch-light comes last, so that nothing dims it. Both eyes are brought to one
 * side first and share the same numbers.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Painting;

/// <summary>The eyeball, with a catch-light of pure white.</summary>
sealed class EyePaint(Vector3 iris)
{
    const float IrisRadius = 0.0098f;

    public Vector3 At(Vector3 p)
    {
        var m = BodySide.ToRight(Head.ToHead(p));
        // Measured in radii of the iris from the middle of the pupil, so the iris ends at about 1.
        var at = new Vector2(m.X - Eye.PupilX, m.Y - 0.0010f) / IrisRadius;
        var radius = at.Length();

        // Dividing by the radius leaves little but the direction, which draws the noise out into
        // rays. The 0.01 prevents a division by 0 in the middle.
        var rays = 1 + 0.18f * Noise.At(at.X / (radius + 0.01f) * 7, at.Y / (radius + 0.01f) * 7, 0);
        var ring = iris * rays * (0.86f - 0.66f * at.Y) * Ramp.Mix(1, 0.22f, SoftStep.Between(0.74f, 0.98f, radius));
        var white = Vector3.Lerp(new(0.82f, 0.79f, 0.74f), new(0.42f, 0.32f, 0.28f), SoftStep.Between(1.2f, 2.2f, radius));
        var colour = Vector3.Lerp(white, ring, SoftStep.Between(1.05f, 0.95f, radius));
        colour = Vector3.Lerp(colour, new(0.005f), SoftStep.Between(0.55f, 0.48f, radius));

        var (top, bottom) = Eye.Lids(Eye.Across(m));
        colour *= 1 - 0.28f * SoftStep.Between(-0.0040f, 0.0002f, m.Y - top);
        colour = Vector3.Lerp(colour, new(0.70f, 0.64f, 0.60f), 0.6f * Ramp.Hill(m.Y - bottom - 0.0006f, 0.0007f));
        return Vector3.Lerp(colour, Vector3.One, SoftStep.Between(0.40f, 0.32f, Vector2.Distance(at, new(0.36f, 0.34f))));
    }
}
