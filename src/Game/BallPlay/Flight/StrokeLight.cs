using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>
/// The ball's way in a picture of a stroke: how it comes to the striker, and for a while after the hit where it has gone. The ball itself would
/// be seen in few frames.
/// </summary>
sealed class StrokeLight
{
    // Seconds for which it lies on the blade, and until it is where it has flown to.
    const float Lying = 0.022f;
    const float Leaving = 0.25f;

    // A bat that is swung faster than the ball is seen to leave takes it along, for no more than so many seconds.
    const float TakenAlong = 0.1f;

    // Where a bat meets it in play, and how far before that it is seen then.
    const float AtBat = 91;
    const float Behind = 15;

    // From the release to the bat, and how much of that the picture has room for. It seems to come faster the nearer it is, as any ball does.
    const float Pitch = 187;
    const float Room = 23;
    const float Evenness = 0.5f;

    // It leaves the hand above the picture: what is higher than this is lowered, and never seen higher than so much above it.
    const float High = 5;
    const float AboveHigh = 4;
    const float Lowering = 4;

    // From one side of the wicket it would come in the line of sight, and hang in the air. So it is seen to come from beside the pitch, by so
    // much for every unit of that room, and with so much of its own line. From so far on, as a part of its way, that goes over into where it is.
    const float FromAside = 0.25f;
    const float OwnLine = 0.3f;
    const float InLine = 0.5f;

    // It bursts on the side of the blade that one sees: behind it there would be sparks without a ball.
    const float BeforeBlade = 0.9f;

    // It comes to a bat that meets it at this pace, and on no more than this part of its own way to the eye: in the line of sight it would
    // hang in the air, and hide the bat.
    const float PaceToBat = 130;
    const float TowardsEye = 0.15f;

    static readonly Vector3 offPitch = new(0, -0.12f, -1);

    // How much of its way to him glows.
    const float Tail = 15;
    const float Soon = 0.02f;

    // It leaves the picture at this part of its pace, and no faster than this, and after so many seconds goes over into where it is.
    const float PaceOff = 0.4f;
    const float FastestOff = 80;
    const float InPicture = 0.13f;

    // Seconds for which its way off the bat is seen, and in which it fades at last.
    const float Lasting = 0.9f;
    const float Fading = 0.55f;

    // Slow as a stroke is for who only watches, a streak without its ball would hang in the air: it goes with it.
    const float GoneSoon = 0.02f;

    // What has come so near to the eye, as a part of the way to him, would fill the picture.
    const float Nearest = 0.45f;

    // So far from the middle of his limbs a streak doesn't touch him.
    const float Body = 2.1f;

    // A burst so far from the middle of his limbs leaves his face and his shirt alone.
    const float Apart = 6;

    // A streak is faint where it begins, and is soon bright.
    const int Points = 40;
    const float Brightening = 3;

    readonly BrightWay light = new();
    readonly List<Vector3> way = [];
    float? met;
    Vector3 comesFrom;
    Vector3 goneFrom;
    float width;
    float lastInPicture;
    bool isOnBlade;

    public StrokeLight() => light.Hide();

    public IReadOnlyList<Trail> Trails => light.Trails;

    /// <summary>Where the bat has met the ball.</summary>
    public Vector3 Spot { get; private set; }

    /// <summary>How far from the striker one sees that: 0 before or behind him, 1 where no light of a burst gets to him.</summary>
    public float Clearance(Actor striker, Vector3 eye) =>
        Ease.Part(Beside(striker.Joint(Bone.Head), striker.Joint(Bone.Pelvis), eye, Spot), Body, Apart - Body);

    /// <summary>Seconds since the bat has met the ball, negative before it.</summary>
    public float SinceHit(float age) => met is { } moment ? age - moment : -1;

