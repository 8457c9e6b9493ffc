/*
 * Holds a camera's position and target as one value, which can be mirrored to the other side or
 * end of the pitch before Aim applies it to a camera.
 */
using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring;

/// <summary>Where a camera stands and what it looks at.</summary>
readonly record struct CameraPose(Vector3 Position, Vector3 Target)
{
    /// <summary>
    /// Negates X alone: a pose at X 16 goes to X -16, at the same height and Z.
    /// </summary>
    static readonly Vector3 acrossPitch = new(-1, 1, 1);
    static readonly Vector3 alongPitch = new(1, 1, -1);

    public CameraPose OtherSide => new(Position * acrossPitch, Target * acrossPitch);

    public CameraPose OtherEnd => new(Position * alongPitch, Target * alongPitch);

    public void Aim(Camera eye, float fov)
    {
        eye.Position = Position;
        eye.FieldOfView = fov;
        eye.LookAt(Target);
    }
}
