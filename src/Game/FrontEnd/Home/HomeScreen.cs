using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The common part of both home screens: the game's name, cards and links.</summary>
abstract class HomeScreen : Screen
{
    protected const float LinkHeight = 56;

    const float LeadShare = 1.35f;
    const float CardsHeight = 400;
    const float SmallHeight = 112;
    const float CardsLean = CardsHeight * Space.Lean;
    const float WordmarkHeight = 104;

    /// <summary>A card that opens a mode or a page.</summary>
    protected sealed record Door(string Title, string Note, string Picture, Action Open, bool IsThere = true, bool HasLock = false)
    {
        /// <summary>Whether the card stands in the lower row, with what a newcomer can leave for later.</summary>
        public bool IsSmall { get; init; }

        /// <summary>The match formats that can be played there.</summary>
        public IEnumerable<int> Formats { get; init; } = [];

        /// <summary>A word that draws attention to the card.</summary>
        public string Tag { get; init; } = "";

        public string Name => Title.Replace('\n', ' ');
    }

    protected sealed record Link(string Title, Icon Icon, Action Open, bool IsThere = true);

    Door[] doors = [];
    Door[] smallDoors = [];
    Link[] links = [];
    string version = "";
    ControlName firstFocus;
    ControlName lastFocus;

    protected abstract TeamColors CardColors { get; }

    public override void GoBack() =>
        MessageBox.Ask(Host, "LEAVE THE GAME?", "Your progress is kept.", Host.Device.Quit, yes: "QUIT", no: "STAY", loses: true);

    protected abstract Door[] Doors();

    protected abstract Link[] Links();

    protected abstract void DrawTopLine(Ui ui, Box line);

    protected override void OnStart()
    {
        Host.Ui.Focus = default; // It still names the button that led here.
        version = $"VERSION {Host.Device.ApplicationVersion}";
        var unfinished = new UnfinishedMatches(Host);
        Door[] all =
        [
            .. Doors()
                .Where(static door => door.IsThere)
                .Select(door => unfinished.HasAny(door.Formats) ? door with { Tag = "MATCH WAITING" } : door),
        ];
        doors = [.. all.Where(static door => !door.IsSmall)];
        smallDoors = [.. all.Where(static door => door.IsSmall)];
        lastFocus = firstFocus = doors.Concat(smallDoors).MaxBy(door => unfinished.UrgencyOf(door.Formats))!.Name;
        links = [.. Links().Where(static link => link.IsThere)];
    }

    protected override void Draw(Ui ui)
    {
        // The focus comes back to where it was, or to the first card if that control is gone.
        if (ui.Focus.IsNone)
        {
            ui.Focus = lastFocus;
            lastFocus = firstFocus;
        }
        else
            lastFocus = ui.Focus;

        // In a taller window, the additional room goes to the picture in the middle.
        var page = new Box(Space.Margin, ui.Window.Top + Space.Wide, Space.Across, ui.Window.Height - Space.Wide - Space.Tight);
        DrawGround(ui, ui.Window.AtBottom(CardsHeight));
        DrawTopLine(ui, page.CutTop(Space.Large));
        ui.Write(version, page.CutBottom(40, Space.Tight), Face.Label, Tone.Muted);
        DrawCards(ui, page.CutBottom(CardsHeight, Space.Wide + Space.Near));
        DrawLinks(ui, page.CutBottom(LinkHeight).Moved(CardsLean));
        using (Enter(order: 2, from: -120))
            DrawName(ui, page.CenteredDown(WordmarkHeight).AtLeft(Wordmark.WidthFor(WordmarkHeight)).Moved(CardsLean + Space.Wide));
    }

    protected virtual void DrawName(Ui ui, Box box) => ui.Show(new Wordmark(), box);

    protected virtual void DrawGround(Ui ui, Box underCards) => ui.Show(new Veil(0, 0.85f), underCards);

    protected void Visit<TPage>()
        where TPage : Screen => SwitchTo(Require<TPage>());

    void DrawCards(Ui ui, Box cards)
    {
        float lean = 0;
        if (smallDoors.Length > 0)
        {
            DrawRow(ui, smallDoors, cards.CutBottom(SmallHeight, Space.Tight), leadShare: 1);
            lean = (SmallHeight + Space.Tight) * Space.Lean;
        }
        cards.CutLeft(lean, gap: 0); // The edges of both rows are on one leaning line, so the upper begins further right.
        DrawRow(ui, doors, cards, LeadShare);
    }

    /// <param name="leadShare">The width of the first card, in widths of the others.</param>
    void DrawRow(Ui ui, Door[] row, Box box, float leadShare)
    {
        float lean = box.Height * Space.Lean;
        float step = (box.Width - lean + Space.Tight) / (row.Length - 1 + leadShare);
        for (int i = 0; i < row.Length; i++)
        {
            var door = row[i];
            var card = box.CutLeft((i == 0 ? step * leadShare : step) + lean - Space.Tight, Space.Tight - lean);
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
                    hasLock: door.HasLock,
                    tag: door.Tag
                )
            )
                door.Open();
        }
    }

    void DrawLinks(Ui ui, Box row)
    {
        using var enter = Enter(order: 4);
        foreach (var link in links)
            if (ui.Button(link.Title, row.CutLeft(Face.Action.Measure(link.Title) + 96, gap: 0), Weight.Quiet, link.Icon))
                link.Open();
    }
}
