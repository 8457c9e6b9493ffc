using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>A short message that closes by itself.</summary>
sealed class PopUp : Component
{
    public void Show(string msg) => Host.Ui.Notice(msg);
}
