/*
 * Shows the home setting in the art room, draws the title with one PLAY button over it, and loads
 * the login scene once that button is pressed.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.StartUp;

/// <summary>The title: the game's name over a lit ground, and the way in.</summary>
public sealed class TitleSplashManager : Component
{
    protected override void OnStart() => ArtRoom.Of(Host).Show(Setting.Home);

    protected override void OnShow(Ui ui)
    {
        ui.Write("ZORVANTA", Ui.Width / 2, 420, Face.Hero with { Size = 260 }, Tone.Chalk, Align.Center);
        if (ui.Button("PLAY", (Ui.Width - 420) / 2, 760, 420, Weight.Primary, Icon.Next, height: 104)) LoadHome();
    }

    public void LoadHome()
    {
        // Without a sound manager the click is skipped, and the scene still changes.
        SFXManager.instance?.PlayButton();
        Host.Scenes.Load(SceneNames.Login);
    }
}
