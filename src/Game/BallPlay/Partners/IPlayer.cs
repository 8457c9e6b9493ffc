using System.Numerics;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Somebody of the two teams who is on the field.</summary>
public interface IPlayer
{
    XMLGamePlayers.Player GetProfile();

    /// <summary>
    /// Takes his record with new figures, such as a skill that a ball has changed. A player without a record ignores them.
    /// </summary>
    void UpdateProfile(XMLGamePlayers.Player profile) { }

    /// <summary>Where he wants a throw. Only fielders who cover a wicket are asked.</summary>
    Vector3 GetBallThrowTarget() => default;
}
