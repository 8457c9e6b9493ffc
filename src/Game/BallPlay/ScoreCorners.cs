using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.BallPlay;

/// <summary>
/// The places of the display during play. It keeps to the corners of the window and is low, because the picture belongs to the players.
/// </summary>
static class ScoreCorners
{
    /// <summary>The height of a line above a corner, such as what a chase needs.</summary>
    public const float LineHeight = 38;

    /// <summary>The height of a challenge's task, which takes two lines.</summary>
    public const float TaskHeight = 68;

    public const float MapWidth = 184;

    const float Height = 48;
    const float Foot = 10;
    const float ThumbWidth = 180;
    const float ThumbHeight = 132;
    const float MapHeight = 206;

    public static SKColor Glass => Tone.Night.Fade(0.92f);

    public static Box Strip(Ui ui) => Layout.Hud(ui).AtBottom(Height).Moved(0, Space.Title - Foot);

    public static Box Above(Ui ui, float height) => Strip(ui).AtTop(height).Moved(0, -height - Space.Tight);

    /// <summary>For a large button near the left thumb. There is room for a task below it.</summary>
    public static Box LeftThumb(Ui ui) => Above(ui, TaskHeight).AtTop(ThumbHeight).AtLeft(ThumbWidth).Moved(0, -ThumbHeight - Space.Near);

    public static Box Mirrored(Ui ui, Box box) => box with { Left = ui.Window.Left + ui.Window.Right - box.Right };

    public static Box AboveLeftThumb(Ui ui, float width, float height) =>
        LeftThumb(ui).AtTop(height).AtLeft(width).Moved(0, -height - Space.Near);

    public static Box RightThumb(Ui ui, float width, float height) => Above(ui, height).AtRight(width).Moved(0, -Space.Tight);

    public static Box Map(Ui ui) => Layout.Hud(ui).AtRight(MapWidth).AtTop(MapHeight).Moved(0, -Space.Tight);

    /// <summary>The place below the map lies before the stands, where it hides nobody.</summary>
    public static Box BelowMap(Ui ui, float width, float height) => Map(ui).AtRight(width).AtTop(height).Moved(0, MapHeight + Space.Near);

    public static Box BesideMap(Ui ui, float width, float height) => Map(ui).AtRight(width).AtTop(height).Moved(-MapWidth - Space.Gap);
}
