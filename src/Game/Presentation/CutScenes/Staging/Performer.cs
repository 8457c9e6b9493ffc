using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>Plays one role of a scene, beat by beat. He moves at the speed of his motion, so that his feet don't slide.</summary>
public sealed class Performer : Component
{
    const float FadeSeconds = 0.35f;

    // In degrees a second.
    const float TurnSpeed = 130;

    // How much faster the fastest of several people in the same loop is than the slowest.
    const float TempoDifference = 0.08f;

    // For this long after a cut, people still move to their new places, and his head turns to them at once.
    const float SecondsAfterCut = 0.1f;
    const float HasteAfterCut = 100;

    SceneActors troupe = null!;
    Beat[] beats = [];
    int beatNumber;
    double began;

    // When the beat ends, in seconds since the scene began.
    float endsAt;

    // In units a second: now, at the end of the last beat, and in this one.
    float pace;
    float paceBefore;
    float wantedPace;

    float ownRhythm;
    float beatAge;
    bool beganWithCut;
    bool mustOpenShot;

    public Actor Actor => field ??= Object.Require<Actor>();

    /// <summary>The man of the real match whom he doubles. An extra has none, and is dressed by the scene that uses him.</summary>
    public Actor? Original { get; private set; }

    internal CarriedThings Carried => field ??= new(Actor);

    public Vector3 Feet => Actor.Joint(Bone.Pelvis) with { Y = Object.Position.Y };

    /// <summary>Whether he stands at his place on the real ground, and is only in the background.</summary>
    public bool IsBystander { get; private set; }

    public bool PlaysWithBall => Array.Exists(beats, static beat => CarriedThings.NeedsBall(beat.Motions[0]));

    public bool IsLeftOut
    {
        get;
        set
        {
            field = value;
            Actor.IsUnseen = value || IsOff;
        }
    }

    // Whether that man was taken off the field while the scene plays.
    bool IsOff => Original is { Object.IsAwake: false };

    // Since the scene began, on the same clock as the camera's: both cut in the same frame.
    float Seconds => (float)(Time.Now - began);

    Beat? Beat => beatNumber < beats.Length ? beats[beatNumber] : null;

    /// <summary>How far he will have moved after some seconds of what he does now.</summary>
    public Vector3 WayIn(float seconds)
    {
        float length = wantedPace * seconds;
        return Beat?.Goal is { } goal && Vector3.Distance(Object.Position, goal) < length
            ? goal - Object.Position
            : Object.Place.Forward * length;
    }

    /// <param name="rhythm">A number from 0 to 1 that is different for everybody. It decides where in a loop he begins, and how fast he
    /// is.</param>
    internal void Begin(SceneActors actors, SceneRole role, Actor? original, float rhythm)
    {
        troupe = actors;
        beats = role.Beats;
        Original = original;
        IsBystander = role.IsFixed;
        IsLeftOut = false;
        ownRhythm = rhythm;
        Object.IsOn = true;
        Object.Place = role.Start ?? original?.Object.Place ?? Place.Origin;
        Actor.IsLeftHanded = role.IsMirrored;
        if (original != null)
            Actor.Held = null;
        Resemble();
        began = Time.Now;
        BeginBeat(0, since: 0, fade: 0);
    }

    /// <summary>Makes the first picture of a shot right: he already looks where he should, and hands that touch have met.</summary>
    internal void Open()
    {
        TouchNeighbour();
        Look(HasteAfterCut);
        Actor.Motion.Step(Time.Step);
    }

    internal void Leave()
    {
        Object.IsOn = false;
        if (Original != null)
            Actor.Body = null; // otherwise it would be kept long after that man has gone
    }

    protected override void OnFrame()
    {
        beatAge += Time.Delta;
        TouchNeighbour();
        pace = float.Lerp(paceBefore, wantedPace, MathF.Min(beatAge / FadeSeconds, 1));
        Object.Position += Object.Place.Forward * (pace * Time.Delta);
        if (Beat is not { } beat)
            return;
        if (beat.Goal is { } towards)
            TurnTo(towards);
        Look(beganWithCut && beatAge < SecondsAfterCut ? HasteAfterCut : 1);
        bool isOver = Seconds >= endsAt;
        if (isOver || (beat.Goal is { } goal && HasArrived(goal)))
        {
            BeginBeat(beatNumber + 1, isOver ? endsAt : Seconds, beat.EndsInCut ? 0 : FadeSeconds);
            mustOpenShot = beat.EndsInCut;
        }
    }

    protected override void OnLateStep()
    {
        if (mustOpenShot)
            Open(); // only now, because the others are at their new places as well
        mustOpenShot = false;
        Carried.Follow();
    }

    protected override void OnSwitchedOff() => Carried.Drop();

    // Only for the few motions that want it, because the search for somebody beside him makes garbage.
    void TouchNeighbour()
    {
        if (Actor.Motion.WantsPartner)
            Actor.Touch(troupe.Beside(this));
    }

    /// <summary>
    /// Makes him look like the man whom he doubles. That man may come on to the field, or be dressed again, while the scene plays.
    /// </summary>
    internal void Resemble()
    {
        Actor.IsUnseen = IsLeftOut || IsOff;
        if (Original == null)
            return;
        if (Actor.Body != Original.Body)
            Actor.Body = Original.Body;
        // during play, everybody is as tall as the motions need it to reach the ball; here he has his own height
        Object.Scale = Vector3.One * (Actor.Body?.Scale ?? 1);
        Actor.Held = Original.Held ?? Actor.Held;
    }

    void BeginBeat(int number, float since, float fade)
    {
        beatNumber = number;
        beatAge = 0;
        beganWithCut = fade == 0;
        paceBefore = pace;
        if (Beat is not { } beat)
        {
            wantedPace = 0;
            Actor.Act(Original?.Held != null ? "bat_stand" : "stand", fade);
            return;
        }
        Object.Place = beat.From ?? Object.Place;
        var clip = Motions.Of(Host)[LooksRandom.AnyOf(beat.Motions)];
        float start = beat.Start ?? (number == 0 && clip.Loop ? ownRhythm * clip.Length : 0);
        float speed = beat.Speed * (clip.Loop ? 1 + TempoDifference * (ownRhythm - 0.5f) : 1);
        Actor.Motion.Speed = speed;
        Actor.Mood = beat.Mood;
        Actor.Motion.Play(clip.Name, fade, start);
        wantedPace = beat.Ride ?? (clip.Loop ? clip.Pace * speed : 0);
        if (fade == 0)
        {
            // he was already moving before the shot began
            pace = paceBefore = wantedPace;
            Carried.BeginShot(withBall: number == 0 || CarriedThings.NeedsBall(clip.Name));
        }
        bool endsByItself = !clip.Loop && number + 1 < beats.Length;
        float seconds = beat.Seconds ?? (endsByItself ? (clip.Length - start) / beat.Speed : float.PositiveInfinity);
        endsAt = MathF.Round(since + seconds, 3);
    }

    void Look(float haste)
    {
        Actor.ShowFaceTo(troupe.EyeAt(Seconds));
        Actor.LookAt(troupe.PlaceOf(Beat?.Watching), haste);
    }

    void TurnTo(Vector3 point)
    {
        float most = TurnSpeed * Time.Delta;
        Object.Rotation *= Turn.Yaw(Math.Clamp(Turn.Between(Object.Place.Forward, point - Object.Position), -most, most));
    }

    // An actor needs half the time of a fade to stop.
    bool HasArrived(Vector3 goal) => Vector3.Distance(Object.Position, goal) <= MathF.Max(pace * FadeSeconds / 2, 1.5f);
}
