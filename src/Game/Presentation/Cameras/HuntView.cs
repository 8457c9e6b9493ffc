using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Angle = Zorvanta.Platform.Geometry.Turn;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Whoever goes for the ball, as who only watches sees him: he comes towards a near lens in the grass, with the ball large between him and us,
/// and then he throws it.
/// </summary>
sealed class HuntView(MatchCamera camera)
{
    // How far away the camera is at least, and how much farther than the ball: so the ball looks twice as large as beside him.
    const float Nearest = 46;
    const float BeyondBall = 1.9f;

    // Degrees beside his way from which he is seen, where his strides are open: from his left, where the long step down to the ball opens his chest to
    // us. Beside his way to the ball they are no more and no fewer than this. Only a throw that goes so far round to his right is seen from there.
    const float Aside = 24;
    const float MostAside = 30;
    const float LeastAside = 20;
    const float FarRound = 50;

    // The same beside his throw, on the side to which he turns his chest: so one sees his long step, his face, and an arm on either side of it.
    const float BesideThrow = 34;

    // Degrees by which it comes round to his throw. From farther aside one of his arms would hide his face, or he would turn his back: as soon as
    // he has turned so near to his aim, he is seen from before him at once.
    const float MostRound = 44;
    const float PastArm = 58;
    const float Turned = 90;

    // Degrees a second by which it goes with a ball that passes him.
    const float Fastest = 70;

    // A ball that is nearer to him no longer tells from where to look at him, and one that is seen farther beside him makes him small: so one comes
    // round to his side while it comes near, between these distances.
    const float Grasp = 14;
    const float FarBeside = 4;
    const float NearBeside = 8;
    const float Far = 130;
    const float Near = 65;

    // About the seconds in which it comes round to his throw, and in which the picture closes round him and opens for his hands.
    const float Round = 0.27f;
    const float Closing = 0.17f;
    const float Opening = 0.1f;

    // Room over his hair and beside his hands, and round the ball; what he has at least; and what lies below him, with the score.
    const float Air = 4.8f;
    const float Fingers = 3;
    const float Ball = 4;
    const float Widest = 36;
    static readonly DuelFraming.Room least = new(8, 8, 14);
    const float Foot = -3;
    const float BelowBall = 2.7f;

    // A hand that he has up on the right has the map beside it.
    const float Map = 8;
    const float BelowMap = 10;

    // There is room then for the hand that will throw it, before it goes up.
    static readonly DuelFraming.Room ofThrow = new(9, 9, 18.5f);
    const float Aspect = 16 / 9f;

    const float Knee = 2.4f;

    // Where the head of a man is whose body isn't made yet.
    const float Upright = 15;

    /// <summary>What he is about.</summary>
    public enum Stage
    {
        Hunt,
        Throw,
        Thrown,
    }

    static readonly Bone[] hands = [Bone.LeftHand, Bone.RightHand];
    static readonly Bone[] feet = [Bone.LeftToes, Bone.RightToes];

    float line;
    float toLine;
    float aside;
    float toAside;
    float turning;
    float side;
    float? held;
    bool isNew;
    DuelFraming.Room reach;
    float foot;

    /// <param name="running">Where he runs or looks.</param>
    /// <param name="toBall">From him to the ball.</param>
    /// <param name="aim">Where he will throw it: he is seen from farther round on that side if he would turn his back.</param>
    public void Begin(Vector3 running, Vector3 toBall, Vector3 aim)
    {
        toLine = Angle.YawOf(IsNear(toBall) ? running : toBall);
        float off = Angle.Between(running, WayOf(toLine));
        side = Angle.Between(WayOf(toLine), aim) > FarRound ? Aside : -Math.Clamp(Aside + off, LeastAside, MostAside);
        toAside = side;
        Watch(toBall);
        (line, aside, turning, held, isNew) = (toLine, toAside, 0, null, true);
    }

    /// <summary>He has the ball, and turns to throw it there.</summary>
    /// <param name="aim">Where he will throw it.</param>
    /// <param name="facing">Where he looks by now.</param>
    /// <param name="hasRisen">He is up from it: until then it is still his pick-up that one sees.</param>
    public void Turn(Vector3 aim, Vector3 facing, bool hasRisen)
    {
        toLine = line;
        held ??= aside;
        float round = Angle.Between(WayOf(line + held.Value), WayOf(Angle.YawOf(aim) + BesideThrow));
        bool isFar = MathF.Abs(round) > PastArm;
        if (isFar && !hasRisen)
            return;
        if (isFar && MathF.Abs(Angle.Between(facing, aim)) < Turned)
        {
            (held, aside, turning, isNew) = (held + round, held.Value + round, 0, true);
            round = 0;
        }
        toAside = held.Value + Math.Clamp(round, -MostRound, MostRound);
    }

