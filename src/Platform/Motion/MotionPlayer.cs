using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Plays one body's clips: fades between them, reports their events, keeps the feet on the ground, turns the head and guides
/// the hands. It is stepped with seconds and works a pose out only when somebody asks for it.
/// </summary>
public sealed class MotionPlayer(MotionLibrary library)
{
    const float MoodQuickness = 14;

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
    readonly FadingAdjustment leftover = new();

    Clip? clip;
    Clip? oldClip;
    float time;
    float oldTime;
    float armsFade;
    float fade;
    float faded;
    float sinceShown;
    float sinceReached;
    int nextEvent;
    bool stale;
    bool isCut;
    bool isReached;
    Expression expression;

    /// <summary>A moment of the current clip has come. The place of a mirrored body's event is mirrored too.</summary>
    public event Action<ClipEvent>? Happened;

    /// <summary>The current clip's name; empty before the first.</summary>
    public string Current => clip?.Name ?? "";

    /// <summary>Seconds into the current clip at normal speed; a loop starts again from 0 each round.</summary>
    public float Time => time;

    /// <summary>The speed over the ground, in units a second, that the current clip was made for; 0 when it stays where it is.</summary>
    public float Pace => clip?.Pace ?? 0;

    /// <summary>1 is normal. May change in mid-clip.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The mood of the face. It changes over a moment. While it is calm, each clip's own mood shows.</summary>
    public Mood Mood { get; set; }

    /// <summary>How stout the body is: hands lie on its clothes.</summary>
    public BodyGirth Girth { get; set; } = BodyGirth.Average;

    /// <summary>Those near enough for hands that are meant for somebody else. Without anybody they stay in the air.</summary>
    public IReadOnlyList<TouchPartner> Partners { get; set; } = [];

    /// <summary>Whether a hand is by now on a partner, or on its way to him.</summary>
    public bool WantsPartner => clip?.TouchesPartner(time) == true;

    /// <summary>The hand that holds a ball: its fingers stay closed round it in every clip.</summary>
    public Bone? BallHand
    {
        get => ball.Hand;
        set => ball.Hand = value;
    }

    /// <summary>Left and right swapped.</summary>
    public bool Mirrored { get; set; }

    /// <summary>
    /// How far the last step carried the body, as seen from where it stood before. Only clips that move the body by themselves do.
    /// </summary>
    public GroundPlace Moved { get; private set; }

