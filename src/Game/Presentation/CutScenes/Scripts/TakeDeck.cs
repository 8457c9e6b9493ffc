using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>
/// Draws the takes of a scene. None comes again before all others that fit have had their turn, and who was the last then isn't the first of the
/// next round.
/// </summary>
sealed class TakeDeck(List<Take> takes)
{
    const int Over = 6;

    // From so many one may choose, if that leaves the others an over's rest.
    const int Choice = 4;

    // They have had their turn in this round.
    readonly HashSet<Take> spent = [];

    // From the oldest to the last.
    readonly List<Take> seen = [];

    /// <param name="lately">What people did large in the last pictures of all scenes: rather something else.</param>
    /// <param name="winner">Who has the better of it: nobody rejoices over a ball that the others have won.</param>
    public Take Draw(IReadOnlyCollection<string> lately, Team? winner = null)
    {
        var fitting = takes.FindAll(take => take.Winner == null || take.Winner == winner);
        int most = fitting.Count > 2 ? fitting.Count - 2 : fitting.Count - 1;
        int resting = Math.Min(most, Math.Max(Over, fitting.Count - Choice));
        if (fitting.TrueForAll(spent.Contains))
            spent.ExceptWith(fitting);
        var left = fitting.FindAll(take => !spent.Contains(take));
        var rested = left.Except(seen.FindAll(fitting.Contains).TakeLast(resting)).ToList();
        // Who fits changes from ball to ball, so all that are left may be of late.
        if (rested.Count == 0)
            rested = left;
        int Repeated(Take take) => take.Gestures.Count(lately.Contains);
        int least = rested.Min(Repeated);
        var drawn = LooksRandom.AnyOf(rested.FindAll(take => Repeated(take) == least));
        spent.Add(drawn);
        seen.Remove(drawn);
        seen.Add(drawn);
        return drawn;
    }
}
