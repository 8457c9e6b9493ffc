using Zorvanta.Game.Match;

namespace Zorvanta.Game.Presentation;

/// <summary>The match intro; it ends in <see cref="MatchManager.StartGame"/> or <see cref="MatchManager.EnableTossScene"/>.</summary>
public interface IMatchIntroScene
{
    void Enable(bool enable);
    void StartCamAnim();

    /// <summary>Stands in where there is no intro: the match starts at once.</summary>
    sealed class Silent(MatchManager match) : IMatchIntroScene
    {
        public void Enable(bool enable) { }
        public void StartCamAnim() => match.StartGame();
    }
}
