using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>A list of challenges, with the one that the player points at in full beside it. Only the open one can be started.</summary>
abstract class ChallengesScrollController : MenuPage
{
    const float CellSize = 150;
    const float CardWidth = 820;

    readonly ScrollList list = new("challenges") { Size = CellSize, Gap = Space.Tight };
    ChallengesCellData[] rows = [];
    ChallengesCellData? open;
    ChallengesCellData? previewed;
    string progress = "";
    string waitsFor = "";
    string play = "";
    string price = "";
    bool isAtTop;

    public IReadOnlyList<ChallengesCellData> Rows => rows;

    protected override string Note => progress;

    /// <summary>The player starts a challenge of the list.</summary>
    public abstract void CellViewSelected(int challengeId);

    /// <param name="order">How a challenge compares to the open one: below 0 if it comes before it, and above 0 if it comes after
    /// it.</param>
    protected static ChallengeState StateOf(int order) =>
        order switch
        {
            < 0 => ChallengeState.Completed,
            0 => ChallengeState.Open,
            _ => ChallengeState.Locked,
        };

    protected void InitData(IEnumerable<ChallengesCellData> challenges)
    {
        rows = [.. challenges];
        open = Array.Find(rows, static row => row.State == ChallengeState.Open);
        previewed = open ?? rows.LastOrDefault();
        progress = $"{rows.Count(static row => row.State == ChallengeState.Completed)} of {rows.Length} completed";
        waitsFor = $"Complete challenge {open?.ChallengeId} first";
        play = $"PLAY # {open?.ChallengeId}";
        price =
            open != null && PaidChallenge.IsPaid(Host.Preferences, open.Challenge)
                ? "You have begun this one: to go on costs nothing"
                : "A start takes one bar of energy";
        list.Count = rows.Length;
        list.Jump(0);
        isAtTop = true;
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        if (previewed == null)
        {
            ui.Write("There are no challenges to play.", content, Face.Head, Tone.Muted, Align.Center);
            return;
        }
        var card = content.CutRight(CardWidth, Space.Wide);
        DrawRows(ui, content);
        using (Enter(2, from: Space.Margin))
            ui.Show(new ChallengeCard(previewed), card);
        if (open == null)
            return;
        ui.Write(price, Layout.BetweenBackAndNext, Face.Row, Tone.Muted, Align.Right);
        if (ui.Button(play, Layout.Next, Weight.Primary, Icon.Energy, name: "PLAY"))
            CellViewSelected(open.ChallengeId);

        // PLAY always starts the open one, so the card must show that one meanwhile.
        if (ui.Focus == "PLAY")
            previewed = open;
    }

    void DrawRows(Ui ui, Box box)
    {
        ChallengesCellData? pressed = null;
        foreach (var row in list.Rows(ui, box))
        {
            var data = rows[row.Index];
            if (row.State is ControlState.Focused or ControlState.Down)
                previewed = data;
            if (row.WasClicked)
                pressed = data;
            ui.Show(new ChallengesCellView(data, data == previewed, row.State), row);
        }

        // Only now does the list know how much of it is seen.
        if (isAtTop)
            list.GlideTo(Math.Max(Array.IndexOf(rows, previewed) - 1, 0));
        isAtTop = false;
        if (pressed is { State: ChallengeState.Open })
            CellViewSelected(pressed.ChallengeId);
        else if (pressed != null)
            ui.Notice(pressed.State == ChallengeState.Locked ? waitsFor : "You have completed this one");
    }
}
