using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Drawing;

/// <summary>The eye through which a frame is seen.</summary>
public sealed class Camera
{
    public Vector3 Position { get; set; }

    /// <summary>Turns the eye: at none it looks along +z.</summary>
    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    /// <summary>How much it sees from bottom to top, in degrees.</summary>
    public float FieldOfView { get; set; } = 40;

    /// <summary>
    /// Moves the picture without turning the eye, so that upright lines stay upright: 1 is half its width to the right, or half its height
    /// up.
    /// </summary>
    public Vector2 Shift { get; set; }

    /// <summary>How much of the air's haze it sees, from 0 to 1.</summary>
    public float Haze { get; set; } = 1;

    /// <summary>
    /// Things are drawn from half this distance on: the matrix is made for depths from 0 to 1, and OpenGL has them from −1 to 1.
    /// </summary>
    public float Near { get; set; } = 3;
    public float Far { get; set; } = 6000;

    /// <summary>
    /// People who are nearer are left out of the picture, so that nobody's back hides what the camera looks at. Things are left out up to
    /// half this distance.
    /// </summary>
    public float NearestPerson { get; set; }

    /// <summary>Everything farther away than this is out of focus. Zero keeps all sharp.</summary>
    public float BlurBeyond { get; set; }

    /// <summary>How soft the out-of-focus part is: the size of a blurred point as a share of the picture's width.</summary>
    public float Blur { get; set; } = 0.0045f;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>Turns the eye towards a point, with the head up.</summary>
    public void LookAt(Vector3 target) => Rotation = Turn.Towards(target - Position);

    /// <summary>Where a look in this direction meets the ground; far away when it points at the sky.</summary>
    public Vector3 GroundAlong(Vector3 direction) => (Position + direction * (Position.Y / MathF.Max(-direction.Y, 0.001f))) with { Y = 0 };

    public Camera Copy() => (Camera)MemberwiseClone();

    /// <summary>From the world to clip space for a picture of this width by height. Left-handed, as the world is.</summary>
    public Matrix4x4 ViewProjection(float aspect) =>
        Matrix4x4.CreateLookToLeftHanded(Position, Forward, Up)
        * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * MathF.PI / 180, aspect, Near, Far)
        * Matrix4x4.CreateTranslation(Shift.X, Shift.Y, 0);

    /// <summary>Where a point appears: x from 0 (left) to 1, y from 0 (top) to 1, and its distance, negative behind the eye.</summary>
    public Vector3 Project(Vector3 point, float aspect)
    {
        var clip = Vector4.Transform(point, ViewProjection(aspect));
        return new Vector3(0.5f + 0.5f * clip.X / clip.W, 0.5f - 0.5f * clip.Y / clip.W, clip.W);
    }
}
