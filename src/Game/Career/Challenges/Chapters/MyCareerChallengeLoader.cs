using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Challenges.Chapters;

/// <summary>Starts the chosen challenge as one of a chapter.</summary>
sealed class MyCareerChallengeLoader : ChallengeLoader
{
    protected override int MatchFormat => GameData.MY_CAREER;
}
