using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>
/// Chooses whose ball a shot is at first: usually that of the fielder in the ring who stands nearest to its line. From then on,
/// <see cref="FieldingDuties.WhoseBall"/> decides whether somebody else gets to it sooner.
/// </summary>
static class FirstFielder
{
    // A fielder who is farther than this off the ball's line, in degrees, doesn't go for it.
    const float FIELDER_ANGLE = 40;

    /// <summary>The keeper or the bowler has the ball if it lands nearer to him. The keeper only takes one that is in his range.</summary>
    public static Fielder Choose(FieldingTeam team, Ball ball, Vector3 landing, Predicate<Fielder> isInRange, Predicate<Fielder> canCutOff)
    {
        var others = team.Fielders.Where(static man => !man.IsKeeper && !man.IsBowler).ToList();
        var candidate = others
            .Where(man => man.IsInField && IsAhead(man, ball) && BallFielderAngle(man, ball) < FIELDER_ANGLE)
            .MinBy(man => BallFielderAngle(man, ball));
        if (ComesFirst(team.Keeper))
            return team.Keeper;
        if (ComesFirst(team.Bowler))
            return team.Bowler;
        return candidate ?? others.MinBy(Away)!;

        float Away(Fielder man) => Vector3.DistanceSquared(man.Position, landing with { Y = 0 });

        bool ComesFirst(Fielder guard)
        {
            if (candidate == null)
                return isInRange(guard);
            if (Away(guard) >= Away(candidate))
                return false;
            return isInRange(guard) || (guard.IsBowler && canCutOff(guard));
        }
    }

    public static bool IsAhead(Fielder man, Ball ball) => Vector3.Dot(ball.Velocity with { Y = 0 }, man.Position - ball.Position) > 0;

    static float BallFielderAngle(Fielder man, Ball ball) =>
        MathF.Abs(Turn.Between(ball.Velocity with { Y = 0 }, (man.Position - ball.OriginPosition) with { Y = 0 }));
}
