using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>
/// How the surroundings of an arena are seen where they are out of focus behind people. A long lens would show a handful of spectators as
/// large as the people in front; a wider one shows the whole place behind them.
/// </summary>
public static class BackgroundLens
{
    // The least that the background shows from bottom to top.
    const float LeastDegrees = 22;

    // Up to this distance the surroundings are seen through the camera's own lens, and from twice as far through the wide one.
    const float OwnLensDistance = 200;

    // Whatever stands at the edge shows its back to a camera outside. The background is then seen from this share of the arena's size.
    const float InsideEdge = 0.91f;

    /// <summary>The camera for the background. Both cameras see the arena's far edge at the same height of the picture.</summary>
    public static Camera For(Camera camera, Arena arena, float aspect)
    {
        var ahead = LevelLook(camera);
        float away = arena.Crossing(camera.Position, ahead).Out;
        float degrees = Degrees(camera, away);
        if (degrees <= camera.FieldOfView)
            return camera;
        var wide = camera.Copy();
        wide.FieldOfView = degrees;
        float outside = arena.Scaled(InsideEdge).Crossing(camera.Position, ahead).In;
        if (outside > 0)
            ComeIn(wide, outside, away, ahead);
        var farEdge = camera.Position with { Y = 0 } + away * ahead;
        var (here, there) = (camera.Project(farEdge, aspect), wide.Project(farEdge, aspect));
        wide.Shift += 2 * new Vector2(here.X - there.X, there.Y - here.Y);
        return wide;
    }

    /// <summary>The part of the picture's height that somebody takes who stands at the arena's far edge, in the background.</summary>
    public static float SizeAtEdge(Camera camera, Arena arena, float height)
    {
        float away = arena.Crossing(camera.Position, LevelLook(camera)).Out;
        return height / ViewAngle.HeightAt(away, Degrees(camera, away));
    }

    static Vector3 LevelLook(Camera camera) => Vector3.Normalize(Vector3.Cross(camera.Right, Vector3.UnitY));

    static float Degrees(Camera camera, float away) =>
        MathF.Max(camera.FieldOfView, float.Lerp(camera.FieldOfView, LeastDegrees, Math.Clamp(away / OwnLensDistance - 1, 0, 1)));

    // Height, haze and depth change along, so that the arena still meets its surroundings where it did.
    /// <param name="inwards">How far the camera moves ahead.</param>
    /// <param name="away">How far the arena's far edge was before.</param>
    static void ComeIn(Camera camera, float inwards, float away, Vector3 ahead)
    {
        float distance = away - inwards;
        float depth = (1 - camera.Near / away) * camera.Far / (camera.Far - camera.Near);
        camera.Near = (1 - depth) * camera.Far / (camera.Far / distance - depth);
        camera.Position = (camera.Position + inwards * ahead) with { Y = camera.Position.Y * distance / away };
        camera.BlurBeyond = MathF.Max(camera.Near, camera.BlurBeyond - inwards);
        camera.Haze *= away / distance;
    }
}
