using Zorvanta.Game.Match;

namespace Zorvanta.Game.Presentation;

/// <summary>The match intro; it ends in <see cref="MatchManager.StartGame"/> or <see cref="MatchManager.EnableTossScene"/>.</summary>
public interface IMatchIntroScene
{
    void Enable(bool enable);
    void StartCamAnim();

    /// <summary>Stands in where there is no intro: the captains toss at once. Without a window the side chosen before stands.</summary>
    sealed class Silent(MatchManager match) : IMatchIntroScene
    {
        public void Enable(bool enable) { }

        public void StartCamAnim()
        {
            if (match.Host.HasWindow)
                match.EnableTossScene();
            else
                match.StartGame();
        }
    }
}