    /// <summary>Starts a clip from its beginning. The old one goes on for the seconds of the fade while it gives way.</summary>
    /// <param name="start">The second to begin with. A loop can be entered anywhere, however many rounds in.</param>
    /// <param name="armsFadeSeconds">The fade of trunk, arms and prop, when they are ahead of the legs.</param>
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
            temper.Turn();
        clip = next;
        time = start;
        stale = true;
        nextEvent = 0;
        while (nextEvent < next.Events.Length && next.Events[nextEvent].Time < start)
            nextEvent++;
    }

    /// <summary>Whether the neck goes along with a head that follows something. Without it, the head stays in its place.</summary>
    public bool TurnsNeck
    {
        get => head.TurnsNeck;
        set => head.TurnsNeck = value;
    }

    /// <summary>The head follows a point in the body's space from now on, as far as a neck can turn; none lets it go.</summary>
    /// <param name="point">What it looks at.</param>
    /// <param name="haste">How many times as fast as usual the head turns.</param>
    public void LookAt(Vector3? point, float haste = 1) => (head.Target, head.Haste) = (Unmirrored(point), haste);

    /// <summary>A head that follows something keeps its face open to this point of the body's space, such as a camera.</summary>
    /// <param name="point">Where that is.</param>
    /// <param name="past">By how many degrees it looks past that at least; if left out, as people usually do.</param>
    public void ShowFaceTo(Vector3? point, float? past = null) =>
        (head.Audience, head.Past) = (Unmirrored(point), past ?? HeadLook.UsuallyPast);

    /// <summary>Whether a head that follows something keeps its face open to somebody.</summary>
    public bool ShowsFace => head.Audience != null;

    /// <summary>What the head follows, in the body's space.</summary>
    public Vector3? Watched => Unmirrored(head.Target);

    /// <summary>
    /// Guides the hands of the current clip so that they are at a point in the body's space at the moment of one of its events.
    /// </summary>
    public void Meet(string eventName, Vector3 point)
    {
        if (clip?.Event(eventName) is { } moment)
            hands.Meet(clip, moment, clip.BodyAt(time).Carry(Unmirrored(point)!.Value));
    }

    /// <summary>Lets time pass. Every event on the way is reported once, in order, however long the step is.</summary>
    public void Step(float seconds)
    {
        Moved = default;
        if (clip is null)
            return;
        stale = true;
        sinceShown += seconds;
        faded += seconds;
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

    /// <summary>How the body stands now. Changes with the next step.</summary>
    public Pose Pose
    {
        get
        {
            var own = TouchingPose;
            if (!reach.Busy)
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
    /// The same before the hands go out to what the body watches. They leave that by themselves, and don't fade away with the clip.
    /// </summary>
    Pose TouchingPose
    {
        get
        {
            if (!WantsPartner || Partners.Count == 0)
                return OwnPose;
            touching.CopyFrom(OwnPose);
            touch.Reach(touching, this, clip!.Touches(Mirrored ? 1 : -1, time), clip.Touches(Mirrored ? -1 : 1, time), Shown);
            return touching;
        }
    }

    /// <summary>The same before the hands go to a partner, whose own may come to meet them.</summary>
    internal Pose OwnPose
    {
        get
        {
            if (stale)
                Show();
            return shown;
        }
    }

    // How much of the current clip is on show.
    float Shown => faded < fade ? Angles.Smooth(0, fade, faded) : 1;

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

        // A clip that breaks into a running fade takes over from the pose that was on show.
        if (faded < fade)
        {
            old.CopyFrom(shown);
            oldClip = null;
        }
        else
        {
            oldClip = clip!;
            oldTime = time;
            oldClip.PoseAt(time, old);
            leftover.Take(shown, old);
        }
        fade = seconds;
        armsFade = armsSeconds;
        faded = 0;
    }

    void Show()
    {
        stale = false;
        if (clip is null)
            return;
        clip.PoseAt(time, goal);
        var standing = Soles.Lowest(goal);
        if (faded < fade)
        {
            if (oldClip is not null)
            {
                oldClip.PoseAt(oldClip.Loop ? oldTime % oldClip.Length : oldTime, old);
                leftover.Add(old, faded);
            }
            var legs = Angles.Smooth(0, fade, faded);
            if (armsFade < fade)
                shown.BlendHolding(old, goal, legs, Angles.Smooth(0, armsFade, faded));
            else
                shown.BlendHolding(old, goal, legs);

            // Half bent legs of one pose and half straight ones of the other are too long or too short for the mixed height of the hips.
            standing = float.Lerp(Soles.Lowest(old), standing, legs);
            shown.Lift(standing - Soles.Lowest(shown));
        }
        else
            shown.CopyFrom(goal);

        var guided = hands.Busy(clip, time);
        var touching = Girth != BodyGirth.Average && (clip.Touches(-1, time) ?? clip.Touches(1, time)) is not null;
        if (feet.Busy || guided || touching || head.Busy)
        {
            rig.Read(shown);
            if (feet.Busy)
            {
                feet.Apply(rig, goal, shown, clip, time, sinceShown);
                Land(standing);
            }
            if (guided)
                hands.Apply(rig, shown, time);
            if (touching)
                TouchGuide.Fit(rig, shown, clip, time, Girth, Shown);
            if (head.Busy)
                head.Apply(rig, shown, sinceShown);
        }
        var wanted = temper.At(clip, time, Mood, shown, breath.After(Pace * Speed, sinceShown));
        expression = isCut ? wanted : expression.Towards(wanted, 1 - MathF.Exp(-MoodQuickness * sinceShown));
        var lids = shown[Bone.Eyelids];
        expression.Apply(shown);
        gaze.Apply(shown, head.Busy ? head.Ahead : null, sinceShown, lids);
        // Whoever feels something is seen from close by, and no picture may catch him with his eyes shut.
        if (Mood == Mood.Calm && clip.Mood == Mood.Calm)
            blink.Apply(shown, sinceShown);
        if (Mirrored)
            shown.Mirror();
        ball.Apply(shown, isCut ? float.PositiveInfinity : sinceShown);
        isCut = false;
        reach.Step(head.Target is null ? 0 : clip.Reach, sinceShown);
        isReached = false;
        sinceReached += sinceShown;
        sinceShown = 0;
    }

    /// <summary>Who is about to put down one foot when the other leaves the ground comes down with his whole body.</summary>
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
