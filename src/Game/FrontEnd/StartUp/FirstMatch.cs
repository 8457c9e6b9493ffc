/*
 * Stores a default match of IND against AUS, easy and over 2 overs, when its scene begins, unless
 * both teams are already stored.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>Sets up a short match for whoever hasn't chosen one yet.</summary>
public sealed class FirstMatch : Component
{
    protected override void OnCreate()
    {
        var chosen = Host.Preferences;
        // Both teams must be there. If only one is, it is overwritten along with the other
        // settings below.
        if (chosen.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "") != "" && chosen.Get(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "") != "")
            return;
        chosen.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, "ODI");
        chosen.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM_TYPE, "ODI");
        chosen.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
        chosen.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "AUS");
        chosen.Set(GameData.PREFS_MATCH_OVERS, 2);
        chosen.Set(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_EASY);
    }
}
