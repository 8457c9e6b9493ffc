/*
 * Copies a team's card into texts and rows once, so that Draw only has to lay them out each time.
 * Callers use Reset, then Initialize, then Show. Initialize fills the batting side and calls
 * ReadMatch for the bowlers, the facts, the chase and the tabs. A click on another tab goes
 * through Reset and Initialize again with that side. The button, going back or a timer ends in
 * OnOK, which closes the page and calls back whoever opened it.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>The scorecard of an innings, shown after every over and innings.</summary>
sealed class ScoreBoard : ConfirmScreen
{
    public delegate void SCOREBOARD_DISPLAY_COMPLETE_CALLBACK();

    const float BowlingWidth = 592;
    const float TabsWidth = 896;
    const float HeadHeight = 84;
    const float HeadingsHeight = 36;
    const float RowHeight = 44;
    const float RowGap = 4;
    const float FactsWidth = 672;

    readonly List<ScoreBoardItem> scoreBoardItems = [];
    SCOREBOARD_DISPLAY_COMPLETE_CALLBACK? scoreDisplayCallback;

    // Those that have batted, with a tab for each.
    Score.Team[] sides = [];
    /// <summary>
    /// Runs parallel to sides: the index of a tab is the index of its team.
    /// </summary>
    string[] tabs = [];
    int shownTab;
    BowlingRow[] bowlers = [];
    string bowlingFlag = "";
    InningsFactsLook facts;
    Postcard picture = null!;
    string extrasInWords = "";
    string chase = "";

    public string Innings { get; private set; } = "";
    public string Country { get; private set; } = "";
    public string Flag { get; private set; } = "";

    /// <summary>Such as "154-6 (20.0)".</summary>
    public string Score { get; private set; } = "";

    public string Total { get; private set; } = "";
    public string Extras { get; private set; } = "";

    public IReadOnlyList<ScoreBoardItem> Items => scoreBoardItems;

    MatchManager Match => Require<MatchManager>();

    /// <summary>
    /// Follows the heights that DrawBowling cuts off its column, so the picture's face stays below
    /// the table however many bowlers there are. A change of layout there has to be made here too.
    /// </summary>
    float FootOfBowling => Layout.Content.Top + HeadHeight + HeadingsHeight + bowlers.Length * (RowHeight + RowGap);

    /// <summary>Whether the player asked for it. Then it stays open until he closes it.</summary>
    public bool IsAskedFor { get; set; }

    // After a resume it stays open too, until the player is ready.
    protected override bool ClosesItself => !IsAskedFor && Match.Engine.InPlay.WasBowled;

    protected override float ReadingSeconds => 8;

    /// <summary>
    /// Needed before each Initialize, which appends its rows: without it the batsmen of the last
    /// side would stay above the new ones.
    /// </summary>
    public void Reset()
    {
        scoreBoardItems.Clear();
        Innings = Country = Flag = "";
        SetTotal(0, 0, 0);
    }

    /// <param name="innings">1 or 2.</param>
    public void Initialize(Score.Team team, int innings)
    {
        var cards = team.batsmenScore.Values;
        var extras = team.extras;
        // The four kinds are added up here, and the sum is used for both texts and for the total
        // below.
        int given = extras.byes + extras.legByes + extras.wide + extras.noBall;
        scoreBoardItems.AddRange(cards.Select(ScoreBoardItem.Of));
        Extras = $"{given} ([B]{extras.byes}, [LB]{extras.legByes}, [W]{extras.wide}, [NB]{extras.noBall})";
        extrasInWords = InWords(given, ("b", extras.byes), ("lb", extras.legByes), ("w", extras.wide), ("nb", extras.noBall));
        // The total is built from the rows on show plus the extras, so the card adds up: batsmen
        // with 140 and extras of 14 give 154.
        int runs = cards.Sum(card => card.runs) + given;
        SetTotal(runs, cards.Count(card => card.isOut), cards.Sum(card => card.balls));
        Country = team.team.country;
        Flag = team.team.flag;
        Innings = $"{Utility.NumberToName(innings)} Innings";
        ReadMatch(team, innings);
    }

    /// <summary>
    /// The callback is replaced on each call, also by null when none is given, so an old one can't
    /// fire for a new showing.
    /// </summary>
    public void Show(bool enable, SCOREBOARD_DISPLAY_COMPLETE_CALLBACK? callback = null)
    {
        scoreDisplayCallback = callback;
        SetOpen(enable);
    }

    public override void OnOK()
    {
        // The button, the countdown and going back can all lead here. Once the page is closed a
        // further call does nothing, so the callback isn't run twice for one showing.
        if (!IsOpen)
            return;
        Close();
        scoreDisplayCallback?.Invoke();
    }

    public override void GoBack() => OnOK();

    protected override void Draw(Ui ui)
    {
        var team = TeamBadge.Of(Host, Flag);
        var content = Layout.Content;
        ui.Fill(new BattingPairLook(picture, FootOfBowling / Ui.Height));
        ui.Header("SCORECARD", Innings, team.First, Layout.Title.Width - TabsWidth);
        // CutRight takes the bowlers' column off content itself, so DrawBatting gets only what
        // remains. The two calls can't change places.
        DrawBowling(ui, TeamBadge.Of(Host, bowlingFlag).Beside(team), content.CutRight(BowlingWidth, Space.Gap));
        DrawBatting(ui, team, content);
        DrawTabs(ui, team);
        var foot = Layout.Foot;
        // The result isn't used: the cut only reserves the button's room. The facts then take the
        // left end, and the chase fills the rest.
        foot.CutRight(Layout.Next.Width, Space.Wide);
        ui.Show(facts, foot.CutLeft(FactsWidth, gap: 4));
        if (chase != "")
            ui.Show(new ChaseLook(chase), foot);
        DrawConfirm(ui, "CONTINUE", Icon.Next);
    }

    /// <summary>Such as "3  (b 1, w 2)", with only those kinds that were given.</summary>
    static string InWords(int total, params (string Sign, int Runs)[] kinds)
    {
        // Kinds with 0 are left out. A total of 0 would leave empty brackets, so it is written as
        // a bare "0" below.
        string given = string.Join(", ", kinds.Where(static kind => kind.Runs > 0).Select(static kind => $"{kind.Sign} {kind.Runs}"));
        return total == 0 ? "0" : $"{total}  ({given})";
    }

    /// <summary>What the side that bats second needs, once the first innings is over.</summary>
    string ChaseInWords(Score score)
    {
        // There are two moments with something to chase: the break after the first innings and the
        // running second innings. At other times, and in a live match, the text is empty and Draw
        // leaves the plate out.
        bool isBetweenInnings = score.Innings == 1 && score.IsInningsOver;
        bool isChase = score.Innings == 2 && !score.IsInningsOver;
        if (Match.Mode.IsLive || !(isBetweenInnings || isChase))
            return "";
        // In the break the side that has just bowled bats next, and it must pass the score: after
        // 150 it needs 151 in all the balls of an innings. During the chase the scorecard's own
        // remainders are used.
        var (side, runs, balls) = isBetweenInnings
            ? (score.GetBowlingTeam(), score.RunsTaken + 1, score.TotalBalls)
            : (score.GetBattingTeam(), score.RunsNeeded, score.BallsRemaining);
        return $"{side.country} need {runs} {(runs == 1 ? "run" : "runs")} in {balls} {(balls == 1 ? "ball" : "balls")}";
    }

    void SetTotal(int runs, int wickets, int balls)
    {
        // The type is reached through its namespace because the plain name Score means this
        // class's text property here. 125 balls at six to an over become 20 and 5, shown as
        // "20.5".
        var (overs, ballsOfOver) = Math.DivRem(balls, Scorecard.Score.BALLS_PER_OVER);
        Total = $"{runs} - {wickets} in {overs}.{ballsOfOver} Overs";
        Score = $"{runs}-{wickets} ({overs}.{ballsOfOver})";
    }

    void ReadMatch(Score.Team team, int innings)
    {
        var score = Match.Engine.Dismissals.SeenCard;
        // The bowlers of this innings stand on the card of the other team.
        var bowling = score.GetTeam(score.GetOpponentTeamOf(team.team.id).id);
        bowlingFlag = bowling.team.flag;
        // Drops those who haven't bowled. Runs count as well as balls, so a bowler charged with
        // runs before any ball is counted still gets a row.
        var cards = bowling.bowlersInfo.Values.Where(static card => card.overs + card.balls + card.runs > 0);
        bowlers = [.. cards.Select(BowlingRow.Of)];
        // A target belongs only to the second side, and only once the second innings is on.
        // Otherwise null makes the facts show the top score.
        facts = InningsFactsLook.Of(team, innings == 2 && score.Innings == 2 ? score.TargetInForce : null);
        chase = ChaseInWords(score);
        picture = TeamPicture.Of(Host, team.team);
        // The team on show is let in even before it has faced a ball, so that its own tab can be
        // found below. The order is that of the innings.
        sides = [.. score.GetTeams().Values.Where(side => side.totalBallsFaced > 0 || side.team.id == team.team.id).OrderBy(InningsOf)];
        tabs = [.. sides.Select(static side => $"{side.team.country} {side.totalRunsSecured}-{side.totalWicketsLost}")];
        shownTab = Array.FindIndex(sides, side => side.team.id == team.team.id);
    }

    int InningsOf(Score.Team side) => Match.InningsOf(side.team.id);

    /// <summary>A tab for each side that has batted.</summary>
    void DrawTabs(Ui ui, TeamBadge team)
    {
        // With one side there is nothing to switch to.
        if (tabs.Length < 2)
            return;
        int chosen = ui.Tabs(tabs, shownTab, Layout.Title.AtRight(TabsWidth).CenteredDown(Space.Control), team.First);
        if (chosen == shownTab)
            return;
        Reset();
        // Both arguments are worked out before the call, which matters because Initialize replaces
        // sides. It also sets shownTab to the chosen team, so the next drawing doesn't switch
        // again.
        Initialize(sides[chosen], InningsOf(sides[chosen]));
        EnterAgain();
    }

    void DrawBatting(Ui ui, TeamBadge team, Box column)
    {
        // Each CutTop takes a strip off the column and leaves the rest, so the order of these
        // calls is the order down the page.
        ui.Show(TeamHeadLook.Of(team, Country, Score), column.CutTop(HeadHeight, RowGap));
        ui.Show(new BattingRow.Headings(), column.CutTop(HeadingsHeight, gap: 0));
        for (int i = 0; i < scoreBoardItems.Count; i++)
            using (Enter(i))
                ui.Show(new BattingRow(scoreBoardItems[i], team.First), column.CutTop(RowHeight, RowGap));
        ui.Show(new BattingRow.Sum("EXTRAS", extrasInWords, IsStrong: false), column.CutTop(RowHeight, RowGap));
        ui.Show(new BattingRow.Sum("TOTAL", Total, IsStrong: true), column.CutTop(RowHeight, RowGap));
    }

    void DrawBowling(Ui ui, TeamBadge team, Box column)
    {
        ui.Show(new TeamHeadLook(team, "BOWLING"), column.CutTop(HeadHeight, RowGap));
        ui.Show(new BowlingRow.Headings(), column.CutTop(HeadingsHeight, gap: 0));
        // The rows add up to the height that FootOfBowling reckons with: 44 plus a gap of 4 for
        // each bowler.
        for (int i = 0; i < bowlers.Length; i++)
            using (Enter(i, from: Space.Margin))
                ui.Show(bowlers[i], column.CutTop(RowHeight, RowGap));
    }
}
