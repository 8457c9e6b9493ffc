/*
 * Checks the short scenes shown between two balls: how long they last, when their callbacks come,
 * who performs in them and who sits in the dugout. The constructor takes the field on a ground
 * that belongs to the one test, and Dispose gives it up again. A scene is started through
 * IntermediatCutScene with a callback, time then passes on the ground, and the test reads the
 * result from the callback, the runner or the view. The two tests of the bench start no scene and
 * call Dugout and DugoutManager directly.
 */
using Zorvanta.Game.Art.Rooms;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Presentation.CutScenes.BetweenBalls;
using Zorvanta.Platform.Scenes;
using Scene = Zorvanta.Game.Presentation.CutScenes.BetweenBalls.IntermediatCutScene.Scene;

namespace Zorvanta.Game.Tests.Presentation;

public sealed class BetweenBallsTests : IDisposable
{
    readonly SceneGround ground = new();

    public BetweenBallsTests() => ground.TakeTheField();

    IntermediatCutScene Scenes => ground.Find<IntermediatCutScene>();

    public void Dispose() => ground.Dispose();

    /// <summary>
    /// A row holds the least length of a scene left alone and of one tapped at its start, with a
    /// margin of 0.1 s and 0.25 s above it. Dugout, for example, must end between 5.5 and 5.6 s, or
    /// between 1 and 1.25 s after a tap.
    /// </summary>
    [Fact]
    public void Each_scene_lasts_its_time_or_until_a_tap_and_gives_the_display_back()
    {
        // csharpier-ignore
        (Scene Scene, float Whole, float SkippedAtOnce)[] times =
        [
            (Scene.BowlerNotHappy, 3.5f, 1), (Scene.CaptainNotHappy, 3.5f, 1), (Scene.StrikerRelaxing, 6, 1), (Scene.BatsmenDiscussion, 8, 1),
            (Scene.BowlerSettingField, 9, 1), (Scene.CaptainBowlerDiscussion, 9, 1), (Scene.BowlerSledingBatsman, 23, 0.1f),
            (Scene.BatsmanSledgingBowler, 23, 1), (Scene.CameraFocusGrass, 4.5f, 1), (Scene.Dugout, 5.5f, 1),
        ];
        var view = ground.Find<MatchManager>().Engine.View;
        Assert.All(times, row =>
        {
            Assert.InRange(Length(row.Scene, taps: false), row.Whole, row.Whole + 0.1f);
            Assert.InRange(Length(row.Scene, taps: true), row.SkippedAtOnce, row.SkippedAtOnce + 0.25f);
        });

        float Length(Scene scene, bool taps)
        {
            ground.Host.Advance(0.6f); // a scene that follows at once on a skipped one is left out
            // Stays null until the callback comes and then tells whether the display was back by
            // that moment. One variable thus both ends the wait and proves that the display
            // returns before the callback, not after it.
            bool? hadDisplay = null;
            Scenes.Show(scene, () => hadDisplay = view.IsGameUIShown);
            Assert.False(view.IsGameUIShown);
            // The tap is made before any more time is played, so the second length is the time
            // that a scene keeps in spite of it.
            if (taps)
                ground.Host.Ui.Hands.Tap(new(400, 200));
            ground.PlayUntil(() => hadDisplay != null);
            Assert.True(hadDisplay);
            return ground.Runner.Age;
        }
    }

    /// <summary>
    /// Dugout is started first and replaced before it can end, so its callback must be missing from
    /// the list, both at once and after the 5.5 s that it would have lasted.
    /// </summary>
    [Fact]
    public void What_has_nothing_to_show_calls_back_at_once_and_drops_the_callback_before_it()
    {
        List<Scene> ended = [];
        Scene[] empty = [Scene.BatsmenDiscussion, Scene.CheerLeaders4, Scene.CheerLeaders6, Scene.CommentaryDiscussion, (Scene)13];
        Scenes.StartScene(Scene.Dugout, () => ended.Add(Scene.Dugout));
        foreach (var scene in empty)
            Scenes.StartScene(scene, () => ended.Add(scene));
        // No time has been played yet, so each of these callbacks came from within its own
        // StartScene, in the order of the calls.
        Assert.Equal(empty, ended);
        ground.PlayTo(7);
        Assert.Equal(empty, ended);
    }

