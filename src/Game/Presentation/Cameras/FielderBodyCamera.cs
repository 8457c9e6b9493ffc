using System.Numerics;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>A short view over a fielder's shoulder. It comes at most once a ball, and covers whatever view is on.</summary>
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

    const float ViewSeconds = 1.5f;
    const float SlowMotion = 0.3f;

    // Relative to the fielder. From behind, the camera looks over the shoulder of his throwing arm, so that his head doesn't cover the
    // ball. A position that isn't listed leaves the camera where it was.
    static readonly Dictionary<CamPosition, Place> places = new()
    {
        [CamPosition.front_close] = new(new(9, 15, 27), Turn.By(9, 200)),
        [CamPosition.back_close] = new(new(6, 10, -30), Turn.By(-2, 0)),
        [CamPosition.back_long] = new(new(6, 10, -40), Turn.By(-2, 0)),
    };

    SceneObject man = null!;
    Vector3 offset;
    Place place = places[CamPosition.back_close];

    // From its first view during a ball until the next ball.
    bool isCamActive;
    bool hasSlowed;

    /// <summary>Allows one more view, for the next ball.</summary>
    public void Ready() => isCamActive = false;

    /// <param name="facing">Where he is turning to. The camera looks there at once and doesn't turn with him.</param>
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
        After(ViewSeconds, () => Enable(false));
    }

    protected override void OnLateStep() => Position = man.Position + offset;

    // Only a view that has slowed the time down may set it back: whatever comes next may have a speed of its own.
    protected override void OnSwitchedOff()
    {
        if (hasSlowed)
        {
            Time.Scale = GameData.DEFAULT_TIME_SCALE;
            hasSlowed = false;
        }
    }
}
