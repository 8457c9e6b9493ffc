/*
 * Turns a motion's keys into evenly spaced frames and places its events. The constructor makes a
 * curve for each channel that has keys; Read then samples them into one shared PoseGoals, which
 * the next Read overwrites. Bake goes through the frames twice: the poser first foresees all goals
 * and plans, and only then solves each pose. For a grounded motion, StayLow must run before both,
 * because Read applies the lowering it finds.
 */
using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Works out every pose of a motion once, from its keys.</summary>
sealed class ClipBaker
{
    const float MostStillDistance = 0.02f;

    readonly ClipKeys motion;
    readonly List<(Channel Channel, ChannelCurve Track)> tracks = [];
    readonly PoseGoals goals = new();
    readonly BodyPoser poser = new();
    readonly BladeRoll? roll;
    LowFlight? flight;

    ClipBaker(ClipKeys motion)
    {
        this.motion = motion;
        foreach (var spec in ChannelSpec.All)
        {
            var keys = motion.Loop ? Rounds(spec) : motion.Keys(spec.Channel);
            if (keys.Count == 0)
                continue;
            // Prop and Toe stand before Face in ChannelSpec.All, so their tracks already exist
            // when Blade is handed over here.
            if (spec.Channel == Channel.Face)
                roll = new BladeRoll(keys, motion.Length, Blade);
            else
                tracks.Add((spec.Channel, new ChannelCurve(keys)));
        }
    }

    public static BakedMotion Bake(ClipKeys motion, Func<string, BodySpot> spots)
    {
        var baker = new ClipBaker(motion);
        // Both ends get a frame, so there is one more frame than steps. At least two are needed,
        // or the step would divide by zero.
        var count = Math.Max(2, (int)MathF.Round(motion.Length * OwnPoses.FramesASecond) + 1);
        var step = motion.Length / (count - 1);
        if (motion.Grounded)
            baker.StayLow(count, step);
        for (var i = 0; i < count; i++)
        {
            baker.Read(i, step);
            baker.poser.Foresee(baker.goals);
        }
        baker.poser.Plan();
        var frames = new OwnPoses.Frame[count];
        for (var i = 0; i < count; i++)
            frames[i] = baker.Frame(i, step);
        return new BakedMotion(
            new OwnPoses(frames, motion.Length),
            [.. motion.Cues.Select(cue => Event(cue, frames, motion.Length, spots))]
        );
    }

    OwnPoses.Frame Frame(int number, float step)
    {
        // The next frame is read first and only its ball positions are kept, because the second
        // Read must leave this frame's goals in place for the solver. Past the last key of a
        // motion that doesn't loop, the curves hold still, while a loop runs on into its next
        // round.
        Read(number + 1, step);
        var (nextLeft, nextRight) = (goals.Foot(Channel.LeftFoot).Ball, goals.Foot(Channel.RightFoot).Ball);
        Read(number, step);
        var pose = new Pose();
        poser.Solve(goals, number, pose);
        var body = goals.Body;
        Settle(pose, body);
        return new OwnPoses.Frame(pose, body, Stands(Channel.LeftFoot, nextLeft), Stands(Channel.RightFoot, nextRight))
        {
            LeftTouches = Touches(Channel.LeftTouch),
            RightTouches = Touches(Channel.RightTouch),
        };
    }

    /// <summary>
    /// The shares are copied because the goals are reused for the next frame.
    /// </summary>
    float[]? Touches(Channel hand) => goals[hand].ContainsAnyInRange(0.001f, 1.001f) ? goals[hand].ToArray() : null;

    bool Stands(Channel foot, Vector3 next)
    {
        var ball = goals.Foot(foot).Ball;
        // A foot stands if its ball is both near the ground and nearly still until the next frame,
        // so a foot that slides along the ground doesn't count.
        return ball.Y < MostStillDistance && Vector3.Distance(ball, next) < MostStillDistance;
    }

