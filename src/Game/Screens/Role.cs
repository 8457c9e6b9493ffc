/*
 * Picks a sign from the skill numbers. The first matching case counts, so a keeper gets the glove
 * whatever his skills; batting 40 with bowling 70 gives the ball.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Screens;

public static class Role
{
    const float Good = 50;

    /// <summary>The sign of what a player is best at.</summary>
    public static Icon Of(XMLGamePlayers.Player player) =>
        player switch
        {
            { isWicketKeeper: true } => Icon.Glove,
            { battingSkill: < Good, bowlingSkill: > Good } => Icon.Ball,
            { battingSkill: > Good, bowlingSkill: > Good } => Icon.AllRounder,
            _ => Icon.Bat,
        };
}
