using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Drawing;

/// <summary>The eye through which a frame is seen.</summary>
public sealed class Camera
{
    // So much of the stands is seen at least behind people, in degrees, and so far from the field's middle they begin at the sides. A field
    // is longer than it is wide.
    const float LeastDistance = 22;
    const float Boards = 615;
    const float Longer = 1.117f;

    // From beyond the rope, its back would lie across the grass like a path.
    const float WithinRope = 560;

    // Before stands that are nearer, a picture shows them as they are; and fully changed from twice as far.
    const float NearStands = 200;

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

    /// <summary>Twice as far away as the nearest thing that is drawn.</summary>
    public float Near { get; set; } = 3;
    public float Far { get; set; } = 6000;

    /// <summary>People who stand nearer are left out of the picture, so that nobody's back hides what the camera looks at.</summary>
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
    public Vector3 GroundAlong(Vector3 way) => (Position + way * (Position.Y / MathF.Max(-way.Y, 0.001f))) with { Y = 0 };

    /// <summary>
    /// The eye for stands and sky behind people, where they are out of focus. A long lens would show a handful of spectators as large as the
    /// players; a wider one shows the whole place behind them. Both see the field's end at the same height.
    /// </summary>
    public Camera ForDistance(float aspect)
    {
        var ahead = Ahead;
        float away = Crossing(Boards, ahead).Out;
        float view = StandsView(away);
        if (view <= FieldOfView)
            return this;
        var wide = (Camera)MemberwiseClone();
        wide.FieldOfView = view;
        var foot = Position with { Y = 0 } + away * ahead;
        float outside = Crossing(WithinRope, ahead).In;
        if (outside > 0)
            wide.ComeIn(outside, away, ahead);
        var (here, there) = (Project(foot, aspect), wide.Project(foot, aspect));
        wide.Shift += 2 * new Vector2(here.X - there.X, there.Y - here.Y);
        return wide;
    }

    /// <summary>The part of the picture's height that somebody in the first row takes, where the stands are out of focus.</summary>
    public float SizeInStands(float tall)
    {
        float away = Crossing(Boards, Ahead).Out;
        return tall / (2 * away * MathF.Tan(StandsView(away) * MathF.PI / 360));
    }

    Vector3 Ahead => Vector3.Normalize(Vector3.Cross(Right, Vector3.UnitY));

    float StandsView(float away) => MathF.Max(FieldOfView, float.Lerp(FieldOfView, LeastDistance, Math.Clamp(away / NearStands - 1, 0, 1)));

    // How far ahead a level look comes into an oval that is so wide, and out of it again.
    (float In, float Out) Crossing(float halfWidth, Vector3 ahead)
    {
        Vector2 place = new(Position.X, Position.Z / Longer);
        Vector2 way = new(ahead.X, ahead.Z / Longer);
        float square = way.LengthSquared();
        float middle = -Vector2.Dot(place, way) / square;
        float half = MathF.Sqrt(MathF.Max(middle * middle - (place.LengthSquared() - halfWidth * halfWidth) / square, 0));
        return (middle - half, middle + half);
    }

    // From outside the field it would see the backs of rope and stands. It comes in so far that field and stands meet where they did, also in depth.
    void ComeIn(float way, float away, Vector3 ahead)
    {
        float left = away - way;
        float depth = (1 - Near / away) * Far / (Far - Near);
        Near = (1 - depth) * Far / (Far / left - depth);
        Position = (Position + way * ahead) with { Y = Position.Y * left / away };
        BlurBeyond = MathF.Max(Near, BlurBeyond - way);
        Haze *= away / left;
    }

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
