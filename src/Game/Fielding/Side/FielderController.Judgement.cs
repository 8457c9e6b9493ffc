using System.Numerics;
using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Fielding;

// Where the ball can be had, by whom and when. Batsmen judge their runs by it too.
public sealed partial class FielderController
{
    // A man needs this long to read the shot; from then on he covers so much ground a second, but for what the first steps cost
    // him. So far and so high he reaches.
    const float Reaction = 0.3f, Speed = Fielder.ForwardMoveSpeed, FirstSteps = 0.2f, ArmsLength = 9, Reach = 14;

    // Seconds from the ball in reach to the ball in hand, from there to the release from near and from far, and to break the wicket.
    const float PickUp = 0.25f, ShortWindUp = 0.38f, LongWindUp = 0.65f, Break = 0.25f;

    static readonly Vector3 upperStumps = new(0, 0, Creases.Bowling), lowerStumps = new(0, 0, -Creases.Bowling);

    const float RopeWidth = Boundary.HalfWidth - 4, RopeLength = Boundary.HalfLength - 4;

    /// <summary>For so long nobody knows yet where the ball goes.</summary>
    internal float ReadingTime => MathF.Max(0, Reaction - (float)(Time.Now - Ball.ThrowTime));

    internal Vector3 Coming(float z)
    {
        for (float seconds = 0; seconds < 1.5f; seconds += BallForecast.Step)
            if (Forecast.After(seconds, Time.Now) is var place && place.Z >= z) return place;
        return Ball.Position;
    }

    /// <summary>The ball will soon come so near to this place that hands reach it.</summary>
    internal bool ComesTo(Vector3 place, float near)
    {
        for (float seconds = 0; seconds < 0.8f; seconds += BallForecast.Step)
            if (Forecast.After(seconds, Time.Now) is { Y: < Reach } there && Vector3.DistanceSquared(there with { Y = 0 }, place) < near * near) return true;
        return false;
    }

    /// <summary>Where he can first have the ball, and when. Where nobody can stop it, he runs to where it leaves the field.</summary>
    internal (float Seconds, Vector3 Place) MeetingPlace(Fielder fielder)
    {
        float start = StartTime(fielder);
        for (float seconds = BallForecast.Step; seconds < 6.5f; seconds += BallForecast.Step)
        {
            var place = Forecast.After(seconds, Time.Now);
            if (Boundary.IsOut(place)) return (100 + Vector3.Distance(place, fielder.Position) / Speed, place);
            if (place.Y > Reach) continue;
            float way = Vector3.Distance(place with { Y = 0 }, fielder.Position) - ArmsLength;
            if (way <= Speed * MathF.Max(seconds - start, 0)) return (seconds, place);
        }
        return (50 + Vector3.Distance(Ball.Position, fielder.Position) / Speed, Forecast.After(6.5f, Time.Now));
    }

    /// <summary>How soon the ball can be back at the nearer wicket, as a batsman sees it who looks up from his run.</summary>
    internal float SecondsToReturn()
    {
        if (!WasPlayed && !isLive) return 0; // The keeper will have it.
        if (Ball.IsHolded || Ball.Thrower == PlayerType.Fielder && !isLive) return 0;
        if (fielders.Find(static fielder => fielder.CurrentState == Fielder.State.AcquireTarget) is { } taking) return Return(taking, taking.Position);
        if (pursuer == null) Look();
        if (pursuer == null) return 0;
        var (seconds, place) = MeetingPlace(pursuer);
        return seconds + Return(pursuer, place);
    }

    static float Return(Fielder fielder, Vector3 from)
    {
        float way = MathF.Min(Vector3.Distance(from, upperStumps), Vector3.Distance(from, lowerStumps));
        return PickUp + (fielder.IsInField ? ShortWindUp : LongWindUp) + way * Fielder.PaceOfThrow(way) + Break;
    }

    /// <summary>Where he has the ball in front of his hands: behind its line when there is time, else on the way that he comes.</summary>
    Vector3 PlaceToWait(Fielder fielder)
    {
        var (seconds, meeting) = MeetingPlace(fielder);
        meeting.Y = 0;
        var line = (Forecast.After(seconds + BallForecast.Step, Time.Now) - meeting) with { Y = 0 };
        if (line.LengthSquared() > 1)
        {
            var behind = meeting + Vector3.Normalize(line) * Fielder.HandsAhead;
            if (Vector3.Distance(behind, fielder.Position) < Speed * (seconds - StartTime(fielder))) return InsideRope(behind);
        }
        var toHim = (fielder.Position - meeting) with { Y = 0 };
        return InsideRope(toHim.Length() < Fielder.HandsAhead ? fielder.Position : meeting + Vector3.Normalize(toHim) * Fielder.HandsAhead);
    }

    /// <summary>Seconds that he loses before he runs at full speed.</summary>
    float StartTime(Fielder fielder) => ReadingTime + FirstSteps * (1 - fielder.Pace / Speed);

    /// <summary>Nobody runs into the boards.</summary>
    static Vector3 InsideRope(Vector3 place)
    {
        float out2 = place.X * place.X / (RopeWidth * RopeWidth) + place.Z * place.Z / (RopeLength * RopeLength);
        return out2 <= 1 ? place : place / MathF.Sqrt(out2);
    }
}
