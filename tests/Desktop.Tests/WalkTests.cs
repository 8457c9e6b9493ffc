using Xunit.Abstractions;

namespace Zorvanta.Desktop.Tests;

/// <summary>The whole game in a real window, by real pointer and key events, from an empty data folder.</summary>
public sealed class WalkTests(ITestOutputHelper output) : IDisposable
{
    const int Speed = 8;
    const string Home = "SceneHome",
        Match = "GameScene",
        Password = "cover drive";

    // What a player in a hurry presses, the first that there is.
    static readonly string[] onwards = ["SKIP", "HEADS", "BAT", "NO THANKS", "CLOSE", "RESUME", "CONTINUE", "OK", "PLAY", "NEXT"];
    static readonly string[] homewards = ["OK", "CONTINUE", "HOME", "BACK"];

    readonly string folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;
    RealPlayer player = null!;

    [WalkFact]
    public void A_newcomer_plays_every_mode_and_finds_it_all_again_after_a_restart()
    {
        player = new RealPlayer(folder, Speed, "--seed", "1");
        SignUp(player, "asha");
        PlayQuickMatch();
        PlayTournamentMatch();
        PlayCareerMatch();
        PlayChallenge();
        string level = player.Words.First(static words => words.EndsWith(" XP"));
        Assert.NotEqual("0/350 XP", level);
        Assert.Empty(player.Quit());
        player.Dispose();

        player = new RealPlayer(folder, Speed);
        LogIn("asha");
        Assert.Contains(level, player.Words);
        player.Press("MY CAREER");
        player.Until(() => player.Reads("RAO") && !player.Reads("NEW CAREER"), "the career is there");
        Assert.Empty(player.Quit());
    }

    public void Dispose()
    {
        player?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    static void SignUp(RealPlayer player, string name)
    {
        player.Press("PLAY");
        player.Type("FULL NAME", "Asha Rao");
        player.Type("USER NAME", name);
        player.Type("E-MAIL", $"{name}@example.com");
        player.Type("PASSWORD", Password);
        player.Press("submit", "OK", "ENGLISH");
    }

    // A machine with a store of secrets logs in by itself.
    void LogIn(string name)
    {
        player.Press("PLAY");
        player.Until(() => player.CanPress("PASSWORD") || player.CanPress("QUICK MATCH"), "the game asks or knows who plays");
        if (player.CanPress("PASSWORD"))
        {
            player.Type("PASSWORD", Password);
            player.Press("submit");
        }
        player.Until(() => player.CanPress("QUICK MATCH") && player.Reads(name), "he is at home");
    }

    void PlayQuickMatch()
    {
        player.Press("QUICK MATCH", "NEXT", "OVERS less", "DIFFICULTY less");
        PlayOut();
    }

    void PlayTournamentMatch()
    {
        player.Press("TOURNAMENTS", "ASIAN CUP");
        PlayOut();
    }

    void PlayCareerMatch()
    {
        player.Press("MY CAREER");
        player.Type("FIRST NAME", "Asha");
        player.Type("LAST NAME", "Rao");
        player.Type("JERSEY NAME", "Rao");
        player.Type("JERSEY NUMBER", "7");
        PlayOut();
    }

    void PlayChallenge()
    {
        player.Press("MODES", "CHALLENGES");
        PlayOut();
    }

    /// <summary>From a set-up screen into the match, through it with bat and ball, and from its result back home.</summary>
    void PlayOut()
    {
        player.Until(() => player.Scene == Match, "the match begins", () => GoOn("Return"));
        player.Until(() => player.Scene != Match, "the match is over", () => GoOn("Up", "Return"));
        player.Until(() => player.Scene == Home && player.CanPress("QUICK MATCH"), "he is at home", GoBack);
        output.WriteLine($"{DateTime.Now:T} home again");
    }

    void GoOn(params string[] otherwiseKeys)
    {
        if (Array.Find(onwards, player.CanPress) is { } button)
{File.AppendAllText("/tmp/lead/dbg", $"{DateTime.Now:T} {button} {string.Join("|",player.Words)}\n");
            player.TryPress(button);}
        else
            Array.ForEach(otherwiseKeys, player.Hit);
    }

    void GoBack() => _ = homewards.Any(player.TryPress);
}
