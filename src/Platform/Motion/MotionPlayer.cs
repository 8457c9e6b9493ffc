using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Plays the clips of one body and reports their events. It is stepped with seconds, and works out a pose only when somebody asks for it.
/// </summary>
public sealed class MotionPlayer(MotionLibrary library)
{
    const float MoodChangesASecond = 14;

    readonly Pose shown = new();
    readonly Pose touching = new();
    readonly Pose reached = new();
    readonly Pose goal = new();
    readonly Pose old = new();
    readonly Rig rig = new();
    readonly FootKeeper feet = new();
    readonly HeadLook head = new();
    readonly HandGuide hands = new();
    readonly TouchGuide touch = new();
    readonly ReachingHands reach = new();
    readonly BallGrip ball = new();
    readonly Gaze gaze = new();
    readonly Blink blink = new();
    readonly Breath breath = new();
    readonly Temper temper = new();
    readonly FadingAdjustment fading = new();

    Clip? clip;
    Clip? oldClip;
    float time;
    float oldTime;
    float armsFade;
    float fade;
    float sinceFade;
    float sinceShown;
    float sinceReached;
    int nextEvent;
    bool isStale;
    bool isCut;
    bool isReached;
    Expression expression;

    /// <summary>Raised at each event of the current clip. For a mirrored body, the event's place is mirrored too.</summary>
    public event Action<ClipEvent>? Happened;

    public string Current => clip?.Name ?? "";

    /// <summary>Seconds into the current clip at normal speed. A loop starts again from 0 in each round.</summary>
    public float Time => time;

    /// <summary>The speed over the ground, in units a second, for which the current clip was made; 0 when it stays in place.</summary>
    public float Pace => clip?.Pace ?? 0;

    public float Speed { get; set; } = 1;

    /// <summary>The mood of the face. While it is calm, each clip's own mood shows.</summary>
    public Mood Mood { get; set; }

    /// <summary>How stout the body is, because hands lie on its clothes.</summary>
    public BodyGirth Girth { get; set; } = BodyGirth.Average;

    /// <summary>People near enough to be touched.</summary>
    public IReadOnlyList<TouchPartner> Partners { get; set; } = [];

    public bool WantsPartner => clip?.TouchesPartner(time) == true;

    public Bone? BallHand
    {
        get => ball.Hand;
        set => ball.Hand = value;
    }

    /// <summary>Left and right are swapped, as for a left-hander.</summary>
    public bool Mirrored { get; set; }

    /// <summary>How far the last step moved the body, as seen from where it stood before.</summary>
    public GroundPlace Moved { get; private set; }

    /// <summary>Starts a clip. The old one runs on while it fades out.</summary>
    /// <param name="start">The second to begin with. For a loop it may lie beyond the first round.</param>
    /// <param name="armsFadeSeconds">The fade of trunk, arms and prop, if it differs from that of the legs.</param>
    public void Play(string name, float fadeSeconds = 0, float start = 0, float? armsFadeSeconds = null)
    {
        var next = library[name];
        if (next.Loop)
            start %= next.Length;
        if (clip is not null && fadeSeconds > 0)
            FadeFrom(next, start, fadeSeconds, armsFadeSeconds ?? fadeSeconds);
        else
        {
            oldClip = null;
            fade = 0;
            feet.Free();
            isCut = true;
        }
        if (clip != next)
            temper.ChangeGladFace();
        clip = next;
        time = start;
        isStale = true;
        nextEvent = 0;
        while (nextEvent < next.Events.Length && next.Events[nextEvent].Time < start)
            nextEvent++;
    }

    /// <summary>Whether the neck turns along with a head that follows something, and so moves it.</summary>
    public bool TurnsNeck
    {
        get => head.TurnsNeck;
        set => head.TurnsNeck = value;
    }

    /// <summary>Lets the head follow a point in the body's space, as far as a neck can turn, or lets go of it.</summary>
    /// <param name="haste">How many times as fast as usual the head turns.</param>
    public void LookAt(Vector3? point, float haste = 1) => (head.Target, head.SpeedFactor) = (Unmirrored(point), haste);

    /// <summary>Keeps the face of a head that follows something open to a point in the body's space, such as a camera.</summary>
    /// <param name="past">By how many degrees it looks past that at least; if left out, as people usually do.</param>
    public void ShowFaceTo(Vector3? point, float? past = null) =>
        (head.Audience, head.DegreesPastAudience) = (Unmirrored(point), past ?? HeadLook.UsualDegreesPastAudience);

    public Vector3? Watched => Unmirrored(head.Target);

    /// <summary>Guides the hands so that they are at a point in the body's space when an event of the current clip happens.</summary>
    public void Meet(string eventName, Vector3 point)
    {
        if (clip?.Event(eventName) is { } moment)
            hands.Meet(clip, moment, clip.BodyAt(time).Carry(Unmirrored(point)!.Value));
    }

    /// <summary>Lets time pass. Every event on the way is reported once and in order, however long the step is.</summary>
    public void Step(float seconds)
    {
        Moved = default;
        if (clip is null)
            return;
        isStale = true;
        sinceShown += seconds;
        sinceFade += seconds;
        oldTime += seconds * Speed;
        while (seconds > 0 && Speed > 0)
        {
            var playing = clip;
            var mark = nextEvent < playing.Events.Length ? playing.Events[nextEvent] : null;
            var until = (MathF.Min(mark?.Time ?? playing.Length, playing.Length) - time) / Speed;
            if (until > seconds)
            {
                Advance(time + seconds * Speed);
                return;
            }
            Advance(mark?.Time ?? playing.Length);
            seconds -= MathF.Max(0, until);
            if (mark is not null)
            {
                nextEvent++;
                Happened?.Invoke(Mirrored ? mark with { Place = mark.Place * new Vector3(-1, 1, 1) } : mark);
            }
            else if (playing.Loop)
            {
                time = 0;
                nextEvent = 0;
            }
            else if (playing.Next is { } next)
                Play(next, playing.NextFade);
            else
                return;
        }
    }

