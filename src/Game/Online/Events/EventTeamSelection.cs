/*
 * Lets the player choose a side and a number of overs for one live event's match, and starts it.
 * OpenFor builds the cards, facts and overs from the terms before it opens the page, so drawing
 * relies on it having run: terms is null until then. DrawContent then updates side and oversIndex
 * from the player's input, and OnPlayButtonClicked turns these two into the match's setup and
 * changes the scene.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Online.Events;

/// <summary>The last step to a live event's match: the side, and how many overs.</summary>
sealed class EventTeamSelection : MenuPage
{
    EventTerms terms = null!;
    SideLook[] sides = [];
    string[] facts = [];
    string[] overs = [];
    string title = "";
    int side;
    int oversIndex;

    protected override string Title => title;
    protected override string Note => "Choose your side";

    /// <summary>
    /// The stepper's labels are made from OversChoices in the same order, so one index serves both.
    /// </summary>
    int Overs => terms.OversChoices[oversIndex];

    public void OpenFor(EventTerms offered)
    {
        var match = offered.Match;
        terms = offered;
        title = $"MATCH {match.MatchNum}";
        side = 0;
        // Side 0 has to stay team A: OnPlayButtonClicked passes side == 0 on as takesSideA.
        sides =
        [
            LookOf(match.TeamA, match.TeamA.Badge, CarouselSide.Left),
            LookOf(match.TeamB, match.TeamB.Badge.Beside(match.TeamA.Badge), CarouselSide.Right),
        ];
        overs = [.. terms.OversChoices.Select(static count => $"{count}")];
        // The choices ascend and are never empty, so the page starts with the longest. A 20-over
        // match offers 5, 10 and 20 and starts at 20; a 3-over match offers just 3.
        oversIndex = overs.Length - 1;
        // Difficulty counts from one and the names from zero, so difficulty 1 takes the first
        // name.
        facts =
        [
            $"VENUE: {GameData.intl_stadiumsdata[match.StadiumId].ToUpperInvariant()}",
            $"TIME: {GameData.MATCHTIME_NAMES[match.WeatherId]}",
            $"DIFFICULTY: {GameData.DIFFICULTY_NAMES[match.Difficulty - 1]}",
        ];
        Open();
    }

    public override void GoBack() => SwitchTo(Require<EventMatchScrollController>());

    protected override void DrawContent(Ui ui, Box content)
    {
        var line = content.CutBottom(Space.Control);
        for (int i = 0; i < facts.Length; i++)
            ui.Show(new FactLook(facts[i]), line.Column(i, facts.Length, gap: 0));
        for (int i = 0; i < sides.Length; i++)
        {
            using var enter = Enter(order: 1, from: i == 0 ? -120 : 120);
            // The card's gap is reduced by the lean in proportion to the height, while the
            // clickable area keeps the plain column.
            var card = content.Column(i, sides.Length, Space.Tight - content.Height * Space.Lean);
            var state = ui.Control(("side", i), content.Column(i, sides.Length), out bool clicked);
            side = clicked ? i : side;
            ui.Show(sides[i] with { IsChosen = i == side, HasFocus = state == ControlState.Focused }, card);
        }

        var foot = Layout.BetweenBackAndNext;
        oversIndex = ui.Stepper("OVERS", overs, oversIndex, foot.Column(0, 2));
        // Read after the stepper, so the prize follows a change at once. For a 20-over match worth
        // 1000 coins, 10 overs show 350 and 5 overs show 250.
        ui.Show(new PrizeLook(terms.GetCalculatedRewards(Overs)), foot.Column(1, 2));
        if (ui.NextButton("PLAY"))
            OnPlayButtonClicked();
    }

    void OnPlayButtonClicked()
    {
        // The setup and the prize go into the preferences before the scene changes, because this
        // page hands nothing to the next scene directly.
        terms.WriteSetUp(Host, takesSideA: side == 0, Overs);
        Host.Scenes.Load(SceneNames.LoadingSquad);
    }

    SideLook LookOf(EventSide team, TeamBadge badge, CarouselSide place)
    {
        var squad = Require<XMLGamePlayers>().GetTeam(team.Type, team.Id);
        // The first of the three figures is the mean of the other two: batting 80 and bowling 90
        // give 85.
        return new(new(badge, squad.name, (squad.battingRank + squad.bowlingRank) / 2, squad.battingRank, squad.bowlingRank, place));
    }

    /// <summary>
    /// The two flags are set on a copy at each draw, so the looks kept in sides stay neutral.
    /// </summary>
    readonly record struct SideLook(TeamCardLook Card, bool IsChosen = false, bool HasFocus = false) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float middle = width / 2 + TeamCardLook.MiddleShift(Card.Side, height);
            Card.Paint(canvas, width, height);
            canvas.Lift(10);
            canvas.Badge(Card.Team, middle, height * TeamCardLook.SignAt, height * 0.4f);
            canvas.Restore();
            // The shade comes after the card and badge, to dim both, and before the label, which
            // stays bright on the side not chosen.
            if (!IsChosen)
                canvas.Slab(0, 0, width, height, Tone.Night.Fade(0.55f), Card.Side == CarouselSide.Right, Card.Side == CarouselSide.Left);

            canvas.Save();
            // The label is 340 wide, so moving left by half of that centres it on the badge.
            canvas.Translate(middle - 170, Space.Wide);
            canvas.Slab(0, 0, 340, 64, IsChosen ? Tone.Chalk : Tone.Panel);
            string text = IsChosen ? $"YOU PLAY {Card.Team.Id}" : $"PLAY AS {Card.Team.Id}";
            canvas.Write(text, 170, 32, Face.Action, IsChosen ? Tone.Night : Tone.Chalk, Align.Center, 290);
            if (HasFocus)
                canvas.FocusFrame(340, 64);
            canvas.Restore();
        }
    }

    readonly record struct FactLook(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f));
            canvas.Write(Text, width / 2, height / 2, Face.Row, Tone.Chalk, Align.Center, width - Space.Margin);
        }
    }

    readonly record struct PrizeLook(int Coins) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f));
            canvas.Write("FOR A WIN", 56, height / 2, Face.Row, Tone.Muted);
            float wide = canvas.Write($"{Coins}", width - 56, height / 2, Face.Head, Tone.Coin, Align.Right);
            // Write returned the number's width, so the coin keeps 40 units from its left edge
            // however long it is. At width 800, a number 120 wide begins at 624 and the coin is
            // centred at 584.
            canvas.Coin(width - 96 - wide, height / 2, 24);
        }
    }
}
