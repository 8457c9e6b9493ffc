using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Who and what is in a picture.</summary>
static class Visibility
{
    /// <summary>How far a person and what he holds may reach from his hips, in world units.</summary>
    public const float PersonReach = 16;

    const float ThingReach = 1;

    public static bool IsSeen(in Shot shot, Figure figure, out float distance)
    {
        var hips = figure.Joint(Bone.Pelvis);
        distance = Vector3.Distance(hips, shot.Lens.Eye);
        return figure.Visible && !IsLeftOut(shot, figure) && shot.Lens.Sees(hips, PersonReach);
    }

    public static bool IsSeen(in Shot shot, Prop prop, out float distance)
    {
        var place = prop.Place.Translation;
        distance = Vector3.Distance(place, shot.Lens.Eye);
        return prop.Visible && !IsLeftOut(shot, prop) && shot.Lens.Sees(place, ThingReach);
    }

    /// <summary>Whether the camera looks past somebody who stands in its way. He then casts no shadow into the picture either.</summary>
    public static bool IsLeftOut(in Shot shot, Figure figure) => shot.Presence.Of(shot.Camera, figure) == Presence.Shares.None;

    // A stump hides less than a man does, so it may be nearer.
    public static bool IsLeftOut(in Shot shot, Prop prop) =>
        !prop.IsAlwaysSeen && Vector3.Distance(prop.Place.Translation, shot.Lens.Eye) < shot.Camera.NearestPerson / 2;
}
