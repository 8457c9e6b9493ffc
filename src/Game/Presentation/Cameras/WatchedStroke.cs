using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The striker and his stroke for who only watches: bat and ball meet and part in one picture that stands still. He fills it, and it is taken from
/// wherever his face, his bat and the ball are best seen in this very stroke, and as none of the last ones was.
/// </summary>
/// <param name="striker">Whose stroke it is.</param>
/// <param name="seen">How the last ones were seen.</param>
sealed class WatchedStroke(Batsman striker, SeenStrokes seen)
{
    // Degrees from the bowler's way within which the eye is: from behind the wicket one sees a back.
    const float Bowler = 180;
    const float Reach = 100;

    // Seconds after the meeting at which he is looked at: the ball lies on the blade.
    static readonly float[] looks = [0, 0.007f, 0.014f];

    // Where he is seen from if he doesn't swing: degrees beside the pitch, on the side of his chest.
    const float Side = 38;
    const float LensOfWaiting = 40;
    const float EyeOfWaiting = 3.5f;

    // There is room for so much of its way off the bat.
    const float FliesOff = 6;

    // Sparks need so much room around the ball.
    const float Burst = 2;

    // What is left of a picture in which a bat comes at the eye: it is short from the first of these on, and a block at the second.
    const float Stub = 0.3f;
    const float WholeBat = 0.5f;
    const float NoBat = 0.85f;

    // A ball that is lower than this isn't in a picture from the thigh up.
    const float AboveKnee = 4.5f;

    // What a raised bat has above it, and how much the picture opens for it.
    const float OverBat = 1.4f;
    const float MostOver = 6;

    // As a share of the way to him.
    const float Clear = 0.7f;

    // His wicket is left out where it would stand out from behind his legs or be cut by the picture's edge: so far it has to be from them.
    const float BesideLegs = 5;
    const float FromEdge = 4.5f;
    const float BehindWicket = 35;

    static readonly Vector3 crown = new(0, 2.8f, 0);
    static readonly Vector3 toes = new(0, -0.8f, 2);

    StrokeFrame? chosen;
    float? face;
    bool isWithoutWicket;
    float top;

    /// <summary>The picture, as soon as he swings.</summary>
    public Framing Framing => Chosen.Picture(0);

    /// <summary>How it is turned about its middle.</summary>
    public Quaternion Tilt => Turn.By(0, 0, Chosen.Tilt);

    /// <summary>From where the sun shines on him.</summary>
    public float SunAngle => StrokeSun.Of(Chosen.Yaw, face ?? Chosen.Yaw);

    StrokeFrame Chosen => chosen ?? Standing;

    /// <summary>Whoever stands nearer is in the way.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);

    /// <summary>And what does.</summary>
    public float NearestThingIn(Framing picture) =>
        isWithoutWicket && !striker.Strokes.IsPlayedOn ? Vector3.Distance(picture.From, picture.Target) + BehindWicket : NearestIn(picture);

    /// <summary>The ball is near: from now on the picture stays.</summary>
    public void Begin() => chosen ??= striker is { Body.IsSwinging: true, Strokes.IsHit: true } ? OfStroke() : Standing;

    /// <summary>The ball leaves his bat, in the same picture. It only opens for a head or a bat that goes up.</summary>
    public void Film(MatchCamera camera)
    {
        Begin();
        var head = striker.Body.Joint(Bone.Head) + crown;
        bool isHit = !striker.Body.IsSwinging || striker.Body.UntilMeeting < 0; // a bat that comes down needs no room
        var highest = isHit ? striker.Body.BatTip : head;
        float over = MathF.Max(Chosen.Seen(head).Y, Chosen.Seen(highest).Y) + OverBat - (Chosen.Top - Chosen.Low) / 2;
        top = MathF.Max(MathF.Min(over, MostOver), top);
        var now = Chosen.Picture(top);
        camera.LookAt(now.From, now.Target, now.Fov);
        camera.Rotation *= Tilt;
        (camera.Leads, camera.ShowsOnlyLeads) = ((striker.Object.Require<Actor>().Figure, null), true);
        camera.IsOfStroke = true;
        GroundLoader.Of(camera.Host).SunAngle = SunAngle;
        (camera.NearestPerson, camera.NearestThing) = (NearestIn(now), NearestThingIn(now));
    }

    StrokeFrame Standing
    {
        get
        {
            var place = striker.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
            float yaw = Bowler + (striker.IsLeftHand ? -Side : Side);
            return new(place, yaw, 11 / MathF.Tan(float.DegreesToRadians(LensOfWaiting / 2)), EyeOfWaiting, Low: -2.6f, Top: 18.5f, 0);
        }
    }

