namespace Zorvanta.Desktop.Tests;

/// <summary>Plays a duel in two real windows, each with its own data folder and its own server.</summary>
public sealed class DuelWalkTests : IDisposable
{
    // Each player waits for the other only for a limited time, so neither may hurry.
    const int Speed = 3;

    readonly string folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;

    [WalkFact]
    public async Task Two_copies_on_one_machine_duel_without_any_set_up()
    {
        using var one = new RealPlayer(Path.Combine(folder, "one"), Speed);
        using var other = new RealPlayer(Path.Combine(folder, "other"), Speed);
        await Task.WhenAll(Task.Run(() => one.SignUp("ashwin")), Task.Run(() => other.SignUp("brodie")));
        while (!await Meet(one, other))
            await Task.WhenAll(Task.Run(one.GoHome), Task.Run(other.GoHome));
        await Task.WhenAll(Task.Run(() => Duel(one, "brodie")), Task.Run(() => Duel(other, "ashwin")));
        Assert.Empty((string[])[.. one.Quit(), .. other.Quit()]);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    // The lobby waits for 35 seconds, which pass in ten here. On a busy machine, the second player may come too late.
    static async Task<bool> Meet(RealPlayer one, RealPlayer other)
    {
        await Task.WhenAll(Task.Run(() => NameRoom(one)), Task.Run(() => NameRoom(other)));
        one.Press("CREATE ROOM");
        one.Until(() => one.Reads("Room Id="), "the room is open");
        other.Press("JOIN ROOM");
        string lobby = one.Scene;
        one.Until(() => one.Scene != lobby || one.CanPress("TRY AGAIN"), "they have met or missed each other");
        return one.Scene != lobby;
    }

    static void NameRoom(RealPlayer player)
    {
        player.Press("PLAYER VS PLAYER", "NEXT", "PLAY", "private");
        player.Type("ROOM ID", "pavilion");
    }

    static void Duel(RealPlayer player, string opponent)
    {
        player.Until(
            () => player.CanPress("NEW DUEL"),
            "the duel has a result",
            () => _ = player.TryPress("SKIP") || player.TryPress("OK")
        );
        player.Until(() => player.Reads(opponent), "the result names the opponent");
        player.GoHome();
    }
}
