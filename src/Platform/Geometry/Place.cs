using System.Numerics;

namespace Zorvanta.Platform.Geometry;

/// <summary>Where something is and which way it is turned.</summary>
public readonly record struct Place(Vector3 Position, Quaternion Rotation)
{
    public static readonly Place Origin = new(Vector3.Zero, Quaternion.Identity);

    /// <summary>Multiplies a point to bring it to the other side of the z axis.</summary>
    public static readonly Vector3 Mirror = new(-1, 1, 1);

    public Place(float x, float y, float z, float yaw = 0)
        : this(new Vector3(x, y, z), Turn.Yaw(yaw)) { }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Place Mirrored => new(Position * Mirror, new(Rotation.X, -Rotation.Y, -Rotation.Z, Rotation.W));

    public Matrix4x4 Matrix => Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(Position);

    // A record's own text names all its properties, and `Mirrored` has a `Mirrored` for ever.
    public override string ToString() => $"{Position} turned {Rotation}";

    /// <summary>Turns a place as seen from here into one in the world.</summary>
    public Vector3 Carry(Vector3 point) => Position + Vector3.Transform(point, Rotation);

    /// <inheritdoc cref="Carry(Vector3)"/>
    public Place Carry(Place place) => new(Carry(place.Position), Rotation * place.Rotation);
}
