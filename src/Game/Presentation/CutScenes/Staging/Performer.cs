using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>Plays one role of a scene, beat by beat. He goes at his motion's own pace, so that his feet hold the ground.</summary>
public sealed class Performer : Component
{
    const float Fade = 0.35f;
    const float DegreesASecond = 130;
    const float Tempo = 0.08f;

    // After a cut everybody is somewhere else within a few frames. So long his head follows without delay.
    const float Opening = 0.1f;
    const float AtOnce = 100;

    static readonly string[] ballMotions = ["bowl_", "deliver_", "throw_"];

    readonly List<(Prop Prop, Func<Matrix4x4?> Place)> carried = [];

    SceneActors troupe = null!;
    Beat[] beats = [];
    int beatNumber;
    double began;
    float endsAt;
    float pace;
    float paceBefore;
    float wantedPace;
    float rhythm;
    float age;
    bool isAfterCut;
    bool opens;
    bool hasBall;

    public Actor Actor => field ??= Object.Require<Actor>();

    /// <summary>The man of the match whose double he is. An extra has none, and is dressed by the scene that uses him.</summary>
    public Actor? Original { get; private set; }

    /// <summary>Below his hips, wherever his motion has carried them.</summary>
    public Vector3 Feet => Actor.Joint(Bone.Pelvis) with { Y = Object.Position.Y };

    /// <summary>He is at his place on the real ground, whatever is shown there.</summary>
    public bool IsBystander { get; private set; }

    /// <summary>Whether his part needs a ball in his hand.</summary>
    public bool PlaysWithBall => Array.Exists(beats, static beat => NeedsBall(beat.Motions[0]));

    /// <summary>Not in this shot.</summary>
    public bool IsLeftOut
    {
        get;
        set
        {
            field = value;
            Actor.IsUnseen = value || IsOff;
        }
    }

    // Taken off the field while the scene plays.
    bool IsOff => Original is { Object.IsAwake: false };

    PlayedBall Ball => field ??= new(Actor);

    // Of the scene, as the camera counts them: both cut in the same frame.
    float Seconds => (float)(Time.Now - began);

    Beat? Beat => beatNumber < beats.Length ? beats[beatNumber] : null;

    /// <summary>How far he will have come after so many seconds of what he does now.</summary>
    public Vector3 WayIn(float seconds)
    {
        float length = wantedPace * seconds;
        return Beat?.Goal is { } goal && Vector3.Distance(Object.Position, goal) < length
            ? goal - Object.Position
            : Object.Place.Forward * length;
    }

    /// <summary>Puts something into a hand until the scene is over, whatever his motions hold.</summary>
    /// <param name="grip">Carries the thing from around its origin to where it lies from the bone's joint.</param>
    public void Carry(BodyModel thing, Bone bone, Matrix4x4 grip) => Carry(thing, () => Held(bone, grip));

    /// <summary>Puts a ball into the hand that bowls. His motions may let it go, and after a cut he may have none.</summary>
    public void CarryBall(BodyModel ball) => Carry(ball, PlaceOfBall);

    /// <param name="role">With its places in the world.</param>
    /// <param name="ownRhythm">From 0 to 1, another for everybody: where he is in a round, and whether he is a little quicker or slower.</param>
    internal void Begin(SceneActors of, SceneRole role, Actor? original, float ownRhythm)
    {
        troupe = of;
        beats = role.Beats;
        Original = original;
        IsBystander = role.IsFixed;
        IsLeftOut = false;
        rhythm = ownRhythm;
        Object.IsOn = true;
        Object.Place = role.Start ?? original?.Object.Place ?? Place.Origin;
        Actor.IsLeftHanded = role.IsMirrored;
        if (original != null)
            Actor.Held = null;
        Resemble();
        began = Time.Now;
        BeginBeat(0, since: 0, fade: 0);
    }

    /// <summary>In the first picture he already looks where his part wants it, and doesn't only turn his head; and hands that meet have met.</summary>
    internal void Open()
    {
        TouchNeighbour();
        Look(AtOnce);
        Actor.Motion.Step(Time.Step);
    }

    internal void Leave()
    {
        Object.IsOn = false;
        if (Original != null)
            Actor.Body = null; // or it would be kept ready long after his man has gone
    }

    protected override void OnFrame()
    {
        age += Time.Delta;
        TouchNeighbour();
        pace = float.Lerp(paceBefore, wantedPace, MathF.Min(age / Fade, 1));
        Object.Position += Object.Place.Forward * (pace * Time.Delta);
        if (Beat is not { } beat)
            return;
        if (beat.Goal is { } towards)
            TurnTo(towards);
        Look(isAfterCut && age < Opening ? AtOnce : 1);
        bool isOver = Seconds >= endsAt;
        if (isOver || (beat.Goal is { } goal && HasArrived(goal)))
        {
            BeginBeat(beatNumber + 1, isOver ? endsAt : Seconds, beat.EndsInCut ? 0 : Fade);
            opens = beat.EndsInCut;
        }
    }

