using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring;

/// <summary>Where a camera stands and what it looks at.</summary>
/// <param name="NearestPerson">People who stand nearer to it are left out of the picture.</param>
/// <param name="BlurBeyond">What is farther away is out of focus; zero keeps all sharp.</param>
readonly record struct CameraPose(Vector3 Position, Vector3 Target, float NearestPerson = 0, float BlurBeyond = 0)
{
    static readonly Vector3 acrossPitch = new(-1, 1, 1);
    static readonly Vector3 alongPitch = new(1, 1, -1);

    /// <summary>The same view from the other side of the pitch.</summary>
    public CameraPose OtherSide => this with { Position = Position * acrossPitch, Target = Target * acrossPitch };

    /// <summary>The same view of the other end of the pitch.</summary>
    public CameraPose OtherEnd => this with { Position = Position * alongPitch, Target = Target * alongPitch };

    public void Aim(Camera eye, float fov)
    {
        eye.Position = Position;
        eye.FieldOfView = fov;
        eye.NearestPerson = NearestPerson;
        eye.BlurBeyond = BlurBeyond;
        eye.LookAt(Target);
    }
}
