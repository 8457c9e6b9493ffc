using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>The controls at the crease in a few words, one row for each device.</summary>
static class BattingHints
{
    /// <summary>The last row tells what lofts are for.</summary>
    public const int LoftRow = 2;

    static readonly HintLook[][] byDevice =
    [
        All("Drag", "Swipe", "Loft"),
        All("Left, right", "Arrows", "Shift"),
        All("Left stick", "Right stick", "RT"),
    ];

    public static HintLook[] For(Ui ui) => byDevice[(int)ui.LastUsed];

    static HintLook[] All(string step, string shot, string loft) =>
        [new(step, "Step to its line"), new(shot, "That way, just before it bounces"), new(loft, "Full or short: over the top")];
}
