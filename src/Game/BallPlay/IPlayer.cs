using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay;

/// <summary>Somebody of the two teams who is on the field.</summary>
public interface IPlayer
{
    XMLGamePlayers.Player GetProfile();
}
