namespace Zorvanta.Desktop.Gallery;

/// <summary>What people do in the stands, in the rows of the crowd's picture.</summary>
static class FanPoses
{
    public const string CarryChild = "carry";

    public const int FirstStandingRow = 4;

    // Here they are beside themselves, and hold up what they have brought.
    const int FirstWildRow = 6;

    /// <summary>A part of a motion, in which everybody is caught at a moment of his own.</summary>
    readonly record struct Moment(string Clip, float From = 0, float To = 0);

    static readonly Moment[] atEase =
    [
        new("fan_sit"),
        new("fan_fold_arms"),
        new("fan_chat"),
        new("fan_drink"),
        new("fan_chin"),
        new("fan_hold_neighbour"),
        new("fan_lean_back"),
        new("fan_read_phone"),
    ];

    static readonly Moment[][] rows =
    [
        atEase,
        atEase,
        // On the edge of the seat.
        [
            new("fan_edge"),
            new("fan_pray"),
            new("sit_clap", 0.35f, 0.65f),
            new("fan_point"),
            new("sit_forward", 0.9f, 1.2f),
            new("fan_shade_eyes"),
            new("sit_cheer", 0.65f, 0.95f),
            new("fan_film"),
        ],
        // In despair.
        [
            new("fan_hands_on_head"),
            new("fan_slump"),
            new("fan_ask_why"),
            new("fan_fold_arms"),
            new("fan_hide_face"),
            new("fan_sit"),
            new("fan_chin"),
            new("fan_hold_brow"),
        ],
        // On their feet, to see.
        [
            new("clap", 0.4f, 0.7f),
            new("fan_stand_point"),
            new("fan_hands_on_hips"),
            new("clap_high", 0.1f, 0.4f),
            new("fan_stand_film"),
            new("fan_stand_shade"),
            new("clap", 0, 0.3f),
        ],
        // Applauding.
        [
            new("cheer_fist", 0.15f, 0.45f),
            new("clap_high", 0.1f, 0.4f),
            new("fan_roar"),
            new("fan_embrace"),
            new("clap", 0.4f, 0.7f),
            new("fan_wave"),
            new("fan_stand_film"),
        ],
        // Beside themselves, twice.
        [
            new("jump_about", 0, 0.1f),
            new("fan_roar"),
            new("cheer_wide", 0, 0.8f),
            new("cheer_fist", 0.3f, 0.4f),
            new("clap_high", 0.1f, 0.4f),
        ],
        [
            new("cheer_wide", 0.9f, 1.2f),
            new("fan_embrace"),
            new("jump_about", 0.1f, 0.25f),
            new("cheer_fist", 0.15f, 0.45f),
            new("fan_wave"),
        ],
    ];

    public static (string Clip, float Time) Of(int person, int row)
    {
        // Mixed so that neighbours differ, and that somebody who sits at ease does something else in the other row.
        var choice = rows[row];
        var moment = choice[(person * 3 + row * 5 + person / choice.Length) % choice.Length];
        float share = person * 5 % SpectatorSheet.Persons / (SpectatorSheet.Persons - 1f);
        return (ClipToShowOff(Fan.All[person], row) ?? moment.Clip, float.Lerp(moment.From, moment.To, share));
    }

    // Cards are only held up in the first of the wild rows, because the game shows the other one when the number is wrong.
    static string? ClipToShowOff(Fan fan, int row)
    {
        if (row < FirstWildRow)
            return null;
        if (fan.BringsChild)
            return CarryChild;
        if (fan.Brings == FanItem.Nothing)
            return null;
        if (row == FirstWildRow)
            return "fan_hold_up";
        return fan.Brings is FanItem.Scarf or FanItem.Flag ? "fan_hold_before" : null;
    }
}
