using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Match.Headless.People;

/// <summary>What a simulated person always does, to measure what it is worth. In everything else he follows his skill.</summary>
/// <param name="Lofts">Whether he lofts every ball, or none.</param>
/// <param name="Runs">Whether he runs after every hit, or never.</param>
/// <param name="FollowsButton">Presses RUN this many seconds after it lights up, and at no other time.</param>
/// <param name="Length">The only length that he bowls.</param>
/// <param name="Pace">Where he stops the speed meter, from 0 to 1.</param>
/// <param name="Attacks">Whether he bowls attack balls only.</param>
/// <param name="Fields">He sets the first of these fields that he is offered.</param>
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
    /// <summary>Bowls every ball on a good length at medium pace, and leaves the field as it is.</summary>
    public Habits WithPlainBowling() => this with { Length = BallLength.Good, Pace = 0.5f };
}
