using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>
/// Draws the takes of a scene. None comes twice within an over if there are enough of them, and none comes again as long as more than a few
/// others are longer ago.
/// </summary>
sealed class TakeDeck(List<Take> takes)
{
    const int Over = 6;

    // From so many one may choose, if that leaves the others an over's rest.
    const int Choice = 4;

    // From the oldest to the last.
    readonly List<Take> seen = [];

    /// <param name="lately">What people did large in the last pictures of all scenes: rather something else.</param>
    /// <param name="winner">Who has the better of it: nobody rejoices over a ball that the others have won.</param>
    public Take Draw(IReadOnlyCollection<string> lately, Team? winner = null)
    {
        var fitting = takes.FindAll(take => take.Winner == null || take.Winner == winner);
        int most = fitting.Count > 2 ? fitting.Count - 2 : fitting.Count - 1;
        int resting = Math.Min(most, Math.Max(Over, fitting.Count - Choice));
        var rested = fitting.Except(seen.FindAll(fitting.Contains).TakeLast(resting)).ToList();
        int Repeated(Take take) => take.Gestures.Count(lately.Contains);
        int least = rested.Min(Repeated);
        var drawn = LooksRandom.AnyOf(rested.FindAll(take => Repeated(take) == least));
        seen.Remove(drawn);
        seen.Add(drawn);
        return drawn;
    }
}
