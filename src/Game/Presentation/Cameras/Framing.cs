using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What the view of a delivery shows, or a change of it. All sizes between two of them are seen on the way from one to the other.</summary>
/// <param name="From">Where it stands.</param>
/// <param name="Target">Where it looks.</param>
/// <param name="Height">How much fits into the picture there, from its foot to its top.</param>
readonly record struct Framing(Vector3 From, Vector3 Target, float Height)
{
    // A high ball has so much of the picture's height above it: there it says when to play.
    const float AboveBall = 0.13f;

    /// <summary>How wide the lens is, in degrees.</summary>
    public float Fov => 2 * float.RadiansToDegrees(MathF.Atan(Height / 2 / Vector3.Distance(From, Target)));

    /// <summary>Where a point appears to an eye that looks along the pitch: from the picture's middle to the right and up, in its heights.</summary>
    public Vector2 Seen(Vector3 point)
    {
        float nearer = (Target.Z - From.Z) / (point.Z - From.Z);
        return (From + nearer * (point - From) - Target).AsVector2() / Height;
    }

    /// <summary>The same picture, opened upwards just so far that a high ball is in it: its foot and the people on it stay where they are.</summary>
    public Framing OpenedUpTo(Vector3 ball)
    {
        float more = MathF.Max(Seen(ball).Y + AboveBall - 0.5f, 0) * Height;
        return this with { Target = Target with { Y = Target.Y + more / 2 }, Height = Height + more };
    }

    /// <summary>The same picture somewhere else.</summary>
    public Framing Moved(Vector3 way) => this with { From = From + way, Target = Target + way };

    /// <summary>The same from the other side of the pitch.</summary>
    public Framing Mirrored => this with { From = From with { X = -From.X }, Target = Target with { X = -Target.X } };

    /// <summary>
    /// A part of the way to another. However much nearer that stands, those behind and before the target grow and shrink evenly.
    /// </summary>
    public Framing Towards(Framing other, float part)
    {
        var (here, there) = (From - Target, other.From - other.Target);
        float near = float.Lerp(1 / here.Length(), 1 / there.Length(), part);
        var target = Vector3.Lerp(Target, other.Target, part);
        var way = Vector3.Normalize(Vector3.Lerp(Vector3.Normalize(here), Vector3.Normalize(there), part));
        return new(target + way / near, target, float.Lerp(Height, other.Height, part));
    }

    public static Framing operator +(Framing one, Framing other) =>
        new(one.From + other.From, one.Target + other.Target, one.Height + other.Height);

    public static Framing operator -(Framing one, Framing other) => one + other * -1;

    public static Framing operator *(Framing one, float part) => new(one.From * part, one.Target * part, one.Height * part);
}
