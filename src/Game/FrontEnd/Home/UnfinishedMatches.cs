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

    /// <summary>How much these formats call for the player: most of all with the match that he has just left.</summary>
    public int Call(IEnumerable<int> among) =>
        !HasAny(among) ? 0
        : formats.Contains(latest) && among.Contains(latest) ? 2
        : 1;
}
