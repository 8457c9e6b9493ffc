using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>The cut scenes of a review. Each goes on until the next one, or until it is stopped.</summary>
interface IReviewScenes
{
    /// <summary>The side talks about whether to ask for a review.</summary>
    void Confer(Team side);

    /// <summary>A player makes the sign for a review.</summary>
    void AskForReview(Team side);

    /// <summary>Batsman and bowler wait below the big screen for the verdict.</summary>
    void AwaitVerdict(int batsmanId);

    /// <summary>Both see the verdict on the screen.</summary>
    void TakeVerdict(int batsmanId, bool isOut);

    void StopScene();
}
