/*
 * Adds steps to Menus that tests chain to bring a player into his account. Start connects the game
 * to a server and opens a scene, SignUp or LogIn then fills in the form, and SettleAtHome clears
 * the messages of a first visit. Play writes results straight into the preferences, so no match is
 * needed.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tests.FrontEnd;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Online;

/// <summary>What a player does in the menus to get into his account.</summary>
static class AccountRoads
{
    /// <param name="connect">Connects the game to a server, usually to the test server.</param>
    public static Menus Start(this Menus menus, string scene = SceneNames.Login, Action<Host>? connect = null)
    {
        if (connect == null)
            TestServer.Join(menus.Host);
        else
            connect(menus.Host);
        // The server is joined before the scene opens, so the scene finds the connection in place.
        return menus.Open(scene).Wait();
    }

    public static Menus SignUp(this Menus menus, string name) =>
        menus.Press("SIGN UP").Type("FULL NAME", "Ann").Type("USER NAME", name).Type("E-MAIL", "a@example.com").Submit(TestServer.Password);

    public static Menus LogIn(this Menus menus, string name, string password = TestServer.Password) =>
        menus.Press("LOG IN").Type("USER NAME", name).Submit(password);

    public static Menus Submit(this Menus menus, string password) => menus.Type("PASSWORD", password).Hit(Key.Enter).Wait();

    /// <summary>Answers what the home screen asks on a first visit.</summary>
    public static Menus SettleAtHome(this Menus menus)
    {
        Assert.Equal(SceneNames.Home, menus.Wait().Scene);
        // Looks for a new box after each one is closed. The limit of four ends the loop even if
        // boxes keep coming.
        for (int asked = 0; asked < 4 && menus.Host.Scenes.Find<MessageBox>() is { } message; asked++)
            message.GoBack();
        return menus.Wait();
    }

    public static void Play(this Menus menus, int xps, int runs, params string[] cups)
    {
        menus[GameData.S_PREFS_TOTAL_XPS] = xps;
        menus[GameData.S_TOTAL_RUNS] = runs;
        menus.Host.Preferences.SetList(GameData.PREFS_TOURNAMENTS_UNLOCKSTATUS, cups);
    }

    /// <summary>
    /// Part of a line is enough, so a test needn't know the whole sentence.
    /// </summary>
    public static bool Shows(this Menus menus, string text) => menus.Words.Any(words => words.Contains(text));
}
