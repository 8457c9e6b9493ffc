using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>The cut scenes of a review. Each goes on until the next one, or until it is stopped.</summary>
interface IReviewScenes
{
    void Confer(Team side);

    void AskForReview(Team side);

    void AwaitVerdict(int batsmanId);

    void TakeVerdict(int batsmanId, bool isOut);

    void StopScene();
}
