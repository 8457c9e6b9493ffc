using SkiaSharp;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>
/// A side's cricketers as a list, with a card of one of them beside it. The computer always makes a choice, which the player can't always
/// change.
/// </summary>
/// <param name="listName">The first part of the rows' control names.</param>
abstract class SelectorScreen<TItem>(string listName) : ConfirmScreen
    where TItem : SelectorItem
{
    const float CardWidth = 592;
    const float HeadingsHeight = 36;
    const float RowGap = 6;
    const float TallestRow = 140;

    public string Country { get; private set; } = "";
    public string Flag { get; private set; } = "";
    public IReadOnlyList<TItem> Items => Rows;

    protected List<TItem> Rows { get; } = [];
    protected bool CanChoose { get; set; }

    /// <summary>Whether the pause menu has opened it to show figures.</summary>
    protected bool IsDisplayOnly { get; set; }

    /// <summary>What the plate says if the player has no choice.</summary>
    protected string WhyNoChoice { get; set; } = "";

    protected abstract string Title { get; }

    /// <summary>The cricketer whose card is shown.</summary>
    protected abstract TItem? Featured { get; }

    /// <summary>Whether this cricketer completes the choice, so that a second press confirms it.</summary>
    protected abstract bool CompletesChoice(TItem item);

    protected abstract string Footnote { get; }

    /// <summary>Why the choice can't be confirmed yet.</summary>
    protected virtual string? WhatIsMissing => null;

    private protected abstract ChoiceRow.Headings Headings { get; }

    protected override bool ClosesItself => !CanChoose && !IsDisplayOnly;

    protected override bool CanGoBack => !CanChoose;

    // After a wicket or an over it follows cut scenes, which the player may just be skipping with a press.
    protected override bool OpensUnasked => !IsDisplayOnly;

    public void Show(bool enable) => SetOpen(enable);

    public TItem? GetItem(int playerId) => Rows.Find(item => item.Profile.id == playerId);

    public bool MayChoose(TItem item) => CanChoose && item.WhyNot == null;

    public abstract void ItemSelected(TItem item);

    public override void GoBack() => OnOK();

    protected void SetTeam(XMLGamePlayers.Team team)
    {
        Country = team.country;
        Flag = team.flag;
    }

    protected string WhoHasChosen(XMLGamePlayers.Team team) =>
        team.id == Require<MatchManager>().GetPlayerTeamId() ? "CHOSEN FOR YOU" : "THEIR CHOICE";

    protected override void Draw(Ui ui)
    {
        var team = TeamBadge.Of(Host, Flag);
        var content = Layout.Content;
        var card = content.CutRight(CardWidth, gap: 0);
        ui.Ground(team.Dusk);
        ui.Header(Title, Country, team.First, Layout.Title.Width - (CanChoose ? 0 : CardWidth));
        if (!CanChoose)
            ui.Show(new LockedLook(WhyNoChoice), Layout.Title.AtRight(CardWidth).CenteredDown(Space.Control), Arrived);
        ui.Show(Headings, content.CutTop(HeadingsHeight, gap: 0));
        DrawRows(ui, team, content.AtTop(MathF.Min(content.Height, Rows.Count * TallestRow)));
        DrawCard(ui, team, card);
        ui.Write(Footnote, Layout.Foot, Face.Action, Tone.Muted);
        DrawConfirm(ui, "OK", Icon.Check, WhatIsMissing);
    }

    void DrawRows(Ui ui, TeamBadge team, Box list)
    {
        for (int i = 0; i < Rows.Count; i++)
        {
            var item = Rows[i];
            var box = list.Row(i, Rows.Count, RowGap);
            bool clicked = false;
            var state = CanChoose ? ui.Control((listName, i), box, out clicked, whyNot: item.WhyNot) : ControlState.Normal;
            using (Enter(i))
                ui.Show(new ChoiceRow(item.Line, item.Label, MarkOf(item), team.First, state), box);
            // With keys or a pad, the way to the button would be long.
            if (clicked && CompletesChoice(item) && ui.LastUsed != InputDevice.Pointer)
                OnOK();
            else if (clicked)
                ItemSelected(item);
        }
    }

    void DrawCard(Ui ui, TeamBadge team, Box card)
    {
        var item = Featured ?? Rows[0];
        var (away, seen) = Ease.Enter(ui.Since((item.Profile.name, item.Profile.id)));
        ui.Show(CricketerCard.Of(Host, team, item.Profile, item.Line.Style), card.Moved(away), seen);
    }

    ChoiceMark MarkOf(TItem item) =>
        item switch
        {
            { IsChosen: true } => CanChoose ? ChoiceMark.Chosen : ChoiceMark.Announced,
            { WhyNot: not null } => ChoiceMark.Blocked,
            _ => CanChoose ? ChoiceMark.Free : ChoiceMark.Listed,
        };

    readonly record struct LockedLook(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Chalk);
            Icon.Lock.Paint(canvas, Space.Margin, height / 2, 40, Tone.Night);
            canvas.Write(Text, width / 2 + Space.Near, height / 2, Face.Action, Tone.Night, Align.Center, width - 3 * Space.Margin);
        }
    }
}
