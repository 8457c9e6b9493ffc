namespace Zorvanta.Platform.Scenes;

/// <summary>The components that have one kind of step, in the order in which they joined the scene.</summary>
sealed class StepList(StepKinds kind)
{
    readonly List<Component> components = [];
    bool running;
    bool untidy;

    public void Add(Component component)
    {
        if (StepKindsOf.ComponentType(component.GetType()).HasFlag(kind))
            components.Add(component);
    }

    public void Run(Action<Component> step)
    {
        running = true;
        int count = components.Count; // a component that joins during the steps takes part in the next frame
        for (int i = 0; i < count; i++)
            if (components[i] is { Reached: Component.Stage.Started, IsSuspended: false } component && component.Object.IsAwake)
                step(component);
        running = false;
        if (untidy)
            Clean();
    }

    public void Clean()
    {
        untidy = running;
        if (!running)
            components.RemoveAll(static component => component.Reached == Component.Stage.Destroyed);
    }
}
