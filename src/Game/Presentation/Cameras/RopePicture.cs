using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A four, from beyond the rope: the ball runs towards us, and behind it one sees who throws himself after it in vain. A long lens brings the
/// two together.
/// </summary>
sealed class RopePicture
{
    // How far beyond the rope it is, against how far before it the man is: so much larger than he everything is at the rope.
    const float Beyond = 2.4f;
    const float Nearest = 420;
    const float Farthest = 640;

    // It lies low: rope and ball are just above the foot of the picture, and he towers before the stands.
    const float Highest = 6;
    const float RopeBelow = 2.8f;

    // Degrees from the look straight into the field, and how finely it looks for its place.
    const float MostAside = 65;
    const int Looks = 10;

    // So far beside him the ball is seen as it crosses the rope: there his hand goes.
    const float Apart = 30;

    // What is seen beside his hands and feet, and beside the ball as long as he is large with it.
    const float Fingers = 3;
    const float BesideBall = 3;
    const float FarthestBall = 40;
    const float Aspect = 16 / 9f;

    // What is seen below him, where the score lies, above him, and at least.
    const float Foot = 4;
    const float Headroom = 5;
    const float Least = 20;

    // So much of what lies beyond the rope is still seen.
    const float Margin = 45;

    static readonly Bone[] ends = [Bone.Head, Bone.LeftHand, Bone.RightHand, Bone.LeftToes, Bone.RightToes];

    readonly Vector3 eye;

    /// <param name="man">Where he is.</param>
    /// <param name="ball">Where it is as the picture begins.</param>
    /// <param name="crossing">Where it runs over the rope.</param>
    public RopePicture(Vector3 man, Vector3 ball, Vector3 crossing)
    {
        float outwards = Turn.YawOf(Boundary.OutwardsFrom(crossing));
        float away = Math.Clamp(Beyond * Vector3.Distance(crossing, man), Nearest, Farthest);
        float apart = MathF.CopySign(Apart, Beside(crossing + away * Vector3.Normalize(crossing - man), man, ball));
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

        Vector3 From(float yaw) => crossing + away * Turn.Ahead(outwards + yaw);
    }

    /// <summary>How far from the camera nothing is seen yet.</summary>
    public float Outside(Vector3 man) => MathF.Max(Standpoint.Outside(eye, man) - Margin, 0);

    /// <summary>He and the ball.</summary>
    public Framing Of(Actor body, Vector3 ball)
    {
        var man = body.Joint(Bone.Pelvis) with { Y = 0 };
        var (left, right, top) = (0f, 0f, 0f);
        foreach (var end in ends)
        {
            var place = body.Joint(end);
            Include(Beside(eye, man, place), Fingers);
            top = MathF.Max(top, place.Y);
        }
        Include(Math.Clamp(Beside(eye, man, ball), -FarthestBall, FarthestBall), BesideBall);
        float height = MathF.Max(MathF.Max(top + Headroom + Foot, (right - left) / Aspect), Least);
        var middle = man + (left + right) / 2 * Sight.RightOf(Vector3.Normalize((eye - man) with { Y = 0 }));
        return new(eye, middle with { Y = height / 2 - Foot }, height);

        void Include(float across, float room) => (left, right) = (MathF.Min(left, across - room), MathF.Max(right, across + room));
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
