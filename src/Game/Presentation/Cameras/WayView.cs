using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Where a hit goes, from above the place where it was hit: the ball runs off into the field before us, and he who goes for it comes towards us,
/// with the stands behind him.
/// </summary>
sealed class WayView(FielderCameraController camera, ChasedPlay play)
{
    // How far behind the striker it stands, and how high above the grass.
    const float Behind = 45;
    const float High = 9;

    // What is seen where the man is: from below his feet to the air above him, and so much beside him and the ball.
    const float Foot = -4.5f;
    const float Top = 27;
    const float Beside = 11;
    const float BelowBall = 3.5f;
    const float Aspect = 16 / 9f;

    // A ball that is nearer than this share of the way to him would open the picture too far.
    const float Nearest = 0.2f;

    // About the seconds in which the picture follows them.
    const float Haste = 0.4f;

    // Whoever stands nearer would turn his back to us.
    const float Clear = 80;

    readonly Glide glide = new();
    Vector3 eye;

    public void Film(bool isNew, float seconds)
    {
        if (isNew)
            eye = play.Ball.OriginPosition with { Y = High } - Behind * Vector3.Normalize(play.Hit);
        var man = play.Fielder.Ahead(0, play.Side!)!.Value.Place with { Y = 0 };
        var toMan = (man - eye) with { Y = 0 };
        float away = toMan.Length();
        var right = Sight.RightOf(-toMan / away);
        var toBall = (play.BallIn(0) - eye) with { Y = 0 };
        float farther = away / MathF.Max(Vector3.Dot(toBall, toMan) / away, Nearest * away);
        float across = Vector3.Dot(toBall, right) * farther;
        float foot = MathF.Min(Foot, High * (1 - farther) - BelowBall);
        float height = MathF.Max(Top - foot, (MathF.Abs(across) + 2 * Beside) / Aspect);
        var wanted = new Framing(eye, man + across / 2 * right + (foot + height / 2) * Vector3.UnitY, height);
        if (isNew)
            glide.Begin(wanted);
        var now = glide.Towards(wanted, Haste, seconds);
        camera.LookAt(now.From, now.Target, now.Fov);
        (camera.Leads, camera.Outside, camera.IsPortrait) = (default, 0, true);
        camera.NearestPerson = camera.NearestThing = Clear;
    }
}
