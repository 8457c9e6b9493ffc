using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>A page with a row of tall cards, one for each match format of a list.</summary>
public abstract class FormatListPage(string name, IEnumerable<int> offered) : HomePage
{
    const float CardStep = 390;
    const int CardsAPress = 2;

    readonly ScrollList list = new(name)
    {
        Size = CardStep,
        Gap = Space.Gap,
        IsSideways = true,
    };

    /// <summary>False when the game is built without any of these modes.</summary>
    public bool HasEntries => Formats.Any(format => !IsComingSoon(format));

    protected int[] Formats => field ??= [.. offered.Where(format => TeamLoading.CanEnter(Host, format))];

    protected static string NameOf(int format) => GameData.MATCH_FORMAT_NAMES[format - 1].ToUpperInvariant();

    protected abstract bool IsComingSoon(int format);

    protected abstract PhotoCard CardOf(int format);

    protected abstract void CellViewSelected(int format);

    protected override void DrawContent(Ui ui, Box content)
    {
        list.Count = Formats.Length;
        if (ui.Focus.IsNone)
            ui.Focus = (name, Math.Max(list.IndexAt(CardStep - 1), 0));
        foreach (var cell in list.Rows(ui, content.Inset(0, Space.Tight)))
        {
            int format = Formats[cell.Index];
            var card = CardOf(format) with { State = cell.State };
            ui.Show(IsComingSoon(format) ? card with { Tag = "COMING SOON", TagColor = Tone.Chalk, IsShut = true } : card, cell);
            if (cell.WasClicked)
                CellViewSelected(format);
        }
        if (Formats.Length * CardStep > content.Width)
            DrawArrows(ui, Layout.Foot);
    }

    protected bool IsInView(int index) => (index + 0.5f) * CardStep - list.Position is var middle && middle > 0 && middle < list.View;

    void DrawArrows(Ui ui, Box foot)
    {
        const float width = 120;
        bool isAtEnd = list.Position + list.View >= Formats.Length * CardStep - Space.Gap - 1;
        if (ui.IconButton(new(name, Part: "more"), Icon.Next, foot.CutRight(width, gap: 0), enabled: !isAtEnd))
            list.Step(CardsAPress);
        if (ui.IconButton(new(name, Part: "less"), Icon.Back, foot.CutRight(width), enabled: list.Position > 0))
            list.Step(-CardsAPress);
    }
}
