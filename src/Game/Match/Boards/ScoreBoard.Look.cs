/*
 * Draws the scorecard each frame from the texts and rows that Initialize has prepared, and reads
 * the bowling and the tabs straight from the match's score. OnShow lays out the page, with the
 * batting of the chosen team on the left and the bowling of its opponents on the right. Choosing
 * another tab refills the card in place, and the button or the back action ends in OnOK.
 */
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Boards;

// Both sides of an innings: who batted, and who bowled to them.
public sealed partial class ScoreBoard
{
    const float BattingWidth = 1180,
        BowlingLeft = 1264,
        BowlingWidth = Ui.Width - Space.Margin - BowlingLeft;
    const float HeadHeight = 84,
        Headings = Space.Content + HeadHeight + 4,
        FirstRow = Headings + 36,
        RowStep = 48;

    MatchManager? match;
    /// <summary>
    /// Empty means that the tabs must be built anew, which Reset brings about. The labels are
    /// therefore not refreshed while the same card stays up.
    /// </summary>
    string[] tabs = [];
    string[] tabTeams = [];

    protected override void OnStart() => match = Host.Scenes.Find<MatchManager>();

    protected override void OnShow(Ui ui)
    {
        if (!IsShown || match == null)
            return;
        float age = ui.BeginPanel("scorecard");
        var score = match.GetScoreController().GetScore();
        var team = TeamBadge.Of(Host, Flag);
        var others = score.GetOpponentTeamOf(teamId);
        ui.Ground(team.Dusk);
        ui.Header("SCORECARD", Innings, team.First, 900);
        ShowTabs(ui, score, team);
        ShowBatting(ui, team, age);
        ShowBowling(ui, TeamBadge.Of(Host, others.flag).Beside(team), score.GetTeam(others.id), age);
        countdown.Show(ui);
        // The single | asks for both inputs even when the button was pressed; || would skip
        // ui.Back() in that frame.
        bool closes = ui.NextButton("CONTINUE") | ui.Back();
        ui.EndPanel();
        // Closing waits until the panel has ended, because OnOK runs a callback that may open
        // something else.
        if (closes)
            OnOK();
    }

    /// <summary>A tab for each side that has batted.</summary>
    void ShowTabs(Ui ui, Score score, TeamBadge team)
    {
        if (tabs.Length == 0)
        {
            // The team on the card is kept even before it has faced a ball, so that its own tab
            // can be found below.
            var batted = score
                .GetTeams()
                .Values.Where(side => side.totalBallsFaced > 0 || side.team.id == teamId)
                .OrderBy(side => match!.InningsOf(side.team.id))
                .ToList();
            tabTeams = [.. batted.Select(static side => side.team.id)];
            tabs = [.. batted.Select(static side => $"{side.team.country} {side.totalRunsSecured}-{side.totalWicketsLost}")];
        }
        int now = Array.IndexOf(tabTeams, teamId);
        if (tabs.Length < 2)
            return;
        int chosen = ui.Tabs(tabs, now, 960, 48, 896, team.First);
        if (!(chosen != now))
            return;
        // Initialize appends rows, so the old ones must go first. Reset leaves tabTeams alone,
        // which the next line still needs, and neither call touches the callback or the countdown,
        // so changing sides wins no extra time in a duel.
        Reset();
        Initialize(score.GetTeam(tabTeams[chosen]), match!.InningsOf(tabTeams[chosen]));
    }

    void ShowBatting(Ui ui, TeamBadge team, float age)
    {
        ui.Show(TeamHead.Of(team, Country, Score), Space.Margin, Space.Content, BattingWidth, HeadHeight);
        ui.Show(new BattingHeadings(), Space.Margin, Headings, BattingWidth, FirstRow - Headings);
        float y = FirstRow;
        for (int i = 0; i < scoreBoardItems.Count; i++, y += RowStep)
        {
            var (away, seen) = Ease.Enter(age, i, -80);
            ui.Show(new BattingRow(scoreBoardItems[i], team.First), Space.Margin + away, y, BattingWidth, RowStep - 4, seen);
        }
        // After the loop y is one step below the last batsman, so both sums follow however many
        // rows there are.
        ui.Show(new SumRow("EXTRAS", Extras, false), Space.Margin, y, BattingWidth, RowStep - 4);
        ui.Show(new SumRow("TOTAL", Total, true), Space.Margin, y + RowStep, BattingWidth, RowStep - 4);
    }

    static void ShowBowling(Ui ui, TeamBadge team, Score.Team side, float age)
    {
        ui.Show(new TeamHead(team, "BOWLING"), BowlingLeft, Space.Content, BowlingWidth, HeadHeight);
        ui.Show(new BowlingHeadings(), BowlingLeft, Headings, BowlingWidth, FirstRow - Headings);
        float y = FirstRow;
        // Counts only the bowlers shown, so those passed over leave no gap in the order of entry.
        int order = 0;
        foreach (var bowler in side.bowlersInfo.Values)
        {
            // Zero in all three means he has not bowled. A bowler with a run against him but no
            // ball counted yet is still listed.
            if (bowler.overs + bowler.balls + bowler.runs == 0)
                continue;
            var (away, seen) = Ease.Enter(age, order++, 80);
            ui.Show(
                new BowlingRow(bowler.name, bowler.overs, bowler.balls, bowler.maidens, bowler.runs, bowler.wickets, bowler.isBowling),
                BowlingLeft + away,
                y,
                BowlingWidth,
                RowStep - 4,
                seen
            );
            y += RowStep;
        }
    }
}
