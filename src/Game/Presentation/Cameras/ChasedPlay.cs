using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Platform;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The play from the stroke to the dead ball, with what a camera has to know of it.</summary>
sealed class ChasedPlay(Host host, Ball ball)
{
    // Seconds for which a ball flies that men look after.
    const float LongFlight = 1.5f;

    // Who would be there so much later than a high ball doesn't catch it.
    const float Late = 0.1f;

    // Who has the ball farther away from his wicket is seen alone.
    const float AtWicket = 45;

    // Whoever has a shorter way is as good as home.
    const float LastSteps = 30;

    // Seconds before a high ball is down from which its catcher is worth a picture, and at which he is seen from whatever side.
    const float BeforeCatch = 1.25f;
    const float AtLast = 0.5f;

    // Degrees from where it comes from at which he shows his back.
    const float AtHisBack = 90;

    // Seconds in which a man who dives turns his chest to the rope and leaves the ground.
    const float TakesOff = 0.14f;

    // A slower ball lies there already.
    const float Slowest = 1;

    readonly RunUI? run = host.Scenes.Find<RunUI>();

    public Ball Ball { get; } = ball;
    public BattingController? Batting { get; } = host.Scenes.Find<BattingController>();
    public FielderController? Side { get; } = host.Scenes.Find<FielderController>();

    /// <summary>The man whose ball it is.</summary>
    public ChasedMan Fielder { get; } = new();

    /// <summary>Which way it was hit.</summary>
    public Vector3 Hit { get; } = ball.Velocity with { Y = 0 };

    /// <summary>Seconds since the stroke.</summary>
    public float Age { get; private set; }

    /// <summary>Seconds for which somebody has had the ball.</summary>
    public float Held { get; private set; }

    /// <summary>Somebody has to decide whether to run.</summary>
    public bool IsRunOffered => run is { IsShown: true };

    /// <summary>Nobody is at the controls.</summary>
    public bool OnlyWatches { get; } = Audience.Of(host.Scenes) is { OnlyWatches: true };

    /// <summary>Somebody at the controls has hit it, and wants to know where it goes.</summary>
    public bool IsPlayers { get; } = host.Scenes.Find<BattingController>()?.GetStriker() is { IsAutoPlay: false };

    /// <summary>Nobody has to see the ball, since he neither bats nor may run: the men come first.</summary>
    public bool IsWatched => !IsPlayers && !IsRunOffered && Side != null && Batting != null;

    public bool IsRunning => Batting is { Running.IsUnderWay: true };

    /// <summary>Nobody runs, and a man who guards a wicket has it: it is dead at once.</summary>
    public bool IsOver => !IsRunning && Side?.Pursuit.Holder is { GuardedEnd: not null };

    /// <summary>It is over since somebody has thrown it back.</summary>
    public bool IsBack => IsThrown && IsOver;

    /// <summary>The wicket at which the ball is, or to which it is thrown.</summary>
    public StumpLocation? BusyEnd =>
        Side?.Pursuit.ThrownTo
        ?? (Side?.Pursuit.Holder is { GuardedEnd: { } end } man && Vector3.Distance(man.Position, WicketAt(end)) < AtWicket ? end : null);

    /// <summary>The wicket to which the ball belongs now.</summary>
    public StumpLocation WantedEnd => BusyEnd ?? EndNear(IsThrown ? Ball.NextTargetPosition : Ball.Position);

    /// <summary>Whoever takes it there.</summary>
    public Fielder? Taker => Side?.Pursuit.Holder ?? Side?.Duties.GuardOf(WantedEnd);

    /// <summary>Who takes a throw at a wicket, or has the ball already.</summary>
    public Fielder TakerAt(StumpLocation end) => Side!.Pursuit.Holder ?? Side.Duties.GuardOf(end) ?? Side.Team.Keeper;

    /// <summary>The batsman who runs to the wicket where the ball comes isn't home yet.</summary>
    public bool IsRace => BusyEnd is { } end && Side!.Wickets.SecondsToHome(end) > 0;

    /// <summary>Somebody has caught it from the bat.</summary>
    public bool IsCaught => Ball is { IsHolded: true, HasBounced: false, Thrower: PlayerType.Batsman };

    /// <summary>
    /// The batsmen who are on their feet in their grounds and have come round to the pitch; without a run, the striker.
    /// </summary>
    public IEnumerable<Batsman> WhoIsHome => Batting!.Lineup.Both.Where(IsHome);

    /// <summary>There is one. It is asked in every frame, and makes no garbage.</summary>
    public bool IsAnyoneHome => IsHome(Batting!.Lineup.Batsman1) || IsHome(Batting.Lineup.Batsman2);

    bool IsHome(Batsman man) =>
        BatsmansLook.HasFace(man) && (Batting!.Running.IsRunMade || (man == Batting.GetStriker() && BatsmansLook.IsBatDown(man)));

