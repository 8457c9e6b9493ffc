using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A four, from beyond the rope: the ball runs towards us and over it, and behind the ball one sees who has chased it in vain. The camera
/// stands still, and a long lens brings the two together.
/// </summary>
sealed class RopePicture
{
    // How far beyond the rope it is, against how far before it the man is: so much larger than he everything is at the rope.
    const float Beyond = 2.4f;
    const float Nearest = 420;
    const float Farthest = 640;

    // It lies low: he towers before the stands, and the grass between him and the rope is a narrow strip.
    const float Highest = 6;

    // Degrees from the look straight into the field, and how finely it looks for its place.
    const float MostAside = 65;
    const int Looks = 10;

    // So far beside him the ball is seen as it crosses the rope. One that comes from farther aside than this runs past before him.
    const float Apart = 12;
    const float Past = 32;

    // What is seen beside him and beside the ball. Until it is near, the picture opens for both, as far as he is still large in it.
    const float Hand = 10;
    const float BesideBall = 2.5f;
    const float Widest = 35.5f;
    const float Aspect = 16 / 9f;

    // So far to the right of the middle he is at most, as a part of the width: the map has that corner.
    const float BesideMap = 0.26f;

    // How far below his feet the rope is seen, what is seen below that, where the score lies, and how much there is above his head.
    const float RopeBelow = 4.5f;
    const float Foot = 2;
    const float Headroom = 3.5f;

    // So much of what lies beyond the rope is still seen.
    const float Margin = 45;

    readonly Vector3 eye;
    readonly float ropeBelow;

    /// <param name="man">Where he stands.</param>
    /// <param name="ball">Where it is as the picture begins.</param>
    /// <param name="crossing">Where it runs over the rope.</param>
    public RopePicture(Vector3 man, Vector3 ball, Vector3 crossing)
    {
        float outwards = Turn.YawOf(Boundary.OutwardsFrom(crossing));
        float away = Math.Clamp(Beyond * Vector3.Distance(crossing, man), Nearest, Farthest);
        float from = Beside(crossing + away * Vector3.Normalize(crossing - man), man, ball);
        float apart = MathF.Abs(from) > Past ? -MathF.CopySign(Apart, from) : MathF.CopySign(Apart, from);
        var (least, most) = (-MostAside, MostAside);
        for (int i = 0; i < Looks; i++)
        {
            float yaw = (least + most) / 2;
            // From farther round the ball moves to the other side of him.
            if (Beside(From(yaw), man, crossing) > apart)
                most = yaw;
            else
                least = yaw;
        }
        eye = From((least + most) / 2);
        float lower = Vector3.Distance(eye, man) / Vector3.Distance(eye, crossing) - 1;
        eye.Y = MathF.Min(RopeBelow / lower, Highest);
        ropeBelow = eye.Y * lower;

        Vector3 From(float yaw) => crossing + away * Turn.Ahead(outwards + yaw);
    }

    /// <summary>How far from the camera nothing is seen yet.</summary>
    public float Outside(Vector3 man) => MathF.Max(Standpoint.Outside(eye, man) - Margin, 0);

    /// <param name="head">How high he has his head.</param>
    /// <param name="from">Where the ball comes into the picture.</param>
    /// <param name="to">Where it runs to.</param>
    public Framing Of(Vector3 man, float head, Vector3 from, Vector3 to)
    {
        var (first, last) = (Beside(eye, man, from), Beside(eye, man, to));
        var (left, end) = (MathF.Min(-Hand, MathF.Min(first, last) - BesideBall), MathF.Max(Hand, MathF.Max(first, last) + BesideBall));
        float foot = -ropeBelow - Foot;
        float height = MathF.Max(head + Headroom - foot, MathF.Min((end - left) / Aspect, Widest));
        float room = height * Aspect / 2 - Hand;
        var right = Sight.RightOf(Vector3.Normalize((eye - man) with { Y = 0 }));
        var middle = (man with { Y = 0 }) + Math.Clamp((left + end) / 2, -BesideMap * height * Aspect, room) * right;
        return new(eye, middle with { Y = foot + height / 2 }, height);
    }

    // How far to the right of a man something is seen, where he is.
    static float Beside(Vector3 eye, Vector3 man, Vector3 thing)
    {
        var way = (eye - man) with { Y = 0 };
        float away = way.Length();
        way /= away;
        return Vector3.Dot(thing - man, Sight.RightOf(way)) * away / (away - Vector3.Dot(thing - man, way));
    }
}