    [Fact]
    public void The_commentators_leave_the_display_alone_and_the_scene_that_they_interrupt_still_calls_back()
    {
        var match = ground.Find<MatchManager>();
        List<string> ended = [];
        match.EnableGameUI(true);
        ground.Host.Preferences.Set(GameData.PREFS_COMMENTARY_LANG, GameData.COMM_HINDI);
        Scenes.StartCommentaryScene(Scene.CommentaryDiscussion, () => ended.Add("replaced"), Comment.Salutation);
        Assert.Equal("CommentaryHindi", ground.Runner.Playing!.Name);
        Assert.True(match.Engine.View.IsGameUIShown);

        Scenes.StartScene(Scene.Dugout, () => ended.Add("dugout"));
        Scenes.StartCommentaryScene(Scene.CommentaryDiscussion, () => ended.Add("commentary"), Comment.Salutation);
        ground.PlayTo(4.1f);
        // The order counts: the commentary calls back first, then the dugout scene that it
        // interrupted. "replaced" is absent because the dugout scene took the place of that first
        // commentary.
        Assert.Equal(["commentary", "dugout"], ended);
    }

    [Fact]
    public void The_bowler_makes_his_plan_with_the_captain_or_with_another_man_and_without_a_captain_with_nobody()
    {
        var team = ground.Find<FielderController>().Team;
        var other = team.Fielders.Last(man => !man.IsBowler);
        Assert.Equal(other.Object, AdviserUnder(other));
        Assert.Equal(team.Fielders.First(man => !man.IsBowler).Object, AdviserUnder(team.Bowler));
        Assert.Null(AdviserUnder(null));

        SceneObject? AdviserUnder(Fielder? captain)
        {
            // Every profile is written, not just the new captain's, so the captain of the call
            // before loses his rank. With null nobody has it.
            foreach (var man in team.Fielders)
                man.UpdateProfile(man.GetProfile() with { isCaptain = man == captain });
            bool isOver = false;
            Scenes.StartScene(Scene.CaptainBowlerDiscussion, () => isOver = true);
            // A callback that has come already means that the scene found no adviser and ended
            // within StartScene, so there is no performer to ask for.
            return isOver ? null : ground.Runner.PerformerOf("hero")!.Original!.Object;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Both_kinds_of_bench_can_be_built(bool isMakeshift) =>
        Assert.NotEmpty(Dugout.Make("IND", "INDIA", default, isMakeshift).Levels[0].Vertices);

    /// <summary>
    /// Before the bar stand the first two who are neither out nor batting, after it the first four
    /// of the rest without the pair at the crease. With 2 and 4 batting and 1 and 3 out, 5 and 6
    /// come next, and 1 3 7 8 fill the other seats. The later cases leave one batsman and none to
    /// come.
    /// </summary>
    [Fact]
    public void The_next_two_sit_padded_up_and_nobody_sits_twice()
    {
        var side = Enumerable.Range(1, 11).Select(id => new XMLGamePlayers.Player { id = id }).ToArray();
        Assert.Equal("5 6 | 1 3 7 8", Seated((2, 4), id => id is 1 or 3));
        Assert.Equal("2 | 1 3 4 5", Seated((10, 11), id => id is not (2 or 10 or 11)));
        Assert.Equal(" | 1 2 3 4", Seated((10, 11), id => id < 10));

        string Seated((int, int) atTheCrease, Predicate<int> isOut)
        {
            var (batsmen, others) = DugoutManager.SeatPlayers(side, atTheCrease, isOut);
            return $"{string.Join(' ', batsmen.Select(man => man.id))} | {string.Join(' ', others.Select(man => man.id))}";
        }
    }
}
