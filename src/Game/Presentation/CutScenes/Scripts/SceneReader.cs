/*
 * Turns the text of cut scene scripts into SceneScript objects, found by name. Read cuts each text
 * into blocks of a headline and its lines, then reads the groups and after them the scenes, which
 * take roles from the groups. A ScriptLine is used up word by word, so the methods must ask for
 * words in the order of the language. Between calls the reader keeps the groups, which all scenes
 * share, and the lens, which each scene's headline sets anew.
 */
using System.Numerics;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>Reads the scripts of cut scenes. Their language is explained in assets/scenes.md.</summary>
sealed class SceneReader
{
    const float UsualLensDegrees = 50;

    readonly Dictionary<string, List<SceneRole>> groups = [];
    /// <summary>
    /// The field of view with which the first key of a shot begins. ReadHeadline sets it, so it
    /// must run before the scene's shots are read.
    /// </summary>
    float lens;

    public static Dictionary<string, SceneScript> Read(IEnumerable<(string File, string Text)> scripts)
    {
        var reader = new SceneReader();
        var blocks = scripts.SelectMany(static script => Blocks(script.File, script.Text)).ToList();
        // groups come first, because a scene may use those of any file
        foreach (var (_, headline, lines) in blocks.Where(static block => block.IsGroup))
        {
            var (name, isFixed) = (headline.Word("the group's name"), headline.Skip("fixed"));
            // The mark makes MovedTo leave these roles where they are. A later group of the same
            // name replaces the earlier one, while a second scene of one name is an error.
            reader.groups[name] = [.. lines.Select(line => ReadRole(line) with { IsFixed = isFixed })];
        }
        var scenes = new Dictionary<string, SceneScript>();
        foreach (var (_, headline, lines) in blocks.Where(static block => !block.IsGroup))
        {
            var scene = reader.ReadScene(headline, lines);
            if (!scenes.TryAdd(scene.Name, scene))
                throw headline.Problem($"there is another scene \"{scene.Name}\"");
        }
        return scenes;
    }

    static List<(bool IsGroup, ScriptLine Headline, Queue<ScriptLine> Lines)> Blocks(string file, string text)
    {
        List<(bool, ScriptLine, Queue<ScriptLine> Lines)> blocks = [];
        foreach (var line in ScriptLine.AllOf(file, text))
        {
            bool isGroup = line.Skip("group");
            if (isGroup || line.Skip("scene"))
                blocks.Add((isGroup, line, []));
            else if (blocks.Count > 0)
                blocks[^1].Lines.Enqueue(line);
            else
                throw line.Problem("a line that belongs to no scene; start with \"scene NAME SECONDS\"");
        }
        return blocks;
    }

    /// <summary>
    /// The first word chooses what a line is; one that begins with no keyword is a role. Captions
    /// and cues go to the scene even below a "take" line.
    /// </summary>
    SceneScript ReadScene(ScriptLine headline, Queue<ScriptLine> lines)
    {
        var scene = ReadHeadline(headline);
        // What stands before the first take belongs to all of them.
        var common = new Take();
        // Lines go to common until the first "take". From then on each take is a fresh copy of
        // common with its own lists, so nothing passes from one take to the next.
        var take = common;
        while (lines.TryDequeue(out var line))
        {
            if (line.Skip("take"))
            {
                take = common.Copy();
                scene.Takes.Add(take);
            }
            else if (line.Skip("caption"))
                scene.Captions.Add((line.Number("the caption's first second"), line.Number("the caption's last second")));
            else if (line.Skip("cue"))
                scene.Cues[line.Word("the cue's name")] = line.Number("the cue's second");
            else if (line.Skip("stage"))
                take.Stage = ReadPlace(line);
            else if (line.Skip("with"))
                take.Roles.AddRange(ReadGroup(line));
            else if (line.Skip("shot"))
                take.Shots.Add(ReadShot(line, lines));
            else
                take.Roles.Add(ReadRole(line));
            if (line.More)
                throw line.Problem($"\"{line.Word("")}\" is a word too many");
        }
        if (scene.Takes.Count == 0)
            scene.Takes.Add(common);
        // Shots from before the first take count here, as they were copied. Take indexes into its
        // shots, so an empty list must not get through.
        return scene.Takes.TrueForAll(static one => one.Shots.Count > 0) ? scene : throw headline.Problem("a take has no shot");
    }

    SceneScript ReadHeadline(ScriptLine line)
    {
        var scene = new SceneScript(line.Word("the scene's name"), line.Positive("the scene's seconds"));
        // Without this, a scene that names no lens would have that of the scene read before it.
        lens = UsualLensDegrees;
        // The order matters for "skippable": without a number it copies the tail read so far, so
        // "tail 2 skippable" gives a skip tail of 2, but "skippable tail 2" one of 0.
        while (line.More)
        {
            if (line.Skip("lens"))
                lens = line.Positive("the field of view");
            else
                scene = line.Word("an option") switch
                {
                    "tail" => scene with { Tail = line.Number("the tail's seconds") },
                    "skippable" => scene with { SkipTail = line.AtNumber ? line.Number("the tail after a skip") : scene.Tail },
                    "display" => scene with { KeepsDisplay = true },
                    "sun" => scene with { SunAngle = line.Number("the sun's angle") },
                    "numbering" => scene with { Numbering = Named<FielderNumbering>(line, line.Word("the numbering")) },
                    var word => throw line.Problem($"\"{word}\" is no option of a scene"),
                };
        }
        return scene;
    }

