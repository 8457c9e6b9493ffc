/*
 * Sets up a beach match through the buttons, starts the game anew while the match is under way,
 * and checks that it goes on upon the same sand and pays into the beach record. Each row names a
 * door through which the saved match is continued and the scene that must follow it. The Press
 * helper goes through the button names in order and waits after each.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Screens.Stadium;
using Zorvanta.Game.Tests.WholeGame;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Beach;

[Trait("Speed", "Slow")]
public class BeachRoadTests
{
    [Theory]
    [InlineData("QUICK MATCH", "QUICK MATCH,2 OVERS,NEXT", SceneNames.BeachHome)]
    [InlineData("TOURNAMENTS,BEACH LEAGUE", "TOURNAMENTS,BEACH LEAGUE,5 OVERS,NEXT,play", "SceneFixtures_PLC")]
    public void A_match_from_the_beach_survives_a_kill_on_sand_and_pays_the_beach(string door, string setUp, string sceneAfter)
    {
        using var game = new Installation(3);
        ZorvantaGame.LetComputerPlay(game.Host);
        game.Host.Preferences.Set(GameData.PREFS_CLEAR_STATES, 1);
        game.Wait(1);
        game.Host.Scenes.Load(SceneNames.BeachHome);
        Press(game, $"COLLECT,{setUp},FISHERS' POINT,HEADS");
        // BAT is offered only when the toss is won; otherwise NEXT accepts the opponent's
        // decision.
        Press(game, game.Host.Ui.Find("BAT") == null ? "NEXT,PLAY" : "BAT,PLAY");
        game.Wait(45);
        ChosenGround.ChooseStadium(game.Host.Preferences, "1"); // As if another match had been played meanwhile.
        game.Host.Preferences.Save();

        game.Start(SceneNames.BeachHome);
        ZorvantaGame.LetComputerPlay(game.Host);
        Press(game, $"{door},CONTINUE");
        Assert.Equal((SceneNames.Match, "beach3"), (game.Host.Scenes.Current, StadiumManager.Chosen(game.Host.Preferences).Grass));
        // The bound makes a match that hangs fail at the scene check below instead of running for
        // ever.
        for (int turn = 0; turn < 300 && game.Host.Scenes.Current == SceneNames.Match; turn++)
        {
            game.Wait(5);
            if (game.Host.Ui.Words.Contains("DOUBLE COINS"))
                game.Host.Ui.Hands.Press(Key.Escape);
            else if (game.Host.Ui.Find("SCORECARD") != null)
                Press(game, "CONTINUE");
        }

        Assert.Equal(sceneAfter, game.Host.Scenes.Current);
        var record = new PrefsStateSaver();
        Assert.Equal(1, record.GetPrefsTotalMatches());
        // COLLECT alone brings 1000, so anything above that has to come from the match.
        Assert.True(record.GetPrefsTotalCoins() > 1000);
    }

    static void Press(Installation game, string names)
    {
        game.Wait(1);
        // The notice would stand in the way of the first button, so it is closed before the names
        // asked for.
        if (game.Host.Ui.Words.Contains("NO INTERNET!"))
            names = $"OK,{names}";
        foreach (string name in names.Split(','))
        {
            game.Host.Ui.Press(name);
            game.Wait(2);
        }
    }
}
