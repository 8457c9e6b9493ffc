using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Presentation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Career.Keepsakes;

/// <summary>The camera buttons of the career page and the gallery.</summary>
sealed class Screenshots : Component
{
    // Long enough for the button to come up again.
    const float Delay = 0.5f;

    public void OnShareButtonClicked() => After(Delay, () => Take(new CareerPhotos(Host).PageScreenshot()));

    public void TakeAShot() => Take(new CareerPhotos(Host).NewScreenshot());

    void Take(string path)
    {
        Require<Photographer>().Take(path);
        After(Delay, () => Host.Ui.Notice("Picture saved in the game's data folder"));
    }
}
