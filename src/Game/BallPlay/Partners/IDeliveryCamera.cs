using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.BallPlay.Partners;

interface IDeliveryCamera
{
    /// <summary>Whether the player looks from the striker's end, so that his swipes are turned round.</summary>
    bool ReversesSwipes { get; }

    /// <summary>False during a cut scene between two balls.</summary>
    bool ShowsPlay => true;

    void EnableBowlerCamera();

    void FocusPitchTargetSelection();

    void PlayBowlingAnimation(BowlingType type, BowlingSide side, Actor runner);
}