    /// <summary>Where the ball is seen: all of its way to the bat lies in the picture.</summary>
    /// <param name="age">Seconds since its last launch.</param>
    /// <param name="eye">Who looks on.</param>
    public Vector3 PlaceOf(Ball ball, float age, Batsman striker, Camera eye)
    {
        var body = striker.Body;
        if (age < met || ball.Thrower != PlayerType.Batsman)
            met = null;
        // Play lets a ball go off as soon as it is beside the bat. Here the bat swings on to meet it.
        if (met == null && body is { MeetingPlace: { } meeting, UntilMeeting: > 0 and var left })
        {
            comesFrom = ComesFrom(meeting, eye);
            return meeting + PaceToBat * left * comesFrom + BeforeBlade * Vector3.Normalize(eye.Position - meeting);
        }
        if (ball.Thrower != PlayerType.Batsman)
        {
            var place = Approach(ball.Position, IsFromLeft(eye));
            comesFrom = Vector3.Normalize(place - Approach(ball.Position + Soon * ball.Velocity, IsFromLeft(eye)));
            return place;
        }
        isOnBlade |= met == null;
        met ??= age;
        float slowness = MathF.Min(PaceOff, FastestOff / MathF.Max(ball.Velocity.Length(), 1));
        var blade = body.BatHitPoint + BeforeBlade * Vector3.Normalize(eye.Position - body.BatHitPoint);
        isOnBlade &=
            age - met < Lying
            || (age - met < TakenAlong && Vector3.Dot(blade - Spot - slowness * (ball.Position - goneFrom), ball.Velocity) > 0);
        if (isOnBlade)
            (Spot, goneFrom) = (blade, ball.Position);
        var slowly = Spot + slowness * (ball.Position - goneFrom);
        return Vector3.Lerp(slowly, ball.Position, Ease.Cross(Ease.Part(age - met.Value, Lying + InPicture, Leaving)));
    }

    // Where it has come from as it comes to the bat: as much across the picture as may be.
    static Vector3 ComesFrom(Vector3 meeting, Camera eye)
    {
        var look = Vector3.Normalize(eye.Position - meeting);
        return Vector3.Normalize(offPitch - (1 - TowardsEye) * Vector3.Dot(offPitch, look) * look);
    }

    /// <param name="place">Where it is seen.</param>
    /// <param name="age">Seconds since its last launch.</param>
    /// <param name="isSlow">Time nearly stands still for who looks on.</param>
    public void Show(Ball ball, Vector3 place, float radius, float age, Actor striker, Camera eye, bool isSlow)
    {
        float sinceHit = SinceHit(age);
        if (sinceHit is >= 0 and < Lying)
        {
            way.Clear();
            width = radius;
        }
        if (way.Count == 0 && ball.Thrower == PlayerType.Bowler)
            way.Add(place + Tail * comesFrom);
        float man = Vector3.Distance(eye.Position, striker.Joint(Bone.Pelvis));
        bool isSeen =
            Vector3.Dot(place - eye.Position, eye.Forward) > Nearest * man && (sinceHit < 0 || way.Count == 0 || IsInPicture(way[^1], eye));
        if (isSeen && !(sinceHit > 0 && ball.HasBounced))
            way.Add(place);
        if (sinceHit < 0)
        {
            BallTail.BeginAtCorner(way);
            BallTail.Shorten(way, Tail);
        }
        light.Points.Clear();
        light.Points.AddRange(Drawn(BesideBody(striker, eye.Position, isOff: sinceHit >= 0)));
        lastInPicture = sinceHit < 0 || IsInPicture(place, eye) ? sinceHit : lastInPicture;
        float strength =
            sinceHit < 0 ? 1
            : isSlow ? 1 - (sinceHit - lastInPicture) / GoneSoon
            : (Lasting - sinceHit) / Fading;
        light.Show(sinceHit < 0 ? radius : width, strength);
    }

    public void Hide()
    {
        way.Clear();
        light.Hide();
    }

