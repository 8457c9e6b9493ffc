using System.Numerics;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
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
        [CamPosition.front_close] = new(new(13, 3, 23), Turn.Yaw(180)),
        [CamPosition.back_close] = new(new(-2.5f, 10, -30), Turn.By(-2, 0)),
        [CamPosition.back_long] = new(new(-2.5f, 10, -40), Turn.By(-2, 0)),
    };

    // From before him the camera goes round his throwing arm, and nearer to his face as he looks after the ball.
    static readonly Vector3 besideFace = new(-10, 4, 20);
    const float Chest = 11;
    const float Face = 11;

    // Everything farther away is out of focus.
    const float Depth = 110;
    const float Softness = 0.004f;

    SceneObject man = null!;
    Quaternion turn;
    float shown;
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
        turn = Turn.Yaw(Turn.YawOf(facing - fielder.Position));
        man = fielder;
        shown = 0;
        FieldOfView = fov;
        GoAlong();
        Enable(true);
        After(Seconds, () => Enable(false));
    }

    protected override void OnCreate() => (BlurBeyond, Blur) = (Depth, Softness);

    protected override void OnLateStep()
    {
        shown += Time.Delta;
        GoAlong();
    }

    void GoAlong()
    {
        Position = man.Position + Vector3.Transform(place.Position, turn);
        Rotation = turn * place.Rotation;
        if (place == places[CamPosition.front_close])
            GoRound(Ease.Cross(MathF.Min(shown / Seconds, 1)));
    }

    void GoRound(float part)
    {
        Position = man.Position + Vector3.Transform(Vector3.Lerp(place.Position, besideFace, part), turn);
        TurnTo(man.Position + Vector3.UnitY * float.Lerp(Chest, Face, part));
    }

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
