using System.Numerics;
using Zorvanta.Game.Art;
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
/// <param name="choice">Knows how the last ones were seen.</param>
sealed class WatchedStroke(Batsman striker, StrokeChoice choice)
{
    // The bowler's way, in degrees.
    const float Bowler = 180;

    // Seconds after the meeting at which he is looked at: the ball lies on the blade.
    static readonly float[] looks = [0, 0.007f, 0.014f];

    // Where he is seen from if he doesn't swing: degrees beside the pitch, on the side of his chest.
    const float Side = 38;
    const float LensOfWaiting = 40;
    const float EyeOfWaiting = 3.5f;

    // There is room for so much of its way off the bat.
    const float FliesOff = 6;

    // What a raised bat has above it, and how much the picture opens for it.
    const float OverBat = 1.4f;
    const float MostOver = 6;

    // As a share of the way to him.
    const float Clear = 0.7f;

    // Where his wicket is left out, nothing is seen that is nearer than this behind him.
    const float BehindWicket = 35;

    static readonly Vector3 crown = new(0, 2.8f, 0);

    StrokeFrame? chosen;
    float? face;
    float top;

    /// <summary>The picture, as soon as he swings.</summary>
    public Framing Framing => Picture(Chosen, 0);

    /// <summary>How it is turned about its middle.</summary>
    public Quaternion Tilt => Turn.By(0, 0, Chosen.Tilt);

    /// <summary>From where the sun shines on him.</summary>
    public float SunAngle => StrokeSun.Of(Chosen.Yaw, face ?? Chosen.Yaw);

    StrokeFrame Chosen => chosen ?? Standing;

    /// <summary>Whoever stands nearer is in the way.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);

    /// <summary>And what does.</summary>
    public float NearestThingIn(Framing picture) =>
        Chosen.IsWithoutWicket && !striker.Strokes.IsPlayedOn
            ? Vector3.Distance(picture.From, picture.Target) + BehindWicket
            : NearestIn(picture);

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
        var now = Picture(Chosen, top);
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
        face = Turn.YawOf(joints[0][0].Forward);
        var ball = joints[0][^1].Carry(BatsmanBody.BatMiddle);
        return choice.Find(joints, ball + FliesOff * Turn.Ahead(striker.Strokes.Selected!.shotAngle));
    }

    static Framing Picture(StrokeFrame frame, float more)
    {
        var (from, target, height) = frame.Picture(more);
        return new(from, target, height);
    }
}
