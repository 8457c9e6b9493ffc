using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>
/// Carries a fielder over the grass the way he faces, with the motion that suits his pace. Each call is one frame's worth.
/// </summary>
sealed class FielderLegs(Actor actor, FieldObstacles traffic)
{
    // Units a second.
    public const float Sprint = 58;
    public const float Canter = 46;
    public const float Jog = 32;
    public const float SideStep = 26;
    public const float Walk = 14;

    // He runs when he is faster than this.
    const float Run = 1.25f * Jog;

    // How much speed he gains in a second, loses when he brakes, and loses when he runs out.
    const float Acceleration = 170;
    const float Braking = 190;
    const float Easing = 70;

    // Degrees a second.
    public const float QuickTurn = 620;
    const float CalmTurn = 300;

    const float Arrived = 1;
    const float LastStep = 6;

    // A fielder who stands ready doesn't move for less than this, and he turns his head before he turns his feet.
    const float Settled = 2.5f;
    const float Square = 6;
    const float NeckTurn = 40;

    /// <summary>How he stands who wants a throw: the wicket is to the right of its way, or to the left.</summary>
    public const string Calling = "stumps_call";
    public const string CallingLeft = "left_stumps_call";

    // How he moves his feet meanwhile: to the right, to the left, ahead and back.
    static readonly string[] callingSteps = ["stumps_step_right", "stumps_step_left", "stumps_jog", "stumps_back"];

    /// <summary>And how, when it goes over the rope.</summary>
    public const string Beaten = "stumps_beaten";

    // Nobody strolls while the ball is in play.
    const string LowJog = "field_jog";

    // Seconds from a crouch on to the feet, and back.
    public const float Rise = 0.25f;

    // Who runs on in another way has his hands there sooner than his legs.
    const float HandsFirst = 0.12f;

    // Who awaits the ball is ready for it at once.
    const float Alert = 0.1f;

    bool isTurning;
    bool isStepping;

    /// <summary>How fast he goes forward now.</summary>
    public float Pace { get; private set; }

    /// <summary>Everybody has a run of his own.</summary>
    public string RunMotion { get; set; } = "field_run_2";

    /// <summary>How he goes sideways.</summary>
    public (string Right, string Left) SidewaysMotions { get; set; }

    /// <summary>The second at which he enters a stance, so that no two stand alike.</summary>
    public float OwnBeat { get; set; }

    SceneObject Body => actor.Object;
    float Seconds => actor.Host.Time.Delta;

    /// <summary>From here on a motion moves him.</summary>
    public void Plant()
    {
        Pace = 0;
        isTurning = false;
        isStepping = false;
    }

    /// <summary>Goes to a place, round whoever is in the way; true when he is there.</summary>
    /// <param name="brakes">False when he wants to come through it at full speed.</param>
    public bool Go(Vector3 place, float speed, string? motion = null, bool brakes = true)
    {
        var way = place - Body.Position;
        float left = way.Length();
        if (left < Arrived)
        {
            Plant();
            return true;
        }
        float aside = TurnTo(traffic.Around(Body, place), QuickTurn);
        float wanted = brakes ? MathF.Min(speed, MathF.Sqrt(2 * Braking * left)) : speed;
        wanted *= Math.Clamp(1.3f - aside / 100, 0.15f, 1); // nobody runs round a corner
        Pace = Math.Clamp(wanted, Pace - Braking * Seconds, Pace + Acceleration * Seconds);
        Body.Position += (left < LastStep ? way / left : Body.Place.Forward) * MathF.Min(Pace * Seconds, left);
        Stride(motion ?? Gait(speed), MathF.Max(Pace, speed * 0.6f));
        return false;
    }

    /// <summary>Another run takes over in mid-stride, with the same foot to come down next.</summary>
    void Stride(string motion, float pace)
    {
        var now = actor.Motion;
        if (now.Current != motion && now.Pace > 0)
        {
            var motions = Motions.Of(actor.Host);
            now.Play(motion, Rise, now.Time / motions[now.Current].Length * motions[motion].Length, HandsFirst);
        }
        actor.Stride(motion, pace, Rise);
    }

