/*
 * Draws the first tab of the career page: the match card on top, the objectives at the lower left,
 * and the fixtures or the team at the lower right. The constructor prepares everything from the
 * visit, so a changed visit needs a new instance, which CareerHome makes. Afterwards only the list
 * and its first jump change between drawings.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Home;

/// <summary>The next match, what the stage still asks for, and his tournament or his team.</summary>
sealed class NextMatchTab
{
    const float CardHeight = 324;

    readonly Host host;
    readonly CareerVisit visit;
    readonly MeterLook[] objectives;
    /// <summary>
    /// Null when no match is chosen or the batsman has retired. DrawCard and DrawTeam both go by
    /// it.
    /// </summary>
    readonly MatchCard? card;
    readonly FixtureItem[] fixtures = [];
    readonly ScrollList list = new("fixtures") { Size = 52, Gap = 4 };
    /// <summary>
    /// Keeps the jump to the next fixture to a single time, so that the player's own scrolling
    /// isn't undone at the next drawing.
    /// </summary>
    bool isAtNextFixture;

    public NextMatchTab(Host host, CareerVisit visit)
    {
        this.host = host;
        this.visit = visit;
        objectives = [.. Objective.Of(visit).Select(static goal => goal.Meter)];
        // Leaves the card null and the fixtures empty, so Draw falls back to the message and the
        // team panel.
        if (visit.Match is not { } match || visit.Retirement == Retirement.Over)
            return;
        card = MatchCard.Of(host, match, isFarewell: visit.Retirement == Retirement.Announced);
        fixtures = FixtureItem.Of(host, visit.Stage, match);
        list.Count = fixtures.Length;
    }

    public void Draw(Ui ui, Box box)
    {
        DrawCard(ui, box.CutTop(CardHeight));
        var goals = PlateLook.Show(ui, box.Column(0, 2), "OBJECTIVES");
        for (int i = 0; i < objectives.Length; i++)
            ui.Show(objectives[i], goals.Row(i, objectives.Length, 0));
        // No fixtures also covers a visit without a match, where DrawTeam shows just a dash.
        if (fixtures.Length > 0)
            DrawFixtures(ui, PlateLook.Show(ui, box.Column(1, 2), "FIXTURES"));
        else
            DrawTeam(ui, PlateLook.Show(ui, box.Column(1, 2), "MY TEAM"));
    }

    void DrawCard(Ui ui, Box box)
    {
        // Without a card, retirement decides which of the two messages is shown.
        if (card is { } look)
        {
            ui.Show(look, box);
            return;
        }
        bool isRetired = visit.Retirement == Retirement.Over;
        var words = PlateLook.Show(ui, box, "").CenteredDown(160).Moved(0, -Space.Gap);
        ui.Write(isRetired ? "STUMPS" : "A NEW BEGINNING", words.CutTop(96, 0), Face.Title, Tone.Chalk, Align.Center);
        string text = isRetired
            ? "The last innings has been played. The record stands for ever."
            : "Choose a team, and your next match is on.";
        ui.Write(text, words, Face.Body, Tone.Muted, Align.Center);
    }

    void DrawFixtures(Ui ui, Box box)
    {
        foreach (var row in list.Rows(ui, box))
            ui.Show(fixtures[row.Index] with { IsFocused = row.State == ControlState.Focused }, row);

        // Only a list that has been shown knows how far it can go.
        if (!isAtNextFixture)
            list.Jump(Array.FindIndex(fixtures, static fixture => fixture.IsNext) - 2);
        isAtNextFixture = true;
    }

    void DrawTeam(Ui ui, Box box)
    {
        if (card is not { } match)
        {
            ui.Write("-", box, Face.Title, Tone.Line, Align.Center);
            return;
        }
        // The strip for the button is cut only if the opponent can be changed; otherwise the
        // summary gets the whole box.
        if (visit.CanChangeOpponent && ui.Button("CHANGE OPPONENT", box.CutBottom(60), icon: Icon.Film))
            host.Scenes.Require<MyCareerManager>().ChangeOppoTeam();
        ui.Show(new TeamSummaryLook(match.Mine), box);
    }
}
