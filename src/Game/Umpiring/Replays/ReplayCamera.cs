using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>The camera of the replays: holds a pose, or pans and zooms after the ball from where it stands.</summary>
sealed class ReplayCamera(Camera eye)
{
    // Squared: from here on the lens is at its longest.
    const float MAX_DISTANCE = 200000;

    const float MinFov = 5;
    const float MaxFov = 20;
    const float FollowSpeed = 5;

    // What it follows may be so far beside the middle to keep its companion in the picture, who may be nearer to the edge. Both are parts
    // of half the width.
    const float Aside = 0.5f;
    const float NearEdge = 0.72f;
    const float Aspect = 16 / 9f;

    // How much closer it comes once its companion is lost.
    const float Alone = 2;

    // Degrees above the horizon up to which there are stands. A higher ball pulls the lens open, so that they stay at the foot of the
    // picture.
    const float Stands = 3.5f;
    const float Foot = 0.22f;
    const float Headroom = 0.3f;
    const float WidestFov = 55;

    // A low ball runs near the foot, under the people who go for it and the crowd.
    const float Below = 0.2f;

    // Whoever holds the ball, or lets it go over his head, is seen down to his feet.
    const float Feet = 0.29f;

    // How fast the lens closes in, of the whole way a second.
    const float ZoomSpeed = 2.5f;

    // A ball that is just hit, or goes by close to the camera, is quicker than the pan: it gets no farther from the middle than this part
    // of the lens.
    const float Edge = 0.36f;

    float zoom = 1;

    public Camera Eye => eye;

    /// <summary>How many times as large as usual what it follows is to be; it gets there smoothly.</summary>
    public float Closeness { get; set; } = 1;

    /// <summary>The lens for what is near, and for what is at the rope.</summary>
    public (float Near, float Far) Fov { get; set; } = (MaxFov, MinFov);

    /// <summary>Somebody who stays in the picture beside what it follows, for as long as the lens has room for both.</summary>
    public Vector3? Companion { get; set; }

    public void FocusTarget(CameraPose pose, float fov)
    {
        zoom = 1;
        Closeness = 1;
        Fov = (MaxFov, MinFov);
        Companion = null;
        pose.Aim(Eye, fov);
    }

    public void FocusTarget(Vector3 target, float seconds)
    {
        var way = target - Eye.Position;
        var (aside, hasBoth) = TowardsCompanion(way);
        zoom += ((hasBoth ? Closeness : Closeness * Alone) - zoom) * MathF.Min(seconds * ZoomSpeed, 1);
        float usual = float.Lerp(Fov.Near, Fov.Far, MathF.Min(way.LengthSquared() / MAX_DISTANCE, 1)) / zoom;
        float height = float.RadiansToDegrees(MathF.Atan2(way.Y, (way with { Y = 0 }).Length()));
        Eye.FieldOfView = Math.Clamp((height - Stands) / (Foot + Headroom), usual, WidestFov);
        float ground = float.RadiansToDegrees(MathF.Atan2(-Eye.Position.Y, (way with { Y = 0 }).Length()));
        float low = MathF.Min(height + Below * Eye.FieldOfView, ground + Feet * Eye.FieldOfView);
        float middle = MathF.Max(low, height - Headroom * Eye.FieldOfView);
        var wanted = Vector3.Transform(Vector3.UnitZ, Turn.By(-middle, Turn.YawOf(way) + aside));
        float behind = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(Eye.Forward, wanted), -1, 1)));
        float mostBehind = Edge * Eye.FieldOfView - MathF.Abs(height - middle);
        float least = behind > 0 ? 1 - mostBehind / behind : 0;
        var turned = Quaternion.Slerp(Eye.Rotation, Turn.Towards(wanted), Math.Clamp(MathF.Max(seconds * FollowSpeed, least), 0, 1));
        Eye.Rotation = Turn.Towards(Vector3.Transform(Vector3.UnitZ, turned)); // the horizon stays level
    }

    // How far it turns aside to have both, and whether it has.
    (float Yaw, bool HasBoth) TowardsCompanion(Vector3 way)
    {
        if (Companion is not { } companion)
            return (0, true);
        float half = Eye.FieldOfView * Aspect / 2;
        float apart = Turn.Between(way, companion - Eye.Position);
        float needed = MathF.Abs(apart) - NearEdge * half;
        // When he gets lost all the same, it lets him go bit by bit.
        float kept = Math.Clamp(2 - needed / (Aside * half), 0, 1);
        return (MathF.Sign(apart) * Math.Clamp(needed, 0, Aside * half) * kept, kept > 0);
    }
}
