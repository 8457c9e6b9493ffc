using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface;

/// <summary>The order of open panels. Only the one that opened last takes input, and "back" reaches it first.</summary>
sealed class PanelStack
{
    readonly List<Panel> panels;
    readonly Stack<Panel> outer = [];
    bool wentBack;

    public PanelStack()
    {
        Current = Top = Base;
        panels = [Base];
    }

    /// <summary>The pages and the display of live play, below everything that has opened.</summary>
    public Panel Base { get; } = new("", takesInput: true);

    public Panel Current { get; private set; }

    public Panel Top { get; private set; }

    /// <summary>Will be the top in the next frame. It needs its focus before that, or a quick press would be lost.</summary>
    public Panel Foremost => panels.FindLast(static panel => panel.TakesInput)!;

    public IReadOnlyList<Panel> All => panels;

    public void BeginFrame(bool goesBack)
    {
        foreach (var panel in panels)
            panel.BeginFrame();
        Current = Base;
        Base.IsShown = true;
        outer.Clear();
        Top = Foremost;
        wentBack = goesBack;
    }

    /// <summary>Forgets the panels that nobody has shown, and collects what is on the others.</summary>
    public void EndFrame(List<Quad> quads)
    {
        panels.RemoveAll(static panel => !panel.IsShown);
        foreach (var panel in panels)
            quads.AddRange(panel.Quads);
    }

    public void Begin(string name, bool takesInput)
    {
        outer.Push(Current);
        Current = FindOrAdd(name, takesInput);
        Current.IsShown = true;
    }

    public void RaiseCurrent()
    {
        panels.Remove(Current);
        panels.Add(Current);
    }

    public void End() => Current = outer.Pop();

    /// <summary>Whether the caller may go back: only the last one to ask on the top panel may.</summary>
    public bool TakeBack()
    {
        Current.BackAsked++;
        if (!wentBack || Current != Top || Current.BackAsked < Current.BackListeners)
            return false;
        wentBack = false;
        return true;
    }

    Panel FindOrAdd(string name, bool takesInput)
    {
        foreach (var panel in panels)
            if (panel.Name == name)
                return panel;
        panels.Add(new(name, takesInput));
        return panels[^1];
    }
}
