using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The picture of a delivery, as the bowling side directs it.</summary>
interface IDeliveryCamera
{
    /// <summary>Whether the player looks from the striker's end, so that his swipes are turned round.</summary>
    bool ReversesSwipes { get; }

    /// <summary>False during a cut scene between two balls, and while a practice is set up.</summary>
    bool ShowsPlay => true;

    void EnableBowlerCamera();

    void FocusPitchTargetSelection();

    /// <summary>The run-up has begun, and the camera moves with it.</summary>
    void PlayBowlingAnimation(BowlingType type, BowlingSide side, Actor runner);
}
