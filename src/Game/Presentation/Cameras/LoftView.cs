using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A high ball flies off, and he who has hit it looks after it. The camera is near before him, from the thighs up to his bat, and the ball
/// rises over it. For a player it lies in the grass beside him, from where one sees both.
/// </summary>
sealed class LoftView(MatchCamera camera, ScreensAround screens)
{
    // The map lies over the upper right corner. Only for a good look at his chest does his bat or the ball come there.
    const float Covered = 0.35f;

    // A hand that is so far beside it hides nothing of his face, and what each unit less is worth.
    const float FreeEnough = 4;
    const float ForFace = 0.5f;
    const float EyesOverJoint = 1.2f;

    // What a screen with the score costs that is seen behind him, and how far the picture reaches to his sides.
    const float ForScreen = 3;
    const float Wide = 17;

    // His face is seen from more or less beside the ball's way, so many degrees. The first is the best.
    const float ForAside = 0.012f;
    static readonly float[] asides = [34, 20, 48];

    static readonly Place before = new(Away: 52, High: 9, Aside: asides[0], Lens: 18.2f, ManAside: 2.5f, Below: 3.6f);
    static readonly Place beside = new(Away: 44, High: 2.5f, Aside: 122, Lens: 40, ManAside: 20, Below: 6);

    Place place;
    Vector3 way;
    float side;

    /// <param name="hit">Where the ball flies.</param>
    /// <param name="man">Who has hit it.</param>
    /// <param name="facing">Where his chest points.</param>
    /// <param name="isBefore">One sees his face, and not where the ball flies.</param>
    public void Begin(Vector3 hit, Actor man, Vector3 facing, bool isBefore)
    {
        float best = float.MinValue;
        foreach (float aside in isBefore ? asides : [beside.Aside])
        foreach (int tried in (ReadOnlySpan<int>)[-1, 1])
        {
            var from = From(hit, tried * aside);
            float good = Vector3.Dot(facing, from) + (isBefore ? ForFace * FreeFace(man, from) - Faults(from, aside) : 0);
            good += tried > 0 == isBefore ? Covered : 0;
            if (good > best)
                (place, side, way, best) = (isBefore ? before : beside, tried, from, good);
        }

        float Faults(Vector3 from, float aside) =>
            ForAside * MathF.Abs(aside - before.Aside)
            + ForScreen * screens.PartBehind(man.Joint(Bone.Pelvis) with { Y = 0 }, from, before.Away, Wide);
    }

    public void Follow(Vector3 man)
    {
        camera.FieldOfView = place.Lens;
        camera.Position = man + way * place.Away + Vector3.UnitY * place.High;
        camera.Rotation = Turn.By(place.Below - place.Lens / 2, Turn.YawOf(-way) + side * place.ManAside);
    }

    // How far his hands are beside the way from his face to the camera.
    static float FreeFace(Actor man, Vector3 way)
    {
        var face = man.Joint(Bone.Head) + EyesOverJoint * Vector3.UnitY;
        return MathF.Min(Beside(man.Joint(Bone.LeftHand) - face), Beside(man.Joint(Bone.RightHand) - face));

        float Beside(Vector3 hand) =>
            Vector3.Dot(hand, way) is var ahead and > 0 ? MathF.Min((hand - ahead * way).Length(), FreeEnough) : FreeEnough;
    }

    // From him to the camera, so many degrees beside the ball's way. With more than none, the ball flies to the right.
    static Vector3 From(Vector3 hit, float aside) => Vector3.Transform(Vector3.Normalize(hit with { Y = 0 }), Turn.Yaw(aside));

    /// <summary>Where the camera is, and what it sees.</summary>
    /// <param name="Away">How far from him.</param>
    /// <param name="High">How high over the grass.</param>
    /// <param name="Aside">Degrees beside the ball's way.</param>
    /// <param name="Lens">Degrees from the picture's foot to its top.</param>
    /// <param name="ManAside">Degrees from its middle to him.</param>
    /// <param name="Below">Degrees below the horizon at which it begins.</param>
    readonly record struct Place(float Away, float High, float Aside, float Lens, float ManAside, float Below);
}
