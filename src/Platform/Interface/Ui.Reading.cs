using System.Numerics;
using Zorvanta.Platform.Input;

namespace Zorvanta.Platform.Interface;

/// <summary>The interface as a person finds it: what can be read on the screen, and hands that press what has a name.</summary>
public sealed partial class Ui
{
    /// <summary>Scripted hands: they use the same input as the player's own, over the next frames.</summary>
    public Hands Hands { get; } = new();

    /// <summary>All lines of text on the screen, from the lowest to the topmost.</summary>
    public IReadOnlyList<string> Words => [.. Writings.Select(static w => w.Text)];

    /// <summary>The texts that found no room and lost letters.</summary>
    public IReadOnlyList<string> CutWords => [.. Writings.Where(static w => w.WasCut).Select(static w => w.Text)];

    /// <summary>All lines of text on the screen with their boxes, in canvas units.</summary>
    public IEnumerable<Writing> Writings
    {
        get
        {
            foreach (var quad in shown)
            {
                if (quad.Seen < 16)
                    continue;
                var seen = Units(quad.Clip);
                float x = (quad.X + quad.Sprite.Bleed - origin.X) / Scale;
                float y = (quad.Y + quad.Sprite.Bleed - origin.Y) / Scale;
                foreach (var writing in quad.Sprite.Writings)
                {
                    var box = writing.Box;
                    box.Offset(x, y);
                    if (seen.Contains(box.MidX, box.MidY))
                        yield return writing with
                        {
                            Box = box,
                        };
                }
            }
        }
    }

    /// <summary>The controls on the screen. Those of the topmost panel, which alone can be used, come first.</summary>
    public IEnumerable<ShownControl> ShownControls => panels.AsEnumerable().Reverse().SelectMany(static p => p.Controls);

    /// <summary>Finds a control by its name, or by the words on it, as people do: capitals make no difference.</summary>
    public ShownControl? Find(string nameOrWords)
    {
        bool same(string text) => string.Equals(text, nameOrWords, StringComparison.OrdinalIgnoreCase);
        var controls = ShownControls.Where(static c => !c.Reach.IsEmpty).ToList();
        foreach (var control in controls)
            if (same(control.Name.ToString()))
                return control;
        var boxes = Writings.Where(w => same(w.Text)).Select(static w => w.Box).ToList();
        foreach (var control in controls)
            if (boxes.Exists(b => control.Reach.Contains(b.MidX, b.MidY)))
                return control;
        return null;
    }

    /// <summary>Points at a control, presses it and lets go, over the next frames.</summary>
    /// <exception cref="InvalidOperationException">There is no such control on the screen.</exception>
    public void Press(string nameOrWords)
    {
        if (Find(nameOrWords) is not { } control)
            throw new InvalidOperationException(
                $"Nothing to press is called \"{nameOrWords}\". There is: {string.Join(", ", ShownControls.Select(static c => c.Name))}"
            );
        Hands.Tap(ToPixels(control.Reach.MidX, control.Reach.MidY));
    }

    /// <summary>Swipes over the field, from the middle of the window; 0 degrees is up, 90 to the right.</summary>
    public void Swipe(float degrees, float length = 300, float seconds = 0.1f)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        Hands.Swipe(ToPixels(Width / 2, Height / 2), ToPixels(Width / 2 + sin * length, Height / 2 - cos * length), seconds);
    }

    Vector2 ToPixels(float x, float y) => origin + new Vector2(x, y) * Scale;
}