    protected override void OnLateStep()
    {
        if (opens)
            Open(); // now the others are at their new places, too
        opens = false;
        foreach (var (prop, place) in carried)
        {
            var seen = place();
            prop.Place = seen ?? prop.Place;
            prop.Visible = seen != null && !Actor.IsUnseen;
        }
    }

    protected override void OnSwitchedOff() => LetGo();

    void Carry(BodyModel thing, Func<Matrix4x4?> place)
    {
        carried.Add((new Prop(thing), place));
        Host.View.Props.Add(carried[^1].Prop);
    }

    // Few motions want this, and the search makes garbage.
    void TouchNeighbour()
    {
        if (Actor.Motion.WantsPartner)
            Actor.Touch(troupe.Beside(this));
    }

    Matrix4x4 Held(Bone bone, Matrix4x4 grip)
    {
        var turn = Object.Rotation * Actor.Motion.Pose.Joint(bone).Turn;
        return grip * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(Actor.Joint(bone));
    }

    Matrix4x4? PlaceOfBall()
    {
        if (Ball.Fly() is { } flying)
            return Matrix4x4.CreateTranslation(flying);
        if (hasBall)
            return Held(Ball.Hand, Grasp.OfSeam(Ball.Hand));
        Actor.Motion.BallHand = null;
        return null;
    }

    static bool NeedsBall(string motion) => Array.Exists(ballMotions, kind => motion.StartsWith(kind, StringComparison.Ordinal));

    /// <summary>His man may come onto the field in the very frame in which the scene begins, and be dressed anew while it plays.</summary>
    internal void Resemble()
    {
        Actor.IsUnseen = IsLeftOut || IsOff;
        if (Original == null)
            return;
        if (Actor.Body != Original.Body)
            Actor.Body = Original.Body;
        // In play everybody is as tall as the motions are made for, so that each reaches the ball. Here he has his own height.
        Object.Scale = Vector3.One * (Actor.Body?.Scale ?? 1);
        Actor.Held = Original.Held ?? Actor.Held;
    }

    void BeginBeat(int number, float since, float fade)
    {
        beatNumber = number;
        age = 0;
        isAfterCut = fade == 0;
        paceBefore = pace;
        if (Beat is not { } beat)
        {
            wantedPace = 0;
            Actor.Act(Original?.Held != null ? "bat_stand" : "stand", fade);
            return;
        }
        Object.Place = beat.From ?? Object.Place;
        var clip = Motions.Of(Host)[LooksRandom.AnyOf(beat.Motions)];
        float start = beat.Start ?? (number == 0 && clip.Loop ? rhythm * clip.Length : 0);
        float speed = beat.Speed * (clip.Loop ? 1 + Tempo * (rhythm - 0.5f) : 1);
        Actor.Motion.Speed = speed;
        Actor.Mood = beat.Mood;
        Actor.Motion.Play(clip.Name, fade, start);
        wantedPace = beat.Ride ?? (clip.Loop ? clip.Pace * speed : 0);
        if (fade == 0)
        {
            // He has been at it before the picture began.
            pace = paceBefore = wantedPace;
            Ball.Return();
            hasBall = number == 0 || NeedsBall(clip.Name);
        }
        bool endsByItself = !clip.Loop && number + 1 < beats.Length;
        endsAt = MathF.Round(since + (beat.Seconds ?? (endsByItself ? (clip.Length - start) / beat.Speed : float.PositiveInfinity)), 3);
    }

    void Look(float haste)
    {
        Actor.ShowFaceTo(troupe.EyeAt(Seconds));
        Actor.LookAt(troupe.PlaceOf(Beat?.Watching), haste);
    }

    void TurnTo(Vector3 point)
    {
        float most = DegreesASecond * Time.Delta;
        Object.Rotation *= Turn.Yaw(Math.Clamp(Turn.Between(Object.Place.Forward, point - Object.Position), -most, most));
    }

    // He needs the way of half a fade to stop.
    bool HasArrived(Vector3 goal) => Vector3.Distance(Object.Position, goal) <= MathF.Max(pace * Fade / 2, 1.5f);

    void LetGo()
    {
        foreach (var (prop, _) in carried)
            Host.View.Props.Remove(prop);
        carried.Clear();
        Ball.Drop();
    }
}
