/*
 * Draws the title screen: a veil, the wordmark, the name of the game and a single button. Pressing
 * it calls LoadHome, which picks the next scene by whether the account is a guest's.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Online;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>The title screen.</summary>
sealed class TitleSplashManager : Screen
{
    const float WordmarkHeight = 150;

    protected override bool CanGoBack => false;

    /// <summary>A guest goes home at once. He can still sign up there.</summary>
    public void LoadHome() => Host.Scenes.Load(Account.IsGuest ? SceneNames.Home : SceneNames.Login);

    protected override void Draw(Ui ui)
    {
        ui.Fill(new Veil(0.7f, 0, IsSideways: true));
        var column = Layout.Canvas.Inset(120, 300);
        // One height serves both the strip and the width, so the wordmark fits the space cut for
        // it.
        using (Enter(from: -160))
            ui.Show(new Wordmark(), column.CutTop(WordmarkHeight, Space.Wide).AtLeft(Wordmark.WidthFor(WordmarkHeight)));
        using (Enter(order: 3))
            ui.Write("FLOODLIT CRICKET", column.AtTop(Space.Control), Face.Head, Tone.Chalk);
        // The call draws the button and also reports the press, so the scene changes from within
        // Draw.
        if (ui.Button("PLAY", column.AtBottom(104).AtLeft(420), Weight.Primary, Icon.Next))
            LoadHome();
    }
}
