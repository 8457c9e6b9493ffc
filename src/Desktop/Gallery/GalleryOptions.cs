/*
 * Declares the command line options of the gallery and its relatives, and reads their values for
 * the code that runs. The static fields describe the options, and the sets All, OfStage and
 * OfBench say which of them a command accepts. Command adds such a set to a new command and, when
 * that is invoked, wraps the parse result in an instance and passes it to the given action. The
 * properties look their values up in that result when they are asked.
 */
using System.CommandLine;
using Zorvanta.Desktop.Commands;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>What the gallery was asked to show.</summary>
sealed class GalleryOptions(ParseResult given)
{
    /// <summary>
    /// Null when not given, which GalleryCommand takes as the wish for a window.
    /// </summary>
    static readonly Option<string> sheet = new("--sheet") { Description = "Save pictures side by side and leave", HelpName = "FILE" };
    /// <summary>
    /// It comes before --sheet when both are given, since GalleryCommand looks at it first.
    /// </summary>
    static readonly Option<string> pictures = new("--pictures")
    {
        Description = "Take the menus' pictures (assets/pictures) anew and leave; --angle picks some by name",
        HelpName = "DIR",
    };
    /// <summary>
    /// Its meaning depends on the others: with --clip or --face a team makes no sheet of its own,
    /// and with --angle the teams are seen in a match.
    /// </summary>
    static readonly Option<string[]> teams = Options.List(
        "--team",
        "Kits, a row each; a type may go first: TEST/IND. Two teams play the match"
    );
    static readonly Option<string[]> clips = Options.List("--clip", "Motions, a row each");
    static readonly Option<bool> limbs = new("--limbs")
    {
        Description = "List where arms and bats pass through the body, or hide the face in a stroke; in all motions or in those of --clip",
    };
    static readonly Option<bool> touches = new("--touches")
    {
        Description = "List hands that hover over what they are told to touch, or sink into it; in all motions or in those of --clip",
    };
    static readonly Option<string[]> scenes = Options.List("--scene", "Scenes of assets/scenes, a row for each take; NAME:2 is one take");
    static readonly Option<string[]> faces = Options.List(
        "--face",
        "Portraits, or who plays the motions: IND_4_229, MyFaceV1_A, DAD_PROUD, AUS_1_7:glad:cap:jacket:sunglasses"
    );
    /// <summary>
    /// The names in the help come from CameraAngle itself, so a new angle appears here without a
    /// change. Left out, the match is shown from all of them.
    /// </summary>
    static readonly Option<string[]> angles = Options.List(
        "--angle",
        $"The match from: {string.Join(", ", CameraAngle.All.Select(a => a.Name))}"
    );
    static readonly Option<string[]> replays = Options.List(
        "--replay",
        $"What a match shows again, as soon as it happens: {string.Join(", ", Highlight.All.Select(static one => one.Name))}"
    );
    static readonly Option<int> seed = Options.WithDefault("--seed", "Of the match that --replay watches", 1);
    /// <summary>
    /// Nullable, so that leaving it out can be told from any number of seconds and the fixed count
    /// of pictures can apply.
    /// </summary>
    static readonly Option<float?> every = new("--every")
    {
        Description =
            "Seconds from picture to picture on the sheet of a replay or a scene, up to its end; without it there are twelve, or four",
    };
    static readonly Option<string> view = Options.OneOf(
        "--view",
        "Where motions are seen from; around shows the moment of --from from all sides",
        ["side", "front", "behind", "other", "mid-off", "mid-on", "full", "near", "hands", "around"],
        "side"
    );
    /// <summary>
    /// Null stands for the whole body, as no joint was singled out.
    /// </summary>
    static readonly Option<Bone?> joint = new("--joint")
    {
        HelpName = "NAME",
        Description = "Motions of one joint only, such as RightForearm, from the side of --view",
    };
    /// <summary>
    /// Left out, this is 0, the start of the motion. The end below is nullable instead, because no
    /// fixed number would suit motions of different lengths.
    /// </summary>
    static readonly Option<float> from = new("--from") { Description = "The first second of the motion to show" };
    static readonly Option<float?> to = new("--to") { Description = "The last second of the motion to show" };
    /// <summary>
    /// The choices are the keys of the stage's own table, so the parser and the stage agree on the
    /// names.
    /// </summary>
    static readonly Option<string> ground = Options.OneOf("--ground", "The ground", Stage.GroundNames.Keys, "bowl");
    static readonly Option<string> hour = Options.OneOf("--hour", "The sky and its light", Stage.Hours, "dusk");
    static readonly Option<string> pitch = Options.OneOf("--pitch", "The pitch", ["green", "dead", "dusty", "common"], "common");
    static readonly Option<float> mood = Options.WithDefault("--mood", "How excited the crowd is, from 0 to 1", 0.25f);
    static readonly Option<Quality> quality = Options.WithDefault("--quality", "The level of graphics", Quality.High);
    /// <summary>
    /// There is no default here, because users of the size differ: portraits fall back to 320 by
    /// 400, the window and the pictures of a match to 1280 by 720.
    /// </summary>
    static readonly Option<(int Width, int Height)?> size = Options.Size("Of the window, or of each picture on a sheet");
    /// <summary>
    /// This and --data belong to OfBench alone, so the gallery command doesn't offer them.
    /// </summary>
    static readonly Option<int?> match = new("--match") { Description = "Measure only a real match, for so long", HelpName = "SECONDS" };
    static readonly Option<string> data = new("--data")
    {
        Description = "Keep the match's art there: a second run then starts warm",
        HelpName = "DIR",
    };

