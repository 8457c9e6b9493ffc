using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation;

/// <summary>The fielders take the field, and the opening batsmen follow.</summary>
public interface IPlayersEntryCutScene
{
    void StartFieldersEntryScene(Action callback);
    void StartBatsmenEntryScene(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, string flag, Action callback);
}
