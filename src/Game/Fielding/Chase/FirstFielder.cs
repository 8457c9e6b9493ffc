using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>Says whose ball a shot is at first: that of the in-fielder who stands nearest to its line.</summary>
static class FirstFielder
{
    /// <summary>The most degrees off the ball's line at which a man goes for it.</summary>
    const float FIELDER_ANGLE = 40;

    /// <summary>The keeper and the bowler come before him where the ball lands nearer to them; the keeper only within his range.</summary>
    /// <param name="landing">Where the ball comes down; where it is, once it has.</param>
    /// <param name="isInRange">Whether the keeper or the bowler would leave his wicket for this ball.</param>
    /// <param name="canCutOff">Whether a man can get to the ball before it is past him.</param>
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

    /// <summary>The ball has not come past him yet.</summary>
    public static bool IsAhead(Fielder man, Ball ball) => Vector3.Dot(ball.Velocity with { Y = 0 }, man.Position - ball.Position) > 0;

    static float BallFielderAngle(Fielder man, Ball ball) =>
        MathF.Abs(Turn.Between(ball.Velocity with { Y = 0 }, (man.Position - ball.OriginPosition) with { Y = 0 }));
}
