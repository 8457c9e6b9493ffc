using System.Numerics;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>A player of one of the two teams, on the field.</summary>
public interface IPlayer
{
    XMLGamePlayers.Player GetProfile();

    /// <summary>Gives him new figures, such as a skill that a ball has changed. A player without a record ignores them.</summary>
    void UpdateProfile(XMLGamePlayers.Player profile) { }

    /// <summary>Where he wants a ball thrown to him. Only fielders who guard a wicket are asked.</summary>
    Vector3 GetBallThrowTarget() => default;
}
