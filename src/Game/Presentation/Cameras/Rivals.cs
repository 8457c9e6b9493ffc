using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The batsmen and their opponents who could be seen together after a hit, and where each of them will be in the next moments.</summary>
sealed class Rivals(ChasedPlay play, Surroundings around)
{
    // Who goes less far within that time stands.
    const float Step = 3;

    // How far behind his wicket a runner comes to a halt, and how many seconds after he has crossed the line he turns round.
    const float Beyond = 22;
    const float RunsOut = 0.75f;

    // Seconds that he needs to turn for another run.
    const float Turning = 0.4f;

    // So far from the pitch's middle he turns round to it.
    const float TurnsRound = 123;

    // So near each other they are at one place.
    const float Together = 65;

    // These moments are so many seconds ahead.
    const float Soon = 0.2f;
    static readonly float[] moments = [Soon, 0.6f, 1.2f];

    // Each of them in these moments.
    readonly Man[,] batting = new Man[2, moments.Length];
    readonly Man[,] fielding = new Man[3, moments.Length];
    readonly Vector3[] balls = new Vector3[moments.Length];

    /// <summary>Who it is, and the wicket that he guards.</summary>
    public readonly record struct Opponent(Fielder Fielder, StumpLocation End);

    /// <summary>Where somebody will be, and where he will look.</summary>
    public readonly record struct Man(Vector3 Place, Vector3 Facing, bool IsRunning = false);

    /// <summary>What the picture of them is about.</summary>
    public ChasePicture Picture { get; private set; }

    /// <summary>The wicket that it is about, when the ball comes back to it.</summary>
    public StumpLocation? End { get; private set; }

    public Batsman[] Batsmen { get; private set; } = [];
    public Opponent[] Opponents { get; private set; } = [];
    Batsman Striker => play.Batting!.GetStriker();

    /// <summary>Finds out who could be seen.</summary>
    public void Find(ChasePicture about, StumpLocation? end)
    {
        (Picture, End) = (about, end);
        (Batsmen, Opponents) = (FindBatsmen(), FindOpponents());
        LookAhead();
    }

    /// <summary>Foresees the next moments. Who has the ball throws it at once, and another picture follows.</summary>
    public void LookAhead()
    {
        for (int i = 0; i < moments.Length; i++)
        {
            float ahead = End == null && !play.IsRunning && play.Ball.IsHolded ? Soon : moments[i];
            balls[i] = play.BallIn(ahead);
            for (int man = 0; man < Batsmen.Length; man++)
                batting[man, i] = BatsmanIn(moments[i], Batsmen[man]);
            for (int man = 0; man < Opponents.Length; man++)
                fielding[man, i] = OpponentIn(ahead, Opponents[man]);
        }
    }

    /// <summary>Where a batsman is now. Whoever plays a stroke steps out of his place with it.</summary>
    public Vector3 PlaceOf(Batsman man) =>
        man.Object.Position is var place && man.CurrentState == Batsman.State.Run ? place : around.PlaceOf(around.At(place), 0);

    /// <summary>Where an opponent is now.</summary>
    public static Vector3 PlaceOf(Opponent man) => man.Fielder.Position;

    /// <summary>Where the ball will be in one of the moments.</summary>
    public Vector3 BallIn(int moment) => balls[moment];

    /// <summary>Two of them in one of the moments.</summary>
    public (Man Near, Man Far) BothIn(int moment, DuelAngle seen)
    {
        var (man, opponent) = (batting[seen.Batsman, moment], fielding[seen.Opponent, moment]);
        return seen.IsFielderNear ? (opponent, man) : (man, opponent);
    }

    /// <summary>They come near each other.</summary>
    public bool Meet(int batsman, int opponent) =>
        Vector3.Distance(batting[batsman, moments.Length - 1].Place, fielding[opponent, moments.Length - 1].Place) < Together;

    Batsman[] FindBatsmen() => End != null || Picture == ChasePicture.Run ? [.. play.Batting!.Lineup.Both] : [Striker];

    Opponent[] FindOpponents()
    {
        var side = play.Side!;
        if (End is { } end)
            return [new(play.TakerAt(end), end)];
        var keeper = new Opponent(side.Duties.GuardOf(StumpLocation.Upper) ?? side.Team.Keeper, StumpLocation.Upper);
        var bowler = new Opponent(side.Duties.GuardOf(StumpLocation.Lower) ?? side.Team.Bowler, StumpLocation.Lower);
        return Picture == ChasePicture.Bowler ? [bowler] : [keeper, bowler];
    }

