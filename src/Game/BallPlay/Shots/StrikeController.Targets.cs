using System.Numerics;

namespace Zorvanta.Game.BallPlay.Shots;

// Where the ball goes for each outcome.
public sealed partial class StrikeController
{
    /// <summary>
    /// One place that a struck ball can be sent to: so far from the bat along the way of the shot, so far inside the rope there, or the same
    /// place of the world every time.
    /// </summary>
    readonly record struct Target(bool IsFixed, Vector3 Place, bool IsDeep, float Away, float Aside, float ReachTime);

    // A player's shots are drawn to these ways, so that they find the gaps between them as well as a finger allows.
    const float FirstWay = 5,
        BetweenWays = 10;

    readonly Dictionary<Result, List<Target>> targets = [];

    void ReadTargets()
    {
        foreach (string[] words in Page.Lines(Host, "targets"))
        {
            var result = BattingConseqenceParcer.Results[words[0]];
            if (!targets.TryGetValue(result, out var list))
                targets[result] = list = [];
            list.Add(
                words[1] == "at"
                    ? new(
                        true,
                        new(Page.Number(words[2]), Page.Number(words[3]), Page.Number(words[4])),
                        false,
                        0,
                        0,
                        Page.Number(words[5])
                    )
                    : new(false, default, words[1] == "deep", Page.Number(words[2]), Page.Number(words[3]), Page.Number(words[4]))
            );
        }
    }

    /// <summary>One of the outcome's targets; none where the ball goes on as if nobody had played at it.</summary>
    Target? GetTarget(Result result) => targets.TryGetValue(result, out var list) ? list[Foundation.Utility.Random(0, list.Count)] : null;

    /// <summary>The way of a player's shot: the nearest to his swipe of those that the game aims at.</summary>
    static float GetInfluencedShotAngle(float shotAngle) =>
        Math.Clamp(MathF.Ceiling((shotAngle - FirstWay) / BetweenWays - 0.5f), 0, 360 / BetweenWays - 1) * BetweenWays + FirstWay;

    /// <summary>A block is swiped behind the wicket, but no batsman pushes the ball onto his own stumps.</summary>
    static float BackDownThePitch(float shotAngle) => shotAngle is > 90 and < 270 ? shotAngle : (540 - shotAngle) % 360;

    /// <summary>Where a target lies for a shot from here at this angle.</summary>
    Vector3 PlaceOf(Target target, Vector3 strikePosition, float shotAngle)
    {
        if (target.IsFixed)
            return target.Place * new Vector3(batting.GetStriker().IsLeftHand ? -1 : 1, 1, 1);
        float way = shotAngle + target.Aside,
            away = target.IsDeep ? Boundary.DistanceFrom(strikePosition, way) - target.Away : target.Away;
        var (sin, cos) = MathF.SinCos(way * MathF.PI / 180);
        return new Vector3(strikePosition.X + sin * away, 0, strikePosition.Z + cos * away);
    }
}
