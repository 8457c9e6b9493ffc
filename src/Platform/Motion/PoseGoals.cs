using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>What the script asks of each channel at one moment.</summary>
sealed class PoseGoals
{
    readonly float[][] values = [.. ChannelSpec.All.ToArray().Select(spec => (float[])spec.Rest.Clone())];

    public Span<float> this[Channel channel] => values[(int)channel];

    public Vector3 Vector(Channel channel) => new(this[channel]);

    public float Number(Channel channel) => this[channel][0];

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
