using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>Where buttons and hints stand during play: at the edges of the window, so that the pitch stays free.</summary>
static class HudLayout
{
    const float ToolWidth = 90;
    const float FieldWidth = 184;

    // When the small buttons begin to fade after the last touch, and how long that takes.
    const float SecondsUntilFade = 4;
    const float FadeSeconds = 0.5f;

    public static Box Tool(Ui ui, int index) => Layout.Hud(ui).AtTop(Space.Control).AtLeft(ToolWidth).Moved(index * ToolWidth);

    /// <summary>How visible the small buttons are. They work even while they can't be seen.</summary>
    public static float ToolsSeen(Ui ui) => 1 - Ease.Part(ui.IdleSeconds, SecondsUntilFade, FadeSeconds);

    public static Box FieldButton(Ui ui) => ScoreCorners.BelowMap(ui, FieldWidth, Space.Control);

    /// <summary>For advice to a beginner: below the small buttons, or beside the map if this side is taken.</summary>
    public static Box BesidePitch(Ui ui, float width, float height, bool isOnRight = false) =>
        isOnRight
            ? ScoreCorners.BesideMap(ui, width, height)
            : Tool(ui, 0).AtLeft(width).AtTop(height).Moved(0, Space.Control + Space.Near);

    /// <summary>For advice to a bowler: above the choice of his side, where there is only grass.</summary>
    public static Box OverBowlingSide(Ui ui, float width, float height) =>
        ScoreCorners.AboveLeftThumb(ui, width, height + Space.Control + Space.Near).AtTop(height);

    public static Box Banner(Ui ui, float width) => Layout.Hud(ui).AtTop(Space.Control).CenteredAcross(width);
}