    /// <summary>Keeps a ball that he hasn't got yet in the picture.</summary>
    public void Watch(Vector3 toBall)
    {
        if (IsNear(toBall))
            return;
        float far = (toBall with { Y = 0 }).Length();
        float beside = float.Lerp(NearBeside, FarBeside, Math.Clamp((far - Near) / (Far - Near), 0, 1));
        float most = float.RadiansToDegrees(MathF.Asin(MathF.Min(beside / far, 1)));
        toLine = Angle.YawOf(toBall);
        toAside = Math.Clamp(side, -most, most);
    }

    /// <param name="man">Where he is.</param>
    /// <param name="figure">How he is seen.</param>
    /// <param name="ball">Where the ball is, as long as it concerns him.</param>
    /// <param name="stage">Whether he goes for it, has it, or had it.</param>
    /// <param name="seconds">Since the last picture.</param>
    public void Film(Vector3 man, Figure? figure, Vector3 ball, Stage stage, float seconds)
    {
        ComeRound(seconds);
        float away = MathF.Max(Vector3.Dot(ball - man, Way) * BeyondBall, Nearest);
        var room = ReachOf(man, figure, ball, away, stage);
        reach = isNew ? room : new(Follow(reach.Left, room.Left), Follow(reach.Right, room.Right), Follow(reach.Up, room.Up));
        var eye = man + Way * away;
        eye.Y = MathF.Max(Knee, Standpoint.HeightOutside(man, eye));
        float lowest = stage == Stage.Hunt ? MathF.Min(Foot, eye.Y * (1 - Nearer(ball)) - BelowBall) : Foot;
        foot = isNew ? lowest : -Follow(-foot, -lowest);
        isNew = false;
        float height = MathF.Max(reach.Up - foot, (reach.Left + reach.Right) / Aspect);
        var middle = man + Right * (reach.Right - reach.Left) / 2 + Vector3.UnitY * (foot + reach.Up) / 2;
        camera.LookAt(eye, middle, 2 * float.RadiansToDegrees(MathF.Atan(height / 2 / away)));

        // How much larger something looks there than beside him.
        float Nearer(Vector3 place) => away / (away - Vector3.Dot(place - man, Way));

        float Follow(float now, float to) => float.Lerp(now, to, 1 - MathF.Exp(-seconds / (to > now ? Opening : Closing)));
    }

    // It goes with the ball, and round him it sets off and arrives softly.
    void ComeRound(float seconds)
    {
        line += Math.Clamp(Angle.Between(WayOf(line), WayOf(toLine)), -Fastest * seconds, Fastest * seconds);
        float pull = 2 / Round;
        float left = aside - toAside;
        float drift = (turning + left * pull) * seconds;
        float fall = MathF.Exp(-pull * seconds);
        turning = (turning - drift * pull) * fall;
        aside = toAside + (left + drift) * fall;
    }

    // What belongs into the picture round him: his head, his hands, and the ball.
    DuelFraming.Room ReachOf(Vector3 man, Figure? figure, Vector3 ball, float away, Stage stage)
    {
        var atLeast = stage == Stage.Throw ? ofThrow : least;
        var head = figure?.Joint(Bone.Head) ?? man + Upright * Vector3.UnitY;
        float lean = Vector3.Dot(head - man, Right); // he leans into his throw, and the picture is of his face
        var (left, right, up) = (atLeast.Left - lean, atLeast.Right + lean, MathF.Max(atLeast.Up, head.Y + Air));
        Include(ball, Ball);
        if (figure == null)
            return new(left, right, up);
        foreach (var hand in hands)
        {
            var place = figure.Joint(hand);
            Include(place, Fingers);
            if (place.Y > BelowMap)
                right = MathF.Max(right, Across(place) + Map);
        }
        foreach (var toes in feet)
            Include(figure.Joint(toes), Fingers);
        return new(left, right, up);

        void Include(Vector3 place, float room)
        {
            float across = Across(place);
            left = MathF.Max(left, MathF.Min(room - across, Widest));
            right = MathF.Max(right, MathF.Min(room + across, Widest));
            up = MathF.Max(up, room + place.Y);
        }

        float Across(Vector3 place) => Vector3.Dot(place - man, Right) * away / (away - Vector3.Dot(place - man, Way));
    }

    static bool IsNear(Vector3 toBall) => (toBall with { Y = 0 }).Length() < Grasp;

    // From him to us.
    Vector3 Way => WayOf(line + aside);

    Vector3 Right => Sight.RightOf(Way);

    static Vector3 WayOf(float yaw) => Vector3.Transform(Vector3.UnitZ, Angle.Yaw(yaw));
}
