using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Headless.People;

/// <summary>
/// Somebody with a mouse who plays a match that nobody watches: he sees what the picture shows, a moment late, and his hand does nearly
/// what he wants. His own luck is not the game's: a seed brings the same balls whoever plays.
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

    /// <summary>Before each frame: he looks, and moves his hand.</summary>
    public void Play(float seconds)
    {
        if (match.IsPlayerTeamBatting())
            bat.Move(seconds);
        else
            ball.Move(seconds);
    }
}
