/*
 * Builds options for System.CommandLine whose values are checked while the line is parsed. Except
 * for OneOf and List, which need no reader, the kinds with a parser of their own pass each word to
 * Read, which calls a Reader and reports a refusal as a parse error instead of throwing. Timed
 * builds on Repeatable and wraps the caller's reader in one that splits off the seconds.
 */
using System.CommandLine;
using System.CommandLine.Parsing;
using System.Globalization;

namespace Zorvanta.Desktop.Commands;

/// <summary>The kinds of option that several commands have. A value that doesn't fit is refused in one line.</summary>
static class Options
{
    const int LeastSide = 64;

    /// <summary>Reads one word of the command line, and returns whether it was understood.</summary>
    public delegate bool Reader<T>(string word, out T value);

    public static Option<T> WithDefault<T>(string name, string description, T otherwise) =>
        new(name) { Description = description, DefaultValueFactory = _ => otherwise };

    public static Option<string> OneOf(string name, string description, IEnumerable<string> choices, string otherwise) =>
        WithDefault(name, description, otherwise).AcceptOnlyFromAmong([.. choices]);

    /// <summary>
    /// Only a typed word is put to isAllowed. The default comes from its own factory and isn't
    /// checked, so it must be a number that the command can use.
    /// </summary>
    public static Option<int> Number(string name, string description, int otherwise, Func<int, bool> isAllowed)
    {
        var option = WithDefault(name, description, otherwise);
        option.CustomParser = given =>
            Read(given, given.Tokens[0], "N", (string word, out int n) => int.TryParse(word, out n) && isAllowed(n));
        return option;
    }

    /// <summary>
    /// It has no default, so a missing size is null and the command picks its own.
    /// </summary>
    public static Option<(int Width, int Height)?> Size(string description) =>
        new("--size")
        {
            Description = description,
            HelpName = "WxH",
            CustomParser = given => Read<(int, int)>(given, given.Tokens[0], "WxH", ReadSize),
        };

    /// <summary>
    /// Empty names are dropped: wait,,play gives two.
    /// </summary>
    public static Option<string[]> List(string name, string description) =>
        new(name)
        {
            Description = description,
            HelpName = "NAME,...",
            CustomParser = given => [.. given.Tokens.SelectMany(word => word.Value.Split(',', StringSplitOptions.RemoveEmptyEntries))],
        };

    /// <summary>
    /// Each bad word adds its own error, so one run can report several.
    /// </summary>
    public static Option<T[]> Repeatable<T>(string name, string form, string description, Reader<T> read) =>
        new(name)
        {
            Description = $"{description} (repeatable)",
            HelpName = form,
            CustomParser = given => [.. given.Tokens.Select(word => Read(given, word, form, read))],
        };

    /// <summary>Something to do at a second of the plan, as in PLAY@7.5. It may be given many times.</summary>
    public static Option<(T What, double At)[]> Timed<T>(string name, string what, string description, Reader<T> read) =>
        Repeatable(name, $"{what}@SECONDS", description, (string word, out (T What, double At) value) =>
        {
            // An out value must be whole on every path, also when the checks below stop early.
            value = default;
            int at = word.LastIndexOf('@');
            return at > 0
                && double.TryParse(word[(at + 1)..], CultureInfo.InvariantCulture, out value.At)
                && read(word[..at], out value.What);
        });

    public static bool AnyText(string word, out string value)
    {
        value = word;
        return word.Length > 0;
    }

    /// <summary>
    /// The shorter side decides: 640x48 is refused, as 48 is below 64. So is 640x480x2, which
    /// splits into three.
    /// </summary>
    static bool ReadSize(string word, out (int Width, int Height) size)
    {
        size = default;
        return word.Split('x') is [var width, var height]
            && int.TryParse(width, out size.Width)
            && int.TryParse(height, out size.Height)
            && Math.Min(size.Width, size.Height) >= LeastSide;
    }

    /// <summary>
    /// After a refusal it still returns what the reader left in value. Only the error marks it as
    /// unusable, as in "'640x48' is not a valid WxH for --size."
    /// </summary>
    static T Read<T>(ArgumentResult given, Token word, string form, Reader<T> read)
    {
        if (!read(word.Value, out var value))
            given.AddError($"'{word.Value}' is not a valid {form} for {(given.Parent as OptionResult)?.Option.Name}.");
        return value;
    }
}
