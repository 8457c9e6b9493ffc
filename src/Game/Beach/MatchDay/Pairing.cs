/*
 * Builds the look that sets the two current teams against each other, each with its badge and
 * name, the player's team first.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.SetUp;
using Zorvanta.Game.Screens;

namespace Zorvanta.Game.Beach.MatchDay;

static class Pairing
{
    public const float Height = 96;

    /// <summary>The two sides whose players are loaded.</summary>
    public static PairingLook Of(XMLGamePlayers squads)
    {
        var mine = squads.GetMyCurrentTeam();
        var theirs = squads.GetMyOpponentTeam();
        return new(TeamBadge.Of(squads.Host, mine.flag), mine.name, TeamBadge.Of(squads.Host, theirs.flag), theirs.name);
    }
}
