using System.Numerics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>A close view of the stumps, for appeals and broken wickets, and of a batsman who has hit a boundary.</summary>
sealed class StumpsHitCamera : MatchCamera
{
    public static readonly Vector3 DefaultPosition = new(0, 45, -400);

    public static readonly Vector3 BowledFocusPosition = new(0, 20, 0);

    /// <summary>The point at which the camera looks when it shows a man, from his feet.</summary>
    public static readonly Vector3 Chest = new(0, 11, 0);

    // How fast the camera keeps up with a running man, as a rate per second.
    const float FollowRate = 6;

    SceneObject? man;
    Vector3 offset;

    public override void Enable(bool enable)
    {
        base.Enable(enable);
        man = null;
    }

    /// <summary>Looks at a man and goes along with him, until the camera is switched again.</summary>
    /// <param name="place">Where the camera stands, from his feet.</param>
    public void GoAlong(SceneObject person, Vector3 place, float fov)
    {
        (man, offset) = (person, place);
        LookAt(man.Position + offset, man.Position + Chest, fov);
    }

    protected override void OnCreate() => Position = DefaultPosition;

    protected override void OnLateStep()
    {
        if (man == null)
            return;
        float part = MathF.Min(FollowRate * Time.Delta, 1);
        LookAt(Vector3.Lerp(Position, man.Position + offset, part), man.Position + Chest, FieldOfView);
    }
}
