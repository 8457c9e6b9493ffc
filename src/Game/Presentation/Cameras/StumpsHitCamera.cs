using System.Numerics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Close to the stumps, for appeals and broken wickets.</summary>
sealed class StumpsHitCamera : MatchCamera
{
    public static readonly Vector3 DefaultPosition = new(0, 45, -400);

    public static readonly Vector3 BowledFocusPosition = new(13, 8, 20);

    /// <summary>Where it looks at a man, from his feet.</summary>
    public static readonly Vector3 Chest = new(0, 11, 0);

    // Looking here it has the whole man above the score.
    static readonly Vector3 belt = new(0, 8.5f, 0);

    const float FollowSpeed = 6;

    // Of the way to the man.
    const float ClearOfBacks = 0.8f;

    SceneObject? man;
    Vector3 offset;

    public override void Enable(bool enable)
    {
        base.Enable(enable);
        man = null;
        NearestPerson = 0;
    }

    /// <summary>Goes along with a man at a fixed distance, until the camera is switched again. Nobody's back comes between.</summary>
    public void GoAlong(SceneObject with, Vector3 from, float fov)
    {
        man = with;
        offset = from;
        NearestPerson = offset.Length() * ClearOfBacks;
        LookAt(man.Position + offset, man.Position + belt, fov);
    }

    protected override void OnCreate() => Position = DefaultPosition;

    protected override void OnLateStep()
    {
        if (man != null)
            LookAt(Vector3.Lerp(Position, man.Position + offset, MathF.Min(FollowSpeed * Time.Delta, 1)), man.Position + belt, FieldOfView);
    }
}
