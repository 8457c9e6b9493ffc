using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>Things turned around an axis: stumps, bails, cups.</summary>
static class Lathe
{
    /// <param name="profile">Half the thickness at each height, from the bottom up.</param>
    /// <param name="sides">How many sides the thing has.</param>
    /// <param name="lay">Moves the upright thing to where it belongs; must not mirror it.</param>
    public static Surface Turn((float Radius, float Height)[] profile, int sides, Func<Vector3, Vector3> lay) =>
        Surface.Sheet(sides, profile.Length, true, (side, row) =>
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return lay(new Vector3(cos * profile[row].Radius, profile[row].Height, sin * profile[row].Radius));
        });
}
