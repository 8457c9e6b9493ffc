using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Moves a fielder over the grass, with the motion that suits his speed. Each call moves him for one frame.</summary>
sealed class FielderLegs(Actor actor, FieldObstacles traffic)
{
    // Speeds in units a second.
    public const float Sprint = 58;
    public const float Canter = 46;
    public const float Jog = 32;
    public const float SideStep = 26;
    public const float Walk = 14;

    // Above this speed he runs.
    const float Run = 1.25f * Jog;

    // How much speed he gains in a second, loses when he brakes, and loses when he runs out.
    const float Acceleration = 170;
    const float Braking = 190;
    const float Easing = 70;

    // In degrees a second.
    public const float QuickTurn = 620;
    const float CalmTurn = 300;

    /// <summary>If he has less far to go than this, he keeps facing the ball.</summary>
    public const float FewStepsDistance = 12;

    const float ArrivedDistance = 1;
    const float LastStepDistance = 6;

    // A fielder who stands ready doesn't move for a shorter way than this. To look at something, he first turns his head up to the last
    // angle, then his feet.
    const float LeastWayToMove = 2.5f;
    const float SquareDegrees = 6;
    const float MostNeckDegrees = 40;

    /// <summary>How he stands when he wants a throw. The wicket is to the right of its line, or to the left.</summary>
    public const string Calling = "stumps_call";
    public const string CallingLeft = "left_stumps_call";

    // His steps while he wants a throw.
    static readonly (string Right, string Left, string Ahead, string Back) callingSteps = (
        "stumps_step_right",
        "stumps_step_left",
        "stumps_jog",
        "stumps_back"
    );

    /// <summary>How he stands at a wicket when the ball is lost to the boundary.</summary>
    public const string Beaten = "stumps_beaten";

    /// <summary>How he runs out when he needn't do anything more.</summary>
    public const string EaseOff = "field_ease_off";

    // If somebody this near has the ball, he runs out at this angle past him.
    const float PassingRoom = 90;
    const float PassingDegrees = 60;

    // Nobody walks slowly while the ball is in play.
    const string LowJog = "field_jog";

    // From a crouch to his feet.
    public const float RiseSeconds = 0.25f;

    // When he changes to another way of running, his hands change first, in this time.
    const float HandsFirstSeconds = 0.12f;

    // How long he takes to get ready for a ball that is coming, and to straighten up when it is over.
    const float AlertSeconds = 0.1f;
    const float UnhurriedSeconds = 0.45f;

    bool isTurning;
    bool isStepping;

    /// <summary>How fast he moves forward now.</summary>
    public float Speed { get; private set; }

    /// <summary>His own way of running.</summary>
    public string RunMotion { get; set; } = "field_run_2";

    public (string Right, string Left) SidewaysMotions { get; set; }

    /// <summary>From which second of its motion on he plays a stance, so that no two fielders stand alike.</summary>
    public float OwnBeat { get; set; }

    SceneObject Body => actor.Object;
    float Seconds => actor.Host.Time.Delta;

    /// <summary>From now on, a motion moves him.</summary>
    public void Plant()
    {
        Speed = 0;
        isTurning = false;
        isStepping = false;
    }

    /// <summary>Moves towards a place, round whoever is in the way. Returns true once he is there.</summary>
    /// <param name="brakes">False if he should pass the place at full speed.</param>
    public bool Go(Vector3 place, float wantedSpeed, string? motion = null, bool brakes = true)
    {
        place = traffic.Beside(Body, place);
        var way = place - Body.Position;
        float distance = way.Length();
        if (distance < ArrivedDistance)
        {
            Plant();
            return true;
        }
        float aside = TurnTo(traffic.Around(Body, place), wantedSpeed > Walk ? QuickTurn : CalmTurn);
        float safeSpeed = brakes ? MathF.Min(wantedSpeed, MathF.Sqrt(2 * Braking * distance)) : wantedSpeed;
        safeSpeed *= Math.Clamp(1.3f - aside / 100, 0.15f, 1); // he slows down for a turn
        Speed = Math.Clamp(safeSpeed, Speed - Braking * Seconds, Speed + Acceleration * Seconds);
        Body.Position += (distance < LastStepDistance ? way / distance : Body.Place.Forward) * MathF.Min(Speed * Seconds, distance);
        Stride(motion ?? Gait(wantedSpeed), MathF.Max(Speed, wantedSpeed * 0.6f));
        return false;
    }

    /// <summary>Whether a few steps take him to this place, and nobody is in their way.</summary>
    public bool CanStepTo(Vector3 place) =>
        Vector3.Distance(place, Body.Position) < FewStepsDistance && traffic.Around(Body, place) == place;

    /// <summary>Makes room for whoever is too near to him.</summary>
    public void GiveWay() => Body.Position = traffic.Beside(Body, Body.Position);

    /// <summary>Changes to another way of running in mid-stride, so that the same foot comes down next.</summary>
    void Stride(string motion, float speed)
    {
        var now = actor.Motion;
        if (now.Current != motion && now.Pace > 0)
        {
            var motions = Motions.Of(actor.Host);
            now.Play(motion, RiseSeconds, now.Time / motions[now.Current].Length * motions[motion].Length, HandsFirstSeconds);
        }
        actor.Stride(motion, speed, RiseSeconds);
    }

