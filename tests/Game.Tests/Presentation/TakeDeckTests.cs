/*
 * Draws takes from a deck and checks their order: full rounds without repetition, and no opening
 * gesture that was just seen elsewhere. The takes come from a small scene script, read by the real
 * reader. The match scene is set up first, because drawing needs its random numbers.
 */
using Zorvanta.Game.Presentation.CutScenes.Scripts;

namespace Zorvanta.Game.Tests.Presentation;

public sealed class TakeDeckTests : IDisposable
{
    // Its stream of chance draws the takes.
    readonly SceneGround ground = new();

    public void Dispose() => ground.Dispose();

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(11)]
    public void No_take_comes_again_before_all_others_have_had_their_turn(int count)
    {
        var deck = new TakeDeck(Takes([.. Enumerable.Range(0, count).Select(static number => $"clap_{number}")]));
        var drawn = Enumerable.Range(0, 12 * count).Select(_ => deck.Draw([])).ToList();
        Assert.All(drawn.Chunk(count), static round => Assert.Distinct(round));
        // Rounds alone would allow the last take of one to open the next, as in 0 1, 1 0.
        Assert.All(drawn.Zip(drawn.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void What_somebody_has_just_done_large_in_another_scene_is_not_seen_again()
    {
        // Chance could pick the right take once, so a fresh deck is tried twenty times.
        for (int trial = 0; trial < 20; trial++)
            Assert.Equal(["walk"], new TakeDeck(Takes("bat_reach_up", "walk")).Draw(["bat_reach_up"]).OpeningGestures);
    }

    static List<Take> Takes(params string[] motions)
    {
        var takes = motions.Select(static motion => $"take\nhero at 0 0 0 {motion}\nshot\n0 eye 0 9 40 sees 0 9 0\n");
        return SceneReader.Read([("a.scene", $"scene A 3\n{string.Concat(takes)}")])["A"].Takes;
    }
}
