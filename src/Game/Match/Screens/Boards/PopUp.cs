using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>A short message that passes by.</summary>
sealed class PopUp : Component
{
    public void Show(string msg) => Host.Ui.Notice(msg);
}
