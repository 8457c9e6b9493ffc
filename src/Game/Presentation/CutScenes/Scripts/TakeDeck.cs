using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>Draws the takes of a scene. None comes again before all others have been played, and none is played twice in a row.</summary>
sealed class TakeDeck(List<Take> takes)
{
    readonly HashSet<Take> played = [];

    Take? last;

    /// <param name="recentGestures">What people did in the last scenes. A take in which they do something else is preferred.</param>
    public Take Draw(IReadOnlyCollection<string> recentGestures)
    {
        if (played.Count == takes.Count)
            played.Clear();
        var unplayed = takes.FindAll(take => !played.Contains(take) && (take != last || takes.Count == 1));
        int least = unplayed.Min(Repeated);
        last = LooksRandom.AnyOf(unplayed.FindAll(take => Repeated(take) == least));
        played.Add(last);
        return last;

        int Repeated(Take take) => take.OpeningGestures.Count(recentGestures.Contains);
    }
}
