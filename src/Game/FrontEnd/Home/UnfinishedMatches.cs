using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Platform;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The matches that the player has left, and can go on with.</summary>
sealed class UnfinishedMatches(Host host)
{
    readonly int latest = MatchSetup.FormatIn(host.Preferences);

    readonly int[] formats = new MatchStateSaver().LoadMatchState() is { version: GameData.SAVED_XML_TAG, formats: { } matches }
        ? [.. matches.Select(static match => match.id)]
        : [];

    public bool HasAny(IEnumerable<int> among) => formats.Intersect(among).Any();

    /// <summary>The match that the player left last comes before all others.</summary>
    public int UrgencyOf(IEnumerable<int> among) =>
        !HasAny(among) ? 0
        : formats.Contains(latest) && among.Contains(latest) ? 2
        : 1;
}
