/*
 * Sorts the lines of a script by how they begin. A "clip" line opens a new clip, a "spot" line
 * becomes a BodySpot at once, and any other goes uninterpreted to the clip opened last. A spot
 * doesn't close that clip, so lines after it still belong there.
 */
using System.Numerics;

namespace Zorvanta.Platform.Motion;

sealed record ClipText(string Name, ScriptLine FirstLine, IReadOnlyList<ScriptLine> Lines);

/// <summary>Splits a motion script into its clips and spots.</summary>
sealed class MotionScript
{
    public List<ClipText> Clips { get; } = [];
    public List<BodySpot> Spots { get; } = [];

    public MotionScript(string file, string text)
    {
        List<ScriptLine>? lines = null;
        foreach (var line in ScriptLine.AllOf(file, text))
        {
            if (line.Skip("clip"))
                lines = Add(line.Word("the clip's name"), line);
            else if (line.Skip("spot"))
                Spots.Add(ReadSpot(line));
            else if (lines is null)
                throw line.Problem("a line that belongs to no clip; start with \"clip NAME SECONDS\"");
            else
                lines.Add(line);
        }
    }

    List<ScriptLine> Add(string name, ScriptLine headline)
    {
        // The constructor goes on filling this list after the ClipText has received it.
        var lines = new List<ScriptLine>();
        Clips.Add(new ClipText(name, headline, lines));
        return lines;
    }

    static BodySpot ReadSpot(ScriptLine line)
    {
        var name = line.Word("the spot's name");
        var bone = line.Word("the spot's bone");
        if (!Enum.TryParse<Bone>(bone, out var known))
            throw line.Problem($"there is no bone \"{bone}\"");
        // The numbers are read in the order x, y, z and count from the bone's joint.
        return new BodySpot(name, known, Skeleton.Joint(known) + new Vector3(line.Number("x"), line.Number("y"), line.Number("z")));
    }
}
