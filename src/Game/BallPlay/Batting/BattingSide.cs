/*
 * Builds one scene object with the controller and the input and display components, and under it a
 * child for each end of the pitch, then returns the controller.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Puts the batting side into a scene that has a <see cref="Ball"/>.</summary>
static class BattingSide
{
    public static BattingController AddTo(SceneDirector scene, Action<SceneObject>? addComputer = null)
    {
        var side = scene.Add("batting side");
        var controller = side.Add<BattingController>();
        side.Add<BattingControls>();
        side.Add<StrikeController>();
        side.Add<HitPause>();
        side.Add<JoystickController>();
        side.Add<KeyBoardController>();
        side.Add<LoftToggle>();
        side.Add<TimingWord>();
        side.Add<RunUI>();
        // The children are added in the order of the enum's values, and BattingLineup takes its
        // first and second batsman from that order.
        foreach (var end in Enum.GetValues<StumpLocation>())
        {
            var batsman = side.AddChild($"batsman {(int)end + 1}");
            batsman.Add<Actor>();
            batsman.Add<Batsman>(man => man.Ends.StandAt(end));
            batsman.Add<BatsmanMarker>();
            batsman.Add<RunningFeet>();
            BodyHitDetector.AddTo(batsman);
            // Comes last, so that the caller's additions find a batsman who already has his other
            // components.
            addComputer?.Invoke(batsman);
        }
        return controller;
    }
}
