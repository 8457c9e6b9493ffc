using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes.Captions;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>The bowler of the next over loosens up with the ball, in the way of his kind.</summary>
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
        Runner.Play($"BowlerIntro_{kind}", callback, null, PlayerCaption.OfBowler(Badge(flag), bowler));
    }
}
