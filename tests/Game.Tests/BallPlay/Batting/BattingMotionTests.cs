/*
 * Checks that the names of motions in two text pages of batting data are known to the motion
 * library.
 */
using Zorvanta.Game.Art;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

public class BattingMotionTests
{
    [Fact]
    public void Every_motion_on_the_batsmens_pages_exists()
    {
        var host = new Host(new());
        var motions = Motions.Of(host);
        // Cuts off what follows a #, skips lines with fewer than two words, and drops the leading
        // keyword, or two words after "play".
        var words = new[] { "batsman", "strokes" }
            .SelectMany(page => File.ReadLines(host.Assets.Find($"batting/{page}")!))
            .Select(static line => line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            .Where(static words => words.Length > 1 && words[0] is not ("band" or "stroke" or "loft"))
            .SelectMany(static words => words[0] == "play" ? words[2..] : words[1..]);
        Assert.DoesNotContain(words, word => !float.TryParse(word, out _) && !motions.Has(word));
    }
}