    // It comes on the side of the pitch that is farther from the eye.
    static bool IsFromLeft(Camera eye) => eye.Position.X > 0;

    static Vector3 Approach(Vector3 ball, bool isFromLeft)
    {
        float left = (AtBat - ball.Z) / Pitch;
        if (left <= 0)
            return ball with { Z = ball.Z - Behind * MathF.Max(1 - (ball.Z - AtBat) / (Creases.Bowling - AtBat), 0) };
        float near = Room * left * (1 + Evenness) / (left + Evenness);
        float low = ball.Y < High ? ball.Y : High + AboveHigh * (1 - MathF.Exp((High - ball.Y) / AboveHigh));
        float aside = OwnLine * ball.X + (isFromLeft ? -FromAside : FromAside) * near;
        return new(
            float.Lerp(ball.X, aside, Ease.Cross(MathF.Min(left / InLine, 1))),
            float.Lerp(ball.Y, low, MathF.Min(Lowering * left, 1)),
            AtBat - Behind - near
        );
    }

    static bool IsInPicture(Vector3 place, Camera eye) => eye.Project(place, 16 / 9f) is { X: > 0 and < 1, Y: > 0 and < 1 };

    static IEnumerable<Vector3> Drawn(List<Vector3> part)
    {
        for (int i = 0; i < Points && part.Count > 1; i++)
        {
            float at = MathF.Pow(i / (Points - 1f), Brightening) * (part.Count - 1);
            int from = Math.Min((int)at, part.Count - 2);
            yield return Vector3.Lerp(part[from], part[from + 1], at - from);
        }
    }

    // What isn't before or behind him: the longest part of a way off his bat, or the last one of a way to him, which belongs to the ball.
    List<Vector3> BesideBody(Actor striker, Vector3 eye, bool isOff)
    {
        (Vector3 From, Vector3 To)[] limbs =
        [
            (striker.Joint(Bone.Head), striker.Joint(Bone.Pelvis)),
            (striker.Joint(Bone.LeftThigh), striker.Joint(Bone.LeftShin)),
            (striker.Joint(Bone.LeftShin), striker.Joint(Bone.LeftFoot)),
            (striker.Joint(Bone.RightThigh), striker.Joint(Bone.RightShin)),
            (striker.Joint(Bone.RightShin), striker.Joint(Bone.RightFoot)),
        ];
        List<Vector3> best = [];
        List<Vector3> part = [];
        float longest = 0;
        foreach (var point in Fine(way))
        {
            if (limbs.Any(limb => Covers(limb.From, limb.To, eye, point)))
                part = [];
            else
                part.Add(point);
            if (part.Count > 1 && Vector3.Distance(part[0], part[^1]) is var length && length > longest)
                (best, longest) = (part, length);
        }
        return isOff ? best : part;
    }

    // In steps that are shorter than he is wide.
    static IEnumerable<Vector3> Fine(List<Vector3> way)
    {
        for (int i = 0; i < way.Count; i++)
        {
            int steps = i == 0 ? 1 : (int)MathF.Ceiling(Vector3.Distance(way[i - 1], way[i]));
            for (int step = 1; step <= steps; step++)
                yield return i == 0 ? way[0] : Vector3.Lerp(way[i - 1], way[i], step / (float)steps);
        }
    }

    static bool Covers(Vector3 from, Vector3 to, Vector3 eye, Vector3 point) => Beside(from, to, eye, point) < Body;

    // How far a limb is from the line of sight.
    static float Beside(Vector3 from, Vector3 to, Vector3 eye, Vector3 point)
    {
        var look = Vector3.Normalize(point - eye);
        var (start, end) = (Aside(from), Aside(to));
        var along = end - start;
        float part = Math.Clamp(-Vector3.Dot(start, along) / along.LengthSquared(), 0, 1);
        return (start + part * along).Length();

        Vector3 Aside(Vector3 joint) => joint - eye - Vector3.Dot(joint - eye, look) * look;
    }
}
