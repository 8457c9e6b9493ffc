using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>Notices each fifty of a batsman once, and keeps it until it is celebrated.</summary>
sealed class Milestones
{
    public const int HALF_CENTURY = 50;

    // By batsman: how many runs he had when his latest milestone was noticed.
    readonly Dictionary<int, int> centuryRunsIds = [];

    // The batsmen whose milestone is still to be celebrated.
    readonly List<int> centuryNotificationIds = [];

    public void Clear()
    {
        centuryRunsIds.Clear();
        centuryNotificationIds.Clear();
    }

    /// <summary>A milestone that is taken back and reached again is noticed once.</summary>
    public void Notice(BatsmanScore card)
    {
        if (centuryRunsIds.GetValueOrDefault(card.id) / HALF_CENTURY >= card.runs / HALF_CENTURY)
            return;
        centuryRunsIds[card.id] = card.runs;
        centuryNotificationIds.Add(card.id);
    }

    /// <summary>For fifties that nobody has seen, as in overs that were skipped: they aren't celebrated.</summary>
    public void PassOver(BatsmanScore card) => centuryRunsIds[card.id] = card.runs;

    /// <summary>True once for each milestone that still stands.</summary>
    public bool Take(BatsmanScore card)
    {
        if (!centuryNotificationIds.Remove(card.id) || card.isOut)
            return false;
        if (card.runs / HALF_CENTURY == centuryRunsIds[card.id] / HALF_CENTURY)
            return true;
        PassOver(card); // A run was taken back, so he hasn't reached it yet.
        return false;
    }
}
