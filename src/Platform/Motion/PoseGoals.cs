using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>What the script asks of each channel at one moment.</summary>
sealed class PoseGoals
{
    readonly float[][] values = [.. ChannelSpec.All.ToArray().Select(spec => (float[])spec.Rest.Clone())];

    public Span<float> this[Channel channel] => values[(int)channel];

    public Vector3 Vector(Channel channel) => new(this[channel]);

    public float Number(Channel channel) => this[channel][0];

    public FootGoal Foot(Channel foot) =>
        values[(int)foot] is [var x, var z, var yaw, var y, var tilt] ? new(new(x, y, z), yaw, tilt) : default;

    public ref float HeightOfFoot(Channel foot) => ref values[(int)foot][3];

    public ref float HeightOfHips => ref values[(int)Channel.Hips][1];

    /// <summary>How far the hand is from its shoulder, as a share of the arm's length.</summary>
    public float DistanceOfHand(Channel hand) => values[(int)hand][3];

    /// <summary>How much the palm goes to its point, from 0 to 1.</summary>
    public float ShareOfPalm(Channel palm) => values[(int)palm][3];

    public CarryGoal Carry =>
        values[(int)Channel.Carry] is [var hand, var down, var lean, var roll] ? new(hand, down, lean, roll) : default;

    public (TouchSpot Spot, float Share)[] Touches(Channel hand)
    {
        var shares = values[(int)hand];
        return shares.All(static share => share <= 0)
            ? []
            : [.. TouchSpot.All.ToArray().Zip(shares).Where(static one => one.Second > 0 && !one.First.IsPartners)];
    }

    public float[] Fingers(Channel fingers, Channel touch)
    {
        var shape = (float[])values[(int)fingers].Clone();
        for (var spot = 0; spot < TouchSpot.All.Length; spot++)
        for (var joint = 0; joint < shape.Length; joint++)
            shape[joint] = float.Lerp(shape[joint], TouchSpot.All[spot].Hand[joint], values[(int)touch][spot]);
        return shape;
    }

    public GroundPlace Body => new(this[Channel.Body][0], this[Channel.Body][1], this[Channel.Body][2]);
}

/// <summary>Where a script wants a foot.</summary>
/// <param name="Ball">The ball of the foot.</param>
/// <param name="Tilt">How many degrees the heel is raised, or the toes if it is below 0.</param>
readonly record struct FootGoal(Vector3 Ball, float Yaw, float Tilt);

/// <summary>How a script wants one hand to carry a prop.</summary>
/// <param name="Hand">1 for the right hand, −1 for the left one and 0 for none. In between, a hand is taking hold of it.</param>
/// <param name="Down">How far below the top of the handle the hand holds it.</param>
/// <param name="LeanDegrees">How far the blade leans from where a closed hand points it.</param>
/// <param name="RollDegrees">How far the hand is turned about the arm for it.</param>
readonly record struct CarryGoal(float Hand, float Down, float LeanDegrees, float RollDegrees);
