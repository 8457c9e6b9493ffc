/*
 * Checks the scenes that interrupt batting, a walk-off and a half-century, and the motion names
 * used on the batting pages. xUnit builds a new instance for each test, so the constructor gives
 * each one a fresh Net with a left-handed player 1 and a player 2. The scene tests begin and end a
 * scene by player id and read the result off the batsmen's objects.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

public class SceneTests
{
    readonly Net net = new();

    BattingController Batting => net.Batting;

    public SceneTests()
    {
        Batting.AssignFaceToOpeningBatsmen(
            new XMLGamePlayers.Player { id = 1, battingStyle = "Left" },
            new XMLGamePlayers.Player { id = 2 }
        );
        net.Ready();
    }

    [Fact]
    public void Every_motion_on_the_batsmens_pages_exists()
    {
        // Text after '#', rows of one word and the band, stroke and loft rows drop out. A play row
        // loses its first two words, another row its first; what is left must be a number or a
        // known motion.
        var host = new Host(new());
        var motions = Motions.Of(host);
        var words = new[] { "batsman", "strokes" }
            .SelectMany(page => File.ReadLines(host.Assets.Find($"batting/{page}")!))
            .Select(static line => line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            .Where(static words => words.Length > 1 && words[0] is not ("band" or "stroke" or "loft"))
            .SelectMany(static words => words[0] == "play" ? words[2..] : words[1..]);
        Assert.DoesNotContain(words, word => !float.TryParse(word, out _) && !motions.Has(word));
    }

    [Fact]
    public void A_dismissed_left_hander_walks_off_as_a_right_hander_and_comes_back_as_himself()
    {
        var (striker, partner) = (Batting.GetStriker(), Batting.GetNonStriker());
        // The scene puts the left-handed player 1 at the origin and turns him right-handed, so End
        // has to undo both.
        Batting.Scenes.Begin(BattingScenes.ExitIn(BatsmanMood.Proud), 1);
        Assert.Equal(("cut_bat_exit_proud", "bat_stand"), (MotionOf(striker), MotionOf(partner)));
        Assert.Equal(Place.Origin, striker.Object.Place);
        Assert.False(striker.Object.Get<Actor>()!.IsLeftHanded);
        Batting.Scenes.End(BattingScene.BatsmanExitProud, 1);
        Assert.Equal(Batting.StrikerPlace, striker.Object.Place);
        Assert.True(striker.Object.Get<Actor>()!.IsLeftHanded);
    }

    [Fact]
    public void A_half_century_has_the_stage_to_itself()
    {
        Batting.Scenes.Begin(BattingScene.BatsmanHalfCentury, 2);
        Assert.False(Batting.GetStriker().Object.IsOn);
        Batting.Scenes.End(BattingScene.BatsmanHalfCentury, 2);
        Assert.True(Batting.GetStriker().Object.IsOn);
        // 99 is the id of neither batsman set up in the constructor, so this scene must hide
        // nobody.
        Batting.Scenes.Begin(BattingScene.BatsmanHalfCentury, 99);
        Assert.True(Batting.GetStriker().Object.IsOn && Batting.GetNonStriker().Object.IsOn);
    }

    static string MotionOf(Batsman batsman) => batsman.Object.Get<Actor>()!.Motion.Current;
}
