namespace Zorvanta.Platform.Interface;

/// <summary>The boxes that every page is cut from, so that titles, content and buttons stand in the same place everywhere.</summary>
public static class Layout
{
    const float TopBarWidth = 900;

    public static Box Canvas => new(0, 0, Ui.Width, Ui.Height);

    /// <summary>The line of the title, from margin to margin.</summary>
    public static Box Title => new(Space.Margin, Space.Title, Space.Across, Space.Large);

    /// <summary>The right end of the title's line, for what the player owns.</summary>
    public static Box TopBar => Title.AtRight(TopBarWidth);

    /// <summary>Between the title and the foot.</summary>
    public static Box Content => new(Space.Margin, Space.Content, Space.Across, Space.Foot - Space.Wide - Space.Content);

    /// <summary>The line of the large buttons.</summary>
    public static Box Foot => new(Space.Margin, Space.Foot, Space.Across, Space.Large);

    /// <summary>The box for a display in live play: it keeps to the edges of the window, whatever its shape.</summary>
    public static Box Hud(Ui ui) => ui.Window.Inset(Space.Margin, Space.Title);

    public static Box Back => Foot.AtLeft(232);
    public static Box Next => Foot.AtRight(360);

    /// <summary>The rest of the foot, between the way back and the way forward.</summary>
    public static Box BetweenBackAndNext => new(Back.Right + Space.Wide, Foot.Top, Next.Left - Back.Right - 2 * Space.Wide, Foot.Height);
}
