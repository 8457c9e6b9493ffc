using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Umpiring.Reviews;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>The cut scenes of a review. The review has its own timing, so nobody waits for them.</summary>
sealed class DRSCutScene : CutScene, IReviewScenes
{
    List<Fielder> Fielders => Require<FielderController>().Team.Fielders;

    /// <summary>Who joins the bowler and the keeper when they talk: the captain, or another fielder if he is one of the two.</summary>
    Fielder Joiner => Fielders.Where(static one => !one.IsBowler && !one.IsKeeper).MaxBy(static one => one.GetProfile().isCaptain)!;

    public void Confer(Team side) => Play(side == Team.Batting ? "DRSBatsmenFocus" : "DRSFieldersFocus", Joiner);

    public void AskForReview(Team side)
    {
        if (side == Team.Batting)
            Play("DRSBatsmenCloseUp", Joiner);
        else
            Play("DRSFieldersCloseUp", Fielders.Find(static one => one.GetProfile().isCaptain) ?? Joiner);
    }

    public void AwaitVerdict(int batsmanId) => Runner.PlayMeanwhile("DRSPending", BatsmanOf(batsmanId));

    public void TakeVerdict(int batsmanId, bool isOut) => Runner.PlayMeanwhile(isOut ? "DRSOut" : "DRSNotOut", BatsmanOf(batsmanId));

    public void StopScene() => Runner.Stop();

    void Play(string scene, Fielder hero) => Runner.Play(scene, static () => { }, hero);
}
