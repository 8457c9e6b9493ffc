using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws people and things into the shadow map: only how far each is away from the key light.</summary>
sealed class ShadowMapPainter(GpuStore store)
{
    // How far a person's shadow may reach beyond the place where he stands, in world units.
    const float ShadowReach = 16;

    // Somebody at the edge of a circle may cast his shadow out of it, so he is drawn for the larger circle, too.
    const float ShadowAcrossEdge = 20;

    // The map is a square around the circle. Its corners are this many times as far from the middle as its sides.
    const float Corners = 1.5f;

    const float LongestShadow = 30;

    readonly RigidPalette rigid = new();

    /// <summary>
    /// A circle on the ground around what matters in the picture: the nearest person or thing, and everything that isn't much farther away.
    /// </summary>
    /// <param name="muchFarther">How many times as far away as the nearest.</param>
    /// <param name="mostReach">The largest radius of the circle.</param>
    public static (Vector3 Middle, float Reach) Gathering(in Shot shot, float muchFarther, float mostReach)
    {
        float nearest = float.MaxValue;
        foreach (var figure in shot.View.Figures)
            if (Visibility.IsSeen(shot, figure, out float distance))
                nearest = Math.Min(nearest, distance);
        foreach (var prop in shot.View.Props)
            if (Visibility.IsSeen(shot, prop, out float distance))
                nearest = Math.Min(nearest, distance);
        if (nearest == float.MaxValue)
            return (Vector3.Zero, mostReach);

        Vector3 low = new(float.MaxValue);
        Vector3 high = new(float.MinValue);
        foreach (var figure in shot.View.Figures)
            if (Visibility.IsSeen(shot, figure, out float distance) && distance <= nearest * muchFarther)
                Include(figure.Joint(Bone.Pelvis));
        foreach (var prop in shot.View.Props)
            if (Visibility.IsSeen(shot, prop, out float distance) && distance <= nearest * muchFarther)
                Include(prop.Place.Translation);
        var half = (high - low) / 2;
        var middle = (low + half) with { Y = MathF.Max(low.Y - Visibility.PersonReach, 0) };
        return (middle, Math.Min(Math.Max(half.X, half.Z) + ShadowReach, mostReach));

        void Include(Vector3 place)
        {
            low = Vector3.Min(low, place);
            high = Vector3.Max(high, place);
        }
    }

    /// <param name="circle">Only what casts a shadow into this circle on the ground is drawn.</param>
    /// <param name="done">What stands well inside this circle has been drawn already.</param>
    public void Draw(in Shot shot, (Vector3 Middle, float Reach) circle, (Vector3 Middle, float Reach) done = default)
    {
        shot.Shaders.Depth.Use();
        foreach (var figure in shot.View.Figures)
        {
            var hips = figure.Joint(Bone.Pelvis);
            if (!figure.Visible || Vector3.Distance(hips, circle.Middle) > circle.Reach * Corners + LongestShadow || IsDone(hips))
                continue;
            if (!store.HasPicturesOf(figure.Body) || Visibility.IsLeftOut(shot, figure) || !ShadesPicture(shot, hips))
                continue;
            shot.Shaders.Depth.Set("palette", figure.Palette);
            store.Mesh(figure.Body.Levels[^1]).Draw();
            if (figure.Held is { } held)
                store.Mesh(held.Levels[^1]).Draw();
        }
        foreach (var prop in shot.View.Props)
        {
            var place = prop.Place.Translation;
            if (!prop.Visible || Vector3.Distance(place, circle.Middle) > circle.Reach * Corners || IsDone(place))
                continue;
            if (Visibility.IsLeftOut(shot, prop))
                continue;
            shot.Shaders.Depth.Set("palette", rigid.At(prop.Place));
            store.Mesh(prop.Body.Levels[^1]).Draw();
        }

        bool IsDone(Vector3 place) => Vector3.Distance(place, done.Middle) < done.Reach - ShadowAcrossEdge;
    }

    // A person and his shadow on the ground lie in a ball around the middle between them.
    static bool ShadesPicture(in Shot shot, Vector3 hips)
    {
        var key = shot.View.Light.Key;
        var halfWayDown = key * (hips.Y / MathF.Max(key.Y, 0.05f) / 2);
        float radius = halfWayDown.Length() + Visibility.PersonReach / MathF.Max(key.Y, 0.3f);
        return shot.Lens.Sees(hips - halfWayDown, radius);
    }
}
