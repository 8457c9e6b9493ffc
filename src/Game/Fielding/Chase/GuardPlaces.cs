using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>Where the fielder who guards a wicket stands to take a throw.</summary>
sealed class GuardPlaces(FielderController side)
{
    // A throw that passes the guard's post farther away than this isn't for him.
    const float FarthestFromPost = 18;

    // The guard stands this far behind a wicket at which somebody throws, so that nobody thinks he has broken it with his hands.
    const float BehindStumps = 12;

    /// <summary>Where the guard of a wicket can take the throw in front of him, or his post while none is coming.</summary>
    public Vector3 BehindThrow(Fielder guard, Vector3 post)
    {
        if (side.Pursuit.ThrownTo is not { } thrownTo || guard != side.Duties.GuardOf(thrownTo))
            return post;
        var line = Vector3.Normalize(side.Ball.Velocity with { Y = 0 });
        var aside = (side.Ball.Position - post) with { Y = 0 };
        aside -= line * Vector3.Dot(aside, line);
        if (aside.Length() > FarthestFromPost)
            return post;
        bool isAtStumps = Vector3.Distance(post + aside, side.Wickets.StumpsAt(thrownTo) with { Y = 0 }) < Fielder.HandsAhead;
        return post + aside + line * (isAtStumps ? BehindStumps : 0);
    }

    /// <summary>Whether the stumps are on the left of a guard who stands there and faces the thrower.</summary>
    public bool IsWicketOnLeft(StumpLocation end, Vector3 place)
    {
        var stumps = side.Wickets.StumpsAt(end) - place;
        var thrower = side.Ball.OriginPosition - place;
        return stumps.X * thrower.Z < stumps.Z * thrower.X;
    }
}
