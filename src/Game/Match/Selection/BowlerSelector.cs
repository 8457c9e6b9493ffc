/*
 * Keeps the bowlers who are considered for the next over and hands the chosen one to a callback.
 * InitializeBowlerSelectionScreen stores the callback and the quota, builds the items from the
 * score cards and, unless it is only for display, lets the computer choose. Show starts the
 * countdown, ItemSelected may move the choice, and OnOK, pressed or reached when time is up, hides
 * the page and reports. Items are only appended, so Reset has to come before each new
 * initialization.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.AutoPlay;
using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Selection;

/// <summary>
/// Chooses the bowler of the next over. The computer always makes a choice; the player may change it when his side bowls. The pause
/// uses the same screen as a list.
/// </summary>
public sealed partial class BowlerSelector : Component
{
    /// <summary>Takes the chosen bowler.</summary>
    public delegate void BOWLER_SELECTOR_CALLBACK(XMLGamePlayers.Player bowler);

    readonly List<BowlerSelectorItem> items = [];
    readonly Countdown countdown = new();
    BowlerSelectorItem? bowlerItem;
    BOWLER_SELECTOR_CALLBACK? bowlerSelectorCallback;
    int quota;

    public bool IsShown { get; private set; }
    public string Country { get; private set; } = "";
    public string Flag { get; private set; } = "";

    /// <summary>Overs bowled and overs to bowl.</summary>
    public string TotalOvers { get; private set; } = "";

    public IReadOnlyList<BowlerSelectorItem> Items => items;

    public void Reset()
    {
        items.Clear();
        bowlerItem = null;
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
        (bowlerSelectorCallback, quota) = (callback, maxOversPerBowler);
        (Country, Flag) = (team.team.country, team.team.flag);
        foreach (var player in BowlingChoice.Candidates(team.team.players))
        {
            var card = team.bowlersInfo[player.id];
            // With a quota of 4, a bowler who has 4 overs is disabled. The last bowler is grayed
            // out only if his card isn't marked as bowling.
            var item = new BowlerSelectorItem(player, card)
            {
                IsToggled = card.isBowling,
                IsDisabled = card.overs >= quota,
                IsGrayedOut = player.id == lastBowlerId && !card.isBowling,
            };
            // Worked out from the two flags above, so it has to be set after them.
            item.IsSelectable = enableSelection && !item.IsDisabled && !item.IsGrayedOut;
            if (item.IsToggled)
                bowlerItem = item;
            items.Add(item);
        }
        // A display keeps the bowler whose card is marked as bowling; otherwise the computer's
        // pick replaces him.
        TotalOvers = DescribeOvers(team);
        if (!displayOnly)
            ChooseByComputer(team, lastBowlerId);
    }

    public void Show(bool enable)
    {
        IsShown = enable;
        countdown.Start(this, enable);
    }

    /// <summary>The player touches a row: the choice moves there.</summary>
    public void ItemSelected(BowlerSelectorItem item)
    {
        // A press on a blocked row does nothing as long as some other row is selectable.
        if (item.IsSelectable)
            Choose(item);
        else if (!items.Exists(static one => one.IsSelectable))
            OnOK(); // the other side's choice is only shown: any press goes on
    }

    public BowlerSelectorItem? GetItem(int playerId) => items.Find(item => item.Profile.id == playerId);

    /// <summary>The choice is confirmed.</summary>
    public void OnOK()
    {
        if (!IsShown)
            return;
        // Hidden first, so the callback may show the page again and a second call does nothing.
        // The fallback to the first item needs a list that isn't empty.
        Show(false);
        bowlerSelectorCallback?.Invoke((bowlerItem ?? items[0]).Profile);
    }

    protected override void OnFrame()
    {
        if (countdown.IsOver(Time))
            OnOK();
    }

    void ChooseByComputer(Score.Team team, int lastBowlerId)
    {
        // Only completed overs are taken off: with 20 overs in all and six balls to the over, 50
        // balls count as 8, so 12 are left, the one in progress included.
        int oversLeft = Host.Scenes.Find<ScoreController>()!.TotalOvers - team.totalBallsBowled / Score.BALLS_PER_OVER;
        // These are the cards of the items, so GetItem finds the bowler as long as Next returns
        // one of them.
        var cards = items.ConvertAll(item => team.bowlersInfo[item.Profile.id]);
        Choose(GetItem(BowlingChoice.Next(cards, lastBowlerId, quota, oversLeft).id)!);
    }

    void Choose(BowlerSelectorItem item)
    {
        // The old mark is cleared before the new one is set, so choosing the same item again
        // leaves it toggled.
        if (bowlerItem != null)
            bowlerItem.IsToggled = false;
        bowlerItem = item;
        item.IsToggled = true;
    }

    string DescribeOvers(Score.Team team)
    {
        var match = Host.Scenes.Find<MatchManager>()!;
        int balls = team.totalBallsBowled,
            total = match.GetScoreController().TotalOvers;
        // The part after the point counts balls and isn't a decimal: with six balls to the over,
        // 50 balls give 8.2.
        string bowled = $"{balls / Score.BALLS_PER_OVER}.{balls % Score.BALLS_PER_OVER}";
        // With a new target the revised overs come first, cut to a whole number, and the full
        // total follows: 8.2/15.0 (20) instead of 8.2/20.
        return match.DlsNewTarget > 0 ? $"{bowled}/{(int)match.DlsNewTotOvers}.0 ({total})" : $"{bowled}/{total}";
    }
}
