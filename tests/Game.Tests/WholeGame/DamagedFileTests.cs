/*
 * Damages the game's saved files one at a time and checks that a ball can still be bowled each
 * time. BowlABall first makes a sound set of files, which is kept in memory; every round then
 * writes that set back with one file damaged, starts again at the login and plays on.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;

namespace Zorvanta.Game.Tests.WholeGame;

[Trait("Speed", "Slow")]
public class DamagedFileTests
{
    /// <summary>
    /// The order counts: the first of these that can be pressed is chosen.
    /// </summary>
    static readonly string[] onwards = ["PLAY AS GUEST", "CONTINUE", "OK", "LATER", "QUICK MATCH", "NEXT", "PLAY", "HOME"];

    static readonly Func<byte[], Random, byte[]>[] damages =
    [
        static (bytes, chance) => FlipBit(bytes, chance),
        static (bytes, chance) => FlipBit(FlipBit(FlipBit(bytes, chance), chance), chance),
        static (bytes, chance) => bytes[..chance.Next(bytes.Length)],
        static (bytes, _) => new byte[bytes.Length],
    ];

    [Fact]
    public void No_damage_to_a_file_keeps_the_player_from_a_match()
    {
        using var game = new Installation(1);
        BowlABall(game, "nothing damaged");
        var sound = Directory.GetFiles(game.Host.Data.Path).Order().ToDictionary(static file => file, File.ReadAllBytes);
        Assert.Contains(sound.Keys, static file => file.EndsWith(StateFiles.Match));

        // The fixed seed repeats the same damage on each run.
        var chance = new Random(1);
        foreach (var (file, bytes) in sound)
        foreach (var damage in damages)
        {
            // Writes back all files, since the round before has played on with them and may have
            // changed others.
            foreach (var (each, content) in sound)
                File.WriteAllBytes(each, each == file ? damage(bytes, chance) : content);
            game.Start(SceneNames.Login);
            BowlABall(game, Path.GetFileName(file));
        }
    }

    static byte[] FlipBit(byte[] bytes, Random chance)
    {
        byte[] damaged = [.. bytes];
        // Flips one of eight bits, so the array must not be empty.
        damaged[chance.Next(damaged.Length)] ^= (byte)(1 << chance.Next(8));
        return damaged;
    }

    // From wherever the game stands, until one ball has been bowled and the next is ready.
    static void BowlABall(Installation game, string what)
    {
        var (host, wasBowled) = (game.Host, false);
        ZorvantaGame.LetComputerPlay(host);
        for (int step = 0; step < 200; step++)
        {
            game.Wait(0.8f);
            var state = host.Scenes.Find<MatchManager>()?.CurrentState;
            // Ready also comes before the first ball, so it counts only after another state of the
            // match has been seen.
            if (state == MatchManager.State.Ready && wasBowled)
                return;
            wasBowled |= state is not (null or MatchManager.State.Ready);
            if (onwards.FirstOrDefault(game.CanPress) is { } button)
                host.Ui.Press(button);
        }
        Assert.Fail($"{what}: no ball is bowled. {host.Scenes.Current}: {string.Join(" | ", host.Ui.Words)}");
    }
}
