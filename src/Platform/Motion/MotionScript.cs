using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>The text of one clip: its headline and the lines below it.</summary>
sealed record ClipText(string Name, ScriptLine Headline, IReadOnlyList<ScriptLine> Lines);

/// <summary>
/// Splits a motion script into its clips and spots. A cast is a list of people who do the like: each of its lines is a whole
/// clip, named after the cast with "_01", "_02" and so on.
/// </summary>
sealed class MotionScript
{
    public List<ClipText> Clips { get; } = [];
    public List<Spot> Spots { get; } = [];

    public MotionScript(string file, string text)
    {
        List<ScriptLine>? lines = null;
        string? cast = null;
        var members = 0;
        foreach (var line in ScriptLine.AllOf(file, text))
        {
            if (line.Skip("clip"))
                (cast, lines) = (null, Add(line.Word("the clip's name"), line));
            else if (line.Skip("cast"))
                (cast, members) = (line.Word("the cast's name"), 0);
            else if (line.Skip("spot"))
                Spots.Add(ReadSpot(line));
            else if (cast is not null)
                Add($"{cast}_{++members:00}", line.After("from"));
            else if (lines is null)
                throw line.Problem("a line that belongs to no clip; start with \"clip NAME SECONDS\"");
            else
                lines.Add(line);
        }
    }

    List<ScriptLine> Add(string name, ScriptLine headline)
    {
        var lines = new List<ScriptLine>();
        Clips.Add(new ClipText(name, headline, lines));
        return lines;
    }

    static Spot ReadSpot(ScriptLine line)
    {
        var name = line.Word("the spot's name");
        var bone = line.Word("the spot's bone");
        if (!Enum.TryParse<Bone>(bone, out var known))
            throw line.Problem($"there is no bone \"{bone}\"");
        return new Spot(name, known, Skeleton.Joint(known) + new Vector3(line.Number("x"), line.Number("y"), line.Number("z")));
    }
}
