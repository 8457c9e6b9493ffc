using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The striker and his stroke for who only watches: bat and ball meet and part in one picture that stands still. He fills it from his shoes to his
/// helmet, and it is taken from low down, from wherever his face, his bat and the ball are best seen in this very stroke.
/// </summary>
/// <param name="striker">Whose stroke it is.</param>
/// <param name="known">From where the last ones were seen, in degrees.</param>
/// <param name="number">How many there were before.</param>
sealed class WatchedStroke(Batsman striker, float[] known, int number)
{
    // The lens, and how high it may be, one after the other: from close to the ground he is a giant, from quite near a bat leaps out of the
    // picture, and from farther away roofs and lights are large behind him.
    static readonly (float Lens, float[] Heights)[] eyes = [(40, [2.5f, 4]), (46, [1.6f]), (52, [2.2f, 4]), (32, [2, 3])];

    // Degrees from the bowler's way within which the eye is: from behind the wicket one sees a back.
    const float Bowler = 180;
    const float Reach = 100;

    // Seconds after the meeting at which he is looked at: the ball lies on the blade.
    static readonly float[] looks = [0, 0.007f, 0.014f];

    // Where he is seen from if he doesn't swing: degrees beside the pitch, on the side of his chest.
    const float Side = 38;
    const float LensOfWaiting = 40;
    const float EyeOfWaiting = 3.5f;

    // Below his feet there is room for the score, above his helmet for the sky, and beside him for the ball: shares of the picture's height.
    const float Foot = 0.075f;
    const float Sky = 0.03f;
    const float Wide = 1.6f;
    const float MostAside = 0.2f;

    // There is room for so much of its way off the bat.
    const float FliesOff = 6;

    // What stands out round a joint, and how far beside him a ball has all the room that there is.
    const float Room = 0.7f;
    const float Beside = 8;

    // How large he looks depends on where the eye will be, and that on how he looks.
    const int Passes = 8;

    // A bat that swings up or towards the eye may leave the picture rather than make its man small.
    const float Tallest = 24;
    const float Nearest = 0.45f;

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

    readonly (float Lens, float[] Heights) eye = eyes[number % eyes.Length];
    View? chosen;
    float? face;
    bool isWithoutWicket;
    float top;

    /// <summary>From where this one and the one before were seen, in degrees.</summary>
    public float[] Sides => [.. known.TakeLast(1), Chosen.Yaw];

    public int Number => number;

    /// <summary>The picture, as soon as he swings.</summary>
    public Framing Framing => Chosen.Picture(0);

    /// <summary>From where the sun shines on him.</summary>
    public float SunAngle => StrokeSun.Of(Chosen.Yaw, face ?? Chosen.Yaw);

