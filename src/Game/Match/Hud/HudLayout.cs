using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Hud;

/// <summary>Where the parts of the display stand during play. They keep to the edges of the window, and leave the pitch free.</summary>
static class HudLayout
{
    const float ToolWidth = 90;
    public const float TaskHeight = 76;

    const float RadarWidth = 184;
    const float RadarHeight = 206;

    /// <summary>The small buttons in the upper left corner.</summary>
    public static Box Tool(Ui ui, int index) => Layout.Hud(ui).AtTop(Space.Control).AtLeft(ToolWidth).Moved(index * ToolWidth);

    public static Box Radar(Ui ui) => Layout.Hud(ui).AtRight(RadarWidth).AtTop(RadarHeight).Moved(0, -Space.Tight);

    public static Box FieldButton(Ui ui) => Radar(ui).AtTop(Space.Control).Moved(0, RadarHeight + Space.Gap);

    public static Box AttackBall(Ui ui) => Layout.Hud(ui).AtLeft(196).AtBottom(424).AtTop(124);

    /// <summary>For advice to a beginner: beside the pitch, below the small buttons.</summary>
    public static Box BesidePitch(Ui ui, float width, float height) =>
        Tool(ui, 0).AtLeft(width).AtTop(height).Moved(0, Space.Control + Space.Near);

    /// <summary>For a few words in the middle of the upper edge.</summary>
    public static Box Banner(Ui ui, float width) => Layout.Hud(ui).AtTop(Space.Control).CenteredAcross(width);

    /// <summary>Above all that may lie on the strip's corners.</summary>
    public static Box AboveCorners(Ui ui, float height) => ScoreCorners.Above(ui, TaskHeight).AtTop(height).Moved(0, -height - Space.Near);
}
