using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes.Captions;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>The bowler of the next over warms up with the ball, in a way that suits his type.</summary>
sealed class BowlerIntroCutScene : CutScene, IBowlerIntroCutScene
{
    public void StartBowlerIntroScene(string flag, IPlayer bowler, Action callback) =>
        Introduce(Require<Bowler>().GetBowling().GetBowlingType(), flag, bowler.GetProfile(), callback);

    public void Introduce(BowlingType type, string flag, XMLGamePlayers.Player bowler, Action callback)
    {
        string kind =
            Bowling.IsSpin(type) ? "Spin"
            : type is BowlingType.RightArmFast or BowlingType.LeftArmFast ? "Fast"
            : "MediumFast";
        // the scene of a left-armer is mirrored, and so is his caption
        var caption = CricketerCaption.OfBowler(Badge(flag), bowler) with
        {
            IsAtRight = Bowling.IsLeftArm(Require<Bowler>().GetBowling().GetBowlingType()),
        };
        Runner.Play($"BowlerIntro_{kind}", callback, null, caption);
    }
}
