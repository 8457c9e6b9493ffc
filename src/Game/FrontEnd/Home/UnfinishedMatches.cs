using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Platform;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The saved matches that the player can resume.</summary>
sealed class UnfinishedMatches(Host host)
{
    readonly int latest = MatchSetup.FormatIn(host.Preferences);

    readonly int[] formats = new MatchStateSaver().LoadMatchState() is { version: GameData.SAVED_XML_TAG, formats: { } matches }
        ? [.. matches.Select(static match => match.id).Where(static format => format != GameData.MULTIPLAYER_SCORE)] // its opponent has gone
        : [];

    public bool HasAny(IEnumerable<int> among) => formats.Intersect(among).Any();

    /// <summary>2 for the format of the match that the player left last, 1 for another saved match, and 0 for none.</summary>
    public int UrgencyOf(IEnumerable<int> among) =>
        !HasAny(among) ? 0
        : formats.Contains(latest) && among.Contains(latest) ? 2
        : 1;
}
