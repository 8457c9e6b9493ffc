/*
 * Picks a sign from the last part of the sprite's path, whatever its folder. The name must match
 * exactly, without an extension; any other gives the bat.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Screens;

static class RoleIcon
{
    /// <summary>The sign of what a player is best at.</summary>
    public static Icon Of(XMLGamePlayers.Player player) =>
        Path.GetFileName(player.skillSprite.AsSpan()) switch
        {
            "ui_wicketkeeper_batsman" => Icon.Glove,
            "ui_all_rounder" => Icon.AllRounder,
            "ui_bowler" => Icon.Ball,
            _ => Icon.Bat,
        };
}
