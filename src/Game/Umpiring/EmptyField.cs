using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring;

/// <summary>Clears the field for the views that draw a ball's way.</summary>
static class EmptyField
{
    /// <summary>Removes everybody and leaves the striker's stumps standing, or brings everything back.</summary>
    public static void ClearField(this SceneDirector scene, bool clear)
    {
        scene.Require<PitchIndicator>().Enable(false);
        scene.Require<IBattingController>().Enable(!clear);
        scene.Require<IFielderController>().Enable(!clear);
        scene.Require<IUmpire>().Enable(!clear);
        scene.Require<StumpController>().LBWReplay(clear);
    }
}
