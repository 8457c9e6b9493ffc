using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Recipes.StandIns;

/// <summary>Everything that the match scene needs and the game doesn't have yet. Whoever builds one strikes its line.</summary>
static class StandInList
{
    public static void AddTo(SceneDirector scene)
    {
        var standIns = scene.Add("stand-ins");
        standIns.Add<NoReviews>();
    }
}
