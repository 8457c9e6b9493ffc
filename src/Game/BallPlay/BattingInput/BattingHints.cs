using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>The batsman's controls in a few words, for each input device.</summary>
static class BattingHints
{
    public const int LoftRow = 2;

    static readonly HintLook[][] byDevice =
    [
        All("Drag", "Swipe", "Loft"),
        All("Left, right", "Arrows", "Shift"),
        All("Left stick", "Right stick", "RT"),
    ];

    static readonly string[] runKeys = ["RUN", "Space", "X"];

    public static HintLook[] For(Ui ui) => byDevice[(int)ui.LastUsed];

    /// <summary>A ball that is fielded brings nothing by itself.</summary>
    public static HintLook Run(Ui ui) => new(runKeys[(int)ui.LastUsed], "For a run, when RUN glows");

    static HintLook[] All(string step, string shot, string loft) =>
        [new(step, "Step to its line"), new(shot, "That way, just before it bounces"), new(loft, "Full or short: over the top")];
}
