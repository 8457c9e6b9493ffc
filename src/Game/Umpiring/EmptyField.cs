using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring;

/// <summary>The views that draw a ball's way have the field to themselves.</summary>
static class EmptyField
{
    /// <summary>Takes everybody off and leaves the striker's stumps standing, or brings them all back.</summary>
    public static void ClearField(this SceneDirector scene, bool clear)
    {
        scene.Require<PitchIndicator>().Enable(false);
        scene.Require<IBattingController>().Enable(!clear);
        scene.Require<IFielderController>().Enable(!clear);
        scene.Require<IUmpire>().Enable(!clear);
        scene.Require<StumpController>().LBWReplay(clear);
    }
}
