using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>Works out where and when a fielder can have the ball. The batsmen judge their runs by it, too.</summary>
sealed class Interceptions(Ball ball, BallForecast forecast, GameClock time)
{
    /// <summary>Where a fielder gets to the ball, after how many seconds, and how many of them he has to spare.</summary>
    /// <param name="IsInTime">False when the ball crosses the boundary before he gets there.</param>
    public readonly record struct Meeting(float Seconds, Vector3 Place, float Spare, bool IsInTime = true);

    // A fielder who has this much time to spare needs no easier place to meet the ball.
    public const float ComfortableSeconds = 0.3f;

    // The time that a fielder needs to read the shot, for his first steps, and to turn right round.
    const float ReactionSeconds = 0.25f;
    const float FirstStepsSeconds = 0.18f;
    const float TurningRoundSeconds = 0.35f;

    // How far his hands reach, along the ground and up.
    const float ReachAcross = 4;
    const float ReachUp = 14;

    // A fielder waits for a ball that is faster than this instead of running into it, if that costs no more than this many seconds.
    const float FierceSpeed = 110;
    const float PatienceSeconds = 0.5f;

    /// <summary>Where along the ground the ball will be at one moment, and whether anybody can reach it there.</summary>
    readonly record struct Sighting(float Seconds, Vector3 Place, bool IsInReach, bool IsOut);

    // The ball's way, as far as it has been worked out in one physics step. It is the same for all fielders.
    readonly List<Sighting> sightings = [];
    (double Step, int Forecast) sightedAt;

    /// <summary>The seconds until fielders have seen where a shot goes.</summary>
    public float ReadingTime => ball.Thrower == PlayerType.Batsman ? MathF.Max(0, ReactionSeconds - (float)(time.Now - ball.ThrowTime)) : 0;

    /// <summary>Where he can have the ball with some time to spare, or else the first place at which he is in time.</summary>
    /// <param name="luck">How many seconds faster than expected he may be.</param>
    public Meeting MeetingOf(Fielder fielder, float luck = 0)
    {
        Meeting? first = null;
        var (from, forward, pace) = (fielder.Position, fielder.Forward, fielder.Speed);
        float start = MathF.Max(ReadingTime, fielder.SecondsHeldUp) - luck;
        DropOldSightings();
        for (int i = 0; ; i++)
        {
            var (seconds, place, isInReach, isOut) = SightingAt(i);
            if (seconds >= BallForecast.SecondsAhead || (first is { } possible && !IsWorthWaiting(possible, seconds)))
                break;
            if (!isInReach)
                continue;
            if (!isOut && IsTooFar(place - from, seconds - start))
                continue;
            float needed = start + RunTime(place - from, forward, pace);
            if (isOut)
                return first ?? new(needed, place, 0, IsInTime: false);
            if (needed > seconds)
                continue;
            var meeting = new Meeting(seconds, place, seconds - needed);
            if (meeting.Spare >= ComfortableSeconds)
                return meeting;
            if (first == null && !forecast.IsInAir(seconds) && forecast.VelocityAfter(seconds).Length() < FierceSpeed)
                return meeting;
            first ??= meeting;
        }
        var last = forecast.After(BallForecast.SecondsAhead) with { Y = 0 };
        return first ?? new(MathF.Max(BallForecast.SecondsAhead, start + RunTime(last - from, forward, pace)), last, 0);
    }

    /// <summary>Whether a fielder who could have the ball earlier would wait until then. He doesn't let it fall.</summary>
    bool IsWorthWaiting(Meeting earlier, float seconds) =>
        seconds <= earlier.Seconds + PatienceSeconds && (forecast.IsInAir(seconds) || !forecast.IsInAir(earlier.Seconds));

    void DropOldSightings()
    {
        if (sightedAt != (time.PhysicsNow, forecast.Version))
            sightings.Clear();
        sightedAt = (time.PhysicsNow, forecast.Version);
    }

    Sighting SightingAt(int number)
    {
        while (sightings.Count <= number)
            sightings.Add(Sight((sightings.Count > 0 ? sightings[^1].Seconds : 0) + BallForecast.StepSeconds));
        return sightings[number];
    }

    Sighting Sight(float seconds)
    {
        var place = forecast.After(seconds);
        bool isOut = Boundary.IsOut(place);
        bool isInReach = place.Y <= ReachUp || isOut;
        // a ball that falls steeply is met exactly where it comes within reach
        if (isInReach && !isOut && forecast.After(seconds - BallForecast.StepSeconds) is { Y: > ReachUp } above)
            place = Vector3.Lerp(place, above, (ReachUp - place.Y) / (above.Y - place.Y));
        return new(seconds, place with { Y = 0 }, isInReach, isOut);
    }

    /// <summary>Where the ball's line passes him. Null if it already has, or if the ball flies over his head.</summary>
    public Vector3? Passing(Fielder fielder)
    {
        var line = forecast.VelocityAfter(0);
        float seconds = Vector3.Dot(fielder.Position - ball.Position, line) / MathF.Max(line.LengthSquared(), 1);
        return seconds > 0 && forecast.After(seconds).Y < 1.5f * ReachUp ? (ball.Position + line * seconds) with { Y = 0 } : null;
    }

    /// <summary>The seconds from when he has the ball in hand at that place until it is at the nearer wicket.</summary>
    public static float ReturnTime(Fielder fielder, Vector3 from) =>
        fielder.Arm.WindUp + ThrowFlight.Seconds(Vector3.Distance(from, new(0, 0, MathF.CopySign(Creases.Bowling, from.Z))));

    /// <summary>The seconds until whoever takes or holds the ball can have a wicket broken.</summary>
    public static float SecondsToBreak(Fielder holder) =>
        holder.Hands.Gathering + ReturnTime(holder, holder.Position) + ThrowFlight.BreakSeconds;

    // Whether he couldn't be there in time even with a flying start. This rules most places out quickly.
    static bool IsTooFar(Vector3 way, float seconds)
    {
        float most = ReachAcross + 1 + FielderLegs.Sprint * seconds;
        return seconds < 0 || way.LengthSquared() > most * most;
    }

    static float RunTime(Vector3 way, Vector3 forward, float pace)
    {
        float far = way.Length();
        if (far <= ReachAcross)
            return 0;
        float ahead = Vector3.Dot(way, forward) / far;
        return (far - ReachAcross) / FielderLegs.Sprint
            + FirstStepsSeconds * (1 - ahead * pace / FielderLegs.Sprint)
            + TurningRoundSeconds * (1 - ahead) / 2;
    }
}
