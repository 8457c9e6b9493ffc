using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Career.Story;

/// <summary>Something that somebody says to the batsman.</summary>
/// <param name="Code">The name of a list of messages. Most consist of a role (Parent, Friend, Coach, Manager) and an occasion.</param>
readonly record struct Remark(Speaker Who, string Code)
{
    public const string PARENTS_NEGATIVE = "PN";
    public const string PARENTS_POSITIVE = "PP";
    public const string RETIRED = "RT";
    public const string RETIRE_ANNOUNCED = "RTA";

    public const string Positive = "P";
    public const string Negative = "N";
    public const string CaptaincyGiven = "CG";
    public const string CaptaincyTaken = "CT";

    const string MessagesFile = "career/messages.txt";

    public string Title =>
        Who switch
        {
            Speaker.DAD_WORRIED or Speaker.DAD_PROUD => "DAD",
            Speaker.MOM_WORRIED or Speaker.MOM_PROUD => "MOM",
            _ => Who.ToString().Replace('_', ' '),
        };

    public bool IsBadNews => Code is [_, 'N'] or [_, 'C', 'T'];

    /// <summary>A remark by the person who looks after him at this level of the game.</summary>
    public static Remark FromMentor(string teamType, string occasion) =>
        teamType switch
        {
            "STREET" => new(Speaker.FRIEND, "F" + occasion),
            "SCHOOL" => new(Speaker.SCHOOL_COACH, "C" + occasion),
            "CLUB" => new(Speaker.CLUB_COACH, "C" + occasion),
            "U19" => new(Speaker.U19_COACH, "C" + occasion),
            "STATE" => new(Speaker.STATE_COACH, "C" + occasion),
            "BSL" or "PPL" or "PLC" => new(Speaker.MANAGER, "M" + occasion),
            _ => new(Speaker.COACH, "C" + occasion),
        };

    public string[] Messages(AssetFolder assets)
    {
        string heading = $"[{Code}]";
        var lines = File.ReadLines(assets.Find(MessagesFile) ?? throw new FileNotFoundException($"{MessagesFile} is missing."));
        return [.. lines.SkipWhile(line => !line.StartsWith(heading, StringComparison.Ordinal)).Skip(1).TakeWhile(line => line != "")];
    }

    public string ChooseMessage(AssetFolder assets) => Messages(assets) is { Length: > 0 } messages ? LooksRandom.AnyOf(messages) : "";
}
