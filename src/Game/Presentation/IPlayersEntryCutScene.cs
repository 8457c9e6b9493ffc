using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation;

/// <summary>The fielders take the field, and the opening batsmen follow.</summary>
public interface IPlayersEntryCutScene
{
    void StartFieldersEntryScene(Action callback);
    void StartBatsmenEntryScene(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, string flag, Action callback);

    /// <summary>Stands in where there is no such scene.</summary>
    sealed class Silent : IPlayersEntryCutScene
    {
        public void StartFieldersEntryScene(Action callback) => callback();

        public void StartBatsmenEntryScene(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, string flag, Action callback) =>
            callback();
    }
}
