namespace Zorvanta.Game.Career;

/// <summary>Knows the challenge that was chosen.</summary>
public interface IChallengeLoader
{
    ChallengeParcer.Challenge? GetCurrentChallenge();
}
