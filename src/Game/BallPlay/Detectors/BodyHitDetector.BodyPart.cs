/*
 * Tells listeners of Hit what was struck; both shins count as Leg.
 */
namespace Zorvanta.Game.BallPlay;

public partial class BodyHitDetector
{
    public enum BodyPart
    {
        Head,
        Body,
        Leg,
    }
}
