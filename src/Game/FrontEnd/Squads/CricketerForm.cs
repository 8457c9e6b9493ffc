/*
 * Holds the working state of one cricketer while his fields are drawn and changed. Show draws the
 * fields and writes each answer straight back, so it has to run in every frame. Whoever owns the
 * form reads Complaint to learn whether it can be saved, and takes the result from Edited, which
 * trims the name and puts in the parsed number.
 */
using System.Globalization;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>The fields in which a cricketer is edited.</summary>
sealed class CricketerForm(XMLGamePlayers.Player cricketer)
{
    const int LongestName = 24;
    const int LongestJerseyName = 12;
    const int LongestNumber = 3;
    const string JerseyNameField = "JERSEY NAME";
    const string JerseyNumberField = "JERSEY NUMBER";

    static readonly string[] hands = ["Right", "Left"];
    /// <summary>
    /// The stored words and the names shown below share their indexes, so both arrays must be
    /// changed together.
    /// </summary>
    static readonly string[] bowlingTypes = ["fast", "medfast", "offspin", "legspin"];
    static readonly string[] bowlingTypeNames = ["Fast", "Medium fast", "Off spin", "Leg spin"];

    XMLGamePlayers.Player edited = cricketer;
    /// <summary>
    /// Kept as text, so that the field can be empty for a moment while another number is typed.
    /// </summary>
    string number = cricketer.jerseyNum.ToString(CultureInfo.InvariantCulture);

    public bool CanChangeKeeper { get; init; } = true;

    /// <summary>Whether he has a name and a number on his jersey. Test teams have neither.</summary>
    public bool HasLettering { get; init; } = cricketer.teamType != "TEST";

    /// <summary>
    /// Counts the trimmed name. At the default of 0 only the check for an empty name remains.
    /// </summary>
    public int ShortestName { get; init; }

    /// <summary>The cricketer as he would be saved. An unreadable number becomes -1.</summary>
    public XMLGamePlayers.Player Edited => edited with { name = edited.name.Trim(), jerseyNum = Number ?? -1 };

    /// <summary>Why the form can't be saved, or null if it can.</summary>
    public string? Complaint =>
        Number == null ? "The shirt number must be a whole number"
        : edited.name.AsSpan().Trim().IsEmpty ? "Nobody plays without a name"
        : edited.name.Trim().Length < ShortestName ? $"A name has at least {ShortestName} letters"
        : null;

    /// <summary>
    /// Only plain digits are read: "07" gives 7, while an empty text, "-5" or " 7" gives null,
    /// which Complaint reports.
    /// </summary>
    int? Number => int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out int read) ? read : null;

    public static string NameOfBowlingType(string type)
    {
        // A type that isn't in the list is shown by its stored word.
        int index = Array.IndexOf(bowlingTypes, type);
        return index < 0 ? type : bowlingTypeNames[index];
    }

    public static bool IsAtLettering(Ui ui) => ui.Focus == JerseyNameField || ui.Focus == JerseyNumberField;

    public void Show(Ui ui, Box box)
    {
        const float gap = Space.Tight;
        // Not trimmed here, because a space typed at the end would vanish before the next word
        // could follow; Edited trims instead.
        edited.name = ui.TextField("NAME", edited.name, box.CutTop(Space.Large), LongestName).ToUpperInvariant();
        if (HasLettering)
        {
            // The jersey name cuts 65 % off the left of this strip, and the number gets what is
            // left.
            var jersey = box.CutTop(Space.Large, Space.Wide);
            edited.jerseyName = ui.TextField(
                    JerseyNameField,
                    edited.jerseyName,
                    jersey.CutLeft(jersey.Width * 0.65f, gap),
                    LongestJerseyName
                )
                .ToUpperInvariant();
            number = ui.TextField(JerseyNumberField, number, jersey, LongestNumber);
        }

        edited.isCaptain = ui.Switch("Captain", edited.isCaptain, box.Row(0, 5, gap));
        string? whyNot = CanChangeKeeper ? null : "He is needed as a bowler";
        edited.isWicketKeeper = ui.Switch("Wicket-keeper", edited.isWicketKeeper, box.Row(1, 5, gap), whyNot: whyNot);
        edited.battingStyle = ChooseHand(ui, "Bats", edited.battingStyle, box.Row(2, 5, gap));
        edited.bowlingStyle = ChooseHand(ui, "Bowls", edited.bowlingStyle, box.Row(3, 5, gap));
        int type = ui.Choice(
            "Bowling type",
            bowlingTypeNames,
            Array.IndexOf(bowlingTypes, edited.bowlingType),
            box.Row(4, 5, gap),
            each: 186
        );
        // An unknown type has index -1, so none is marked, and the stored word is kept until one
        // is chosen.
        if (type >= 0)
            edited.bowlingType = bowlingTypes[type];
    }

    /// <summary>
    /// Anything but "Right" counts as "Left".
    /// </summary>
    static string ChooseHand(Ui ui, string title, string hand, Box row) =>
        hands[ui.Choice(title, hands, hand == hands[0] ? 0 : 1, row, each: 186)];
}
