using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface;

/// <summary>A sheet of the interface: the screen itself, or something that opened above it and takes all input.</summary>
sealed class Panel(string name, bool takesInput)
{
    public string Name => name;
    public bool TakesInput => takesInput;

    /// <summary>Cleared at the start of each frame. A panel that nobody has shown by the end has closed.</summary>
    public bool IsShown { get; set; }

    /// <summary>Whether it has just opened by itself. A press may then be meant for what was there before.</summary>
    public bool IsSudden { get; set; }

    public ControlName Focus { get; set; }
    public List<Quad> Quads { get; } = [];

    /// <summary>
    /// The controls that were shown so far in this frame. <see cref="Seen"/> has those of the last frame, on which the player acted.
    /// </summary>
    public List<ShownControl> Controls { get; private set; } = [];

    public List<ShownControl> Seen { get; private set; } = [];

    /// <summary>How many callers have asked for "back" in this frame, and in the last one. The last to ask lies on top.</summary>
    public int BackAsked { get; set; }

    public int BackListeners { get; private set; }

    public void BeginFrame()
    {
        IsShown = false;
        Quads.Clear();
        (Controls, Seen) = (Seen, Controls);
        Controls.Clear();
        BackListeners = BackAsked;
        BackAsked = 0;
        if (!Focus.IsNone && Find(Seen, Focus) < 0)
            Focus = default;
    }

    /// <summary>Returns the control's name, with a number added if another control has that name already.</summary>
    public ControlName Add(ShownControl control)
    {
        var name = control.Name;
        while (Find(Controls, name) >= 0)
            name = name with { Number = Math.Max(name.Number, 1) + 1 };
        Controls.Add(control with { Name = name });
        return name;
    }

    public static int Find(List<ShownControl> controls, ControlName name)
    {
        for (int i = 0; i < controls.Count; i++)
            if (controls[i].Name == name)
                return i;
        return -1;
    }

    /// <summary>Whether a press can be meant for this control. In a sudden panel, it must be the main one, or have been chosen.</summary>
    public bool Accepts(ControlName name) => !IsSudden || Focus == name || Seen.Exists(control => control.IsMain && control.Name == name);

    /// <summary>The control under a point. The one shown last lies on top.</summary>
    public ShownControl At(float x, float y)
    {
        for (int i = Seen.Count - 1; i >= 0; i--)
            if (Seen[i].Reach.Contains(x, y))
                return Seen[i];
        return default;
    }
}