    public Pose Pose
    {
        get
        {
            var own = TouchingPose;
            if (!reach.IsBusy)
                return own;
            if (!isReached)
            {
                isReached = true;
                reached.CopyFrom(own);
                reach.Apply(reached, Watched, sinceReached);
                sinceReached = 0;
            }
            return reached;
        }
    }

    /// <summary>
    /// The pose before the hands reach for what the body watches. They come back by themselves, so a fade must not include it.
    /// </summary>
    Pose TouchingPose
    {
        get
        {
            if (!WantsPartner || Partners.Count == 0)
                return OwnPose;
            touching.CopyFrom(OwnPose);
            touch.Reach(touching, this, clip!.Touches(Mirrored ? 1 : -1, time), clip.Touches(Mirrored ? -1 : 1, time), FadedIn);
            return touching;
        }
    }

    /// <summary>The pose before the hands go to a partner, whose hands may come to meet them.</summary>
    internal Pose OwnPose
    {
        get
        {
            if (isStale)
                Refresh();
            return shown;
        }
    }

    float FadedIn => sinceFade < fade ? SoftStep.Between(0, fade, sinceFade) : 1;

    void Advance(float to)
    {
        if (clip!.MovesBody)
        {
            var step = clip.BodyAt(time).Seen(clip.BodyAt(to));
            Moved = Moved.Carry(Mirrored ? new GroundPlace(-step.X, step.Z, -step.Yaw) : step);
        }
        time = to;
    }

    void FadeFrom(Clip next, float start, float seconds, float armsSeconds)
    {
        shown.CopyFrom(TouchingPose);
        if (Mirrored)
            shown.Mirror();
        next.PoseAt(start, goal);
        feet.Hold(shown, next, start, goal, seconds);

        // A clip that begins during a fade takes over from the blended pose.
        if (sinceFade < fade)
        {
            old.CopyFrom(shown);
            oldClip = null;
        }
        else
        {
            oldClip = clip!;
            oldTime = time;
            oldClip.PoseAt(time, old);
            fading.Take(shown, old);
        }
        fade = seconds;
        armsFade = armsSeconds;
        sinceFade = 0;
    }

    void Refresh()
    {
        isStale = false;
        if (clip is null)
            return;
        clip.PoseAt(time, goal);
        var standing = Soles.Lowest(goal);
        if (sinceFade < fade)
            standing = BlendWithOldClip(standing);
        else
            shown.CopyFrom(goal);
        FitToSurroundings(clip, standing);
        ShowFeelings(clip);
        if (Mirrored)
            shown.Mirror();
        ball.Apply(shown, isCut ? float.PositiveInfinity : sinceShown);
        isCut = false;
        reach.Step(head.Target is null ? 0 : clip.Reach, sinceShown);
        isReached = false;
        sinceReached += sinceShown;
        sinceShown = 0;
    }

    /// <returns>How high the lower foot stands.</returns>
    float BlendWithOldClip(float standing)
    {
        if (oldClip is not null)
        {
            oldClip.PoseAt(oldClip.Loop ? oldTime % oldClip.Length : oldTime, old);
            fading.Add(old, sinceFade);
        }
        var legs = SoftStep.Between(0, fade, sinceFade);
        if (armsFade < fade)
            shown.BlendHolding(old, goal, legs, SoftStep.Between(0, armsFade, sinceFade));
        else
            shown.BlendHolding(old, goal, legs);

        // Legs that are blended from two poses are too long or too short for the blended height of the hips.
        standing = float.Lerp(Soles.Lowest(old), standing, legs);
        shown.Lift(standing - Soles.Lowest(shown));
        return standing;
    }

    void FitToSurroundings(Clip playing, float standing)
    {
        var guided = hands.IsBusy(playing, time);
        var touching = Girth != BodyGirth.Average && (playing.Touches(-1, time) ?? playing.Touches(1, time)) is not null;
        if (!feet.IsBusy && !guided && !touching && !head.IsBusy)
            return;
        rig.Read(shown);
        if (feet.IsBusy)
        {
            feet.Apply(rig, goal, shown, playing, time, sinceShown);
            Land(standing);
        }
        if (guided)
            hands.Apply(rig, shown, time);
        if (touching)
            TouchGuide.Fit(rig, shown, playing, time, Girth, FadedIn);
        if (head.IsBusy)
            head.Apply(rig, shown, sinceShown);
    }

    void ShowFeelings(Clip playing)
    {
        var wanted = temper.At(playing, time, Mood, shown, breath.After(Pace * Speed, sinceShown));
        expression = isCut ? wanted : expression.Towards(wanted, 1 - MathF.Exp(-MoodChangesASecond * sinceShown));
        var lids = shown[Bone.Eyelids];
        expression.Apply(shown);
        gaze.Apply(shown, head.IsBusy ? head.Ahead : null, sinceShown, lids);
        // Strong feelings are shown from close by, and no picture may catch him with his eyes shut.
        if (Mood == Mood.Calm && playing.Mood == Mood.Calm)
            blink.Apply(shown, sinceShown);
    }

    /// <summary>Lowers the whole body when one foot has left the ground and the other isn't down yet.</summary>
    void Land(float standing)
    {
        var above = Soles.Lowest(shown) - standing;
        if (above <= 0)
            return;
        shown.Lift(-above);
        rig.Read(shown);
    }

    Vector3? Unmirrored(Vector3? point) => Mirrored ? point * new Vector3(-1, 1, 1) : point;
}
