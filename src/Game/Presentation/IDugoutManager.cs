using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation;

/// <summary>The batting side's players who wait beside the field.</summary>
public interface IDugoutManager
{
    void SetCostumes(XMLGamePlayers.Team team);
}
