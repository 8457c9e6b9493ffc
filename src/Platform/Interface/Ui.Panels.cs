using Zorvanta.Platform.Input;

namespace Zorvanta.Platform.Interface;

/// <summary>What lies on top of what: the panel that opened last alone takes input, and "back" closes it first.</summary>
public sealed partial class Ui
{
    readonly List<Panel> panels = [new("", true)];
    readonly Stack<Panel> outer = [];
    Panel current = null!,
        top = null!;
    bool wentBack;

    /// <summary>
    /// What is shown until <see cref="EndPanel"/> lies above everything that was open before, in whichever order they are shown.
    /// While it is open, nothing below it can be used. Returns the seconds since it opened.
    /// </summary>
    /// <param name="takesInput">False for what only passes by, such as a notice.</param>
    public float BeginPanel(string name, bool takesInput = true)
    {
        outer.Push(current);
        clips.Push(clip);
        clip = windowPixels;
        current = Open(name, takesInput);
        current.IsShown = true;
        return Since(name);
    }

    public void EndPanel()
    {
        current = outer.Pop();
        clip = clips.Pop();
    }

    /// <summary>True when the player goes back (Escape, or B on a pad) and nothing lies above the caller that wants to know it.</summary>
    public bool Back()
    {
        current.BackAsked++;
        bool mine = wentBack && current == top && current.BackAsked >= current.BackListeners;
        if (!mine)
            return false;
        wentBack = false;
        Click();
        return true;
    }

    void OpenPanels(Controls controls)
    {
        foreach (var panel in panels)
            panel.BeginFrame();
        current = panels[0];
        current.IsShown = true;
        outer.Clear();
        top = panels.FindLast(static p => p.TakesInput)!;
        wentBack = controls.Keys.WasPressed(Key.Escape) || controls.Pad.WasPressed(PadButton.B);
    }

    Panel Open(string name, bool takesInput)
    {
        foreach (var panel in panels)
            if (panel.Name == name)
                return panel;
        panels.Add(new(name, takesInput));
        return panels[^1];
    }

    void ClosePanels() => panels.RemoveAll(static p => !p.IsShown);
}
