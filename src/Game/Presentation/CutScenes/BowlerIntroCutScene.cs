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
        // A left-armer's picture is the other way round, and the name is his, not the batsman's.
        var caption = PlayerCaption.OfBowler(Badge(flag), bowler) with
        {
            IsAtRight = Bowling.IsLeftArm(Require<Bowler>().GetBowling().GetBowlingType()),
        };
        Runner.Play($"BowlerIntro_{kind}", callback, null, caption);
    }
}
