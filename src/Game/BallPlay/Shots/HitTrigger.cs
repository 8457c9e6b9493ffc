using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The place where a shot wants to meet the ball: it goes with the batsman, on his own side of the wicket.</summary>
/// <param name="contact">As the motion has it: a right-hander's, seen from where he stands.</param>
public sealed class HitTrigger(Batsman batsman, Vector3 contact)
{
    /// <summary>Squared, how near the ball must be to the bat.</summary>
    public const float GrabRange = 100;

    /// <summary>Looks where the batsman looks: down the pitch.</summary>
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
