/*
 * Puts the components of the cut scenes on one object of the match, where they work together
 * through Require: the ceremonies, for example, need CutSceneRunner, CeremonySet and
 * CommentaryChar.
 */
using Zorvanta.Game.Presentation.Commentary;
using Zorvanta.Game.Presentation.CutScenes.BetweenBalls;
using Zorvanta.Game.Presentation.CutScenes.Ceremonies;
using Zorvanta.Game.Presentation.CutScenes.Intro;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>Adds all cut scenes to a match.</summary>
static class CutSceneCrew
{
    public static void AddTo(SceneDirector scene)
    {
        var crew = scene.Add("cut scenes");
        crew.Add<CutSceneRunner>();
        crew.Add<CutSceneOverlay>();
        crew.Add<PlayersEntryCutScene>();
        crew.Add<BowlerIntroCutScene>();
        crew.Add<IntermediatCutScene>();
        crew.Add<DugoutManager>();
        crew.Add<SceneExtras>();
        crew.Add<BatsmanExitCutScene>();
        crew.Add<BatsmanEnterCutScene>();
        crew.Add<BatsmanShowOffCutScene>();
        crew.Add<BowlerShowOffCutScene>();
        crew.Add<PlayersExitCutScene>();
        crew.Add<CommentaryChar>();
        crew.Add<CeremonySet>();
        crew.Add<PresentationCeremonyCutScene>();
        crew.Add<DRSCutScene>();
        // The intro gets the whole scene instead of the crew's object, and adds itself there.
        MatchIntroScene.AddTo(scene);
    }
}