    static ClipEvent Event(ClipCue cue, OwnPoses.Frame[] frames, float length, Func<string, BodySpot> spots)
    {
        // Takes the nearest frame: in 41 frames over 2 seconds, a cue at 0.5 gets frame 10. The
        // pose is relative to the body, so the frame's body place carries the spot back to the
        // clip's start. Without a spot, the event is where the body stands.
        var frame = frames[(int)MathF.Round(cue.Time / length * (frames.Length - 1))];
        var place = cue.Spot is { } name && spots(name) is var spot ? Vector3.Transform(spot.Rest, frame.Pose.Carry(spot.Bone)) : default;
        return new ClipEvent(cue.Name, cue.Time, frame.Body.Carry(place));
    }

    // A leg that was too short for its goal may reach it once the hips are lower, so this takes a few rounds.
    void StayLow(int count, float step)
    {
        // Set before the passes, so that each Read within them already applies the lowering found
        // so far.
        flight = new LowFlight(count, step, motion.Loop);
        for (var pass = 0; pass < 4; pass++)
            flight.Sink(frame =>
            {
                if (Leaps(frame * step))
                    return 0;
                Read(frame, step);
                return poser.LowestSole(goals);
            });
    }

    /// <summary>
    /// The latest of the two cues decides: with a leap at 0.4 and a landing at 0.8, 0.6 is in the
    /// air and 0.8 is not.
    /// </summary>
    bool Leaps(float time) => motion.Cues.LastOrDefault(cue => cue.Name is "leap" or "land" && cue.Time <= time)?.Name == "leap";

    void Read(int frame, float step)
    {
        Read(frame * step);
        flight?.Lower(goals, frame);
    }

    void Read(float time)
    {
        foreach (var (channel, track) in tracks)
            track.At(time, goals[channel]);
        roll?.At(time).CopyTo(goals[Channel.Face]);
        // Must follow the tracks, as it needs this moment's grip and scales the shares in place. A
        // grip of 0.25 turns a share of 0.8 into 0.6.
        LetGo(Channel.LeftTouch, Channel.LeftGrip);
        LetGo(Channel.RightTouch, Channel.RightGrip);
        // A travelling loop goes at a steady pace, which replaces the x and z of the body's track
        // but leaves its yaw.
        if (motion.Travel != default)
            (motion.Travel * time / motion.Length).CopyTo(goals[Channel.Body]);
    }

    // A hand that holds the bat touches nothing else.
    void LetGo(Channel touch, Channel grip)
    {
        foreach (ref var share in goals[touch])
            share *= 1 - goals.Number(grip);
    }

    Vector3 Blade(float time)
    {
        foreach (var (channel, track) in tracks)
            if (channel is Channel.Prop or Channel.Toe)
                track.At(time, goals[channel]);
        // The handle's top and the blade's end must differ, or there is no direction to normalize.
        return Vector3.Normalize(goals.Vector(Channel.Toe) - goals.Vector(Channel.Prop));
    }

    // Turns a pose into one as seen from the body's own place, so that clips blend wherever their bodies are.
    static void Settle(Pose pose, GroundPlace body)
    {
        var back = Quaternion.Inverse(body.Turn);
        // The place is subtracted before turning back, since the turn is about the body's own
        // point.
        pose.Root = Vector3.Transform(pose.Root - body.Point, back);
        pose.PropPlace = Vector3.Transform(pose.PropPlace - body.Point, back);
        pose[Bone.Pelvis] = back * pose[Bone.Pelvis];
        pose[Bone.Prop] = back * pose[Bone.Prop];
    }

    // A loop's keys, with those of the rounds before and after, so that the curve is smooth where the loop begins again.
    List<PoseKey> Rounds(ChannelSpec spec)
    {
        // The key at the loop's end is dropped, because the next round's first key falls on the
        // same moment and the curve can't take two. Keys at 0, 1 and 2 of a 2-second loop become
        // -2, -1, 0, 1, 2 and 3.
        var round = motion.Keys(spec.Channel).Where(key => key.Time < motion.Length - 1e-3f).ToList();
        return
        [
            .. Enumerable
                .Range(-1, 3)
                .SelectMany(lap =>
                    round.Select(key => new PoseKey(key.Time + lap * motion.Length, spec.Moved(key.Values, motion.After(lap))))
                ),
        ];
    }
}
