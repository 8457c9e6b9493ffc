using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The striker and his stroke from before him, as low as in a replay, for whoever doesn't bat. When he sets off, the camera goes along and
/// round to his side, where one sees how he strides.
/// </summary>
sealed class StrokeView(MatchCamera camera, Batsman striker)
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

    // From 0, straight, to 1, square: what is hit farther to leg turns him there.
    const float ToLeg = 0.25f;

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

    // The same for who looks after a ball that is hit square or behind him.
    const float OfSquare = 56;
    const float Square = 0.5f;

    // The same for who hits to leg and turns there: from the other side his hands would be before his face. His wicket is right behind him then.
    const float OfLeg = 14;

    // The same for who pulls it: his chest turns farther to leg than this sine, and his bat ends beside him.
    const float OfPull = -20;
    const float FarToLeg = 0.4f;

    // What a raised bat has above it.
    const float OverBat = 2.4f;

    // About the seconds in which the picture follows him.
    const float Haste = 0.08f;

    // As a share of the way to him.
    const float Clear = 0.8f;

    // How far behind him nothing stands any more that belongs to his wicket.
    const float BehindHim = 35;

    // Beside who has missed the ball one sees the keeper who has it: so large against him, and whole, while he himself is seen from his thighs up.
    // The eye is as high as a face, and no nearer than this, or a bat would be as large as he.
    const float OfKeeper = 0.44f;
    const float FootOfBoth = 5.6f;
    const float Nearest = 45;
    const float Face = 12.8f;
    const float Beside = 12;
    const float MostAside = 0.6f;
    const float RoomOfMan = 6;
    const float RoomOfBat = 2.5f;
    const float Aspect = 16 / 9f;
    const float Head = 20;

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

    bool hidesWicket;
    Nearing nearing = looksAfterHit;
    float stands = OfStroke;
    float running;
    float standing;
    Fielder? keeper;

    /// <summary>He is seen from near since the ball was on its way to him.</summary>
    public bool IsNear => nearing == showsHimself;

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

    /// <summary>The ball is hit, and no sight itself: he is seen from where his chest comes round to, and where he looks after it.</summary>
    /// <param name="hit">Where it goes.</param>
    public void LookAfter(Vector3 hit)
    {
        nearing = showsHimself;
        stands = -hit.Z < Square * hit.Length() ? OfSquare : OfStroke;
        bool isToLeg = (striker.IsLeftHand ? -hit.X : hit.X) >= (hit.Z > 0 ? 0 : ToLeg * hit.Length());
        bool turnsToLeg = Vector3.Dot(WayFrom(striker, -OfStroke) - WayFrom(striker, OfStroke), striker.Body.ChestAfterStroke) > 0;
        if (!isToLeg && !turnsToLeg)
            return;
        bool isPull = Vector3.Dot(WayFrom(striker, -90), striker.Body.ChestAfterStroke) > FarToLeg;
        (stands, hidesWicket) = (isPull ? OfPull : OfLeg, true);
        BeNear();
        glide.Begin(Wanted.Moved(-PlaceOf(striker)));
    }

    /// <summary>The ball is past him and his wicket: whoever has it now is seen beside him.</summary>
    public void LookRound(Fielder behind) => keeper = behind;

    public void Film(float seconds)
    {
        var man = PlaceOf(striker);
        if (!isOn)
        {
            var picture = Now(man);
            glide.Begin(picture.Moved(-man));
            if (picture.Target.Y - picture.Height / 2 > Knees)
                BeNear();
        }
        isOn = true;
        if (striker.CurrentState == Batsman.State.Run)
            running += seconds;
        else if (striker.Body.BatTip.Y > BatUp)
            standing += seconds;
        var now = glide.Towards(Wanted.Moved(-man), Haste, seconds).Moved(man);
        camera.LookAt(now.From, now.Target, now.Fov);
        camera.Leads = (striker.Object.Require<Actor>().Figure, keeper?.Object.Require<Actor>().Figure);
        camera.NearestPerson = camera.NearestThing = NearestIn(now);
        if (hidesWicket)
            camera.NearestThing = Vector3.Distance(now.From, man) + BehindHim;
        // A wicket between them would be cut by the picture's foot.
        if (keeper != null)
            camera.NearestThing = Vector3.Distance(now.From, keeper.Position);
    }

    // Without a way there.
    void BeNear() => (nearing, standing) = (showsHimself, showsHimself.After + showsHimself.Takes);

    Framing Wanted
    {
        get
        {
            if (keeper != null)
                return WithKeeper(keeper.Position);
            // Who only watches soon has a picture of the run.
            float off = nearing == showsHimself ? 0 : Ease.Part(running, 0, Turning);
            float side = float.Lerp(stands, OfRun, Ease.Cross(off));
            float near = Ease.Part(standing, nearing.After, nearing.Takes) - off;
            float foot = FootOf(striker, near, nearing.Foot);
            return From(striker, side, foot, nearing.EyeFor(foot), nearing.Room);
        }
    }

    Framing WithKeeper(Vector3 behind)
    {
        var man = PlaceOf(striker);
        var off = (behind - man) with { Y = 0 };
        float away = MathF.Max(off.Length() * OfKeeper / (1 - OfKeeper), Nearest);
        float size = away / (away + off.Length());
        float aside = float.RadiansToDegrees(MathF.Asin(MathF.Min(Beside / (off.Length() * size), MostAside)));
        var way = Vector3.Transform(Vector3.Normalize(-off), Turn.Yaw(striker.IsLeftHand ? -aside : aside));
        var right = Sight.RightOf(way);
        float other = Vector3.Dot(off, right) * size;
        float bat = Vector3.Dot(striker.Body.BatTip - man, right);
        float from = MathF.Min(MathF.Min(other, 0) - RoomOfMan, bat - RoomOfBat);
        float to = MathF.Max(MathF.Max(other, 0) + RoomOfMan, bat + RoomOfBat);
        float height = MathF.Max(MathF.Max(striker.Body.BatTip.Y + OverBat, Head) - FootOfBoth, (to - from) / Aspect);
        return new(
            man + away * way + Face * Vector3.UnitY,
            man + (from + to) / 2 * right + (FootOfBoth + height / 2) * Vector3.UnitY,
            height
        );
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
