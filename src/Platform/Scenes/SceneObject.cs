using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Scenes;

/// <summary>A thing in a scene: a name, a tag to find it by, a place under its parent, a switch, and components.</summary>
public sealed class SceneObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool isOn = true;

    internal SceneObject(Host host, string name, SceneObject? parent)
    {
        Host = host;
        Name = name;
        Parent = parent;
        parent?.children.Add(this);
        IsAwake = parent is not { IsAwake: false };
    }

    public Host Host { get; }
    public string Name { get; }

    public string Tag { get; set; } = "";

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>Whether the object outlives its scene, as the music player does.</summary>
    public bool SurvivesLoads { get; set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own switch. Everything below an object that is off is off, too.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || IsDestroyed)
                return;
            bool wasAwake = IsAwake;
            isOn = value;
            WakeOrRest();
            if (IsAwake != wasAwake)
                SwitchAll(IsAwake);
        }
    }

    public bool IsAwake { get; private set; }

    public Vector3 LocalPosition { get; set; }
    public Quaternion LocalRotation { get; set; } = Quaternion.Identity;
    public Vector3 Scale { get; set; } = Vector3.One;

    public Vector3 Position
    {
        get => Parent == null ? LocalPosition : CarriedBy(Parent);
        set =>
            LocalPosition =
                Parent == null
                    ? value
                    : Vector3.Transform(value - Parent.Position, Quaternion.Inverse(Parent.Rotation)) / Parent.WorldScale;
    }

    public Quaternion Rotation
    {
        // Quaternion products read from right to left: the own turn first, then the parent's.
        get => Parent == null ? LocalRotation : Parent.Rotation * LocalRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Place Place
    {
        get => new(Position, Rotation);
        set
        {
            Position = value.Position;
            Rotation = value.Rotation;
        }
    }

    public Vector3 WorldScale => Parent == null ? Scale : Scale * Parent.WorldScale;

    /// <summary>Adds a component, and sets what it needs to know before it is created.</summary>
    public T Add<T>(Action<T>? set = null)
        where T : Component, new()
    {
        var component = new T();
        component.PutOn(this);
        set?.Invoke(component);
        components.Add(component);
        Host.Scenes.Welcome(component);
        return component;
    }

    // A method of its own, because the property is read thousands of times a frame, and must stay small enough to be inlined.
    Vector3 CarriedBy(SceneObject parent) => parent.Position + Vector3.Transform(LocalPosition * parent.WorldScale, parent.Rotation);

    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T wanted)
                return wanted;
        return null;
    }

    /// <summary>Finds a component of this object, not of the whole scene, without which it can't work.</summary>
    /// <exception cref="InvalidOperationException">The scene's recipe adds none.</exception>
    public T Require<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"The object \"{Name}\" has no {typeof(T).Name}.");

    public SceneObject AddChild(string name) => Host.Scenes.Add(name, this);

    public void Destroy()
    {
        if (IsDestroyed)
            return;
        if (IsAwake)
            SwitchAll(false);
        IsDestroyed = true;
        WakeOrRest();
        DestroyAll();
        Parent?.children.Remove(this);
        Host.Scenes.ForgetDestroyed();
    }

    /// <summary>Stores whether the object is awake, because every step of every component asks for it.</summary>
    void WakeOrRest()
    {
        bool isAwake = isOn && !IsDestroyed && Parent is not { IsAwake: false };
        if (isAwake == IsAwake)
            return;
        IsAwake = isAwake;
        foreach (var child in children)
            child.WakeOrRest();
    }

    void DestroyAll()
    {
        IsDestroyed = true;
        foreach (var child in children)
            child.DestroyAll();
        foreach (var component in components)
        {
            bool lived = component.Reached != Component.Stage.New;
            component.Reached = Component.Stage.Destroyed;
            Host.Calls.CancelAll(component);
            Host.Routines.StopAll(component);
            Host.Time.Forget(component);
            if (lived)
                component.OnDestroy();
        }
    }

    void SwitchAll(bool on)
    {
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (on)
                Host.Scenes.Wake(component);
            else if (component.Reached != Component.Stage.New)
            {
                Host.Calls.CancelAll(component);
                Host.Routines.StopAll(component);
                component.OnSwitchedOff();
            }
        }
        for (int i = 0; i < children.Count; i++)
            if (children[i].isOn)
                children[i].SwitchAll(on);
    }
}
