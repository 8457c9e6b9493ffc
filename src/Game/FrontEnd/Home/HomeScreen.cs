using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The common part of the stadium's home and the beach's: the wordmark, a row of cards, and a line of links above it.</summary>
abstract class HomeScreen : Screen
{
    protected const float LinkHeight = 56;

    const string LeadCard = "QUICK MATCH";
    const float CardHeight = 368;
    const float CardLean = CardHeight * Space.Lean;
    const float WordmarkHeight = 104;

    /// <summary>A way on from here, as a card or a button.</summary>
    protected sealed record Door(string Title, string Note, string Picture, Action Enter, bool IsThere = true, bool HasLock = false);

    protected sealed record Link(string Title, Icon Icon, Action Enter, bool IsThere = true);

    Door[] doors = [];
    Link[] links = [];
    string version = "";
    ControlName lastFocus = LeadCard;

    protected abstract TeamColors CardColors { get; }

    protected virtual float LeadCardWidth => 360;

    public override void GoBack() =>
        MessageBox.Ask(Host, "LEAVE THE GAME?", "Your progress is kept.", Host.Device.Quit, yes: "QUIT", no: "STAY", loses: true);

    protected abstract Door[] Doors();

    protected abstract Link[] Links();

    protected abstract void DrawTopLine(Ui ui, Box line);

    protected override void OnStart()
    {
        Host.Ui.Focus = default; // It still rests on the button that led here.
        version = $"VERSION {Host.Device.ApplicationVersion}";
        doors = [.. Doors().Where(static door => door.IsThere)];
        links = [.. Links().Where(static link => link.IsThere)];
    }

    protected override void Draw(Ui ui)
    {
        // The focus comes back to where it was; should that control be gone, to the first card.
        if (ui.Focus.IsNone)
        {
            ui.Focus = lastFocus;
            lastFocus = LeadCard;
        }
        else
            lastFocus = ui.Focus;

        // A taller window gives its room to the ground.
        var page = new Box(Space.Margin, ui.Window.Top + Space.Wide, Space.Across, ui.Window.Height - Space.Wide - Space.Tight);
        DrawGround(ui, ui.Window.AtBottom(CardHeight));
        DrawTopLine(ui, page.CutTop(Space.Large));
        ui.Write(version, page.CutBottom(40, Space.Tight), Face.Label, Tone.Muted);
        DrawCards(ui, page.CutBottom(CardHeight, Space.Wide + Space.Near));
        DrawLinks(ui, page.CutBottom(LinkHeight).Moved(CardLean));
        using (Enter(order: 2, from: -120))
            DrawName(ui, page.CenteredDown(WordmarkHeight).AtLeft(Wordmark.WidthFor(WordmarkHeight)).Moved(CardLean + Space.Wide));
    }

    protected virtual void DrawName(Ui ui, Box box) => ui.Show(new Wordmark(), box);

    protected virtual void DrawGround(Ui ui, Box underCards) => ui.Show(new Veil(0, 0.85f), underCards);

    protected void Visit<TPage>()
        where TPage : Screen => SwitchTo(Require<TPage>());

    /// <summary>The cards share the row, however many modes there are; the first is the widest.</summary>
    void DrawCards(Ui ui, Box row)
    {
        float step = (row.Width - CardLean + Space.Tight - LeadCardWidth) / (doors.Length - 1);
        step = MathF.Min(step, LeadCardWidth - Space.Margin);
        for (int i = 0; i < doors.Length; i++)
        {
            var door = doors[i];
            var card = row.CutLeft((i == 0 ? LeadCardWidth : step) + CardLean - Space.Tight, Space.Tight - CardLean);
            var (away, seen) = Ease.Enter(Age, i, 160);
            using var rise = ui.Shift(0, away, seen);
            if (
                ui.Card(
                    door.Title,
                    door.Note,
                    Postcard.Of(Host, door.Picture).OnCard,
                    CardColors,
                    card.Left,
                    card.Top,
                    card.Width,
                    card.Height,
                    hasLock: door.HasLock
                )
            )
                door.Enter();
        }
    }

    void DrawLinks(Ui ui, Box row)
    {
        using var enter = Enter(order: 4);
        foreach (var link in links)
            if (ui.Button(link.Title, row.CutLeft(Face.Action.Measure(link.Title) + 96, gap: 0), Weight.Quiet, link.Icon))
                link.Enter();
    }
}
