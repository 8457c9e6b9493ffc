/*
 * Plays the takes of the scene book and judges the pictures they give, a step of a tenth of a
 * second at a time. A test hands a judge to FaultsOfAllScenes, which runs the takes through
 * ForEachTake and adds up how long a fault is shown. What lasts longer than Moment becomes a line
 * of text, and the asserts fail with those lines. The scenes share one ground and one runner, so a
 * take must be fixed before it is played.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Game.Recipes;

namespace Zorvanta.Game.Tests.Presentation;

public class FramingTests
{
    const float Step = 0.1f;

    // Somebody who jumps or swings an arm may touch an edge for this many seconds.
    const float Moment = 0.8f;

    // The camera goes among many people, some of whom pass out of the picture.
    static readonly string[] amongCrowds = ["Cup", "CapPresentation", "DressingRoom", "MoM", "RetireBats"];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Neither_an_edge_nor_a_panel_cuts_a_face_a_hand_or_a_raised_bat(bool areLeftHanded)
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        foreach (var batsman in ground.Find<BattingController>().Lineup.Both)
            batsman.Object.Require<Actor>().IsLeftHanded = areLeftHanded;
        var faults = FaultsOfAllScenes(ground, static picture => picture.Cuts(), hasCaptions: true);
        AssertNoneButAmongCrowds(faults);
    }

    [Fact]
    public void Nobody_looks_like_a_child_because_he_stands_a_little_farther_away()
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        AssertNoneButAmongCrowds(FaultsOfAllScenes(ground, static picture => picture.Children()));
    }

    [Fact]
    public void Nobody_sticks_out_from_behind_another()
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        AssertNoneButAmongCrowds(FaultsOfAllScenes(ground, static picture => picture.Hidden()));
    }

    [Fact]
    public void No_two_people_in_front_move_alike()
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        AssertNone(FaultsOfAllScenes(ground, static picture => picture.Twins()));
    }

    [Fact]
    public void Hands_that_are_meant_for_somebody_reach_him()
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        AssertNone(FaultsOfAllScenes(ground, static picture => picture.MissedHands()));
    }

    [Fact]
    public void A_scene_with_people_begins_with_one()
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        List<string> empty = [];
        ForEachTake(ground, (script, name) =>
        {
            // Only the picture after the first step counts; somebody who walks in later doesn't
            // help.
            ground.Host.Frame(Step);
            if (script.Takes[0].Roles.Count > 0 && PictureOf(ground).IsEmpty)
                empty.Add(name);
        });
        AssertNone(empty);
    }

    /// <summary>
    /// A fault text begins with the name of its scene, so a prefix is enough to let a crowded scene
    /// off, whichever take it is. A change to the order of that text would break this.
    /// </summary>
    static void AssertNoneButAmongCrowds(List<string> faults) =>
        AssertNone(faults.FindAll(static fault => !Array.Exists(amongCrowds, fault.StartsWith)));

    static void AssertNone(List<string> faults) => Assert.True(faults.Count == 0, string.Join('\n', faults));

    // Each picture comes with its scene, its take and the seconds for which it is shown.
    static List<string> FaultsOfAllScenes(SceneGround ground, Func<ScenePicture, IEnumerable<string>> judge, bool hasCaptions = false)
    {
        List<string> faults = [];
        ForEachTake(
            ground,
            (script, name) =>
            {
                // The sums start anew for each take, so short faults in two takes don't add up to
                // a long one.
                Dictionary<string, float> seconds = [];
                ground.Host.Frame(Step);
                while (ground.Runner.Playing != null)
                {
                    // A fault that is named twice in one picture still adds only one step.
                    foreach (string fault in judge(PictureOf(ground)).Distinct())
                        seconds[fault] = seconds.GetValueOrDefault(fault) + Step;
                    ground.Host.Frame(Step);
                }
                // The time is a total and needn't be unbroken: nine pictures spread over a take
                // make 0.9 s and are reported, seven make 0.7 s and are forgiven.
                faults.AddRange(seconds.Where(static one => one.Value > Moment).Select(one => $"{name}, {one.Key}, {one.Value:0.0} s"));
            },
            hasCaptions
        );
        return faults;
    }

    /// <summary>
    /// Starts a take and hands over at once: it is the watcher who moves time on, and he may leave
    /// before the scene has ended. Names count takes from one, while FixedTake counts from zero.
    /// </summary>
    static void ForEachTake(SceneGround ground, Action<SceneScript, string> watch, bool hasCaptions = false)
    {
        foreach (var script in SceneBook.Of(ground.Host).Values)
            for (int take = 0; take < script.Takes.Count; take++)
            {
                ground.Runner.FixedTake = take;
                // With captions, the scene goes through the showcase instead of straight to the
                // runner; a script without captions is played plainly even then.
                if (script.Captions.Count > 0 && hasCaptions)
                    ground.Find<SceneShowcase>().Play(script.Name, static () => { });
                else
                    ground.Runner.Play(script.Name, static () => { });
                watch(script, $"{script.Name}:{take + 1}");
            }
    }

    static ScenePicture PictureOf(SceneGround ground) => new(ground.Host.View.Camera, ground.Runner.Troupe.OnStage, ground.Runner.Caption);
}
