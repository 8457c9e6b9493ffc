/*
 * Moves named numbers a frame at a time, and starts one anew once it goes unused for a whole
 * frame. Advance sets the step and the frame number that Since, Glide and Opened rely on through
 * Recall, so it has to run once before the calls of a frame.
 */
using System.Runtime.InteropServices;
using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Platform.Interface;

/// <summary>Remembers moving values by name, as long as they are asked for in every frame. It runs in wall-clock time.</summary>
sealed class Animator
{
    // Only when there are so many values, those that nobody asks for any more are searched for.
    const int CrowdedCount = 400;

    const float LongestFrameSeconds = 0.1f;

    readonly Dictionary<ControlName, Memory> births = [];
    readonly Dictionary<ControlName, Memory> values = [];
    double now;
    long frame;

    record struct Memory(double Value, long Frame);

    public float Seconds { get; private set; }

    public void Advance(float wallSeconds)
    {
        Seconds = Math.Clamp(wallSeconds, 0, LongestFrameSeconds);
        now += Seconds;
        frame++;
        ForgetUnused(births);
        ForgetUnused(values);
    }

    public float Since(ControlName name) => (float)(now - Recall(births, name, now).Value);

    /// <summary>
    /// Covers 99% of the missing way in the given seconds, whatever the frame rate: from 0 towards
    /// 100 with seconds at 0.2, a step of 0.1 leaves 100 * 0.1 = 10 and gives 90. A new name starts
    /// at its target.
    /// </summary>
    public float Glide(ControlName name, float target, float seconds)
    {
        ref var glide = ref Recall(values, name, target);
        double missing = (target - glide.Value) * Math.Pow(0.01, Seconds / seconds);
        bool hasArrived = Math.Abs(missing) < 0.002 * Math.Max(1, Math.Abs(target));
        glide.Value = hasArrived ? target : target - missing;
        return (float)glide.Value;
    }

    /// <summary>
    /// Starts from 0 even if already open, so that the entrance plays. Glide keeps its values in
    /// the same dictionary, so the two need different names.
    /// </summary>
    public float Opened(ControlName name, bool isOpen, float enter, float leave)
    {
        ref var part = ref Recall(values, name, 0);
        part.Value = Math.Clamp(part.Value + (isOpen ? Seconds / enter : -Seconds / leave), 0, 1);
        return (float)part.Value;
    }

    ref Memory Recall(Dictionary<ControlName, Memory> memories, ControlName name, double start)
    {
        ref var memory = ref CollectionsMarshal.GetValueRefOrAddDefault(memories, name, out bool known);
        // A name last used in frame 7 goes on in frame 8, but starts anew in frame 9.
        if (!known || memory.Frame < frame - 1)
            memory.Value = start;
        memory.Frame = frame;
        return ref memory;
    }

    void ForgetUnused(Dictionary<ControlName, Memory> memories)
    {
        if (memories.Count < CrowdedCount)
            return;
        foreach (var (name, memory) in memories)
            if (memory.Frame < frame - 1)
                memories.Remove(name);
    }
}