    StrokeFrame OfStroke()
    {
        var body = striker.Body;
        Place[][] joints = [.. looks.Select(after => body.JointsOfStroke(body.SeenMeeting + after, Silhouette.Bones))];
        Vector3[] balls = [.. joints.Select(static at => at[^1].Carry(BatsmanBody.BatMiddle))];
        face = Turn.YawOf(joints[0][0].Forward);
        var backdrop = new Backdrop(striker.Host.View);
        Silhouette[] silhouettes = [.. joints.Zip(balls, static (at, ball) => new Silhouette(at, hasBat: true, ball) { IsStroke = true })];
        var place = joints[0][2].Position with { Y = 0 };
        var blade = Vector3.Transform(Vector3.UnitY, joints[0][^1].Rotation);
        Vector3[] outline = [.. OutlineOf(joints[0])];
        var room = balls[0] + FliesOff * Turn.Ahead(striker.Strokes.Selected!.shotAngle);
        var (best, view, look) = (float.MinValue, default(StrokeFrame), default(SeenStrokes.Look));
        foreach (var sight in StrokeSight.All)
        {
            if (sight.IsNear && balls[0].Y < AboveKnee)
                continue;
            float away = 11 / MathF.Tan(float.DegreesToRadians(sight.Lens / 2));
            var path = new BestView(silhouettes, [.. looks.Select(static _ => 1f)])
            {
                Place = place,
                Heights = [sight.Height],
                Away = away,
                Company = [],
                Alone = 1,
                Light = striker.Host.View.Light.Key,
                HasOwnLight = true,
                KnownSides = [],
                IsWithoutPost = true,
                Burst = (balls[0], joints[0][2].Position),
                Near = (Bowler, Reach),
                HoldsThroughout = true,
                Moves = false,
                Liking = Liking,
            }.Find();
            float worth = path.Worths.Min();
            if (worth <= best)
                continue;
            var spots = joints.SelectMany(at => SpotsOf(at, sight.IsNear)).Append(balls[0] + Burst * Vector3.UnitY).Append(balls[0]);
            (best, look) = (worth, SeenStrokes.Look.Of(sight, path.FirstSide, outline));
            view = StrokeFrame.Around(place, path.FirstSide, sight, [.. spots], room);

            float Liking(float yaw)
            {
                var eye = (place + away * Turn.Ahead(yaw)) with { Y = sight.Height };
                float newness = seen.NewnessOf(SeenStrokes.Look.Of(sight, yaw, outline));
                float stub = MathF.Abs(Vector3.Dot(blade, Vector3.Normalize(eye - balls[0])));
                float length = float.Lerp(1, Stub, Math.Clamp((stub - WholeBat) / (NoBat - WholeBat), 0, 1));
                return sight.Worth * newness * newness * length * backdrop.Behind(eye, balls[0]);
            }
        }
        seen.Add(look!);
        isWithoutWicket = look!.Sight.IsNear || IsWicketInTheWay(view, joints[0]);
        return view;
    }

    static bool IsWicketInTheWay(StrokeFrame view, Place[] at)
    {
        float wicket = view.Seen(new(0, 0, MathF.CopySign(Creases.Bowling, view.Place.Z))).X;
        float[] legs = [.. new[] { at[2], at[10], at[11], at[13], at[14] }.Select(joint => view.Seen(joint.Position).X)];
        bool isAtLegs = wicket > legs.Min() - BesideLegs && wicket < legs.Max() + BesideLegs;
        return isAtLegs || MathF.Abs(wicket) > (view.Top - view.Low) * 8 / 9 - FromEdge;
    }

    // Joints as a silhouette has them; the bat is the last.
    static IEnumerable<Vector3> SpotsOf(Place[] at, bool isNear) =>
        isNear
            ?
            [
                at[0].Carry(crown),
                at[3].Position,
                at[4].Position,
                at[5].Position,
                at[6].Position,
                at[7].Position,
                at[8].Position,
                at[9].Position,
                at[15].Carry(BatsmanBody.BatToe),
            ]
            :
            [
                at[0].Carry(crown),
                at[5].Position,
                at[8].Position,
                at[10].Position,
                at[13].Position,
                at[11].Carry(toes),
                at[14].Carry(toes),
                at[15].Carry(BatsmanBody.BatToe),
            ];

    // By what one tells his pose.
    static IEnumerable<Vector3> OutlineOf(Place[] at) =>
        [
            at[2].Position,
            at[0].Position,
            at[8].Position,
            at[10].Position,
            at[13].Position,
            at[11].Position,
            at[14].Position,
            at[15].Carry(BatsmanBody.BatToe),
        ];
}