    View Chosen => chosen ?? Standing;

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
        float over = MathF.Max(Chosen.Seen(head).Y, Chosen.Seen(striker.Body.BatTip).Y) + OverBat - (Chosen.Top - Chosen.Low) / 2;
        top = MathF.Max(MathF.Min(over, MostOver), top);
        var now = Chosen.Picture(top);
        camera.LookAt(now.From, now.Target, now.Fov);
        (camera.Leads, camera.ShowsOnlyLeads) = ((striker.Object.Require<Actor>().Figure, null), true);
        camera.IsOfStroke = true;
        GroundLoader.Of(camera.Host).SunAngle = SunAngle;
        (camera.NearestPerson, camera.NearestThing) = (NearestIn(now), NearestThingIn(now));
    }

    View Standing
    {
        get
        {
            var place = striker.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
            float yaw = Bowler + (striker.IsLeftHand ? -Side : Side);
            return new(place, yaw, 11 / MathF.Tan(float.DegreesToRadians(LensOfWaiting / 2)), EyeOfWaiting, Low: -2.6f, Top: 18.5f, 0);
        }
    }

    View OfStroke()
    {
        var body = striker.Body;
        Place[][] joints = [.. looks.Select(after => body.JointsOfStroke(body.SeenMeeting + after, Silhouette.Bones))];
        Vector3[] balls = [.. joints.Select(static at => at[^1].Carry(BatsmanBody.BatMiddle))];
        var place = joints[0][2].Position with { Y = 0 };
        face = Turn.YawOf(joints[0][0].Forward);
        float away = 11 / MathF.Tan(float.DegreesToRadians(eye.Lens / 2));
        var path = new BestView(
            [.. joints.Zip(balls, static (at, ball) => new Silhouette(at, hasBat: true, ball) { IsStroke = true })],
            [.. looks.Select(static _ => 1f)]
        )
        {
            Place = place,
            Heights = eye.Heights,
            Away = away,
            Company = [],
            Alone = 1,
            Light = striker.Host.View.Light.Key,
            HasOwnLight = true,
            KnownSides = known,
            IsWithoutPost = true,
            Burst = (balls[0], joints[0][2].Position),
            Near = (Bowler, Reach),
            HoldsThroughout = true,
            Moves = false,
        }.Find();
        var view = View.Around(
            place,
            path.FirstSide,
            path.Height,
            eye.Lens,
            [.. joints.SelectMany(SpotsOf), balls[0]],
            balls[0] + FliesOff * Turn.Ahead(striker.Strokes.Selected!.shotAngle)
        );
        isWithoutWicket = IsWicketInTheWay(view, joints[0]);
        return view;
    }

    static bool IsWicketInTheWay(View view, Place[] at)
    {
        float wicket = view.Seen(new(0, 0, MathF.CopySign(Creases.Bowling, view.Place.Z))).X;
        float[] legs = [.. new[] { at[2], at[10], at[11], at[13], at[14] }.Select(joint => view.Seen(joint.Position).X)];
        bool isAtLegs = wicket > legs.Min() - BesideLegs && wicket < legs.Max() + BesideLegs;
        return isAtLegs || MathF.Abs(wicket) > (view.Top - view.Low) * 8 / 9 - FromEdge;
    }

    // Joints as a silhouette has them; the bat is the last.
    static IEnumerable<Vector3> SpotsOf(Place[] at) =>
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

    /// <summary>From where he is seen, and how much.</summary>
    /// <param name="Yaw">In degrees, from him to the eye.</param>
    /// <param name="Away">How far away the eye is, and how high.</param>
    /// <param name="Low">The picture's foot and its top, in his plane.</param>
    /// <param name="Aside">How far its middle is to the right of him.</param>
    readonly record struct View(Vector3 Place, float Yaw, float Away, float Eye, float Low, float Top, float Aside)
    {
        Vector3 Way => Turn.Ahead(Yaw);

        /// <param name="more">How much higher it reaches.</param>
        public Framing Picture(float more)
        {
            var middle = Place + Aside * Sight.RightOf(Way);
            return new(middle + Away * Way + Eye * Vector3.UnitY, middle + (Low + Top + more) / 2 * Vector3.UnitY, Top + more - Low);
        }

        /// <summary>How far a point is seen to the right of the picture's middle, and above it. What is nearer is larger.</summary>
        public Vector2 Seen(Vector3 point)
        {
            var (from, target, _) = Picture(0);
            var right = Sight.RightOf(Way);
            var ahead = Vector3.Normalize(target - from);
            var off = point - from;
            float away = Vector3.Distance(from, target);
            float larger = away / MathF.Max(Vector3.Dot(off, ahead), Nearest * away);
            return larger * new Vector2(Vector3.Dot(off, right), Vector3.Dot(off, Vector3.Cross(ahead, right)));
        }

        /// <summary>The picture that a man fills. Where he is too tall for it, it has the ball rather than his shoes.</summary>
        /// <param name="spots">What shall be in it; the ball is the last.</param>
        /// <param name="room">Where there shall be more of it.</param>
        public static View Around(Vector3 place, float yaw, float eye, float lens, Vector3[] spots, Vector3 room)
        {
            var view = new View(place, yaw, 60, eye, -2, 20, 0);
            for (int pass = 0; pass < Passes; pass++)
            {
                var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
                foreach (var seen in spots.Select(view.Seen))
                    (low, high) = (Vector2.Min(low, seen), Vector2.Max(high, seen));
                var size = high - low + 2 * new Vector2(Room);
                float height = MathF.Min(MathF.Max(size.Y / (1 - Foot - Sky), size.X / Wide), Tallest);
                float free = MathF.Min(MostAside * height, MathF.Max(Wide * height - size.X, 0) / 2);
                float across = (low.X + high.X) / 2;
                float bottom = MathF.Max(low.Y - Room - Foot * height, view.Seen(spots[^1]).Y + 2 * Room - (1 - Sky) * height);
                float middle = (view.Low + view.Top) / 2 + bottom + height / 2;
                view = view with
                {
                    Away = height / 2 / MathF.Tan(float.DegreesToRadians(lens / 2)),
                    Low = middle - height / 2,
                    Top = middle + height / 2,
                    Aside = view.Aside + across + free * Math.Clamp((view.Seen(room).X - across) / Beside, -1, 1),
                };
            }
            return view;
        }
    }
}
