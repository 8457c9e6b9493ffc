using Zorvanta.Game.Presentation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Recipes.StandIns;

/// <summary>Stands in where there is no screen.</summary>
sealed class NoPhotographer : Component, IPhotographer
{
    public void Take(string path) { }
}
