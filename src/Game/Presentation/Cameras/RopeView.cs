using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A four, from beyond the rope: the ball comes towards us over the grass, and behind it he who has thrown himself after it. The camera stands
/// still, and a long lens brings the two together.
/// </summary>
sealed class RopeView(FielderCameraController camera, ChasedPlay play)
{
    // How far beyond the rope it is, against how far before it the man is.
    const float Beyond = 1;
    const float Nearest = 80;
    const float Farthest = 320;
    const float EyeHeight = 2.2f;

    // Degrees from the look straight into the field, and how finely it looks for its place.
    const float MostAside = 65;
    const int Looks = 10;

    // How far his dive still takes him to the side, and so far beside him the ball is seen as it crosses the rope: just out of his reach.
    const float Dive = 20;
    const float OutOfReach = 20;

    // What is seen: from below the grass at his side, where the score lies, to the air over him. The ball has the other half of it.
    const float Foot = -11;
    const float Height = 28;
    const float ToBall = 5;

    // The boards before the rope are left out, and all that lies below them. It stands so high that no grass is missing, wherever he slides.
    const float WholeGrass = 12;

    // How high his hips are when he is down, and for what part of it the picture is higher while he flies.
    const float Lying = 2.5f;
    const float Rises = 0.4f;

    // About the seconds in which the picture follows him.
    const float Haste = 0.15f;

    readonly Glide glide = new();

    // Who dives, and to which side: 1 is his right.
    Actor body = null!;
    int side;
    Vector3 eye;

    public void Film(bool isNew, float seconds)
    {
        if (isNew)
            (body, side) = (play.Diver!.Object.Require<Actor>(), play.Diver.Reactions.Dived);
        var middle = body.Joint(Bone.Pelvis);
        float up = Rises * MathF.Max(middle.Y - Lying, 0);
        middle.Y = 0;
        if (isNew)
            eye = FindPlace(middle);
        var toBall = -side * Sight.RightOf(Vector3.Normalize((eye - middle) with { Y = 0 }));
        var wanted = new Framing(eye, middle + ToBall * toBall + (Foot + Height / 2 + up) * Vector3.UnitY, Height);
        if (isNew)
            glide.Begin(wanted);
        var now = glide.Towards(wanted, Haste, seconds);
        camera.LookAt(now.From, now.Target, now.Fov);
        camera.Leads = (body.Figure, null);
        camera.Outside = MathF.Max(Standpoint.Outside(now.From, middle), 0);
        (camera.ShowsOnlyLeads, camera.IsPortrait) = (true, true);
        camera.NearestPerson = camera.NearestThing = Vector3.Distance(now.From, middle) - Surroundings.Passing;
    }

    Vector3 FindPlace(Vector3 man)
    {
        var crossing = play.BallIn(play.SecondsToRope) with { Y = 0 };
        var outwards = Boundary.OutwardsFrom(crossing);
        man -= side * Dive * Sight.RightOf(outwards);
        float away = Math.Clamp(Beyond * Vector3.Distance(crossing, man), Nearest, Farthest);
        var (least, most) = (-MostAside, MostAside);
        for (int i = 0; i < Looks; i++)
        {
            float yaw = (least + most) / 2;
            // From farther round the ball moves to the other side of him.
            if (Beside(From(yaw), man, crossing) > -side * OutOfReach)
                most = yaw;
            else
                least = yaw;
        }
        var eye = From((least + most) / 2);
        return eye with { Y = MathF.Max(EyeHeight, Standpoint.HeightOutside(man, eye, WholeGrass)) };

        Vector3 From(float yaw) => crossing + away * Turn.Ahead(Turn.YawOf(outwards) + yaw);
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
