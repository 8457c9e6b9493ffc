using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>A stump or a bail. It stands in its place, leans, or flies off and comes to rest on the grass.</summary>
sealed class WicketPiece : Component
{
    // The part of its speed that a piece keeps when it hits the ground, upwards and along the ground.
    const float Bounce = 0.35f;
    const float Friction = 0.6f;

    // A piece on the ground that is slower than this lies down.
    const float RestSpeed = 12;

    // A stump leans over the faster the more is still to go: by this many times that angle in a second.
    const float LeanSpeed = 14;

    Place home;
    Place drawn;
    Vector3 velocity;
    Vector3 spin;
    Quaternion lean = Quaternion.Identity;
    bool isLoose;

    /// <summary>The length of a stump, which stands upright, or of a bail, which lies along x.</summary>
    public float Length { get; set; }

    public bool IsBail { get; set; }

    /// <summary>The visible piece. There is none without a window. A stump's model has its foot at the origin.</summary>
    public Prop? Prop { get; set; }

    public (Vector3 One, Vector3 Other) Ends => EndsAt(Object.Place);

    public (Vector3 One, Vector3 Other) DrawnEnds => EndsAt(drawn);

    Vector3 Axis => IsBail ? Vector3.UnitX : Vector3.UnitY;

    public void Stand()
    {
        isLoose = false;
        lean = Quaternion.Identity;
        Object.Place = home;
    }

    /// <summary>Makes a stump lean by this many degrees about an axis.</summary>
    public void Lean(Vector3 axis, float degrees) => lean = Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);

    public void FlyOff(Vector3 startVelocity, Vector3 degreesPerSecond)
    {
        isLoose = true;
        velocity = startVelocity;
        spin = degreesPerSecond * (MathF.PI / 180);
    }

    public void Draw(Place place)
    {
        drawn = place;
        var below = Matrix4x4.CreateTranslation(IsBail ? default : new(0, -Length / 2, 0));
        Prop?.Place = below * Matrix4x4.CreateFromQuaternion(place.Rotation) * Matrix4x4.CreateTranslation(place.Position);
    }

    protected override void OnCreate() => home = Object.Place;

    protected override void OnPhysicsStep()
    {
        float step = Time.Step;
        if (isLoose)
            Fly(step);
        else if (lean != Quaternion.Identity)
        {
            // a leaning stump turns about its foot in the ground
            var turn = Quaternion.Slerp(Object.Rotation, lean, MathF.Min(1, LeanSpeed * step));
            var up = new Vector3(0, Length / 2, 0);
            Object.Place = new(home.Position - up + Vector3.Transform(up, turn), turn);
        }
    }

    protected override void OnLateStep()
    {
        if (Prop != null)
            Draw(Object.Place);
    }

    protected override void OnSwitchedOn() => Show(true);

    protected override void OnSwitchedOff() => Show(false);

    (Vector3, Vector3) EndsAt(Place place)
    {
        var half = Vector3.Transform(Axis * (Length / 2), place.Rotation);
        return (place.Position - half, place.Position + half);
    }

    void Show(bool show)
    {
        if (Prop != null)
            Prop.Visible = show;
    }

    void Fly(float step)
    {
        velocity += Host.Physics.Gravity * step;
        Object.Position += velocity * step;
        if (spin.LengthSquared() > 1e-4f)
            Object.Rotation = Quaternion.Normalize(
                Quaternion.CreateFromAxisAngle(Vector3.Normalize(spin), spin.Length() * step) * Object.Rotation
            );

        const float thickness = 0.2f;
        var (one, other) = Ends;
        float low = MathF.Min(one.Y, other.Y) - thickness;
        if (low >= 0)
            return;
        Object.Position -= new Vector3(0, low, 0);
        if (velocity.Y < 0)
            velocity = new Vector3(velocity.X * Friction, -velocity.Y * Bounce, velocity.Z * Friction);
        spin *= Friction;
        if (velocity.Length() < RestSpeed)
            LieDown(other - one, step);
    }

    void LieDown(Vector3 lengthwise, float step)
    {
        const float radiansPerSecond = 9;
        var flat = lengthwise with { Y = 0 };
        var axis = Vector3.Cross(lengthwise, flat.LengthSquared() < 0.01f ? Vector3.UnitZ : flat);
        float steep = MathF.Asin(Math.Clamp(MathF.Abs(lengthwise.Y) / Length, 0, 1));
        if (steep < 0.02f)
            isLoose = false;
        else
            Object.Rotation = Quaternion.Normalize(
                Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Min(steep, radiansPerSecond * step)) * Object.Rotation
            );
    }
}
