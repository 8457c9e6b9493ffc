using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Angle = Zorvanta.Platform.Geometry.Turn;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Whoever has the ball and throws it, as who only watches sees him: from the side to which he turns his chest, where his long step, the arm that
/// aims and the one that is drawn back lie open before us.
/// </summary>
sealed class HurlView(MatchCamera camera)
{
    const float Away = 60;
    const float Knee = 2.4f;

    // Degrees beside his throw. From before him his legs would straddle, and from farther round one would see half his face.
    const float BesideThrow = 58;

    // About the seconds in which the picture follows him, and in which it closes round him and opens for his hands.
    const float Haste = 0.15f;
    const float Closing = 0.3f;
    const float Opening = 0.1f;

    // Room over his hair, and beside his hands and feet; and what lies below him, with the score.
    const float Air = 4.4f;
    const float Fingers = 3;
    const float Foot = -3;

    // There is room for the hand that will throw it, before it goes up.
    static readonly DuelFraming.Room least = new(11, 11, 20.5f);
    const float Widest = 30;
    const float Aspect = 16 / 9f;

    // A hand that he has up on the right has the map beside it.
    const float Map = 8;
    const float BelowMap = 10;

    // Where the head of a man is whose body isn't made yet.
    const float Upright = 15;

    static readonly Bone[] ends = [Bone.LeftHand, Bone.RightHand, Bone.LeftToes, Bone.RightToes];

    Vector3 way;
    Vector3 place;
    DuelFraming.Room reach;

    /// <param name="man">Where he is.</param>
    /// <param name="figure">How he is seen.</param>
    /// <param name="aim">Where he will throw it.</param>
    public void Begin(Vector3 man, Figure? figure, Vector3 aim)
    {
        way = Angle.Ahead(Angle.YawOf(aim) + BesideThrow);
        place = man;
        reach = ReachOf(figure);
    }

    /// <param name="man">Where he is.</param>
    /// <param name="figure">How he is seen.</param>
    /// <param name="seconds">Since the last picture.</param>
    public void Film(Vector3 man, Figure? figure, float seconds)
    {
        place = Vector3.Lerp(place, man, Part(Haste));
        var room = ReachOf(figure);
        reach = new(Follow(reach.Left, room.Left), Follow(reach.Right, room.Right), Follow(reach.Up, room.Up));
        var eye = place + Way(Away);
        eye.Y = MathF.Max(Knee, Standpoint.HeightOutside(place, eye));
        float height = MathF.Max(reach.Up - Foot, (reach.Left + reach.Right) / Aspect);
        var middle = place + Right * (reach.Right - reach.Left) / 2 + Vector3.UnitY * (Foot + height / 2);
        camera.LookAt(eye, middle, 2 * float.RadiansToDegrees(MathF.Atan(height / 2 / Away)));

        float Part(float haste) => 1 - MathF.Exp(-seconds / haste);

        float Follow(float now, float to) => float.Lerp(now, to, Part(to > now ? Opening : Closing));
    }

    // What belongs into the picture round him: his head, his hands with the ball, and his feet.
    DuelFraming.Room ReachOf(Figure? figure)
    {
        var head = figure?.Joint(Bone.Head) ?? place + Upright * Vector3.UnitY;
        float lean = Across(head); // he leans into his throw, and the picture is of his face
        var (left, right, up) = (least.Left - lean, least.Right + lean, MathF.Max(least.Up, head.Y + Air));
        if (figure == null)
            return new(left, right, up);
        foreach (var end in ends)
        {
            var at = figure.Joint(end);
            float across = Across(at);
            left = MathF.Max(left, MathF.Min(Fingers - across, Widest));
            right = MathF.Max(right, MathF.Min((at.Y > BelowMap ? Map : Fingers) + across, Widest));
            up = MathF.Max(up, Fingers + at.Y);
        }
        return new(left, right, up);
    }

    float Across(Vector3 at) => Vector3.Dot(at - place, Right) * Away / (Away - Vector3.Dot(at - place, way));

    Vector3 Way(float far) => way * far;

    Vector3 Right => Sight.RightOf(way);
}
