/*
 * Declares the game's command line and reads the parsed values back. The static fields describe
 * the options, All hands them over for registration, and the properties look their values up in
 * the ParseResult when asked. Acts joins the four kinds of timed input into one list of actions on
 * the Ui, for a scripted run.
 */
using System.CommandLine;
using System.Globalization;
using Zorvanta.Desktop.Commands;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Desktop.Play;

/// <summary>The options with which the game was started.</summary>
sealed class PlayOptions(ParseResult given)
{
    static readonly Option<(int Width, int Height)?> size = Options.Size("The window's size");
    static readonly Option<Quality?> quality = new("--quality") { Description = "The level of graphics" };
    static readonly Option<string> data = new("--data") { Description = "Where your progress is kept", HelpName = "DIR" };
    static readonly Option<string> scene = new("--scene") { Description = "Start in this scene", HelpName = "NAME" };
    /// <summary>
    /// Nullable, so that a seed of 0 differs from no seed at all.
    /// </summary>
    static readonly Option<int?> seed = new("--seed") { Description = "The same chance every time", HelpName = "N" };
    static readonly Option<bool> watch = new("--watch") { Description = "The computer plays both sides" };
    static readonly Option<bool> report = new("--report") { Description = "Print what is on the screen, for tests with a real pointer" };
    static readonly Option<int> speed = Options.Number("--speed", "Play so many times as fast", 1, static times => times is >= 1 and <= 8);

    static readonly Option<(string Key, string Value)[]> preferences = Options.Repeatable<(string, string)>(
        "--set",
        "KEY=VALUE",
        "Set a preference first",
        ReadPair
    );

    static readonly Option<(string What, double At)[]> presses = Options.Timed<string>(
        "--press",
        "NAME",
        "Press a button",
        Options.AnyText
    );

    static readonly Option<(string What, double At)[]> texts = Options.Timed<string>(
        "--type",
        "TEXT",
        "Type into the focused field",
        Options.AnyText
    );

    /// <summary>
    /// Upper and lower case don't matter: "space" and "Space" give the same key.
    /// </summary>
    static readonly Option<(Key What, double At)[]> keys = Options.Timed(
        "--key",
        "NAME",
        "Press a key: Space, Enter, Left",
        static (string word, out Key key) => Enum.TryParse(word, true, out key)
    );

    /// <summary>
    /// With the invariant culture, 22.5 means the same on a machine that writes fractions with a
    /// comma.
    /// </summary>
    static readonly Option<(float What, double At)[]> swipes = Options.Timed(
        "--swipe",
        "DEGREES",
        "Swipe over the field: 0 is up, 90 to the right",
        static (string word, out float degrees) => float.TryParse(word, CultureInfo.InvariantCulture, out degrees)
    );

    /// <summary>
    /// Even one picture turns the whole run into a rehearsal, as PlayCommand goes by the number of
    /// screenshots.
    /// </summary>
    static readonly Option<(string What, double At)[]> shots = Options.Timed<string>(
        "--shot",
        "FILE",
        "Save a picture, and leave after the last",
        Options.AnyText
    );

    /// <summary>
    /// PlayCommand registers just these, so a new option must be listed here as well as declared,
    /// or the command line won't know it.
    /// </summary>
    public static IEnumerable<Option> All =>
        [size, quality, data, scene, preferences, seed, watch, report, speed, presses, keys, texts, swipes, shots];

    public (int Width, int Height)? Size => given.GetValue(size);
    public Quality? Quality => given.GetValue(quality);
    public string? DataPath => given.GetValue(data);
    public string? Scene => given.GetValue(scene);
    public int? Seed => given.GetValue(seed);
    public bool IsReported => given.GetValue(report);
    public int Speed => given.GetValue(speed);
    public bool IsWatched => given.GetValue(watch);
    /// <summary>
    /// An option that wasn't given may yield null. The empty array in its place lets callers loop
    /// and count without a check.
    /// </summary>
    public (string Key, string Value)[] Preferences => given.GetValue(preferences) ?? [];
    public (string File, double At)[] Screenshots => given.GetValue(shots) ?? [];

    /// <summary>The planned input, each part with its second.</summary>
    public IEnumerable<(Action<Ui> Act, double At)> Acts =>
        [
            .. Plan(presses, static (ui, name) => ui.Press(name)),
            .. Plan(keys, static (ui, key) => ui.Hands.Press(key)),
            .. Plan(texts, static (ui, text) => ui.Hands.Type(text)),
            .. Plan(swipes, static (ui, degrees) => ui.Swipe(degrees)),
        ];

    /// <summary>
    /// Binds each value to its act, so that one list can hold names, keys, texts and degrees alike.
    /// Nothing is sorted by time here: in Acts, a press at second 5 stands before a key at second
    /// 1. Whoever plays the list must go by At, not by position.
    /// </summary>
    IEnumerable<(Action<Ui>, double)> Plan<T>(Option<(T What, double At)[]> option, Action<Ui, T> act) =>
        (given.GetValue(option) ?? []).Select(step => (new Action<Ui>(ui => act(ui, step.What)), step.At));

    static bool ReadPair(string word, out (string Key, string Value) pair)
    {
        // Only the first equals sign parts the word, so "a=b=c" gives the key "a" and the value
        // "b=c". "a=" is accepted with an empty value. "=b" has an empty key, and "a" without a
        // sign leaves the default pair, whose key is null, so both are refused.
        pair = word.Split('=', 2) is [var key, var value] ? (key, value) : default;
        return pair.Key is { Length: > 0 };
    }
}
