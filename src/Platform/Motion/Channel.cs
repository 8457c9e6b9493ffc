namespace Zorvanta.Platform.Motion;

/// <summary>
/// One part of the body that a motion script steers. Each channel has its own keys, whose numbers stand in the script in the order given
/// here. Places are world units and turns are degrees, both as seen from where the clip began.
/// </summary>
enum Channel
{
    /// <summary>Where the body is on the ground: x, z and yaw.</summary>
    Body,

    /// <summary>x, y and z.</summary>
    Hips,

    /// <summary>How the hips are turned: yaw, pitch and lean.</summary>
    Turn,

    /// <summary>How the trunk is bent over them: forwards, aside and round.</summary>
    Spine,

    /// <summary>Where the face looks: yaw, pitch and lean.</summary>
    Look,

    /// <summary>How far it is open.</summary>
    Jaw,

    /// <summary>How far the lids are lowered, and how far the eyes look up.</summary>
    Eyes,

    /// <summary>
    /// Where the ball of the foot is: x, z, yaw and height. Then how far the heel is raised, or the toes if it is below 0.
    /// </summary>
    LeftFoot,
    RightFoot,

    /// <summary>How far it points outwards.</summary>
    LeftKnee,
    RightKnee,

    /// <summary>
    /// From the shoulder to the wrist, as the chest sees it: outwards, up and ahead. A stretched arm has the length 1. The distance is kept
    /// as a fourth number.
    /// </summary>
    LeftHand,
    RightHand,

    /// <summary>The point to which the palm goes: x, y and z. Then how much it does so, from 0 to 1.</summary>
    LeftPalm,
    RightPalm,

    /// <summary>How far it stands out from where it hangs by itself.</summary>
    LeftElbow,
    RightElbow,

    /// <summary>How far the hand is bent towards the palm, aside, and turned over.</summary>
    LeftWrist,
    RightWrist,

    /// <summary>The name of a hand's shape.</summary>
    LeftFingers,
    RightFingers,

    /// <summary>The top of the handle that both hands hold: x, y and z.</summary>
    Prop,

    /// <summary>The end of its blade: x, y and z.</summary>
    Toe,

    /// <summary>The direction in which its face looks.</summary>
    Face,

    /// <summary>How much the hand holds the handle, from 0 to 1.</summary>
    LeftGrip,
    RightGrip,

    /// <summary>A prop that goes with one hand: see <see cref="CarryGoal"/>.</summary>
    Carry,

    /// <summary>The name of what the hand lies on.</summary>
    LeftTouch,
    RightTouch,
}

/// <summary>The meaning of a channel's numbers. It decides how they change when a motion is mirrored or put elsewhere.</summary>
enum ChannelUnit
{
    /// <summary>x, y and z.</summary>
    Point,

    /// <summary>x, y and z. It turns with the motion, and is nowhere in particular.</summary>
    Direction,

    /// <summary>x, z and yaw.</summary>
    Ground,

    /// <summary>Yaw, pitch and lean.</summary>
    Heading,

    /// <summary>Forwards, aside and round.</summary>
    Bend,

    /// <summary>Numbers that stay the same wherever the body is, and for either side of it.</summary>
    Own,
}

/// <summary>How a channel is written in a script, and the values it has while nothing steers it.</summary>
sealed record ChannelSpec(Channel Channel, string Word, ChannelUnit Unit, Channel Mirror, params float[] Rest)
{
    /// <summary>
    /// Whether the channel's values change when the motion is put elsewhere. The body has a place only if a script moves it.
    /// </summary>
    public bool MovesWithPlace => Channel != Channel.Body && Unit is not (ChannelUnit.Bend or ChannelUnit.Own);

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
        switch (Unit)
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
            var body = place.Beside(new GroundPlace(values[0], values[1], values[2]));
            return [body.X, body.Z, body.Yaw];
        }
        switch (Unit)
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
