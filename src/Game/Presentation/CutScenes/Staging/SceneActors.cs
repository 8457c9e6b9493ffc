using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>
/// The people in a cut scene. Doubles stand in for the people of the match, who stay unseen where they are. So no scene can change the
/// course of the match.
/// </summary>
public sealed class SceneActors(SceneObject holder)
{
    // Each further member of a group begins its loop this much later, so that no two are in step.
    const float StepOfLoop = 0.382f;

    readonly Dictionary<string, Performer> extras = [];
    readonly Dictionary<string, Performer> onStage = [];
    readonly Dictionary<Actor, Performer> doubles = [];

    // The people of the match, while the scene plays.
    Actor[] hidden = [];

    Take? take;

    /// <summary>Raised when the people of the scene leave, for the next scene or because another camera has taken over.</summary>
    public event Action? Cleared;

    public Place Stage { get; internal set; } = Place.Origin;

    public IReadOnlyDictionary<string, Performer> OnStage => onStage;

    /// <summary>
    /// Whoever plays a role that nobody of the match has, such as a commentator. He keeps his clothes from scene to scene.
    /// </summary>
    public Performer Extra(string role) => extras.TryGetValue(role, out var extra) ? extra : extras[role] = Hire(role);

    internal void Begin(Take next, Casting casting)
    {
        Leave();
        hidden = [.. casting.Everybody];
        Array.ForEach(hidden, static man => man.IsUnseen = true);
        take = next;
        Stage = next.Stage;
        float rhythm = LooksRandom.Random(0f, 1);
        foreach (var role in next.Roles)
        {
            var original = casting[role.Who];
            if (original == null && Casting.IsOfTheMatch(role.Who))
                continue;
            var performer = onStage[role.Who] = original == null ? Extra(role.Who) : DoubleOf(original);
            performer.Begin(this, role.MovedTo(Stage), original, rhythm);
            rhythm = (rhythm + StepOfLoop) % 1;
        }
        foreach (var performer in onStage.Values)
            performer.Open();
    }

    internal void Resemble()
    {
        foreach (var performer in onStage.Values)
            performer.Resemble();
    }

    internal void Leave()
    {
        foreach (var performer in onStage.Values)
            performer.Leave();
        onStage.Clear();
        Array.ForEach(hidden, static man => man.IsUnseen = false);
        hidden = [];
        Cleared?.Invoke();
    }

    internal Vector3? PlaceOf(string? who) =>
        who switch
        {
            null => null,
            "camera" => holder.Host.View.Camera.Position,
            _ => onStage.GetValueOrDefault(who)?.Actor.Joint(Bone.Head),
        };

    /// <summary>Where the camera will be after this many seconds. It only moves there after the people.</summary>
    internal Vector3 EyeAt(float seconds)
    {
        if (take == null)
            return holder.Host.View.Camera.Position;
        var shot = take.ShotAt(seconds);
        var man = shot is { GoesAlong: true, Subject: { } subject } ? onStage.GetValueOrDefault(subject) : null;
        return (man == null ? Stage : Stage with { Position = man.Feet }).Carry(shot.Move.At(seconds).Eye);
    }

    internal IEnumerable<Actor> Beside(Performer one)
    {
        const float armsLength = 12;
        return onStage
            .Values.Where(other => other != one && Vector3.Distance(other.Feet, one.Feet) < armsLength)
            .Select(static other => other.Actor);
    }

    Performer DoubleOf(Actor man) => doubles.TryGetValue(man, out var known) ? known : doubles[man] = Hire($"double of {man.Object.Name}");

    Performer Hire(string name)
    {
        var person = holder.AddChild(name);
        person.Add<Actor>();
        var performer = person.Add<Performer>();
        person.IsOn = false;
        return performer;
    }
}