    /// <summary>
    /// Shared by the two sets below, so an option added here reaches both the gallery and the
    /// bench.
    /// </summary>
    public static IEnumerable<Option> OfStage => [teams, ground, hour, pitch, mood, size];

    public static IEnumerable<Option> OfBench => [match, data, angles, .. OfStage];

    /// <summary>
    /// An option must be in the set that a command is made from, or it isn't accepted on that
    /// command line. A new one needs its field, its property and a place here or in OfStage.
    /// </summary>
    public static IEnumerable<Option> All =>
        [sheet, pictures, faces, clips, limbs, touches, scenes, replays, seed, every, view, joint, from, to, angles, quality, .. OfStage];

    public string? Sheet => given.GetValue(sheet);
    public string? Pictures => given.GetValue(pictures);
    /// <summary>
    /// Lists are never null: an option left out gives an empty array, so callers only test the
    /// length.
    /// </summary>
    public string[] Clips => given.GetValue(clips) ?? [];
    public bool Limbs => given.GetValue(limbs);
    public bool Touches => given.GetValue(touches);
    public string[] Scenes => given.GetValue(scenes) ?? [];
    public string[] Faces => given.GetValue(faces) ?? [];
    public string[] Teams => given.GetValue(teams) ?? [];
    public string[] Angles => given.GetValue(angles) ?? [];
    public string[] Replays => given.GetValue(replays) ?? [];
    public int Seed => given.GetValue(seed);
    public float? Every => given.GetValue(every);
    /// <summary>
    /// Options with a default text are read as required values, which gives a string that can't be
    /// null.
    /// </summary>
    public string View => given.GetRequiredValue(view);
    public Bone? Joint => given.GetValue(joint);
    public float From => given.GetValue(from);
    public float? To => given.GetValue(to);
    public string Ground => given.GetRequiredValue(ground);
    public string Hour => given.GetRequiredValue(hour);
    public string Pitch => given.GetRequiredValue(pitch);
    public float Mood => given.GetValue(mood);
    public Quality Quality => given.GetValue(quality);
    public (int Width, int Height)? Size => given.GetValue(size);
    public int? MatchSeconds => given.GetValue(match);
    public string? DataPath => given.GetValue(data);

    /// <summary>
    /// The set passed in should hold the options that the action reads, as GalleryCommand does with
    /// All.
    /// </summary>
    public static Command Command(string name, string description, IEnumerable<Option> options, Action<GalleryOptions> run)
    {
        var command = new Command(name, description);
        foreach (var option in options)
            command.Add(option);
        // The options are wrapped inside the guard, on each invocation, so a UsageException from
        // the action, such as the one for an unknown motion, passes through Guard.
        command.SetAction(given => UsageException.Guard(() => run(new GalleryOptions(given))));
        return command;
    }
}
