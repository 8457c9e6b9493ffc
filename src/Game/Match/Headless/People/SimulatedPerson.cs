using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Headless.People;

/// <summary>
/// A simulated person with a mouse, who isn't quick or precise. His chance has a stream of its own, so that a seed brings the same balls
/// whoever plays.
/// </summary>
sealed class SimulatedPerson
{
    readonly MatchManager match;
    readonly BattingHand bat;
    readonly BowlingHand ball;

    public SimulatedPerson(Host host, Skill skill, Habits habits, int seed)
    {
        match = host.Scenes.Require<MatchManager>();
        var luck = new Luck(seed);
        bat = new BattingHand(host, skill, habits, luck);
        ball = new BowlingHand(host, skill, habits, luck);
    }

    /// <summary>Called before each frame.</summary>
    public void Play(float seconds)
    {
        if (match.IsPlayerTeamBatting())
            bat.Move(seconds);
        else
            ball.Move(seconds);
    }
}
