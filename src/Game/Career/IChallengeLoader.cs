namespace Zorvanta.Game.Career;

/// <summary>Knows the challenge that was chosen.</summary>
public interface IChallengeLoader
{
    ChallengeParcer.Challenge? GetCurrentChallenge();

    /// <summary>Stands in where there are no challenges.</summary>
    sealed class Silent : IChallengeLoader
    {
        public ChallengeParcer.Challenge? GetCurrentChallenge() => null;
    }
}
