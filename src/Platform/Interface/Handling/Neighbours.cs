using System.Numerics;
using SkiaSharp;

namespace Zorvanta.Platform.Interface.Handling;

/// <summary>Where the focus goes when the player moves it in a direction, or just on.</summary>
static class Neighbours
{
    /// <summary>
    /// The control that begins nearest in that direction. One in line wins over one that lies aside. If there is none, the focus stays.
    /// </summary>
    public static ControlName Nearest(List<ShownControl> controls, int from, Vector2 direction)
    {
        var best = from < 0 ? default : controls[from].Name;
        float least = float.MaxValue;
        foreach (var control in controls)
        {
            if (!control.TakesFocus)
                continue;
            if (from < 0)
                return control.Name;
            float distance = Distance(controls[from].Box, control.Box, direction);
            if (distance < least)
            {
                least = distance;
                best = control.Name;
            }
        }
        return best;
    }

    /// <summary>The next control in the order in which they are shown, or the previous one with a step of -1.</summary>
    public static ControlName Next(List<ShownControl> controls, ControlName from, int step)
    {
        var open = controls.FindAll(static control => control.TakesFocus);
        if (open.Count == 0)
            return from;
        int place = Panel.Find(open, from);
        if (place < 0)
            return open[step < 0 ? ^1 : 0].Name;
        return open[(place + step + open.Count) % open.Count].Name;
    }

    static float Distance(SKRect from, SKRect to, Vector2 direction)
    {
        var step = new Vector2(to.MidX - from.MidX, to.MidY - from.MidY);
        float ahead = Vector2.Dot(step, direction);
        if (ahead < 1)
            return float.MaxValue;
        bool sideways = direction.X != 0;
        float gap = ahead - (sideways ? from.Width + to.Width : from.Height + to.Height) / 2;
        float across = MathF.Abs(sideways ? step.Y : step.X);
        float aside = across - (sideways ? from.Height + to.Height : from.Width + to.Width) / 2;
        if (gap < 0 && aside > -gap)
            return float.MaxValue; // it lies aside and begins before this one ends, so it can't be meant

        // What lies aside counts more than what is farther away, and another row comes only after everything in this one.
        float otherRow = sideways && aside >= 0 ? 2 * Ui.Width : 0;
        return otherRow + MathF.Max(gap, 0) + 3 * MathF.Max(aside, 0) + 0.2f * across + 0.1f * ahead;
    }
}
