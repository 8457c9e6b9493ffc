using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The striker and his stroke from before him, as low as in a replay, for whoever bowls. When he sets off, the camera goes along and round to
/// his side, where one sees how he strides.
/// </summary>
sealed class StrokeView(MatchCamera camera, Batsman striker)
{
    // Below his feet there is room for the score.
    const float Foot = -3.3f;
    const float Knees = 4.4f;

    // How high the tip of a bat is that is lowered, and of one that is up.
    const float BatDown = 2;
    const float BatUp = 8;

    // How much is seen at him, from the picture's foot to its top.
    const float Height = 23;

    // From nearer, a bat that swings towards the eye would be as large as he, and his gloves would hide his face.
    const float Away = 60;
    const float EyeHeight = 2.5f;

    // The map lies over the upper right corner.
    const float BesideMap = 1;

    // Degrees from the pitch to the side where his chest is, for the stroke and for his run, and the seconds in which it changes as he sets off.
    const float OfStroke = 38;
    const float OfRun = 50;
    const float Turning = 0.4f;

    // What a raised bat has above it.
    const float OverBat = 2.4f;

    // About the seconds in which the picture follows him.
    const float Haste = 0.08f;

    // As a share of the way to him.
    const float Clear = 0.8f;

    // He looks after the ball then: seconds for which his bat has been up when the picture closes in on him, and until it is near.
    const float LooksAfter = 0.3f;
    const float Closing = 0.4f;

    readonly Glide glide = new();
    bool isOn;
    float running;
    float standing;

    public void Film(float seconds)
    {
        var man = PlaceOf(striker);
        if (!isOn)
            glide.Begin(Now(man).Moved(-man));
        isOn = true;
        if (striker.CurrentState == Batsman.State.Run)
            running += seconds;
        else if (striker.Body.BatTip.Y > BatUp)
            standing += seconds;
        var now = glide.Towards(Wanted.Moved(-man), Haste, seconds).Moved(man);
        camera.LookAt(now.From, now.Target, now.Fov);
        camera.IsOfStroke = true;
        camera.Leads = (striker.Object.Require<Actor>().Figure, null);
        camera.NearestPerson = camera.NearestThing = Clear * Vector3.Distance(now.From, now.Target);
    }

    Framing Wanted
    {
        get
        {
            float off = Ease.Part(running, 0, Turning);
            float side = float.Lerp(OfStroke, OfRun, Ease.Cross(off));
            float foot = FootOf(striker, Ease.Part(standing, LooksAfter, Closing) - off);
            var way = WayFrom(striker, side);
            var place = PlaceOf(striker);
            float top = MathF.Max(TopOfBat(striker.Body.BatTip - place, way), Foot + Height);
            var middle = place + BesideMap * Sight.RightOf(way) + (foot + top) / 2 * Vector3.UnitY;
            return new(place + Away * way + EyeHeight * Vector3.UnitY, middle, top - foot);
        }
    }

    /// <summary>From him to the camera.</summary>
    public static Vector3 WayFrom(Batsman man, float side) => Vector3.Transform(-Vector3.UnitZ, Turn.Yaw(man.IsLeftHand ? -side : side));

    // With a lowered bat he is always seen whole.
    static float FootOf(Batsman man, float near) =>
        float.Lerp(Foot, Knees, Ease.Cross(Math.Clamp(near, 0, Ease.Part(man.Body.BatTip.Y, BatDown, BatUp - BatDown))));

    // How high it is seen, against him: it may be nearer.
    static float TopOfBat(Vector3 tip, Vector3 way)
    {
        float away = MathF.Max(Away - Vector3.Dot(tip, way), Away / 2);
        return EyeHeight + (tip.Y - EyeHeight) * Away / away + OverBat;
    }

    // What the camera shows as it begins.
    Framing Now(Vector3 man)
    {
        float away = Vector3.Distance(camera.Position, man);
        var target = camera.Position + away * Vector3.Transform(Vector3.UnitZ, camera.Rotation);
        return new(camera.Position, target, 2 * away * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)));
    }

    static Vector3 PlaceOf(Batsman man) => man.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
}
