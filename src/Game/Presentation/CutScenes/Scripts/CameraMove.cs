using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>A smooth camera move through some keys. Before the first and after the last, the camera keeps still.</summary>
public sealed class CameraMove(params CameraKey[] keys)
{
    public float Begin => keys[0].Time;
    public float End => keys[^1].Time;

    public CameraKey At(float time)
    {
        if (time <= Begin || time >= End)
            return time <= Begin ? keys[0] : keys[^1];
        int next = 1;
        while (keys[next].Time < time)
            next++;
        var (from, to) = (keys[next - 1], keys[next]);
        float part = (time - from.Time) / (to.Time - from.Time);
        return new(
            time,
            Curve(next - 1, part, static key => key.Eye),
            Curve(next - 1, part, static key => key.Target),
            Curve(next - 1, part, static key => new(key.FieldOfView)).X,
            float.Lerp(from.BlurBeyond, to.BlurBeyond, part)
        );
    }

    public CameraMove Mirrored() =>
        new(Array.ConvertAll(keys, static key => key with { Eye = key.Eye * Place.Mirror, Target = key.Target * Place.Mirror }));

    // A Hermite curve. At each key, its speed is that of the straight way from the last key to the next.
    Vector3 Curve(int from, float part, Func<CameraKey, Vector3> value)
    {
        float seconds = keys[from + 1].Time - keys[from].Time;
        float remaining = 1 - part;
        var start = value(keys[from]) * (1 + 2 * part) + Speed(from, value) * seconds * part;
        var end = value(keys[from + 1]) * (1 + 2 * remaining) - Speed(from + 1, value) * seconds * remaining;
        return start * remaining * remaining + end * part * part;
    }

    Vector3 Speed(int key, Func<CameraKey, Vector3> value)
    {
        var (before, after) = (keys[Math.Max(key - 1, 0)], keys[Math.Min(key + 1, keys.Length - 1)]);
        return (value(after) - value(before)) / (after.Time - before.Time);
    }
}
