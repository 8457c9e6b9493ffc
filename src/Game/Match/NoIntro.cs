using Zorvanta.Game.Presentation;

namespace Zorvanta.Game.Match;

/// <summary>Stands in where there is no intro: the captains toss at once. Without a window the side chosen before stands.</summary>
sealed class NoIntro(MatchManager match) : IMatchIntroScene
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
