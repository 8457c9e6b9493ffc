using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>
/// Draws the takes of a scene. None comes again before all others have had their turn, and who was the last then isn't the first of the next round.
/// </summary>
sealed class TakeDeck(List<Take> takes)
{
    // They have had their turn in this round.
    readonly HashSet<Take> spent = [];

    Take? last;

    /// <param name="lately">What people did large in the last pictures of all scenes: rather something else.</param>
    public Take Draw(IReadOnlyCollection<string> lately)
    {
        if (spent.Count == takes.Count)
            spent.Clear();
        var left = takes.FindAll(take => !spent.Contains(take) && (take != last || takes.Count == 1));
        int least = left.Min(Repeated);
        last = LooksRandom.AnyOf(left.FindAll(take => Repeated(take) == least));
        spent.Add(last);
        return last;

        int Repeated(Take take) => take.Gestures.Count(lately.Contains);
    }
}
