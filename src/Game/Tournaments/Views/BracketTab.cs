/*
 * Lays out a knockout bracket and joins its matches with lines. InitData has Arrange place the
 * boxes, pairs them with looks from LookOf and has Link store the lines; Show then draws what was
 * stored, so InitData must run first. Slots, fixtures and boxes share one index, which is the
 * match number less one, and a match must come after those that feed it. A lone final gets a wide
 * box at the bottom, with a finalist on either side.
 */
using System.Collections.Immutable;
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>A bracket, round by round from left to right, with the cup over the final.</summary>
sealed class BracketTab(TournamentViewData viewData) : ITournamentTab
{
    const float RoundGap = 112;
    const float LoneFinalWidth = 760;
    const float LineWidth = 5;

    readonly ImmutableArray<BracketSlot> slots = viewData.Tournament.Knockout.Slots;
    readonly List<(Box Box, SKColor Color)> lines = [];
    (KnockoutMatchLook Look, Box Box)[] matches = [];

    public string Name { get; } =
        viewData.Tournament.Knockout.Slots switch
        {
            { Length: 1 } => "FINAL",
            _ => viewData.Tournament.Tables.Count > 1 ? "KNOCK-OUT" : "PLAYOFFS",
        };

    public void InitData()
    {
        var tournament = viewData.Tournament;
        var boxes = Arrange(Layout.Content);
        matches = [.. tournament.Knockout.Fixtures.Select((fixture, i) => (LookOf(fixture, slots[i]), boxes[i]))];

        // InitData runs at each opening of the tab and Link only adds, so old lines would pile up
        // without this.
        lines.Clear();
        for (int i = 0; i < slots.Length; i++)
            foreach (int feeder in FeedersOf(slots[i]))
                Link(boxes[feeder], boxes[i], isMine: tournament.Knockout.Fixtures[feeder].Winner == tournament.MyTeamName);
    }

    public void Show(Ui ui, Box box)
    {
        float age = ui.Since("bracket");
        foreach (var (line, color) in lines)
            ui.Show(new PlainLook(color), line, Ease.Enter(age, matches.Length).Seen);
        for (int i = 0; i < matches.Length; i++)
        {
            var (away, seen) = Ease.Enter(age, i, -Space.Margin);
            ui.Show(matches[i].Look, matches[i].Box.Moved(away), seen);
        }
        var final = matches[^1].Box;
        var cupBox = final with { Top = box.Top, Height = final.Top - box.Top };
        ui.Show(new CupLook(viewData.Competition, viewData.Manager.FullPrize), cupBox, Ease.Enter(age, matches.Length).Seen);
        if (matches.Length > 1)
            return;

        // If there is only a final, there is room to show both sides large.
        var (distance, sidesSeen) = Ease.Enter(age, 0, 300);
        ui.Show(new FinalistLook(matches[0].Look.TeamA.Badge), box.AtLeft(final.Left - box.Left).Moved(-distance), sidesSeen);
        ui.Show(new FinalistLook(matches[0].Look.TeamB.Badge), box.AtRight(box.Right - final.Right).Moved(distance), sidesSeen);
    }

    /// <summary>
    /// Only winners count as feeders: a side filled by a loser gets no line and has no say in where
    /// its match stands. Match numbers start at 1, so the winner of match 3 gives index 2.
    /// </summary>
    static IEnumerable<int> FeedersOf(BracketSlot slot) =>
        new[] { slot.A, slot.B }.OfType<BracketEntry.WinnerOf>().Select(entry => entry.MatchNum - 1);

    // The first round shares the height. Every later match stands in the middle between those whose winners play in it.
    Box[] Arrange(Box area)
    {
        int rounds = slots[^1].Round;
        int openers = slots.Count(slot => slot.Round == 1);
        // The name plus both sides: 44 + 132 = 176 with more than two opening matches, otherwise
        // 44 + 188 = 232.
        float height = KnockoutMatchLook.Caption + (openers > 2 ? 132 : 188);
        if (rounds == 1)
            return [area.AtBottom(height).CenteredAcross(LoneFinalWidth)];

        var boxes = new Box[slots.Length];
        for (int i = 0; i < slots.Length; i++)
        {
            // Reads boxes filled earlier in this loop, so feeders need lower indexes. With four
            // openers, match 5 fed by matches 1 and 2 stands midway between boxes[0] and boxes[1].
            // A later match needs at least one feeder, because Average throws on an empty
            // sequence.
            float middle = i < openers ? area.Row(i, openers).MidY : FeedersOf(slots[i]).Average(feeder => boxes[feeder].MidY);
            boxes[i] = area.Column(slots[i].Round - 1, rounds, RoundGap) with { Top = middle - height / 2, Height = height };
        }

        // The final stands lower, to leave room for the cup.
        boxes[^1] = boxes[^1].Moved(0, area.Height * 0.13f);
        return boxes;
    }

    void Link(Box from, Box to, bool isMine)
    {
        // A box includes the name above the sides, so the middle of the two sides lies half a
        // Caption, 22, below MidY. Half the line's width comes off to get its top edge: MidY +
        // 19.5.
        float start = from.MidY + KnockoutMatchLook.Caption / 2 - LineWidth / 2;
        float end = to.MidY + KnockoutMatchLook.Caption / 2 - LineWidth / 2;
        float bend = to.Left - RoundGap / 2;
        // Out of the feeder, up or down at the bend, and into the next match. The upright is one
        // LineWidth longer than the distance, which fills the corner; at equal heights it is a 5
        // by 5 square.
        Box[] stretches =
        [
            new(from.Right + Space.Near, start, bend - from.Right - Space.Near, LineWidth),
            new(bend, MathF.Min(start, end), LineWidth, MathF.Abs(end - start) + LineWidth),
            new(bend, end, to.Left - Space.Near - bend, LineWidth),
        ];

        // The player's line is drawn last, because lines can overlap.
        lines.InsertRange(isMine ? lines.Count : 0, stretches.Select(stretch => (stretch, isMine ? Tone.Ball : Tone.Line)));
    }

    KnockoutMatchLook LookOf(PlayOffsFixture fixture, BracketSlot slot) =>
        new(
            slot.Name.ToUpperInvariant(),
            SideOf(fixture.teamA, slot.A),
            SideOf(fixture.teamB, slot.B),
            fixture.Winner,
            IsNext: fixture.matchNum == viewData.Tournament.CurrentMatch?.matchNum
        );

    Entrant SideOf(string team, BracketEntry entry) =>
        (team, entry) switch
        {
            (PlayOffsFixture.TBD, BracketEntry.WinnerOf from) => new(team, $"Winner of {slots[from.MatchNum - 1].Name}", default, false),
            (PlayOffsFixture.TBD, BracketEntry.LoserOf from) => new(team, $"Loser of {slots[from.MatchNum - 1].Name}", default, false),
            _ => viewData.EntrantOf(team),
        };

    readonly record struct FinalistLook(TeamBadge Team) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Box(0, 0, width, height, Brush.Glow(width / 2, height * 0.36f, width / 2, Team.First.Lighter(0.2f).Fade(0.7f)));
            canvas.Lift(12);
            canvas.Badge(Team, width / 2, height * 0.36f, 300);
            canvas.Restore();
        }
    }
}
