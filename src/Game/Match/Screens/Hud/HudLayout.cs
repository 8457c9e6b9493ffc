using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>Where the parts of the display stand during play. They keep to the edges of the window, and leave the pitch free.</summary>
static class HudLayout
{
    const float ToolWidth = 90;
    const float FieldWidth = 184;

    // So many seconds after the last touch the small buttons fade.
    const float Watching = 4;
    const float Fading = 0.5f;

    /// <summary>The small buttons in the upper left corner.</summary>
    public static Box Tool(Ui ui, int index) => Layout.Hud(ui).AtTop(Space.Control).AtLeft(ToolWidth).Moved(index * ToolWidth);

    /// <summary>How much of them is seen. Who only watches has the whole picture; any touch brings them back, and they work all the while.</summary>
    public static float ToolsSeen(Ui ui) => 1 - Ease.Part(ui.Rest, Watching, Fading);

    public static Box FieldButton(Ui ui) => ScoreCorners.BelowMap(ui, FieldWidth, Space.Control);

    /// <summary>For advice to a beginner: below the small buttons, or beside the map if the ball comes from the left.</summary>
    public static Box BesidePitch(Ui ui, float width, float height, bool isOnRight = false) =>
        isOnRight
            ? ScoreCorners.BesideMap(ui, width, height)
            : Tool(ui, 0).AtLeft(width).AtTop(height).Moved(0, Space.Control + Space.Near);

    /// <summary>Where a bowler's hint stands: above the choice of his side, where there is only grass. His slips stand higher.</summary>
    public static Box OverBowlingSide(Ui ui, float width, float height) =>
        ScoreCorners.AboveLeftThumb(ui, width, height + Space.Control + Space.Near).AtTop(height);

    /// <summary>For a few words in the middle of the upper edge.</summary>
    public static Box Banner(Ui ui, float width) => Layout.Hud(ui).AtTop(Space.Control).CenteredAcross(width);
}
