using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The view of a delivery.</summary>
interface IDeliveryCamera
{
    /// <summary>The player looks from the striker's end: his swipes lie the other way round.</summary>
    bool ReversesSwipes { get; }

    /// <summary>False while a scene between two balls has the picture.</summary>
    bool ShowsPlay => true;

    void EnableBowlerCamera();

    /// <summary>Closes in on the part of the pitch where the player puts his marker.</summary>
    void FocusPitchTargetSelection();

    /// <summary>Follows the run-up that begins now.</summary>
    void PlayBowlingAnimation(BowlingType type, BowlingSide side, Actor runner);
}
