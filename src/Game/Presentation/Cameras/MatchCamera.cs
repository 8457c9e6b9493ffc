using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// One of the cameras of a match. It sees for the player while its object is on; the camera manager keeps it to one at a time.
/// </summary>
abstract class MatchCamera : Component
{
    // Nothing is drawn nearer than where the picture is this high. A long lens far away would otherwise not tell a collar from the shirt
    // below it.
    const float LeastHeight = 1;

    // But the grass right before a low eye is seen.
    const float GrassBefore = 2;

    public Vector3 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    public Quaternion Rotation
    {
        get => Object.Rotation;
        set => Object.Rotation = value;
    }

    public float FieldOfView { get; set; } = 40;
    public float Near { get; set; } = 1.5f;

    /// <summary>People who stand nearer are not in the way of this camera.</summary>
    public float NearestPerson { get; set; }

    /// <summary>Everything farther away is out of focus; zero keeps all sharp.</summary>
    public float BlurBeyond { get; set; }

    /// <summary>The picture's width for each unit of its height. Without a window it is as wide as the canvas.</summary>
    public float Aspect => Host.Ui.Window is { Height: > 0 } window ? window.Width / window.Height : Ui.Width / Ui.Height;

    public virtual void Enable(bool enable) => Object.IsOn = enable;

    /// <summary>Moves there and turns towards the target.</summary>
    public void LookAt(Vector3 position, Vector3 target, float fov)
    {
        Position = position;
        FieldOfView = fov;
        TurnTo(target);
    }

    public void TurnTo(Vector3 target) => Rotation = Turn.Towards(target - Position);

    /// <summary>Turns a part of the way towards a point.</summary>
    public void TurnSlowly(Vector3 target, float part)
    {
        var before = Rotation;
        TurnTo(target);
        Rotation = Quaternion.Slerp(before, Rotation, Math.Clamp(part, 0, 1));
    }

    /// <summary>Sees for the player.</summary>
    public virtual void Aim(Camera eye)
    {
        (eye.Position, eye.Rotation, eye.FieldOfView) = (Position, Rotation, FieldOfView);
        float narrow = LeastHeight / (2 * MathF.Tan(float.DegreesToRadians(FieldOfView / 2)));
        eye.Near = MathF.Max(Near, MathF.Min(narrow, GrassBefore * Position.Y));
        eye.NearestPerson = NearestPerson;
        eye.BlurBeyond = BlurBeyond;
        eye.Shift = default;
        eye.Haze = 1;
    }
}
