using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Platform.Motion;

/// <summary>
/// Where the face of a swung blade looks. Scripts say it at a few moments. In between, the blade swings without turning over in the hands,
/// and the missing turn is added bit by bit.
/// </summary>
sealed class BladeRoll
{
    const float StepSeconds = 1 / 120f;

    readonly Func<float, Vector3> blade;
    readonly List<(float Time, Vector3 Face)> path = [];

    /// <param name="end">The end of the motion: the blade swings on after the last word about its face.</param>
    public BladeRoll(IReadOnlyList<PoseKey> faces, float end, Func<float, Vector3> blade)
    {
        this.blade = blade;
        path.Add((faces[0].Time, Angles.Across(new Vector3(faces[0].Values), blade(faces[0].Time))));
        foreach (var next in faces.Skip(1))
            RollInto(new Vector3(next.Values), Swing(next.Time));
        if (end > path[^1].Time)
            Swing(end);
    }

    public Vector3 At(float time)
    {
        var next = path.FindIndex(known => known.Time > time);
        if (next <= 0)
            return path[next < 0 ? ^1 : 0].Face;
        var ((from, face), (to, faceThen)) = (path[next - 1], path[next]);
        return Vector3.Lerp(face, faceThen, (time - from) / (to - from));
    }

    // Swings the blade on to a time, and returns the index at which this part of the path begins.
    int Swing(float until)
    {
        var ((start, face), first) = (path[^1], path.Count);
        var direction = blade(start);
        var steps = Math.Max(1, (int)MathF.Ceiling((until - start) / StepSeconds));
        for (var i = 1; i <= steps; i++)
        {
            var time = float.Lerp(start, until, (float)i / steps);
            var then = blade(time);
            face = Vector3.Transform(face, Angles.Swing(direction, then));
            direction = then;
            path.Add((time, face));
        }
        return first;
    }

    void RollInto(Vector3 face, int first)
    {
        var ((end, swung), steps) = (path[^1], path.Count - first);
        var direction = blade(end);
        var wanted = Angles.Across(face, direction);
        var missing = MathF.Atan2(Vector3.Dot(Vector3.Cross(swung, wanted), direction), Vector3.Dot(swung, wanted));
        for (var i = first; i < path.Count; i++)
        {
            var (time, known) = path[i];
            var roll = Quaternion.CreateFromAxisAngle(blade(time), missing * SoftStep.Between(0, steps, i - first + 1));
            path[i] = (time, Vector3.Transform(known, roll));
        }
    }
}
