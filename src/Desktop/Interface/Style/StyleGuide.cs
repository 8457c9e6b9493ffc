/*
 * Draws one page of samples at a time, with a row of tabs to change it. Show calls the page at the
 * current index and then stores the index that the tabs return, so a new choice is drawn in the
 * next call.
 */
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>Every widget and every icon of the game on a few pages. Open it when you build a screen.</summary>
sealed class StyleGuide
{
    public static readonly IReadOnlyDictionary<string, Action<Ui>> Pages = new Dictionary<string, Action<Ui>>
    {
        ["widgets"] = new WidgetPage().Show,
        ["screen"] = new ScreenPage().Show,
        ["teams"] = new TeamsPage().Show,
        ["type"] = TypePage.Show,
        ["lists"] = new ListPage().Show,
        ["message"] = MessagePage.Show,
        ["cards"] = CardPage.Show,
        ["art"] = ArtPage.Show,
        ["flags"] = FlagPage.Show,
        ["crests"] = CrestPage.Show,
    };

    /// <summary>
    /// Must stand below Pages, as static fields are set up in the order of the text.
    /// </summary>
    static readonly string[] names = [.. Pages.Keys.Select(static p => p.ToUpperInvariant())];

    int page;

    public void Show(Ui ui)
    {
        Pages.Values.ElementAt(page)(ui);
        page = ui.Tabs(names, page, new Box(Space.Margin, Space.Foot + 40, Space.Across, Space.Control));
    }
}