    Man BatsmanIn(float seconds, Batsman man)
    {
        int who = around.Of(man.Object.Require<Actor>());
        var wicket = ChasedPlay.WicketAt(man.Ends.TargetStump);
        bool isRunning = man.CurrentState == Batsman.State.Run;
        if (isRunning && man.Ends.DestinationReached && MathF.Abs(around.PlaceOf(who, seconds).Z) > TurnsRound)
            return new(around.PlaceOf(who, 0), seconds > Soon ? -wicket : around.FacingOf(who));
        bool isStill = man.Ends.DestinationReached && Vector3.Distance(around.PlaceOf(who, Soon), around.PlaceOf(who, 0)) < Step;
        if (isStill)
            return new(around.PlaceOf(who, 0), around.FacingOf(who));
        var place = around.PlaceOf(who, seconds);
        bool isHome = man.Ends.DestinationReached || place.Z * MathF.Sign(wicket.Z) > Creases.Bowling;
        if (!isHome)
            return new(Running(man, who, seconds), IsStillComing(who, seconds, wicket) ? -wicket : wicket, IsRunning: true);
        // When he turns, another picture of a throw follows.
        if (!isRunning || End != null || seconds < SecondsToCrease(who, wicket) + RunsOut)
            return new(place, man.Ends.DestinationReached ? around.FacingOf(who) : wicket);
        // He comes to a halt, and turns round to the pitch.
        return new(!play.IsRunning ? place : place with { Z = wicket.Z + MathF.CopySign(Beyond, wicket.Z) }, -wicket);
    }

    // Of a runner. Since he has crossed it, it is negative.
    float SecondsToCrease(int who, Vector3 wicket)
    {
        var place = around.PlaceOf(who, 0);
        float speed = MathF.Max(MathF.Abs(around.PlaceOf(who, Soon).Z - place.Z) / Soon, Step);
        return (Creases.Popping - place.Z * MathF.Sign(wicket.Z)) / speed;
    }

    // Called for another run, he first gets his bat over the line that he comes to, and only then turns to the other wicket.
    bool IsStillComing(int who, float seconds, Vector3 next)
    {
        var place = around.PlaceOf(who, 0);
        return (place - around.PlaceOf(who, Soon)).Z * MathF.Sign(next.Z) > Step
            && (seconds <= Soon || MathF.Abs(around.PlaceOf(who, seconds).Z) < Creases.Popping);
    }

    // Between the wickets he goes on as he does. Called for another run, he turns at the crease that he comes to.
    Vector3 Running(Batsman man, int who, float seconds)
    {
        if (man.CurrentState != Batsman.State.Run)
            return around.PlaceOf(who, seconds);
        var place = around.PlaceOf(who, 0);
        float speed = (around.PlaceOf(who, Soon) - place).Z / Soon;
        float next = MathF.Sign(ChasedPlay.WicketAt(man.Ends.TargetStump).Z);
        float toCrease = MathF.Max(Creases.Popping + place.Z * next, 0) / MathF.Max(-speed * next, Step);
        float sinceTurn = seconds - toCrease - Turning;
        bool hasTurned = speed * next < Step && sinceTurn > 0;
        float z = hasTurned ? next * Creases.Popping * (2 * sinceTurn / man.Runner.RunTime - 1) : place.Z + speed * seconds;
        return place with { Z = Math.Clamp(z, -Creases.Bowling, Creases.Bowling) };
    }

    Man OpponentIn(float seconds, Opponent man)
    {
        var fielder = man.Fielder;
        int who = around.At(fielder.Position);
        if (seconds <= Soon)
            return new(around.PlaceOf(who, seconds), around.FacingOf(who));
        // He goes to his post meanwhile.
        if (play.Ball.IsHolded || (End == null && !play.IsRunning))
            return new(fielder.Position, fielder.Forward);
        var post = play.Side!.Wickets.PostAt(man.End, play.Ball.OriginPosition);
        return new(play.Side!.Throws.BehindThrow(fielder, post), play.Ball.OriginPosition - post);
    }
}
