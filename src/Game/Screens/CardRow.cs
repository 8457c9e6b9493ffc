using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>A page's row of tall cards. If they don't all fit, two arrows in the page's foot scroll it.</summary>
sealed class CardRow(string name)
{
    const float CardStep = 390;
    const float ArrowWidth = 120;
    const int CardsPerPress = 2;

    readonly ScrollList list = new(name)
    {
        Size = CardStep,
        Gap = Space.Gap,
        IsSideways = true,
    };

    public static PhotoCard ComingSoon(PhotoCard card) => card with { Tag = "COMING SOON", TagColor = Tone.Chalk, IsShut = true };

    /// <summary>The card that the player finds first; below 0 it is the first of the row.</summary>
    public int Lead { get; set; } = -1;

    public bool IsInView(int index)
    {
        float middle = (index + 0.5f) * CardStep - list.Position;
        return middle > 0 && middle < list.VisibleLength;
    }

    public int? Show(Ui ui, Box content, int count, Func<int, PhotoCard> cardAt)
    {
        int? pressed = null;
        list.Count = count;
        if (ui.Focus.IsNone)
            ui.Focus = (name, Lead >= 0 ? Lead : Math.Max(list.IndexAt(CardStep - 1), 0));
        foreach (var cell in list.Rows(ui, content.Inset(0, Space.Tight)))
        {
            ui.Show(cardAt(cell.Index) with { State = cell.State }, cell);
            if (cell.WasClicked)
                pressed = cell.Index;
        }
        if (Lead > 0)
            list.Jump(Lead - 1); // only now does the list know how much of it is seen
        Lead = -1;
        if (count * CardStep > content.Width)
            ShowArrows(ui, Layout.Foot);
        return pressed;
    }

    void ShowArrows(Ui ui, Box foot)
    {
        bool isAtEnd = list.Position + list.VisibleLength >= list.Count * CardStep - Space.Gap - 1;
        if (ui.IconButton(new(name, Part: "more"), Icon.Next, foot.CutRight(ArrowWidth, gap: 0), enabled: !isAtEnd))
            list.Step(CardsPerPress);
        if (ui.IconButton(new(name, Part: "less"), Icon.Back, foot.CutRight(ArrowWidth), enabled: list.Position > 0))
            list.Step(-CardsPerPress);
    }
}
