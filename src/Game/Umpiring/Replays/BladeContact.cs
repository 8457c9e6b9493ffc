using System.Numerics;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// Ball and blade as they meet. Play lets a ball go off as soon as it is near the bat; in slow motion one would see it fly by, and so it
/// lies on the blade for a blink.
/// </summary>
sealed class BladeContact
{
    // Seconds that the ball stays on the blade, and in which it comes there from its recorded way and goes back to it.
    const float Before = 0.001f;
    const float After = 0.005f;
    const float Blend = 0.02f;

    // Where on the blade, as the resting bat has it: between its edges, from its toe to its shoulder, and on its surface.
    const float Across = 0.15f;
    const float Toe = -7.5f;
    const float Shoulder = -5.8f;
    const float Surface = 0.55f;

    readonly PersonRecorder striker;
    readonly Vector3 spot;

    /// <param name="moment">When they meet.</param>
    /// <param name="ball">Where the ball is recorded then.</param>
    public BladeContact(PersonRecorder striker, float moment, Vector3 ball)
    {
        this.striker = striker;
        Moment = moment;
        var bat = striker.JointAt(Bone.Prop, moment);
        var near = Vector3.Transform(ball - bat.Position, Quaternion.Inverse(bat.Rotation));
        spot = new(Math.Clamp(near.X, -Across, Across), Math.Clamp(near.Y, Toe, Shoulder), Surface);
        (Place, Off) = (bat.Carry(spot), bat.Forward);
    }

    /// <summary>When they meet.</summary>
    public float Moment { get; }

    /// <summary>Where they meet.</summary>
    public Vector3 Place { get; }

    /// <summary>Straight off the blade's face.</summary>
    public Vector3 Off { get; }

    /// <summary>How the striker holds his bat.</summary>
    public Place BatAt(float time) => striker.JointAt(Bone.Prop, time);

    /// <summary>Where a ball is seen that was recorded there.</summary>
    public Vector3 Draw(Vector3 ball, float time)
    {
        float off = MathF.Max(Moment - Before - time, time - Moment - After);
        if (off >= Blend)
            return ball;
        float free = Math.Clamp(off / Blend, 0, 1);
        return Vector3.Lerp(BatAt(time).Carry(spot), ball, free * free * (3 - 2 * free));
    }
}
