using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.BallPlay;

/// <summary>
/// The display of live play lies low in the two lower corners of the window: its middle belongs to the players. All of it is of one dark
/// glass.
/// </summary>
static class ScoreCorners
{
    /// <summary>The height of a line on top of a corner, such as the speed of the last ball.</summary>
    public const float LineHeight = 44;

    const float Height = 72;
    const float Foot = 24;
    const float ConfidenceHeight = 28;

    public static SKColor Glass => Tone.Night.Fade(0.78f);

    /// <summary>From corner to corner.</summary>
    public static Box Strip(Ui ui) => Layout.Hud(ui).AtBottom(Height).Moved(0, Space.Title - Foot);

    /// <summary>The low line that lies on the strip.</summary>
    public static Box Confidence(Ui ui) => Strip(ui).AtTop(ConfidenceHeight).Moved(0, -ConfidenceHeight);

    /// <summary>Above both.</summary>
    public static Box Above(Ui ui, float height) => Confidence(ui).AtTop(height).Moved(0, -height - Space.Tight);
}
