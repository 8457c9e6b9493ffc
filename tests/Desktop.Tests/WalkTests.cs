/*
 * Signs up, plays through the modes, quits, and starts again on the same folder to see that
 * profile, career and cup have been kept. The test gives the order of play, the helpers below
 * handle one mode each, and WalkRoutes finds the way through the screens between.
 */
namespace Zorvanta.Desktop.Tests;

/// <summary>Plays the whole game in a real window, by real pointer and key events, from an empty data folder.</summary>
public sealed class WalkTests : IDisposable
{
    const int Speed = 8;

    readonly string folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;

    [WalkFact]
    public void A_newcomer_plays_every_mode_and_finds_it_all_again_after_a_restart()
    {
        string[] record;
        // The block ends the first player before the second opens the same folder.
        using (var player = new RealPlayer(folder, Speed))
        {
            player.SignUp("ashwin");
            string[] blank = player.ReadProfile();
            Play(player, "QUICK MATCH");
            Play(player, "TOURNAMENTS", "ASIAN CUP");
            BeginCareer(player);
            Play(player, "MODES", "CHALLENGES");
            Practise(player);
            Play(player, "BEACH", "COLLECT", "QUICK MATCH", "2 OVERS");
            record = player.ReadProfile();
            // If playing had left the profile blank, finding the same one after the restart would
            // prove little.
            Assert.NotEqual(blank, record);
            Assert.Empty(player.Quit());
        }

        using var again = new RealPlayer(folder, Speed);
        again.LogIn();
        Assert.Equal(record, again.ReadProfile());
        again.Press("MY CAREER");
        again.Until(() => again.Reads("A RAMAN"), "the career is there");
        again.GoHome();
        again.Press("TOURNAMENTS", "ASIAN CUP");
        again.Until(() => again.Reads("POINTS TABLE"), "the cup goes on", () => again.TryPress("CONTINUE"));
        Assert.Empty(again.Quit());
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static void Play(RealPlayer player, params string[] road)
    {
        player.Press(road);
        player.PlayOut();
    }

    static void BeginCareer(RealPlayer player)
    {
        player.Press("MY CAREER");
        player.Type("FIRST NAME", "Ashwin");
        player.Type("LAST NAME", "Raman");
        player.Type("JERSEY NAME", "Raman");
        player.Type("JERSEY NUMBER", "7");
        // The form only leads to the set-up screens. PlayOut goes on from there into the match and
        // home again.
        player.PlayOut();
    }

    static void Practise(RealPlayer player)
    {
        player.Press("MODES");
        player.Until(
            () => player.Scene == "NetPracticeScene",
            "he is in the nets",
            () => _ = player.TryPress("NET PRACTISE") || player.TryPress("mode more")
        );
        player.Press("OK");
        player.Until(() => player.Reads("BALL SPEED"), "a ball is bowled", () => player.Hit("Up"));
        player.Press("pause", "HOME");
        player.GoHome();
    }
}
