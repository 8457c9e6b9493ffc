using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Match.ComputerBatting;

/// <summary>A ball as the computer's batsman reads it from the bowler's hand.</summary>
/// <param name="Target">Where it passes the stumps.</param>
/// <param name="Length">The length by which his shots are chosen.</param>
/// <param name="Pace">From 0 for the bowler's slowest ball to 1 for his fastest.</param>
public readonly record struct Delivery(Vector3 Pitch, Vector3 Target, BallLength Length, bool IsSpin, float Pace, bool IsToLeftHander)
{
    public enum Lines
    {
        Leg,
        Stumps,
        Channel,
        Wide,
    }

    // From the middle stump: as far as a ball still hits the wicket, and as far as he has to play at it.
    const float StumpsEnd = 1.5f,
        ChannelEnd = 5;

    public Lines Line =>
        (IsToLeftHander ? Target.X : -Target.X) switch
        {
            < -StumpsEnd => Lines.Leg,
            <= StumpsEnd => Lines.Stumps,
            <= ChannelEnd => Lines.Channel,
            _ => Lines.Wide,
        };

    public bool IsOutsideOff => Line >= Lines.Channel;

    /// <summary>Where it really pitches. A spinner's long hop is played with the shots for a good length, but it is no good ball.</summary>
    public BallLength TrueLength =>
        BallLengthIndicator.GetBallLength(Pitch, isSpinBowling: false) is var length and not BallLength.UnKnown ? length : BallLength.Full;

    /// <summary>An angle of the field as a right-hander has it, or the other way round.</summary>
    public float Mirrored(float angle) => IsToLeftHander ? 360 - angle : angle;
}
