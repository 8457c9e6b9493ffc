using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>Every scene except the first ones opens with a <see cref="Wipe"/>.</summary>
sealed class SceneWipe : Component
{
    readonly Wipe wipe = new();

    protected override void OnCreate() =>
        Host.Scenes.Changed += name =>
        {
            if (name is not (SceneNames.Start or SceneNames.Splash or SceneNames.Login))
                wipe.Open();
        };

    protected override void OnShow(Ui ui) => wipe.Show(ui);
}
