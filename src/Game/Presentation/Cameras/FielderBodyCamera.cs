using System.Numerics;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>A short shot from beside a fielder, laid over whatever view is on: once a ball at most.</summary>
sealed class FielderBodyCamera : MatchCamera
{
    public enum CamPosition
    {
        front_close,
        back_close,
        front_long,
        back_long,
        top,
        bottom,
    }

    const float Seconds = 1.5f;
    const float SlowMotion = 0.3f;

    // As the fielder sees them. The other positions leave the camera where it was.
    static readonly Dictionary<CamPosition, Place> places = new()
    {
        [CamPosition.front_close] = new(new(9, 15, 27), Turn.By(9, 200)),
        [CamPosition.back_close] = new(new(-2.5f, 10, -30), Turn.By(-2, 0)),
        [CamPosition.back_long] = new(new(-2.5f, 10, -40), Turn.By(-2, 0)),
    };

    SceneObject man = null!;
    Vector3 offset;
    Place place = places[CamPosition.back_close];
    bool isCamActive;
    bool hasSlowed;

    /// <summary>A new ball may have a shot of its own.</summary>
    public void Ready() => isCamActive = false;

    /// <param name="facing">What he is turning to: the camera is there already, and doesn't swing round with him.</param>
    public void SetPosition(SceneObject fielder, Vector3 facing, CamPosition camPos, float fov, bool isSlowMotion = false)
    {
        if (isCamActive)
            return;
        isCamActive = true;
        hasSlowed = isSlowMotion;
        place = places.GetValueOrDefault(camPos, place);
        if (isSlowMotion)
            Time.Scale = SlowMotion;
        var turn = Turn.Yaw(Turn.YawOf(facing - fielder.Position));
        man = fielder;
        offset = Vector3.Transform(place.Position, turn);
        (Position, Rotation, FieldOfView) = (man.Position + offset, turn * place.Rotation, fov);
        Enable(true);
        After(Seconds, () => Enable(false));
    }

    protected override void OnLateStep() => Position = man.Position + offset;

    // It gives back only what it has taken, and at once: whatever follows may have a speed of its own.
    protected override void OnSwitchedOff()
    {
        if (hasSlowed)
        {
            Time.Scale = GameData.DEFAULT_TIME_SCALE;
            hasSlowed = false;
        }
    }
}
