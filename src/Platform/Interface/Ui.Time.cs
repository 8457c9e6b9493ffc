using System.Runtime.InteropServices;

namespace Zorvanta.Platform.Interface;

/// <summary>Movement in wall-clock time, so that panels also move while the game is held.</summary>
public sealed partial class Ui
{
    readonly Dictionary<ControlName, Memory> births = [],
        glides = [];
    double now;
    long frame;

    record struct Memory(double Value, long Frame);

    /// <summary>Wall-clock seconds since the last frame; at most a tenth, so that nothing jumps after a pause.</summary>
    public float Seconds { get; private set; }

    /// <summary>Seconds since this name was first asked for without a break: the age of a screen, for what slides in.</summary>
    public float Since(ControlName name)
    {
        ref var birth = ref CollectionsMarshal.GetValueRefOrAddDefault(births, name, out bool known);
        if (!known || birth.Frame < frame - 1)
            birth.Value = now;
        birth.Frame = frame;
        return (float)(now - birth.Value);
    }

    /// <summary>A value that follows its target and has almost reached it after the given seconds.</summary>
    public float Glide(ControlName name, float target, float seconds = Timing.Focus)
    {
        ref var glide = ref CollectionsMarshal.GetValueRefOrAddDefault(glides, name, out bool known);
        if (!known || glide.Frame < frame - 1)
            glide.Value = target;
        glide.Frame = frame;
        double rest = (target - glide.Value) * Math.Pow(0.01, Seconds / seconds);
        return (float)(glide.Value = Math.Abs(rest) < 0.002 * Math.Max(1, Math.Abs(target)) ? target : target - rest);
    }

    /// <summary>Runs evenly from 0 to 1 while it is on and back while it is off: how far a panel has opened.</summary>
    public float Opened(ControlName name, bool isOpen, float enter = Timing.Enter, float leave = Timing.Leave)
    {
        ref var part = ref CollectionsMarshal.GetValueRefOrAddDefault(glides, name, out bool known);
        if (!known || part.Frame < frame - 1)
            part.Value = 0;
        part.Frame = frame;
        return (float)(part.Value = Math.Clamp(part.Value + (isOpen ? Seconds / enter : -Seconds / leave), 0, 1));
    }

    void PassTime(float wallSeconds)
    {
        Seconds = Math.Clamp(wallSeconds, 0, 0.1f);
        now += Seconds;
        frame++;
        Forget(births);
        Forget(glides);
    }

    void Forget(Dictionary<ControlName, Memory> memories)
    {
        if (memories.Count < 400)
            return;
        foreach (var (name, memory) in memories)
            if (memory.Frame < frame - 1)
                memories.Remove(name);
    }
}
