using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>Notices each fifty of a batsman once, and keeps it until it is celebrated.</summary>
sealed class Milestones
{
    public const int HALF_CENTURY = 50;

    // For each batsman with a milestone behind him, his runs when it was noticed; and the milestones still to celebrate.
    readonly Dictionary<int, int> centuryRunsIds = [];
    readonly List<int> centuryNotificationIds = [];

    public void Clear()
    {
        centuryRunsIds.Clear();
        centuryNotificationIds.Clear();
    }

    /// <summary>Runs that are taken back and made again don't bring a second notice.</summary>
    public void Notice(BatsmanScore card)
    {
        if (centuryRunsIds.GetValueOrDefault(card.id) / HALF_CENTURY >= card.runs / HALF_CENTURY)
            return;
        centuryRunsIds[card.id] = card.runs;
        centuryNotificationIds.Add(card.id);
    }

    /// <summary>Fifties that he has reached already aren't celebrated: nobody has seen them.</summary>
    public void PassOver(BatsmanScore card) => centuryRunsIds[card.id] = card.runs;

    /// <summary>True once for each milestone that still stands.</summary>
    public bool Take(BatsmanScore card)
    {
        if (!centuryNotificationIds.Remove(card.id) || card.isOut)
            return false;
        if (card.runs / HALF_CENTURY == centuryRunsIds[card.id] / HALF_CENTURY)
            return true;
        PassOver(card); // A run was taken back: he has it still before him.
        return false;
    }
}
