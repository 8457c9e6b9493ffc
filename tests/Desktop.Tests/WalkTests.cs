namespace Zorvanta.Desktop.Tests;

/// <summary>The whole game in a real window, by real pointer and key events, from an empty data folder.</summary>
public sealed class WalkTests : IDisposable
{
    // Times as fast as for a person. In a duel each waits for the other only so long, so neither may rush.
    const int Hurried = 8,
        Duelling = 2;

    readonly string folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;

    [WalkFact]
    public void A_newcomer_plays_every_mode_and_finds_it_all_again_after_a_restart()
    {
        string[] record;
        using (var player = new RealPlayer(folder, Hurried))
        {
            player.SignUp("ashwin");
            string[] blank = player.ReadProfile();
            Play(player, "QUICK MATCH");
            Play(player, "TOURNAMENTS", "ASIAN CUP");
            BeginCareer(player);
            Play(player, "MODES", "CHALLENGES");
            Play(player, "BEACH", "COLLECT", "QUICK MATCH", "2 OVERS");
            record = player.ReadProfile();
            Assert.NotEqual(blank, record);
            Assert.Empty(player.Quit());
        }

        using var again = new RealPlayer(folder, Hurried);
        again.LogIn();
        Assert.Equal(record, again.ReadProfile());
        again.Press("MY CAREER");
        again.Until(() => again.Reads("A RAMAN"), "the career is there");
        again.GoHome();
        again.Press("TOURNAMENTS", "ASIAN CUP");
        again.Until(() => again.Reads("POINTS TABLE"), "the cup goes on", () => again.TryPress("CONTINUE"));
        Assert.Empty(again.Quit());
    }

    [WalkFact]
    public async Task Two_copies_on_one_machine_duel_without_any_set_up()
    {
        using var one = new RealPlayer(Path.Combine(folder, "one"), Duelling);
        using var other = new RealPlayer(Path.Combine(folder, "other"), Duelling);
        await Task.WhenAll(Task.Run(() => NameRoom(one, "ashwin")), Task.Run(() => NameRoom(other, "brodie")));
        one.Press("CREATE ROOM");
        one.Until(() => one.Reads("Room Id="), "the room is open");
        other.Press("JOIN ROOM");
        await Task.WhenAll(Task.Run(() => Duel(one, "brodie")), Task.Run(() => Duel(other, "ashwin")));
        Assert.Empty((string[])[.. one.Quit(), .. other.Quit()]);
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
        player.PlayOut();
    }

    static void NameRoom(RealPlayer player, string name)
    {
        player.SignUp(name);
        player.Press("PLAYER V PLAYER", "NEXT", "PLAY", "private");
        player.Type("ROOM ID", "pavilion");
    }

    static void Duel(RealPlayer player, string opponent)
    {
        player.Until(
            () => player.CanPress("NEW DUEL"),
            "the duel has a result",
            () => _ = player.TryPress("SKIP") || player.TryPress("OK")
        );
        Assert.True(player.Reads(opponent), string.Join(" | ", player.Words));
        player.GoHome();
    }
}
