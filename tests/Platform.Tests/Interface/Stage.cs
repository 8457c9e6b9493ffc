using System.Numerics;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Platform.Tests.Interface;

/// <summary>A screen without a window, and hands on it. Places are canvas units, because the window is as large as the canvas.</summary>
sealed class Stage(Action<Ui> show)
{
    public Ui Ui { get; } = new();
    public Controls Controls { get; } = new();

    /// <summary>Does something with the controls and plays one frame. Returns whether the picture changed.</summary>
    public bool Frame(Action<Controls>? act = null, float seconds = 1 / 60f)
    {
        Controls.BeginFrame();
        act?.Invoke(Controls);
        Ui.Frame(Controls, seconds);
        show(Ui);
        return Ui.EndFrame();
    }

    public void Frames(int count, float seconds = 1 / 60f)
    {
        for (int i = 0; i < count; i++)
            Frame(seconds: seconds);
    }

    public void Point(float x, float y) => Frame(c => c.Pointer = new Vector2(x, y));

    public void Down() => Frame(static c => c.Mouse.Press(MouseButton.Left));

    public void Up() => Frame(static c => c.Mouse.Release(MouseButton.Left));

    public void Key(Key key)
    {
        Frame(c => c.Keys.Press(key));
        Frame(c => c.Keys.Release(key));
    }

    public void Press(string nameOrWords)
    {
        Ui.Press(nameOrWords);
        while (Ui.Hands.AreBusy)
            Frame();
    }
}
