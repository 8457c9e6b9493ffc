namespace Zorvanta.Platform.Motion;

/// <summary>One part of the body that a motion script steers. Each channel has its own keys.</summary>
enum Channel
{
    Body,
    Hips,
    Turn,
    Spine,
    Look,
    Jaw,
    Eyes,
    LeftFoot,
    RightFoot,
    LeftKnee,
    RightKnee,
    LeftHand,
    RightHand,
    LeftPalm,
    RightPalm,
    LeftElbow,
    RightElbow,
    LeftWrist,
    RightWrist,
    LeftFingers,
    RightFingers,
    Prop,
    Toe,
    Face,
    LeftGrip,
    RightGrip,
    Carry,
    LeftTouch,
    RightTouch,
}

/// <summary>The meaning of a channel's numbers. It decides how they change when a motion is mirrored or put elsewhere.</summary>
enum ChannelUnit
{
    Point,
    Direction,
    Ground,
    Heading,
    Bend,
    Own,
}

/// <summary>How a channel is written in a script, and the values it has while nothing steers it.</summary>
sealed record ChannelSpec(Channel Channel, string Word, ChannelUnit Measure, Channel Mirror, params float[] Rest)
{
    /// <summary>
    /// Whether the channel's values change when the motion is put elsewhere. The body has a place only if a script moves it.
    /// </summary>
    public bool MovesWithPlace => Channel != Channel.Body && Measure is not (ChannelUnit.Bend or ChannelUnit.Own);

    static readonly ChannelSpec[] all =
    [
        new(Channel.Body, "body", ChannelUnit.Ground, Channel.Body, 0, 0, 0),
        new(Channel.Hips, "hips", ChannelUnit.Point, Channel.Hips, 0, 9.3f, 0),
        new(Channel.Turn, "turn", ChannelUnit.Heading, Channel.Turn, 0, 0, 0),
        new(Channel.Spine, "spine", ChannelUnit.Bend, Channel.Spine, 0, 0, 0),
        new(Channel.Look, "look", ChannelUnit.Heading, Channel.Look, 0, 0, 0),
        new(Channel.Jaw, "jaw", ChannelUnit.Own, Channel.Jaw, 0),
        new(Channel.Eyes, "eyes", ChannelUnit.Own, Channel.Eyes, 0, 0),
        new(Channel.LeftFoot, "lfoot", ChannelUnit.Ground, Channel.RightFoot, -1.2f, 1, -4, 0, 0),
        new(Channel.RightFoot, "rfoot", ChannelUnit.Ground, Channel.LeftFoot, 1.2f, 1, 4, 0, 0),
        new(Channel.LeftKnee, "lknee", ChannelUnit.Own, Channel.RightKnee, 0),
        new(Channel.RightKnee, "rknee", ChannelUnit.Own, Channel.LeftKnee, 0),
        new(Channel.LeftHand, "lhand", ChannelUnit.Own, Channel.RightHand, 0.25f, -0.93f, 0.12f, 0.97f),
        new(Channel.RightHand, "rhand", ChannelUnit.Own, Channel.LeftHand, 0.25f, -0.93f, 0.12f, 0.97f),
        new(Channel.LeftPalm, "lpalm", ChannelUnit.Point, Channel.RightPalm, 0, 0, 0, 0),
        new(Channel.RightPalm, "rpalm", ChannelUnit.Point, Channel.LeftPalm, 0, 0, 0, 0),
        new(Channel.LeftElbow, "lelbow", ChannelUnit.Own, Channel.RightElbow, 0),
        new(Channel.RightElbow, "relbow", ChannelUnit.Own, Channel.LeftElbow, 0),
        new(Channel.LeftWrist, "lwrist", ChannelUnit.Own, Channel.RightWrist, 0, 0, 0),
        new(Channel.RightWrist, "rwrist", ChannelUnit.Own, Channel.LeftWrist, 0, 0, 0),
        new(Channel.LeftFingers, "lfingers", ChannelUnit.Own, Channel.RightFingers, HandShape.Open),
        new(Channel.RightFingers, "rfingers", ChannelUnit.Own, Channel.LeftFingers, HandShape.Open),
        new(Channel.Prop, "bat", ChannelUnit.Point, Channel.Prop, 0, -50, 0),
        new(Channel.Toe, "toe", ChannelUnit.Point, Channel.Toe, 0, -60, 0),
        new(Channel.Face, "face", ChannelUnit.Direction, Channel.Face, 0, 0, 1),
        new(Channel.LeftGrip, "lgrip", ChannelUnit.Own, Channel.RightGrip, 0),
        new(Channel.RightGrip, "rgrip", ChannelUnit.Own, Channel.LeftGrip, 0),
        new(Channel.Carry, "carry", ChannelUnit.Own, Channel.Carry, 0, 0, 0, 0),
        new(Channel.LeftTouch, "ltouch", ChannelUnit.Own, Channel.RightTouch, new float[TouchSpot.All.Length]),
        new(Channel.RightTouch, "rtouch", ChannelUnit.Own, Channel.LeftTouch, new float[TouchSpot.All.Length]),
    ];

    public static ReadOnlySpan<ChannelSpec> All => all;

    public static ChannelSpec Of(Channel channel) => all[(int)channel];

    public static ChannelSpec? Named(string word) => Array.Find(all, spec => spec.Word == word);

    /// <summary>The same values for the body's mirror image.</summary>
    public float[] Mirrored(float[] values)
    {
        var mirrored = (float[])values.Clone();
        switch (Measure)
        {
            case ChannelUnit.Point or ChannelUnit.Direction:
                mirrored[0] *= -1;
                break;
            case ChannelUnit.Ground:
                mirrored[0] *= -1;
                mirrored[2] *= -1;
                break;
            case ChannelUnit.Heading:
                mirrored[0] *= -1;
                if (mirrored.Length > 2)
                    mirrored[2] *= -1;
                break;
            case ChannelUnit.Bend:
                mirrored[1] *= -1;
                mirrored[2] *= -1;
                break;
        }
        return mirrored;
    }

    /// <summary>The same values after the whole motion was turned and put somewhere else on the ground.</summary>
    public float[] Moved(float[] values, in GroundPlace place)
    {
        var moved = (float[])values.Clone();
        if (Channel == Channel.Body)
        {
            var way = place.Beside(new GroundPlace(values[0], values[1], values[2]));
            return [way.X, way.Z, way.Yaw];
        }
        switch (Measure)
        {
            case ChannelUnit.Point:
                (moved[0], moved[2]) = place.Carry(values[0], values[2]);
                break;
            case ChannelUnit.Direction:
                (moved[0], moved[2]) = (place with { X = 0, Z = 0 }).Carry(values[0], values[2]);
                break;
            case ChannelUnit.Ground:
                (moved[0], moved[1]) = place.Carry(values[0], values[1]);
                moved[2] += place.Yaw;
                break;
            case ChannelUnit.Heading:
                moved[0] += place.Yaw;
                break;
        }
        return moved;
    }
}