    /// <summary>
    /// The roles are moved only when the result is gone through, which AddRange does at once. The
    /// group itself stays as it was read, for other scenes.
    /// </summary>
    IEnumerable<SceneRole> ReadGroup(ScriptLine line)
    {
        string name = line.Word("the group's name");
        var roles = groups.GetValueOrDefault(name) ?? throw line.Problem($"there is no group \"{name}\"");
        var place = line.Skip("at") ? ReadPlace(line) : Place.Origin;
        return roles.Select(role => role.MovedTo(place));
    }

    static SceneRole ReadRole(ScriptLine line)
    {
        string who = line.Word("a role");
        Place? start = null;
        if (line.Skip("at"))
            start = ReadPlace(line);
        else if (!line.Skip("here"))
            throw line.Problem($"\"{who}\" needs \"at X Z YAW\" or \"here\"");
        bool isMirrored = line.Skip("mirrored");
        // Somebody who begins "here" is handed without saying so; the word is looked for only
        // after "at".
        bool isHanded = start == null || line.Skip("handed");
        string? across = ReadAcross(line);
        List<Beat> beats = [];
        // At least one beat is read, because Take.OpeningGestures takes the first unasked.
        do beats.Add(ReadBeat(line));
        while (line.More);
        return new(who, start, isMirrored, [.. beats]) { IsHanded = isHanded, Across = across };
    }

    /// <summary>
    /// In "walk|stroll for 2 then wave" the first beat has two motions and 2 seconds. "then" ends
    /// it, and ReadRole begins the next beat with "wave". Without "then", "wave" would be tried as
    /// a mood, like any word that is no option.
    /// </summary>
    static Beat ReadBeat(ScriptLine line)
    {
        var beat = new Beat(line.Word("a motion").Split('|'));
        while (line.More && !line.Skip("then"))
            beat = line.Word("an option") switch
            {
                "cut" => beat with { EndsInCut = true },
                "at" => beat with { From = ReadPlace(line) },
                "to" => beat with { Goal = new(line.Number("x"), 0, line.Number("z")) },
                "for" => beat with { Seconds = line.Positive("the seconds") },
                "speed" => beat with { Speed = line.Positive("the speed") },
                "rides" => beat with { Ride = line.Positive("the units a second") },
                "start" => beat with { Start = line.Number("the time to start from") },
                "watching" => beat with { Watching = line.Word("whom he watches") },
                var word => beat with { Mood = Named<Mood>(line, word) },
            };
        return beat;
    }

    CameraShot ReadShot(ScriptLine headline, Queue<ScriptLine> lines)
    {
        string? across = ReadAcross(headline);
        bool goesAlong = headline.Skip("follows");
        string? subject = goesAlong || headline.Skip("pans") ? headline.Word("whom the camera keeps to") : null;
        List<CameraKey> keys = [];
        // Peeking leaves the first line that is no key in the queue for ReadScene. The first key
        // builds on an invented one at time -1, with zero vectors and the scene's lens, so that a
        // shot can begin at 0.
        while (lines.TryPeek(out var next) && next.AtNumber)
            keys.Add(ReadKey(lines.Dequeue(), keys.Count > 0 ? keys[^1] : new(-1, default, default, lens)));
        return keys.Count > 0
            ? new(new([.. keys]), subject, goesAlong) { Across = across }
            : throw headline.Problem("the shot has no keys");
    }

    static string? ReadAcross(ScriptLine line) => line.Skip("across") ? line.Word("whose hands count") : null;

    // Whatever a key leaves out is as in the last one.
    static CameraKey ReadKey(ScriptLine line, CameraKey before)
    {
        var key = before with { Time = line.Number("the time") };
        // Equal times are refused too: after a key at 2, one at 2.5 passes and another at 2
        // doesn't.
        if (key.Time <= before.Time)
            throw line.Problem("the keys of a shot must go on in time");
        while (line.More)
            key = line.Word("a part of the camera") switch
            {
                "eye" => key with { Eye = ReadPoint(line) },
                "sees" => key with { Target = ReadPoint(line) },
                "lens" => key with { FieldOfView = line.Positive("the field of view") },
                "blur" => key with { BlurBeyond = line.Number("the distance") },
                var word => throw line.Problem($"\"{word}\" is no part of a camera"),
            };
        return key;
    }

    static Place ReadPlace(ScriptLine line)
    {
        var (x, z, yaw) = (line.Number("x"), line.Number("z"), line.Number("the heading"));
        // The height is written last but passed second: "3 5 90 up 2" becomes (3, 2, 5, 90).
        return new(x, line.Skip("up") ? line.Number("the height") : 0, z, yaw);
    }

    static Vector3 ReadPoint(ScriptLine line) => new(line.Number("x"), line.Number("the height"), line.Number("z"));

    /// <summary>
    /// TryParse would take digits for a value even if no name belongs to it, so a word that starts
    /// with a digit is refused first.
    /// </summary>
    static T Named<T>(ScriptLine line, string word)
        where T : struct, Enum =>
        !char.IsDigit(word[0]) && Enum.TryParse(word, ignoreCase: true, out T value)
            ? value
            : throw line.Problem($"\"{word}\" means nothing here");
}
