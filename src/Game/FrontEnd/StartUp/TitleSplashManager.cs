using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>The title: the game's name over a lit ground, and the way in.</summary>
public sealed class TitleSplashManager : Component
{
    protected override void OnStart() => ArtRoom.Of(Host).Show(Setting.Home);

    protected override void OnShow(Ui ui)
    {
        const float height = 150,
            left = 120,
            top = 300;
        var (away, seen) = Ease.Enter(ui.Since("title"), distance: 160);
        ui.Show(new Wordmark(), left - away, top, Wordmark.WidthFor(height), height, seen);
        ui.Write("FLOODLIT CRICKET", left + 8, top + height + 56, Face.Head, Tone.Chalk, seen: seen);
        if (ui.Button("PLAY", left, 720, 420, Weight.Primary, Icon.Next, height: 104))
            LoadHome();
    }

    public void LoadHome()
    {
        SFXManager.instance?.PlayButton();
        Host.Scenes.Load(SceneNames.Login);
    }
}
