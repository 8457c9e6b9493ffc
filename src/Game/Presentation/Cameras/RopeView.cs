using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>A four as it runs over the rope, with who has chased it or throws himself after it.</summary>
sealed class RopeView(FielderCameraController camera, ChasedPlay play)
{
    // About the seconds in which the picture follows them.
    const float Haste = 0.4f;

    // The ball runs into the picture after this part of its way.
    const float ComesIn = 0.06f;

    // The picture is made for where he is after this part of it.
    const float OnHisWay = 0.6f;

    readonly Glide glide = new();

    Actor body = null!;
    RopePicture picture = null!;
    Vector3 from;
    Vector3 crossing;

    public void Film(bool isNew, float seconds)
    {
        if (isNew)
            body = (play.Diver ?? play.Beaten)?.Object.Require<Actor>() ?? play.Fielder.Body!;
        var man = body.Joint(Bone.Pelvis) with { Y = 0 };
        if (isNew)
        {
            float left = play.SecondsToRope;
            (from, crossing) = (play.BallIn(ComesIn * left), play.BallIn(left));
            // He still runs meanwhile.
            var ahead = man + (play.Diver == null && play.Beaten is { } chaser ? chaser.Pace * OnHisWay * left * chaser.Forward : default);
            picture = new(ahead, play.Ball.Position, crossing);
        }
        // The picture stands still round the way that the ball takes through it.
        var wanted = picture.Of(man, body.Joint(Bone.Head).Y, from, crossing);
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