    /// <summary>Takes a few short steps with his eyes and his chest to something; true when he needs none.</summary>
    /// <param name="isUnderBall">With his hands up for a high ball.</param>
    /// <param name="stance">How he will stand there. Who wants a throw has his hands before him already.</param>
    public bool StepTo(Vector3 place, Vector3 facing, bool isUnderBall = false, string? stance = null)
    {
        var way = place - Body.Position;
        float left = way.Length();
        isStepping = left > (isStepping ? Arrived : Settled);
        Pace = 0;
        if (!isStepping)
            return true;
        TurnTo(facing, CalmTurn);
        Body.Position += way * MathF.Min(SideStep * Seconds / left, 1);
        float right = Vector3.Dot(way, Body.Place.Right);
        float ahead = Vector3.Dot(way, Body.Place.Forward);
        bool isAside = MathF.Abs(right) > MathF.Abs(ahead);
        string[]? calling = stance is Calling or CallingLeft ? callingSteps : null;
        string step = (isUnderBall, isAside) switch
        {
            (false, false) when calling != null => calling[ahead > 0 ? 2 : 3],
            (false, true) when calling != null => calling[right > 0 ? 0 : 1],
            (false, false) => ahead > 0 ? "field_close_in" : "backpedal",
            (false, true) => right > 0 ? SidewaysMotions.Right : SidewaysMotions.Left,
            (true, false) => ahead > 0 ? "field_settle" : "field_settle_back",
            (true, true) => right > 0 ? "field_settle_right" : "field_settle_left",
        };
        actor.Stride(step, SideStep, calling != null ? Alert : Rise);
        return false;
    }

    /// <summary>Runs out to a halt; true when he stands.</summary>
    /// <param name="motion">How he trots out.</param>
    /// <param name="brakes">He stops as soon as he can.</param>
    public bool PullUp(string? motion = null, bool brakes = false)
    {
        if (Pace == 0)
            return true;
        var next = Body.Position + Body.Place.Forward * (Pace * Seconds);
        bool hasRoom = !Boundary.IsOut(next) && traffic.IsClear(Body, Pace * Pace / Easing / 2);
        Pace = MathF.Max(0, Pace - (hasRoom && !brakes ? Easing : Braking) * Seconds);
        if (Pace == 0)
            return true;
        Body.Position = next;
        actor.Stride(Pace > Run ? RunMotion : motion ?? Gait(Pace), MathF.Max(Pace, Walk));
        return false;
    }

    /// <summary>Stands in a stance, and moves his feet round when he can't see something any more.</summary>
    /// <param name="squarely">His hands will be needed, so his whole body follows it.</param>
    public void Face(Vector3 what, string stance, bool squarely = false)
    {
        float aside = MathF.Abs(Aside(what));
        isTurning =
            aside
            > (
                isTurning ? Square
                : squarely ? 3 * Square
                : NeckTurn
            );
        if (isTurning)
            TurnTo(what, squarely ? QuickTurn : CalmTurn);
        string motion =
            !isTurning ? stance
            : stance is Calling or CallingLeft ? "stumps_turn"
            : stance == Beaten ? "stumps_beaten_turn"
            : "field_turn";
        if (actor.Motion.Current != motion)
            actor.Act(motion, squarely ? Alert : 0.2f, OwnBeat);
    }

    /// <summary>Turns towards something, whatever his feet do. Returns the degrees that are left.</summary>
    public float TurnTo(Vector3 what, float degreesASecond)
    {
        float aside = Aside(what);
        float step = Math.Clamp(aside, -degreesASecond * Seconds, degreesASecond * Seconds);
        Body.Rotation = Turn.Yaw(Turn.YawOf(Body.Place.Forward) + step);
        return MathF.Abs(aside - step);
    }

    /// <summary>Degrees to his right; none for what is right above him or at his feet.</summary>
    float Aside(Vector3 what)
    {
        var way = (what - Body.Position) with { Y = 0 };
        return way.LengthSquared() < 4 ? 0 : Turn.Between(Body.Place.Forward, way);
    }

    string Gait(float speed) =>
        speed > Run ? RunMotion
        : speed > 1.3f * Walk ? LowJog
        : "field_walk_in";
}
