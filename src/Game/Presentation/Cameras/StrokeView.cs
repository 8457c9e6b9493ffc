using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The striker and his stroke from before him, as low as in a replay, for whoever doesn't bat. When he sets off, the camera goes along and
/// round to his side, where one sees how he strides.
/// </summary>
/// <param name="camera">Films it.</param>
/// <param name="striker">Whose stroke it is.</param>
/// <param name="isBrief">
/// Another picture of him comes soon: this one stays as it was at the touch, and neither turns nor closes in.
/// </param>
sealed class StrokeView(MatchCamera camera, Batsman striker, bool isBrief)
{
    // Below his feet there is room for the score.
    const float Foot = -3.3f;
    const float Knees = 4.4f;
    const float Thighs = 6.2f;

    // Seconds before the ball is with him at which the picture begins to open for his stroke, and at which it is open. It is quick: on the way
    // it cuts his shins.
    const float Opens = 0.29f;
    const float IsWhole = 0.13f;

    // One that comes higher than this is met above his thighs.
    const float HighBall = 10;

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

    // He keeps his bat out of it, even when he points it at a roof: from the picture's middle, as a share of the height.
    const float LeftOfMap = 0.52f;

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

    // From the hit on he looks after the ball. One that flies off unseen, or is still on its way to him, is hardly a sight: then he is seen
    // from near as soon as his bat is up, with the stands behind him, and not only sky.
    static readonly Nearing looksAfterHit = new(After: 0.3f, Takes: 0.4f, Knees, EyeHeight, float.PositiveInfinity);
    static readonly Nearing showsHimself = new(After: 0.05f, Takes: 0.22f, Thighs, Eye: 8, LeftOfMap);

    /// <summary>How the picture closes in on him when he is seen whole.</summary>
    /// <param name="After">Seconds for which his bat has been up.</param>
    /// <param name="Takes">Seconds until it is near.</param>
    /// <param name="Foot">How high at him it begins then.</param>
    /// <param name="Eye">How high the camera is then.</param>
    /// <param name="Room">How far to the right of the picture's middle his bat may be, as a share of the height.</param>
    readonly record struct Nearing(float After, float Takes, float Foot, float Eye, float Room)
    {
        public float EyeFor(float foot) => float.Lerp(EyeHeight, Eye, Ease.Part(foot, StrokeView.Foot, Foot - StrokeView.Foot));
    }

    readonly Glide glide = new();
    bool isOn;

    // How high at him the picture began as the ball came to his bat, and how it is since, as seen from him.
    float atTouch;
    Framing held;
    float running;
    float standing;

    /// <summary>The ball comes: he is seen from near until he swings, and then so much of him that the ball at his bat is in the picture.</summary>
    /// <param name="arrival">When and where it will be with him.</param>
    public static Framing Of(Batsman man, BallArrival arrival)
    {
        float near = arrival.Place.Y > HighBall ? 1 : Ease.Part(arrival.Seconds, IsWhole, Opens - IsWhole);
        float foot = FootOf(man, near, showsHimself.Foot);
        return From(man, OfStroke, foot, showsHimself.EyeFor(foot), LeftOfMap);
    }

    /// <summary>Whoever stands nearer is in the way.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);

    public void Film(float seconds)
    {
        var man = PlaceOf(striker);
        if (!isOn)
        {
            var picture = Now(man);
            held = picture.Moved(-man);
            glide.Begin(held);
            atTouch = picture.Target.Y - picture.Height / 2;
        }
        isOn = true;
        if (striker.CurrentState == Batsman.State.Run)
            running += seconds;
        else if (striker.Body.BatTip.Y > BatUp)
            standing += seconds;
        var now = glide.Towards(Wanted.Moved(-man), Haste, seconds).Moved(man);
        camera.LookAt(now.From, now.Target, now.Fov);
        camera.Leads = (striker.Object.Require<Actor>().Figure, null);
        camera.NearestPerson = camera.NearestThing = NearestIn(now);
    }

    Framing Wanted
    {
        get
        {
            if (isBrief)
                return Opened(From(striker, OfStroke, atTouch, showsHimself.EyeFor(atTouch), LeftOfMap));
            float off = Ease.Part(running, 0, Turning);
            float side = float.Lerp(OfStroke, OfRun, Ease.Cross(off));
            float near = Ease.Part(standing, looksAfterHit.After, looksAfterHit.Takes) - off;
            float foot = FootOf(striker, near, looksAfterHit.Foot);
            return From(striker, side, foot, looksAfterHit.EyeFor(foot), looksAfterHit.Room);
        }
    }

    // It only opens, and doesn't follow his bat to and fro: the stands would be a smear.
    Framing Opened(Framing wanted)
    {
        var man = PlaceOf(striker);
        var right = Sight.RightOf(WayFrom(striker, OfStroke));
        float back = MathF.Max(Vector3.Dot(held.Target + man - wanted.Target, right), 0);
        float height = MathF.Max(held.Height, wanted.Height);
        var target = wanted.Target + back * right + (height - wanted.Height) / 2 * Vector3.UnitY;
        held = new Framing(wanted.From, target, height).Moved(-man);
        return held.Moved(man);
    }

    /// <param name="room">How far to the right of the picture's middle his bat may be, as a share of the height.</param>
    static Framing From(Batsman man, float side, float foot, float eye, float room)
    {
        var way = WayFrom(man, side);
        var place = PlaceOf(man);
        float top = MathF.Max(TopOfBat(man.Body.BatTip - place, way, eye), Foot + Height);
        var right = Sight.RightOf(way);
        float aside = MathF.Max(BesideMap, Vector3.Dot(man.Body.BatTip - place, right) - room * (top - foot));
        var middle = place + aside * right + (foot + top) / 2 * Vector3.UnitY;
        return new(place + Away * way + eye * Vector3.UnitY, middle, top - foot);
    }

    /// <summary>From him to the camera.</summary>
    public static Vector3 WayFrom(Batsman man, float side) => Vector3.Transform(-Vector3.UnitZ, Turn.Yaw(man.IsLeftHand ? -side : side));

    // With a lowered bat he is always seen whole.
    static float FootOf(Batsman man, float near, float nearest = Knees) =>
        float.Lerp(Foot, nearest, Ease.Cross(Math.Clamp(near, 0, Ease.Part(man.Body.BatTip.Y, BatDown, BatUp - BatDown))));

    // How high it is seen, against him: it may be nearer.
    static float TopOfBat(Vector3 tip, Vector3 way, float eye)
    {
        float away = MathF.Max(Away - Vector3.Dot(tip, way), Away / 2);
        return eye + (tip.Y - eye) * Away / away + OverBat;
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
