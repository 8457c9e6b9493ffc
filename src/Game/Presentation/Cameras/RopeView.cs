using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>A four as it runs over the rope, with who throws himself after it.</summary>
sealed class RopeView(FielderCameraController camera, ChasedPlay play)
{
    // About the seconds in which the picture follows them.
    const float Haste = 0.2f;

    readonly Glide glide = new();

    Actor body = null!;
    RopePicture picture = null!;

    public void Film(bool isNew, float seconds)
    {
        if (isNew)
            body = play.Diver?.Object.Require<Actor>() ?? play.Fielder.Body!;
        var man = body.Joint(Bone.Pelvis) with { Y = 0 };
        if (isNew)
            picture = new(man, play.Ball.Position, play.BallIn(play.SecondsToRope));
        var wanted = picture.Of(body, play.BallIn(0));
        if (isNew)
            glide.Begin(wanted);
        var now = glide.Towards(wanted, Haste, seconds);
        camera.LookAt(now.From, now.Target, now.Fov);
        (camera.Leads, camera.Outside) = ((body.Figure, null), picture.Outside(man));
        (camera.ShowsOnlyLeads, camera.IsPortrait, camera.LooksOverRope) = (true, true, true);
        // A wicket far behind him would stand there for nothing.
        (camera.NearestPerson, camera.NearestThing) = (Vector3.Distance(now.From, man) - Surroundings.Passing, float.PositiveInfinity);
    }
}
