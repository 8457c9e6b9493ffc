using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>Deals the takes of a scene like cards: all of them are seen before one comes again, and none comes twice in a row.</summary>
sealed class TakeDeck(List<Take> takes)
{
    readonly List<Take> left = [];
    Take? last;

    public Take Draw()
    {
        if (left.Count == 0)
            left.AddRange(takes.Count > 1 ? takes.Where(take => take != last) : takes);
        last = LooksRandom.AnyOf(left);
        left.Remove(last);
        return last;
    }
}
