using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Umpiring.Reviews;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>The cut scenes of a review. The review has its own timing, so nobody waits for them.</summary>
sealed class DRSCutScene : CutScene, IReviewScenes
{
    List<Fielder> Fielders => Require<FielderController>().Team.Fielders;

    /// <summary>Joins bowler and keeper. It is the captain, or somebody else if he is one of the two.</summary>
    Fielder ThirdMan => Fielders.Where(static one => !one.IsBowler && !one.IsKeeper).MaxBy(static one => one.GetProfile().isCaptain)!;

    public void Confer(Team side) => Play(side == Team.Batting ? "DRSBatsmenFocus" : "DRSFieldersFocus", ThirdMan);

    public void AskForReview(Team side)
    {
        if (side == Team.Batting)
            Play("DRSBatsmenCloseUp", ThirdMan);
        else
            Play("DRSFieldersCloseUp", Fielders.Find(static one => one.GetProfile().isCaptain) ?? ThirdMan);
    }

    public void AwaitVerdict(int batsmanId) => Runner.PutOn("DRSPending", BatsmanOf(batsmanId));

    public void TakeVerdict(int batsmanId, bool isOut) => Runner.PutOn(isOut ? "DRSOut" : "DRSNotOut", BatsmanOf(batsmanId));

    public void StopScene() => Runner.Stop();

    void Play(string scene, Fielder hero) => Runner.Play(scene, static () => { }, hero);
}
