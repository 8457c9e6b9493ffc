using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>Works out where and when a man can have the ball. Batsmen judge their runs by it too.</summary>
sealed class Interceptions(Ball ball, BallForecast forecast, GameClock time)
{
    /// <summary>Where a man gets to the ball, after how many seconds, and how many of them he has to spare.</summary>
    /// <param name="IsInTime">False when the ball crosses the rope there before he comes.</param>
    public readonly record struct Meeting(float Seconds, Vector3 Place, float Spare, bool IsInTime = true);

    /// <summary>Seconds to spare that let him stand behind the ball.</summary>
    public const float Comfortable = 0.3f;

    // How long a man needs to read the shot, and what his first steps and turning right round cost him.
    const float Reaction = 0.25f;
    const float FirstSteps = 0.18f;
    const float TurningRound = 0.35f;

    // How far and how high he reaches.
    const float ArmsLength = 4;
    const float Reach = 14;

    // He would rather wait for a faster ball than run into it, if that costs no more than these seconds.
    const float FierceSpeed = 110;
    const float Patience = 0.5f;

    /// <summary>Where on the ground the ball will be at one moment, and whether anybody can reach it there.</summary>
    readonly record struct Sighting(float Seconds, Vector3 Place, bool IsInReach, bool IsOut);

    // The ball's way ahead, as far as somebody has looked. It is the same for all, so it is worked out once a moment.
    readonly List<Sighting> ahead = [];
    (double Time, int Look) seen;

    /// <summary>How long nobody knows yet where the ball goes.</summary>
    public float ReadingTime => ball.Thrower == PlayerType.Batsman ? MathF.Max(0, Reaction - (float)(time.Now - ball.ThrowTime)) : 0;

    /// <param name="luck">Seconds by which he may be quicker than he looks.</param>
    public Meeting MeetingOf(Fielder fielder, float luck = 0)
    {
        Meeting? first = null;
        var (from, forward, pace) = (fielder.Position, fielder.Forward, fielder.Pace);
        float start = MathF.Max(ReadingTime, fielder.HeldUp) - luck;
        LookUp();
        for (int i = 0; See(i) is var (seconds, place, isInReach, isOut) && seconds < BallForecast.Sight; i++)
        {
            if (
                first is { } early
                && (seconds > early.Seconds + Patience || (forecast.IsInAir(early.Seconds) && !forecast.IsInAir(seconds)))
            )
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
            if (meeting.Spare >= Comfortable)
                return meeting;
            if (first == null && !forecast.IsInAir(seconds) && forecast.VelocityAfter(seconds).Length() < FierceSpeed)
                return meeting;
            first ??= meeting;
        }
        var last = forecast.After(BallForecast.Sight) with { Y = 0 };
        return first ?? new(MathF.Max(BallForecast.Sight, start + RunTime(last - from, forward, pace)), last, 0);
    }

    /// <summary>Forgets what was seen at another moment.</summary>
    void LookUp()
    {
        if (seen != (time.Stepped, forecast.Looks))
            ahead.Clear();
        seen = (time.Stepped, forecast.Looks);
    }

    Sighting See(int number)
    {
        while (ahead.Count <= number)
            ahead.Add(LookAhead((ahead.Count > 0 ? ahead[^1].Seconds : 0) + BallForecast.Step));
        return ahead[number];
    }

    Sighting LookAhead(float seconds)
    {
        var place = forecast.After(seconds);
        bool isOut = Boundary.IsOut(place);
        bool isInReach = place.Y <= Reach || isOut;
        // A ball that drops steeply is met exactly where it comes within reach.
        if (isInReach && !isOut && forecast.After(seconds - BallForecast.Step) is { Y: > Reach } above)
            place = Vector3.Lerp(place, above, (Reach - place.Y) / (above.Y - place.Y));
        return new(seconds, place with { Y = 0 }, isInReach, isOut);
    }

    /// <summary>Where the ball's line passes him, unless it has done so or flies over his head.</summary>
    public Vector3? Passing(Fielder fielder)
    {
        var line = forecast.VelocityAfter(0);
        float seconds = Vector3.Dot(fielder.Position - ball.Position, line) / MathF.Max(line.LengthSquared(), 1);
        return seconds > 0 && forecast.After(seconds).Y < 1.5f * Reach ? (ball.Position + line * seconds) with { Y = 0 } : null;
    }

    /// <summary>Seconds from a ball in his hand at that place until it is at the nearer wicket.</summary>
    public static float ReturnTime(Fielder fielder, Vector3 from) =>
        fielder.Arm.WindUp + ThrowFlight.Seconds(Vector3.Distance(from, new(0, 0, MathF.CopySign(Creases.Bowling, from.Z))));

    /// <summary>Seconds until the ball that he takes or holds can break a wicket.</summary>
    public static float SecondsToBreak(Fielder holder) => holder.Hands.Gathering + ReturnTime(holder, holder.Position) + ThrowFlight.Break;

    /// <summary>Not even a flying start would take him there in time: most places are out of the question at a glance.</summary>
    static bool IsTooFar(Vector3 way, float seconds)
    {
        float most = ArmsLength + 1 + FielderLegs.Sprint * seconds;
        return seconds < 0 || way.LengthSquared() > most * most;
    }

    static float RunTime(Vector3 way, Vector3 forward, float pace)
    {
        float far = way.Length();
        if (far <= ArmsLength)
            return 0;
        float ahead = Vector3.Dot(way, forward) / far;
        return (far - ArmsLength) / FielderLegs.Sprint
            + FirstSteps * (1 - ahead * pace / FielderLegs.Sprint)
            + TurningRound * (1 - ahead) / 2;
    }
}