    /// <summary>Takes short steps to a place with his eyes and chest towards something. Returns true if he needs none.</summary>
    /// <param name="isUnderBall">Whether his hands are up for a high ball.</param>
    /// <param name="stance">How he will stand there. If he wants a throw, he already holds his hands out.</param>
    public bool StepTo(Vector3 place, Vector3 facing, bool isUnderBall = false, string? stance = null)
    {
        var way = traffic.Beside(Body, place) - Body.Position;
        float distance = way.Length();
        isStepping = distance > (isStepping ? ArrivedDistance : LeastWayToMove);
        Speed = 0;
        if (!isStepping)
            return true;
        TurnTo(facing, CalmTurn);
        Body.Position += way * MathF.Min(SideStep * Seconds / distance, 1);
        float right = Vector3.Dot(way, Body.Place.Right);
        float ahead = Vector3.Dot(way, Body.Place.Forward);
        bool isAside = MathF.Abs(right) > MathF.Abs(ahead);
        bool isCalling = stance is Calling or CallingLeft;
        string step = (isUnderBall, isAside) switch
        {
            (false, false) when isCalling => ahead > 0 ? callingSteps.Ahead : callingSteps.Back,
            (false, true) when isCalling => right > 0 ? callingSteps.Right : callingSteps.Left,
            (false, false) => ahead > 0 ? "field_close_in" : "backpedal",
            (false, true) => right > 0 ? SidewaysMotions.Right : SidewaysMotions.Left,
            (true, false) => ahead > 0 ? "field_settle" : "field_settle_back",
            (true, true) => right > 0 ? "field_settle_right" : "field_settle_left",
        };
        actor.Stride(step, SideStep, isCalling ? AlertSeconds : RiseSeconds);
        return false;
    }

    /// <summary>Runs out to a halt. Returns true once he stands.</summary>
    /// <param name="motion">How he jogs to the halt.</param>
    /// <param name="brakes">Whether he stops as soon as he can.</param>
    public bool PullUp(string? motion = null, bool brakes = false)
    {
        if (Speed == 0)
            return true;
        var next = Body.Position + Body.Place.Forward * (Speed * Seconds);
        bool hasRoom = !Boundary.IsOut(next) && traffic.IsClear(Body, Speed * Speed / Easing / 2);
        Speed = MathF.Max(0, Speed - (hasRoom && !brakes ? Easing : Braking) * Seconds);
        if (Speed == 0)
            return true;
        Body.Position = next;
        actor.Stride(Speed > Run ? RunMotion : motion ?? Gait(Speed), MathF.Max(Speed, Walk));
        return false;
    }

    /// <summary>Runs out beside another fielder, who has the ball. Returns true once he stands.</summary>
    public bool LeaveTo(Vector3 holder)
    {
        var way = holder - Body.Position;
        float aside = Aside(holder);
        if (Speed > 0 && MathF.Abs(aside) < PassingDegrees && way.Length() < PassingRoom)
            TurnTo(Body.Position + Vector3.Transform(way, Turn.Yaw(-MathF.CopySign(PassingDegrees, aside))), CalmTurn / 2);
        return PullUp(EaseOff);
    }

    /// <summary>Stands in a stance, and turns his feet when he can't see something any more.</summary>
    /// <param name="squarely">Whether his whole body faces it, because his hands will be needed.</param>
    public void Face(Vector3 what, string stance, bool squarely = false)
    {
        float aside = MathF.Abs(Aside(what));
        float allowed =
            isTurning ? SquareDegrees
            : squarely ? 3 * SquareDegrees
            : MostNeckDegrees;
        isTurning = aside > allowed;
        if (isTurning)
            TurnTo(what, squarely ? QuickTurn : CalmTurn);
        string motion =
            !isTurning ? stance
            : stance is Calling or CallingLeft ? "stumps_turn"
            : stance == Beaten ? "stumps_beaten_turn"
            : "field_turn";
        if (actor.Motion.Current != motion)
            actor.Act(motion, squarely ? AlertSeconds : 0.2f, OwnBeat);
    }

    /// <summary>Stands at his ease, because nothing is urgent any more.</summary>
    public void Rest(string motion)
    {
        Plant();
        if (actor.Motion.Current != motion)
            actor.Act(motion, UnhurriedSeconds, OwnBeat);
    }

    /// <summary>Turns towards something. Returns how many degrees are left.</summary>
    public float TurnTo(Vector3 what, float degreesASecond)
    {
        float aside = Aside(what);
        float step = Math.Clamp(aside, -degreesASecond * Seconds, degreesASecond * Seconds);
        Body.Rotation = Turn.Yaw(Turn.YawOf(Body.Place.Forward) + step);
        return MathF.Abs(aside - step);
    }

    /// <summary>How many degrees something is to his right. It is 0 for what is above him or at his feet.</summary>
    float Aside(Vector3 what)
    {
        var way = (what - Body.Position) with { Y = 0 };
        return way.LengthSquared() < 4 ? 0 : Turn.Between(Body.Place.Forward, way);
    }

    string Gait(float wantedSpeed) =>
        wantedSpeed > Run ? RunMotion
        : wantedSpeed > 1.3f * Walk ? LowJog
        : "field_walk_in";
}
