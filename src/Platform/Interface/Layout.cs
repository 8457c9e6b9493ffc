namespace Zorvanta.Platform.Interface;

/// <summary>The boxes that every page is cut from, so that titles, content and buttons stand in the same place everywhere.</summary>
public static class Layout
{
    const float TopBarWidth = 900;

    public static Box Canvas => new(0, 0, Ui.Width, Ui.Height);

    public static Box Title => new(Space.Margin, Space.Title, Space.Across, Space.Large);

    public static Box TopBar => Title.AtRight(TopBarWidth);

    public static Box Content => new(Space.Margin, Space.Content, Space.Across, Space.Foot - Space.Wide - Space.Content);

    public static Box Foot => new(Space.Margin, Space.Foot, Space.Across, Space.Large);

    /// <summary>The box for the display in live play. It keeps to the edges of the window, whatever its shape.</summary>
    public static Box Hud(Ui ui) => ui.Window.Inset(Space.Margin, Space.Title);

    public static Box Back => Foot.AtLeft(232);
    public static Box Next => Foot.AtRight(360);

    public static Box BetweenBackAndNext => new(Back.Right + Space.Wide, Foot.Top, Next.Left - Back.Right - 2 * Space.Wide, Foot.Height);
}
