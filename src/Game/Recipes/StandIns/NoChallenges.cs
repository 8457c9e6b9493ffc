using Zorvanta.Game.Career;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Recipes.StandIns;

/// <summary>Stands in where there are no challenges.</summary>
sealed class NoChallenges : Component, IChallengeLoader
{
    public ChallengeParcer.Challenge? GetCurrentChallenge() => null;
}
