/*
 * Shows the formats that can be entered as a row of cards and hands a pressed one to the derived
 * page. Opening the page collects the news tags of the cups, and drawing then looks them up by
 * card index, so news and Formats have to keep the same order and length.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>A page with a row of tall cards, one for each match format of a list.</summary>
abstract class FormatListPage(string name, IEnumerable<int> offered) : HomePage
{
    readonly CardRow cards = new(name);
    string[] news = [];

    /// <summary>Whether the game is built with any of these modes.</summary>
    public bool HasEntries => Formats.Any(format => !IsComingSoon(format));

    protected int[] Formats => field ??= [.. offered.Where(format => TeamLoading.CanEnter(Host, format))];

    /// <summary>
    /// Formats count from 1 and the names from 0, so format 1 has the name at index 0.
    /// </summary>
    protected static string NameOf(int format) => GameData.MATCH_FORMAT_NAMES[format - 1].ToUpperInvariant();

    protected abstract bool IsComingSoon(int format);

    protected abstract PhotoCard CardOf(int format);

    protected abstract void CellViewSelected(int format);

    protected override void OnOpened()
    {
        var cups = Host.Scenes.Find<ICupNews>();
        news = [.. Formats.Select(format => cups?.TagOf(format) ?? "")];
        // Picks the first card with news, or -1 if there is none.
        cards.Lead = Array.FindIndex(news, static tag => tag != "");
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        if (cards.Show(ui, content, Formats.Length, CardAt) is { } pressed)
            CellViewSelected(Formats[pressed]);
    }

    protected bool IsInView(int index) => cards.IsInView(index);

    PhotoCard CardAt(int index)
    {
        var card = CardOf(Formats[index]);
        // Coming soon outranks news: such a card does not get the tag.
        return IsComingSoon(Formats[index]) ? CardRow.ComingSoon(card)
            : news[index] == "" ? card
            : card with { Tag = news[index], TagColor = Tone.Coin };
    }
}
