using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>The goals of all channels for the body at one moment.</summary>
sealed class PoseGoals
{
    readonly float[][] values = [.. ChannelSpec.All.ToArray().Select(spec => (float[])spec.Rest.Clone())];

    public Span<float> this[Channel channel] => values[(int)channel];

    public Vector3 Vector(Channel channel) => new(this[channel]);

    public float Number(Channel channel) => this[channel][0];

    public GroundPlace Body => new(this[Channel.Body][0], this[Channel.Body][1], this[Channel.Body][2]);
}
