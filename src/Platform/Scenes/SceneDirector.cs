namespace Zorvanta.Platform.Scenes;

/// <summary>Builds scenes by name, replaces one by the next, finds their objects and steps their components.</summary>
public sealed class SceneDirector
{
    readonly Host host;
    readonly Dictionary<string, SceneRecipe> recipes = [];
    readonly List<SceneObject> objects = [];
    readonly List<Component> arrived = [];
    readonly StepList frameSteps = new(StepKinds.Frame);
    readonly StepList physicsSteps = new(StepKinds.Physics);
    readonly StepList lateSteps = new(StepKinds.Late);
    readonly StepList shows = new(StepKinds.Show);
    bool building;

    internal SceneDirector(Host host) => this.host = host;

    public string Current { get; private set; } = "";

    public SceneLoad? Coming { get; private set; }

    public IReadOnlyList<SceneObject> Objects => objects;

    public IEnumerable<string> Names => recipes.Keys;

    /// <summary>Raised when a new scene is built, before its components are created.</summary>
    public event Action<string>? Changed;

    public void Register(SceneRecipe recipe) => recipes[recipe.Name] = recipe;

    public bool Knows(string name) => recipes.ContainsKey(name);

    /// <summary>
    /// Replaces the present scene as soon as the new one is prepared. Asking again for the scene that is on its way changes nothing.
    /// </summary>
    /// <exception cref="ArgumentException">There is no scene of that name.</exception>
    public SceneLoad Load(string name)
    {
        if (Coming?.Recipe.Name == name)
            return Coming;
        var recipe = recipes.GetValueOrDefault(name) ?? throw new ArgumentException($"There is no scene \"{name}\".", nameof(name));
        return Coming = new SceneLoad(host, recipe);
    }

    public SceneObject Add(string name, SceneObject? parent = null)
    {
        var added = new SceneObject(host, name, parent);
        objects.Add(added);
        return added;
    }

    public SceneObject? FindTag(string tag) => objects.Find(o => o.Tag == tag);

    public T? Find<T>()
        where T : class
    {
        foreach (var candidate in objects)
            if (candidate.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Finds a component without which the scene can't work.</summary>
    /// <exception cref="InvalidOperationException">The scene's recipe adds none.</exception>
    public T Require<T>()
        where T : class => Find<T>() ?? throw new InvalidOperationException($"The scene \"{Current}\" has no {typeof(T).Name}.");

    public void NotifyBackground(bool away)
    {
        foreach (var candidate in objects.ToArray())
        foreach (var component in candidate.Components.ToArray())
            if (component.Reached == Component.Stage.Started)
                component.OnBackground(away);
    }

    /// <summary>Returns whether the next scene was ready and has replaced the last.</summary>
    internal bool ChangeScene()
    {
        if (Coming is not { IsPrepared: true, IsHeld: false } load)
            return false;
        Coming = null;
        if (load.Failure is { } failure)
            host.Log.Warn($"Preparing \"{load.Recipe.Name}\" failed: {failure.Message}");
        host.Preferences.Save();
        foreach (var old in objects.Where(o => o.Parent == null && !o.SurvivesLoads).ToList())
            old.Destroy();
        host.ClearStage();
        Current = load.Recipe.Name;
        host.Log.Note($"Scene {Current}");
        Changed?.Invoke(Current);
        building = true;
        load.Recipe.Build(this);
        building = false;
        foreach (var component in objects.SelectMany(o => o.Components).ToList())
            Wake(component, onlyNew: true);
        StartArrived();
        return true;
    }

    internal void StartArrived()
    {
        for (int i = 0; i < arrived.Count; i++)
        {
            var component = arrived[i];
            if (component.Reached != Component.Stage.Created)
                continue;
            if (!component.Object.IsAwake)
            {
                component.StartsWhenAwake = true;
                continue;
            }
            component.Reached = Component.Stage.Started;
            component.OnStart();
        }
        arrived.Clear();
    }

    internal void FrameSteps() => frameSteps.Run(static component => component.OnFrame());

    internal void PhysicsSteps() => physicsSteps.Run(static component => component.OnPhysicsStep());

    internal void LateSteps() => lateSteps.Run(static component => component.OnLateStep());

    internal void ShowAll() => shows.Run(static component => component.OnShow(component.Host.Ui));

    internal void Welcome(Component component)
    {
        frameSteps.Add(component);
        physicsSteps.Add(component);
        lateSteps.Add(component);
        shows.Add(component);
        if (!building && component.Object.IsAwake)
            Wake(component);
    }

    /// <summary>Creates the component if that is still to come, and tells it that its object is on.</summary>
    internal void Wake(Component component, bool onlyNew = false)
    {
        if (building || !component.Object.IsAwake)
            return;
        bool isNew = component.Reached == Component.Stage.New;
        if (onlyNew && !isNew)
            return;
        if (isNew)
        {
            component.Reached = Component.Stage.Created;
            component.OnCreate();
        }
        if (isNew || component.StartsWhenAwake)
            arrived.Add(component);
        component.StartsWhenAwake = false;
        component.OnSwitchedOn();
    }

    internal void ForgetDestroyed()
    {
        objects.RemoveAll(o => o.IsDestroyed);
        frameSteps.Clean();
        physicsSteps.Clean();
        lateSteps.Clean();
        shows.Clean();
    }
}
