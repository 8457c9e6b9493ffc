/*
 * Puts both umpires and the display of their signal words into a scene; the main umpire's Actor
 * comes first because Umpire requires it in OnCreate.
 */
using Zorvanta.Game.Art;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring;

/// <summary>Adds both umpires to a scene.</summary>
static class UmpireTeam
{
    public static void AddTo(SceneDirector scene)
    {
        var leg = scene.Add("umpire at square leg").Add<Actor>();
        var main = scene.Add("umpire");
        main.Add<Actor>();
        main.Add<Umpire>(umpire => umpire.LegUmpire = leg);
        scene.Add("shouts").Add<VisualAnimations>();
    }
}
