using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation;
using Zorvanta.Platform.Scenes;
using Scene = Zorvanta.Game.Presentation.IntermediatCutScene.Scene;

namespace Zorvanta.Game.Recipes.StandIns;

/// <summary>Every scene is over as soon as it begins.</summary>
sealed class NoCutScenes : Component, IIntermediatCutScene, IDugoutManager
{
    public void StartScene(Scene scene, Action callback) => callback();

    public void SetCostumes(XMLGamePlayers.Team team) { }
}
