/*
 * Turns the words of the command line into settings, a plan of acts and a list of pictures. Read
 * goes from left to right: flags stand alone, and any other word goes with its successor to Take,
 * which stores the value or returns false. The first failure ends the reading, and the caller gets
 * null and a complaint instead of a half-filled result. Acts are only stored here, as functions
 * that get the Ui later.
 */
using System.Globalization;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Desktop;

/// <summary>What the program was started with.</summary>
sealed class CommandLine
{
    /// <summary>
    /// Written by hand: an option that is added to Take or Read must be added here too.
    /// </summary>
    public const string Help = """
        Zorvanta

          --size WxH                 the window's size
          --quality low|medium|high  the level of graphics
          --data DIR                 where your progress is kept

        For development:
          --scene NAME               start in this scene
          --set KEY=VALUE            set a preference first (repeatable)
          --seed N                   the same chance every time
          --watch                    the computer plays both sides
          --press NAME@SECONDS       press a button at this time (repeatable)
          --key NAME@SECONDS         press a key: Space, Enter, Left (repeatable)
          --swipe DEGREES@SECONDS    swipe over the field: 0 is up, 90 to the right (repeatable)
          --shot FILE@SECONDS        save a picture at this time, and leave after the last (repeatable)
          gallery | bench | style | simulate   see COMMAND --help
        """;

    /// <summary>
    /// Null means that the option wasn't given. If it is given twice, the later value stands,
    /// whereas the lists keep all values in the order of the words, not of their times.
    /// </summary>
    public string? Scene { get; private set; }
    public string? DataPath { get; private set; }
    public int? Seed { get; private set; }
    public (int Width, int Height)? Size { get; private set; }
    public Quality? Quality { get; private set; }
    public bool WantsHelp { get; private set; }
    public bool IsWatched { get; private set; }
    public List<(string Key, string Value)> Preferences { get; } = [];

    /// <summary>What hands do by plan, with the second of game time for each.</summary>
    public List<(Action<Ui> Act, double At)> Acts { get; } = [];

    public List<(string File, double At)> Shots { get; } = [];

    /// <summary>Reads the words, or tells in one line what is wrong with them.</summary>
    public static CommandLine? Read(string[] words, out string? complaint)
    {
        var read = new CommandLine();
        complaint = null;
        for (int i = 0; i < words.Length && complaint == null; i++)
        {
            if (words[i] is "--help" or "-h")
                read.WantsHelp = true;
            else if (words[i] == "--watch")
                read.IsWatched = true;
            else if (i + 1 == words.Length)
                complaint = $"{words[i]}: unknown, or its value is missing (--help lists all)";
            else if (!read.Take(words[i], words[++i]))
                complaint = $"{words[i - 1]} {words[i]}: not understood (--help lists all)";
        }
        return complaint == null ? read : null;
    }

    bool Take(string option, string value)
    {
        switch (option)
        {
            case "--scene":
                Scene = value;
                return true;
            case "--data":
                DataPath = value;
                return true;
            case "--seed":
                return Store(int.TryParse(value, out int seed), () => Seed = seed);
            case "--quality":
                // TryParse also takes any number, so without IsDefined a value such as 99 would
                // pass.
                return Store(Enum.TryParse(value, true, out Quality quality) && Enum.IsDefined(quality), () => Quality = quality);
            // Splits at the first = only, so a=b=c sets a to b=c. Without an = the pattern fails,
            // and the word ends in the default case.
            case "--set" when value.Split('=', 2) is [var key, var set]:
                Preferences.Add((key, set));
                return true;
            case "--size" when value.Split('x') is [var width, var height]:
                // The single & runs both parses, because the lambda below may only capture w and h
                // if both are assigned. 640x200 is refused for its height.
                bool isSize = int.TryParse(width, out int w) & int.TryParse(height, out int h) && w >= 320 && h >= 240;
                return Store(isSize, () => Size = (w, h));
            case "--press" when Timed(value) is var (name, at):
                Acts.Add((ui => ui.Press(name), at));
                return true;
            case "--key" when Timed(value) is var (name, at) && Enum.TryParse(name, true, out Key key):
                Acts.Add((ui => ui.Hands.Press(key), at));
                return true;
            case "--swipe" when Timed(value) is var (name, at) && float.TryParse(name, CultureInfo.InvariantCulture, out float way):
                Acts.Add((ui => ui.Swipe(way), at));
                return true;
            case "--shot" when Timed(value) is var (file, at):
                Shots.Add((file, at));
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Returns its first argument, so that Take can pass it on. A refused value leaves the property
    /// as it was.
    /// </summary>
    static bool Store(bool valid, Action store)
    {
        if (valid)
            store();
        return valid;
    }

    static (string What, double At)? Timed(string value)
    {
        int at = value.LastIndexOf('@');
        return at > 0 && double.TryParse(value[(at + 1)..], CultureInfo.InvariantCulture, out double time) ? (value[..at], time) : null;
    }
}
