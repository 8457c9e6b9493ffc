using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Match.Headless.People;

/// <summary>What somebody keeps doing, to measure what comes of it. What is left out he does as his skill tells him.</summary>
/// <param name="Lofts">Every ball, or none.</param>
/// <param name="Runs">After every hit, or never.</param>
/// <param name="FollowsButton">Presses RUN this many seconds after it lights up, and at no other time.</param>
/// <param name="Length">Bowls nothing else.</param>
/// <param name="Pace">Stops the speed meter here.</param>
/// <param name="Attacks">Makes every ball an attack ball.</param>
/// <param name="Fields">Sets the first of these fields that he is offered.</param>
public sealed record Habits(
    bool? Lofts = null,
    bool? Runs = null,
    float? FollowsButton = null,
    BallLength Length = BallLength.UnKnown,
    float? Pace = null,
    bool Attacks = false,
    IReadOnlyList<string>? Fields = null
)
{
    /// <summary>Bowls every ball on a good length at medium pace, whatever the field: he never opens its screen.</summary>
    public Habits WithPlainBowling() => this with { Length = BallLength.Good, Pace = 0.5f };
}