    /// <summary>Somebody has still a good way to go to his wicket.</summary>
    public bool RunsOn => Batting?.Lineup is { } both && (HasFarToGo(both.Batsman1) || HasFarToGo(both.Batsman2));

    static bool HasFarToGo(Batsman man) => man.CurrentState == Batsman.State.Run && WayLeft(man) > LastSteps;

    /// <summary>He has turned there for another run, and is well on his way back.</summary>
    public static bool HasLeft(Batsman man, StumpLocation end) =>
        man.Ends.TargetStump != end && -RunLane.Behind(end, man.Object.Position) > LastSteps;

    /// <summary>How far he is from the line to which he runs.</summary>
    public static float WayLeft(Batsman man) => -RunLane.Behind(man.Ends.TargetStump, man.Object.Position);

    /// <summary>The ball is on its way from the bat.</summary>
    public bool IsHit => Ball.Thrower == PlayerType.Batsman && Hit.Length() > Slowest;

    public bool IsThrown => Ball.Thrower == PlayerType.Fielder;

    /// <summary>It rolls or bounces over the grass, and somebody goes for it.</summary>
    public bool IsBallFree => !IsThrown && !Ball.IsHolded && !IsHigh;

    public float SecondsSinceThrow => (float)(host.Time.Now - Ball.ThrowTime);

    /// <summary>It is hit high, and men look after it.</summary>
    public bool IsHigh => Flight > LongFlight;

    /// <summary>It flies over the rope.</summary>
    public bool IsSix => IsHigh && Side is { Forecast.IsSix: true };

    /// <summary>Somebody catches it before the stroke is over.</summary>
    public bool IsCaughtSoon =>
        Ball.IsHolded
            ? Ball.Thrower == PlayerType.Batsman
            : Falls is > 0 and < LongFlight && !IsHigh && Side != null && Fielder.SecondsToBall(Side) < Falls;

    /// <summary>Seconds until it comes down.</summary>
    public float Falls => MathF.Max(Flight - Age, 0);

    float Flight =>
        Ball.Thrower == PlayerType.Batsman && !Ball.HasBounced && !Ball.IsHolded ? Ball.Leg.FallsThrough(0, host.Physics.Gravity) ?? 0 : 0;

    /// <summary>Somebody below it is about to catch it.</summary>
    public bool IsCaughtWithin(float seconds) =>
        IsHigh && Falls < seconds && Side is { } side && Fielder.SecondsToBall(side) <= Falls + Late;

    /// <summary>He who will catch it looks up to it, and it comes down soon.</summary>
    public bool IsAwaited =>
        IsCaughtWithin(AtLast)
        || (
            IsCaughtWithin(BeforeCatch)
            && Fielder.Body is { } body
            && MathF.Abs(Turn.Between(body.Facing(Bone.Chest), Ball.OriginPosition - body.Joint(Bone.Pelvis))) < AtHisBack
        );

    /// <summary>Who flies after it in vain.</summary>
    public Fielder? Diver =>
        Side?.Team.Fielders.Find(static man => man.Reactions.Dived != 0 && man.Object.Require<Actor>().Motion.Time > TakesOff);

    /// <summary>Seconds until it is there.</summary>
    public float SecondsToRope
    {
        get
        {
            float left = 0;
            while (left < BallForecast.Sight && !Boundary.IsOut(BallIn(left)))
                left += BallForecast.Step;
            return left;
        }
    }

    /// <summary>The rope has ended the chase.</summary>
    public bool IsAtRope { get; private set; }

    /// <summary>Seconds since then.</summary>
    public float SecondsAtRope { get; private set; }

    public void Follow(float seconds, bool isAtRope)
    {
        IsAtRope = isAtRope;
        SecondsAtRope = isAtRope ? SecondsAtRope + seconds : 0;
        Age += seconds;
        Held = Ball.IsHolded ? Held + seconds : 0;
        // Who only watches needn't see who gets a ball that is dead then: he stays with the man who has thrown it.
        Fielder.Watch(isAtRope || (OnlyWatches && IsBack) ? null : Side, atOnce: IsRunOffered, seconds);
    }

    /// <summary>Where the ball will be in so many seconds.</summary>
    public Vector3 BallIn(float seconds) =>
        Ball.IsHolded || Ball.IsStopped ? Ball.Position
        : Side != null ? Side.Forecast.After(seconds)
        : Ball.Position + Ball.Velocity * seconds;

    public static StumpLocation EndNear(Vector3 place) => place.Z > 0 ? StumpLocation.Upper : StumpLocation.Lower;

    public static Vector3 WicketAt(StumpLocation end) => new(0, 0, end == StumpLocation.Upper ? Creases.Bowling : -Creases.Bowling);
}
