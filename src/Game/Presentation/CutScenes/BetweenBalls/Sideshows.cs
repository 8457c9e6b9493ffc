/*
 * Takes the same calls as SceneExtras, but shows nothing: its three methods are empty and return
 * at once.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.BetweenBalls;

sealed class Sideshows : Component
{
    public string GrassText { get; set; } = "";

    public void ShowGrassText() { }

    public void ShowCommentators() { }

    public void ShowCheerLeaders(XMLGamePlayers.Team team) { }
}
