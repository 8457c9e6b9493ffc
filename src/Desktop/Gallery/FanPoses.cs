namespace Zorvanta.Desktop.Gallery;

/// <summary>What people do in the stands, in the rows of the crowd's picture.</summary>
static class FanPoses
{
    public const int Seated = 4;
    public const string Carry = "carry";

    const int Wild = 6;

    /// <summary>A part of a motion, in which everybody is caught at a moment of his own.</summary>
    public readonly record struct Moment(string Clip, float From = 0, float To = 0);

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
        [
            new("clap", 0.4f, 0.7f),
            new("fan_stand_point"),
            new("fan_hands_on_hips"),
            new("clap_high", 0.1f, 0.4f),
            new("fan_stand_film"),
            new("fan_stand_shade"),
            new("clap", 0, 0.3f),
        ],
        [
            new("cheer_fist", 0.15f, 0.45f),
            new("clap_high", 0.1f, 0.4f),
            new("fan_roar"),
            new("fan_embrace"),
            new("clap", 0.4f, 0.7f),
            new("fan_wave"),
            new("fan_stand_film"),
        ],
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

    public static (string Clip, float Time) Of(int person, int row, Keepsake keepsake)
    {
        var choice = rows[row];
        // Somebody who sits at ease does something else in the other row.
        var moment = choice[(person * 3 + row * 5 + person / choice.Length) % choice.Length];
        float share = person * 5 % SpectatorSheet.Persons / (SpectatorSheet.Persons - 1f);
        string? shows = (row - Wild, keepsake) switch
        {
            (< 0, _) or (_, Keepsake.Nothing) => null,
            (_, Keepsake.Child) => Carry,
            (0, _) => "fan_hold_up",
            (_, Keepsake.Scarf or Keepsake.Flag) => "fan_hold_before",
            _ => null,
        };
        return (shows ?? moment.Clip, float.Lerp(moment.From, moment.To, share));
    }
}
