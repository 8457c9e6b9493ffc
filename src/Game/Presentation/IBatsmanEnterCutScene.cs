/*
 * Lets a caller start one batsman's walk-in and hand over a callback.
 */
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation;

/// <summary>One batsman walks in.</summary>
public interface IBatsmanEnterCutScene
{
    void StartBatsmenEnterScene(string flag, XMLGamePlayers.Player batsman, Action callback);
}
