using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Things that are turned around an axis: stumps, bails and cups.</summary>
static class Lathe
{
    /// <param name="profile">Half the thickness at each height, from the bottom up.</param>
    /// <param name="lay">Moves the upright thing to where it belongs. It must not mirror it.</param>
    public static Surface Turn((float Radius, float Height)[] profile, int sides, Func<Vector3, Vector3> lay) =>
        Surface.Sheet(sides, profile.Length, true, (side, row) =>
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return lay(new Vector3(cos * profile[row].Radius, profile[row].Height, sin * profile[row].Radius));
        });

    /// <summary>Cuts the corners off a profile twice, so that it looks like spun metal and not like folded.</summary>
    public static (float Radius, float Height)[] Round((float Radius, float Height)[] profile)
    {
        for (var time = 0; time < 2; time++)
        {
            var rounder = new List<(float, float)> { profile[0] };
            for (var i = 1; i < profile.Length; i++)
            {
                var ((r0, h0), (r1, h1)) = (profile[i - 1], profile[i]);
                rounder.Add((Ramp.Mix(r0, r1, 0.25f), Ramp.Mix(h0, h1, 0.25f)));
                rounder.Add((Ramp.Mix(r0, r1, 0.75f), Ramp.Mix(h0, h1, 0.75f)));
            }
            rounder.Add(profile[^1]);
            profile = [.. rounder];
        }
        return profile;
    }
}
