namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>A stretch of a recording that is shown now slowly and now quickly.</summary>
sealed class SlowMotion
{
    readonly float from;
    readonly float step;

    // How many seconds it has been shown at each of the steps.
    readonly float[] shown;

    /// <param name="from">Its first second in the recording.</param>
    /// <param name="to">Its last one.</param>
    /// <param name="slowness">How long a second of it is shown.</param>
    public SlowMotion(float from, float to, Func<float, float> slowness)
    {
        const int steps = 100;
        this.from = from;
        step = (to - from) / steps;
        shown = new float[steps + 1];
        for (int i = 1; i <= steps; i++)
            shown[i] = shown[i - 1] + step * slowness(from + (i - 0.5f) * step);
    }

    /// <summary>For how many seconds it is shown.</summary>
    public float Length => shown[^1];

    /// <summary>What the recording shows after a part of the stretch's showing time.</summary>
    public float At(float part)
    {
        float wanted = part * shown[^1];
        int next = Math.Clamp(Array.FindIndex(shown, time => time > wanted), 1, shown.Length - 1);
        if (part >= 1)
            next = shown.Length - 1;
        float rest = Math.Clamp((wanted - shown[next - 1]) / (shown[next] - shown[next - 1]), 0, 1);
        return from + (next - 1 + rest) * step;
    }

    /// <summary>After which part of its showing time it shows a second of the recording.</summary>
    public float PartAt(float time)
    {
        float at = Math.Clamp((time - from) / step, 0, shown.Length - 1);
        int before = Math.Min((int)at, shown.Length - 2);
        return float.Lerp(shown[before], shown[before + 1], at - before) / shown[^1];
    }
}
