using Zorvanta.Game.Screens;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Plays what is seen beside the curtain's word: the man whose four, six or wicket it was.</summary>
interface ICurtainScenes
{
    void Show(Curtain.EventType eventType);
}
