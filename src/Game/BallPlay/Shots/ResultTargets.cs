using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>Where the ball goes for each outcome of a shot, from a page in the assets' folder "batting".</summary>
sealed class ResultTargets
{
    /// <summary>One place to which a hit ball can go, with the seconds that it takes before confidence changes them.</summary>
    /// <param name="placeOf">Gives the place for the bat's position, the shot's angle and whether a left-hander plays it.</param>
    public sealed record Target(Func<Vector3, float, bool, Vector3> placeOf, float reachTime);

    readonly ILookup<Result, Target> targets;

    public ResultTargets(Host host, string page) =>
        targets = DesignPage
            .Lines(host, page)
            .ToLookup(static words => ShotTableWords.Results[words[0]], static words => Read(words[1], DesignPage.Numbers(words[2..])));

    /// <summary>One of the targets for an outcome. There is none if the ball simply flies on.</summary>
    public Target? GetTarget(Result result) => targets.Contains(result) ? Utility.AnyOf([.. targets[result]]) : null;

    static Target Read(string kind, float[] numbers) =>
        (kind, numbers) switch
        {
            ("at", [var x, var y, var z, var seconds]) => new((_, _, isLeftHand) => new(isLeftHand ? -x : x, y, z), seconds),
            ("to", [var away, var aside, var seconds]) => new((bat, angle, _) => Along(bat, angle + aside, away), seconds),
            ("deep", [var inside, var aside, var seconds]) => new(
                (bat, angle, _) => Along(bat, angle + aside, Boundary.DistanceFrom(bat, angle + aside) - inside),
                seconds
            ),
            _ => throw new FormatException($"A shot can't go \"{kind}\" with {numbers.Length} numbers."),
        };

    static Vector3 Along(Vector3 bat, float angle, float away)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new(bat.X + sin * away, 0, bat.Z + cos * away);
    }
}
