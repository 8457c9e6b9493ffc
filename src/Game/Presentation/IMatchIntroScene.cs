namespace Zorvanta.Game.Presentation;

/// <summary>The match intro; it ends in the toss, or in the start of play.</summary>
public interface IMatchIntroScene
{
    void Enable(bool enable);
    void StartCamAnim();
}
