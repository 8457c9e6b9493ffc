/*
 * Lists the bowlers of a side with their figures and reports one of them through a single
 * callback. Each use needs Reset, then InitializeBowlerSelectionScreen, then Show; ShowFigures
 * makes all three calls itself. Initialization builds the rows, marks the man now bowling, and
 * then lets NextBowler move the mark to its pick, unless only figures are shown. The player can
 * move the mark through ItemSelected before OnOK reports it.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>
/// Chooses the bowler of the next over. The computer always makes a choice, and the player may change it when his side bowls.
/// </summary>
sealed class BowlerSelector() : SelectorScreen<BowlerSelectorItem>("bowlers")
{
    public delegate void BOWLER_SELECTOR_CALLBACK(XMLGamePlayers.Player bowler);

    BowlerSelectorItem? bowlerItem;
    BOWLER_SELECTOR_CALLBACK? bowlerSelectorCallback;
    int quota;
    string footnote = "";

    /// <summary>The overs that were bowled, and those of the innings.</summary>
    public string TotalOvers { get; private set; } = "";

    protected override string Title => "SELECT BOWLER";

    protected override BowlerSelectorItem? Featured => bowlerItem;
    protected override string Footnote => footnote;

    private protected override ChoiceRow.Headings Headings => new("BOWLERS", "BOWLING STYLE", "O|M|R|W|ECON");

    public void Reset()
    {
        Rows.Clear();
        bowlerItem = null;
    }

    /// <summary>Shows a team's bowlers without a choice.</summary>
    public void ShowFigures(string teamId, Action then)
    {
        var engine = Require<MatchManager>().Engine;
        var bowling = engine.Participants.Bowling;
        Reset();
        // The callback drops the bowler it is given, because here closing the screen only has to
        // continue with the caller's action. The last bowler's id counts only for the side that is
        // bowling now; the other side gets 0.
        InitializeBowlerSelectionScreen(
            engine.Dismissals.SeenCard.GetTeam(teamId),
            teamId == bowling.BowlingTeam.id ? engine.Scorer.BowlerId : 0,
            bowling.MaxBowlerOvers,
            enableSelection: false,
            _ => then(),
            displayOnly: true
        );
        Show(true);
    }

    public void InitializeBowlerSelectionScreen(
        Score.Team team,
        int lastBowlerId,
        int maxOversPerBowler,
        bool enableSelection,
        BOWLER_SELECTOR_CALLBACK callback,
        bool displayOnly
    )
    {
        bowlerSelectorCallback = callback;
        quota = maxOversPerBowler;
        IsDisplayOnly = displayOnly;
        WhyNoChoice = displayOnly ? "FIGURES ONLY" : WhoHasChosen(team.team);
        CanChoose = enableSelection && !displayOnly;
        SetTeam(team.team);
        foreach (var player in NextBowler.Candidates(team.team.players))
        {
            var card = team.bowlersInfo[player.id];
            // If a man has both bowled his quota and bowled the last over, the quota is the reason
            // shown.
            var item = new BowlerSelectorItem(player, card)
            {
                IsChosen = card.isBowling,
                WhyNot =
                    NextBowler.HasBowledQuota(card, quota) ? "He has bowled all his overs"
                    : NextBowler.MustRest(card, lastBowlerId) ? "He bowled the last over"
                    : null,
            };
            // Remembered so that Choose can take the mark from him; otherwise two rows would look
            // chosen.
            if (item.IsChosen)
                bowlerItem = item;
            Rows.Add(item);
        }
        TotalOvers = DescribeOvers(team);
        footnote = $"OVERS {TotalOvers}";
        // This must follow the loop, since the computer picks from the finished rows.
        if (!displayOnly)
            ChooseByComputer(team, lastBowlerId);
    }

    public override void ItemSelected(BowlerSelectorItem item)
    {
        if (MayChoose(item))
            Choose(item);
    }

    /// <summary>
    /// The computer's pick is already bowlerItem, so the first press on him can confirm it.
    /// </summary>
    protected override bool CompletesChoice(BowlerSelectorItem item) => item == bowlerItem;

    public override void OnOK()
    {
        if (!IsOpen)
            return;
        Close();
        // With figures only, nobody may be bowling, so the first row stands in. The list must then
        // have at least one row.
        bowlerSelectorCallback?.Invoke((bowlerItem ?? Rows[0]).Profile);
    }

    void ChooseByComputer(Score.Team team, int lastBowlerId)
    {
        // Whole overs only are taken off. With six balls to the over, 27 balls of a 20-over
        // innings count as 4 overs and leave 16.
        int oversLeft = Require<ScoreController>().GetScore().OversInForce - team.totalBallsBowled / Score.BALLS_PER_OVER;
        var cards = Rows.ConvertAll(item => team.bowlersInfo[item.Profile.id]);
        // The cards come from the rows, so the bowler picked from them is found again by his id.
        Choose(GetItem(NextBowler.GetNextBowler(cards, lastBowlerId, quota, oversLeft).id)!);
    }

    void Choose(BowlerSelectorItem item)
    {
        if (bowlerItem != null)
            bowlerItem.IsChosen = false;
        bowlerItem = item;
        item.IsChosen = true;
    }

    string DescribeOvers(Score.Team team)
    {
        var match = Require<MatchManager>();
        int balls = team.totalBallsBowled;
        int total = match.GetScoreController().TotalOvers;
        string bowled = $"{balls / Score.BALLS_PER_OVER}.{balls % Score.BALLS_PER_OVER}";
        // With six balls to the over, 27 balls of 20 overs read "4.3/20". If a new target is set
        // and the overs are cut to 15, they read "4.3/15.0 (20)".
        return match.DlsNewTarget > 0 ? $"{bowled}/{(int)match.DlsNewTotOvers}.0 ({total})" : $"{bowled}/{total}";
    }
}
