using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// One of the cameras of a match. The player sees through it while its object is on; the camera manager keeps that to one at a time.
/// </summary>
abstract class MatchCamera : Component
{
    // Things nearer than the distance at which the picture is this high aren't drawn. Depth has few steps for a long lens far away, and a
    // collar would flicker through the shirt below it.
    const float NearestPictureHeight = 1;

    // For a low camera the limit is this many times its height, so that the grass right before it is seen.
    const float NearestForHeight = 2;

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

    /// <summary>People who are nearer are left out of the picture.</summary>
    public float NearestPerson { get; set; }

    /// <summary>Everything farther away is out of focus. Zero keeps all sharp.</summary>
    public float BlurBeyond { get; set; }

    /// <summary>The width of the picture, divided by its height. Without a window, it is that of the canvas.</summary>
    public float Aspect => Host.Ui.Window is { Height: > 0 } window ? window.Width / window.Height : Ui.Width / Ui.Height;

    public virtual void Enable(bool enable) => Object.IsOn = enable;

    public void LookAt(Vector3 position, Vector3 target, float fov)
    {
        Position = position;
        FieldOfView = fov;
        TurnTo(target);
    }

    public void TurnTo(Vector3 target) => Rotation = Turn.Towards(target - Position);

    /// <summary>Turns a part of the way, from 0 to 1, towards a point.</summary>
    public void TurnSlowly(Vector3 target, float part)
    {
        var before = Rotation;
        TurnTo(target);
        Rotation = Quaternion.Slerp(before, Rotation, Math.Clamp(part, 0, 1));
    }

    /// <summary>Shows the player what this camera sees.</summary>
    public virtual void Aim(Camera eye)
    {
        (eye.Position, eye.Rotation, eye.FieldOfView) = (Position, Rotation, FieldOfView);
        float narrow = NearestPictureHeight / ViewAngle.HeightAt(1, FieldOfView);
        eye.Near = MathF.Max(Near, MathF.Min(narrow, NearestForHeight * Position.Y));
        eye.NearestPerson = NearestPerson;
        eye.BlurBeyond = BlurBeyond;
        eye.Shift = default;
        eye.Haze = 1;
    }
}
