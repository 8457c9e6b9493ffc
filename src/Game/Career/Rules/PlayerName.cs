namespace Zorvanta.Game.Career.Rules;

/// <summary>The batsman's names, all in capitals. The record stores them as one text: "R MARLOW;RAVI;MARLOW".</summary>
/// <param name="Display">The name on a scorecard.</param>
/// <param name="First">The name by which people call him.</param>
readonly record struct PlayerName(string Display, string First, string Last)
{
    public string Original => $"{First} {Last}".Trim();

    public static PlayerName Of(string first, string last) => Parse($"{first[..Math.Min(first.Length, 1)]} {last};{first};{last}");

    public static PlayerName Parse(string fullnameInfo)
    {
        string[] parts = fullnameInfo.ToUpperInvariant().Split(';');
        return parts.Length >= 3 ? new(parts[0], parts[1], parts[2]) : new(parts[0], parts[0], "");
    }

    /// <summary>The display name with marks for captain and keeper.</summary>
    public static string WithOffices(MyCareerState career) =>
        Parse(career.name).Display
        + (career.is_captain, career.is_wicket_keeper) switch
        {
            (true, true) => " (C & WK)",
            (true, false) => " (C)",
            (false, true) => " (WK)",
            _ => "",
        };

    public override string ToString() => $"{Display};{First};{Last}";
}
