/*
 * Plays the whole game through an Installation to show that a player can't get stuck. One test
 * opens each scene on an empty data folder and waits until there is something to press; the other
 * lets RandomHands play 2000 moves per seed, with Installation passing the time.
 */
using Xunit.Abstractions;
using Zorvanta.Game.BallPlay.Training;
using Zorvanta.Game.Tests.Online;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.WholeGame;

[Trait("Speed", "Slow")]
public class NoDeadEndTests(ITestOutputHelper output)
{
    public static TheoryData<string> Scenes => [.. AllScenes.Names];

    // A longer run: RANDOM_HANDS=40 ./test --filter Random_hands
    public static TheoryData<int> Seeds =>
        [.. Enumerable.Range(1, int.TryParse(Environment.GetEnvironmentVariable("RANDOM_HANDS"), out int runs) ? runs : 6)];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void Any_scene_opened_on_an_empty_data_folder_leads_to_something_to_do(string scene)
    {
        using var game = new Installation(1, scene);
        // Time goes on in steps of one second and stops at the first offer, so a scene has up to
        // 60 seconds of game time to open up.
        for (int second = 0; second < 60 && !OffersSomething(game.Host); second++)
            game.Wait(1);
        Assert.True(OffersSomething(game.Host), $"There is nothing to press in {game.Host.Scenes.Current}.");
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_hands_break_nothing_and_always_find_a_way_on(int seed)
    {
        // Installation counts its seed up at every start, so the factor keeps runs apart: seed 1
        // takes 1000, 1001 and so on, seed 2 begins at 2000.
        using var game = new Installation(seed * 1000, seed % 2 == 0 ? SceneNames.Home : SceneNames.Start);
        if (seed % 2 == 0)
            TestServer.SignUp(game.Host); // no form is ever filled in by chance
        var hands = new RandomHands(game, seed);
        hands.Play(2000);
        output.WriteLine($"Seen: {string.Join(", ", hands.ScenesSeen)}\nCut: {string.Join("; ", hands.CutWords)}");
        Assert.Contains(SceneNames.Home, hands.ScenesSeen);
    }

    // The trainer has no buttons: it measures every stroke by itself.
    static bool OffersSomething(Host host) => host.Ui.UsableControls.Any() || host.Scenes.Find<BatsmanTrainer>() != null;
}
