using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The place where a shot should meet the ball. It moves with the batsman.</summary>
/// <param name="contact">The place in the motion of a right-hander, in his own space.</param>
public sealed class HitTrigger(Batsman batsman, Vector3 contact)
{
    /// <summary>Squared. The bat hits a ball that is this near to it.</summary>
    public const float GrabRange = 100;

    public Place GrabPoint
    {
        get
        {
            var place = batsman.Object.Place;
            var hand = contact * new Vector3(batsman.IsLeftHand ? -1 : 1, 1, 1);
            return place with { Position = place.Position + Vector3.Transform(hand, place.Rotation) };
        }
    }
}
