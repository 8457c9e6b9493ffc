using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Fielding.Chase;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The fielder whose ball it is: he goes for it, waits for the throw, or holds it.</summary>
sealed class ChasedMan
{
    // How fast the picture pans from one man to the next. To one who is farther away it cuts.
    const float Briskness = 5;
    const float Leap = 22;

    // Seconds from the ball in his hand until he turns to throw.
    const float Gathering = 0.4f;

    // For a shorter way he doesn't turn.
    const float FewSteps = 20;

    // A ball that is so near is as good as his, in so many seconds.
    const float Grasp = 25;
    const float Reaching = 0.1f;

    // Seconds for which he stays the one, unless another has the ball.
    const float Least = 0.7f;

    // A ball that has slipped through his hands is still his when it is so near.
    const float Spilt = 60;

    // So few seconds before the rope ends it, nobody takes his place any more.
    const float ToRope = 0.8f;

    Fielder? man;
    Vector3 late;
    float seen;

    /// <summary>It is another man now, who stands elsewhere.</summary>
    public bool HasLeapt { get; private set; }

    /// <summary>How he stands and looks.</summary>
    public Actor? Body => man?.Object.Require<Actor>();

    /// <summary>He guards a wicket: without a run the ball is dead as soon as he has it.</summary>
    public bool IsGuard => man is { GuardedEnd: not null };

    /// <summary>Nobody can get it.</summary>
    public bool IsNobody => man == null;

    public float SecondsToBall(FielderController side) => man == null ? float.MaxValue : Meeting(side).Seconds;

    public float DistanceToBall(FielderController side) =>
        man == null ? float.MaxValue : Vector3.Distance(side.Forecast.After(0), man.Position);

    /// <summary>The ball will cross the rope before he comes.</summary>
    public bool IsBeaten(FielderController? side) => side != null && man != null && !Meeting(side).IsInTime;

    /// <summary>Where he will be in so many seconds, and where he will look: to the ball, and then to the wicket.</summary>
    public (Vector3 Place, Vector3 Facing)? Ahead(float seconds, FielderController side)
    {
        if (man == null)
            return null;
        if (man.HasBall)
            return (man.Position + late, seconds > Gathering ? man.Arm.Target - man.Position : man.Forward);
        var meeting = Meeting(side);
        var way = meeting.Place - man.Position;
        var place = man.Position + way * MathF.Min(seconds / meeting.Seconds, 1);
        return (
            place + late,
            seconds > meeting.Seconds + Gathering ? ToWicket(place)
            : way.Length() > FewSteps ? way
            : man.Forward
        );
    }

    /// <param name="side">Nothing when it is over, and no other man can take his place.</param>
    /// <param name="atOnce">Another man who is nearer to the ball takes his place at once.</param>
    public void Watch(FielderController? side, bool atOnce, float seconds)
    {
        late *= MathF.Exp(-Briskness * seconds);
        HasLeapt = false;
        if (side == null)
            return;
        seen += seconds;
        bool mayChange = side.Pursuit.ThrownTo == null && (man == null || atOnce || seen > Least);
        var next = side.Pursuit.Holder ?? (mayChange ? side.Duties.Pursuer : null) ?? man;
        if (man != null && next != side.Pursuit.Holder && Boundary.IsOut(side.Forecast.After(ToRope)))
            next = man; // the rope comes first, whoever else runs
        if (man is { Hands.HasSpilt: true } && side.Pursuit.Holder == null && DistanceToBall(side) < Spilt)
            next = man; // he goes after it again, and another would be seen only for a moment
        if (next != man)
            seen = 0;
        if (man != null && next != man)
        {
            late += man.Position - next!.Position;
            HasLeapt = late.Length() > Leap;
        }
        if (HasLeapt)
            late = default;
        man = next;
    }

    // In his last steps it may look for a moment as if he missed it: he doesn't turn round for that.
    Interceptions.Meeting Meeting(FielderController side) =>
        Vector3.Distance(side.Forecast.After(0), man!.Position) < Grasp ? new(Reaching, man.Position, 0) : side.Judge.MeetingOf(man);

    static Vector3 ToWicket(Vector3 from) => ChasedPlay.WicketAt(ChasedPlay.EndNear(from)) - from;
}
