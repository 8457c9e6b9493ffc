/*
 * Checks the life of scenes and their objects: when components are created, switched and started,
 * how one scene replaces another, and how places follow a parent. Most tests build a scene through
 * Play, which registers it, loads it and runs a frame of zero seconds. Probes write their
 * callbacks into the shared list, so its content is the order of events. Loading and switching
 * take effect at different moments, which is why tests look at the list both before and after a
 * frame.
 */
using System.Numerics;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Platform.Tests.Scenes;

public class SceneTests
{
    readonly Host host = new(new());
    readonly List<string> seen = [];

    [Fact]
    public void All_components_are_created_before_the_first_is_started()
    {
        Play(scene =>
        {
            // The setup action runs before OnCreate; otherwise the "create" note would land in the
            // probe's own list.
            scene.Add("a").Add<Probe>(p => (p.Seen, p.Name) = (seen, "a "));
            scene.Add("b").Add<Probe>(p => (p.Seen, p.Name) = (seen, "b "));
        });
        Assert.Equal(["a create", "a on", "b create", "b on", "a start", "b start"], seen);
    }

    [Fact]
    public void A_component_on_an_object_that_is_off_waits_for_its_first_switching_on()
    {
        Play(scene =>
        {
            var parent = scene.Add("panel");
            // Switched off before the child is added, so the probe below it never sees a moment in
            // which it is on.
            parent.IsOn = false;
            parent.AddChild("button").Add<Probe>(p => p.Seen = seen);
        });
        host.Advance(0.1f);
        Assert.Empty(seen);

        // Switching on creates the component at once, within the assignment, while its start waits
        // for the next frame. The second round of off and on brings neither a new create nor a new
        // start.
        host.Scenes.Objects[0].IsOn = true;
        Assert.Equal(["create", "on"], seen);
        host.Frame(0);
        host.Scenes.Objects[0].IsOn = false;
        host.Scenes.Objects[0].IsOn = true;
        host.Frame(0);
        Assert.Equal(["create", "on", "start", "off", "on"], seen);
    }

    [Fact]
    public void An_object_switched_off_by_a_neighbours_creation_starts_when_it_is_switched_on_again()
    {
        Play(scene =>
        {
            var shy = scene.Add("shy");
            shy.Add<Probe>(p => (p.Seen, p.Name) = (seen, ""));
            // Only the word "create" makes the right side false and switches the neighbour off;
            // for other words the switch keeps its value. The neighbour is then created and on but
            // not yet started, and the start it missed must follow later.
            scene.Add("bully").Add<Probe>(p => p.Also = what => shy.IsOn &= what != "create");
        });
        Assert.Equal(["create", "on", "off"], seen);
        host.Scenes.Objects[0].IsOn = true;
        host.Frame(0);
        Assert.Equal(["create", "on", "off", "on", "start"], seen);
    }

    [Fact]
    public void A_new_scene_ends_the_old_one_but_for_what_survives_and_finds_the_preferences_on_disk()
    {
        Play(scene =>
        {
            scene.Add("music").SurvivesLoads = true;
            scene.Add("old").Add<Probe>(p => p.Seen = seen);
        });
        host.Preferences.Set("PREFS_MATCH_OVERS", 5);
        string? found = null;
        // The new scene reads the file while it is being built. Nothing here calls Save, so the
        // change of scene must have written the preferences before that.
        host.Scenes.Register(new("Next", _ => found = File.ReadAllText(host.Data.PathOf("preferences.json"))));
        host.Scenes.Load("Next");
        host.Frame(0);
        Assert.Equal(["music"], host.Scenes.Objects.Select(o => o.Name));
        Assert.Equal("destroy", seen[^1]);
        Assert.Contains("PREFS_MATCH_OVERS", found);
    }

    [Fact]
    public void A_scene_waits_for_what_it_prepares_and_tells_its_progress()
    {
        Play(_ => { });
        // Stands for the preparing work, which ends when the test says so.
        var work = new TaskCompletionSource();
        IProgress<float>? progress = null;
        host.Scenes.Register(
            new(
                "Slow",
                _ => { },
                (_, bar) =>
                {
                    progress = bar;
                    return work.Task;
                }
            )
        );
        var load = host.Scenes.Load("Slow")!;
        // The preparing step has run within Load, before any frame, or there would be no progress
        // to report to.
        progress!.Report(0.4f);
        host.Frame(0);
        Assert.Equal(("Test", 0.4f), (host.Scenes.Current, load.Progress));
        // Asking again for a scene that is still loading returns the load under way and doesn't
        // start a second.
        Assert.Same(load, host.Scenes.Load("Slow"));

        work.SetResult();
        host.Frame(0);
        Assert.Equal("Slow", host.Scenes.Current);
    }

    [Fact]
    public void An_unknown_scene_fails_loudly_and_changes_nothing()
    {
        Play(_ => { });
        Assert.Throws<ArgumentException>(() => host.Scenes.Load("Nowhere"));
        // The frame would carry out a load that had been noted in spite of the exception.
        host.Frame(0);
        Assert.Equal("Test", host.Scenes.Current);
    }

    [Fact]
    public void Yaw_90_looks_along_x_and_children_follow_their_parent()
    {
        Play(scene => scene.Add("parent").AddChild("child"));
        var (parent, child) = (host.Scenes.Objects[0], host.Scenes.Objects[1]);
        parent.Place = new(10, 0, 5, yaw: 90);
        child.LocalPosition = new(0, 2, 3);
        // The parent's yaw of 90 turns the child's local +Z into +X, so (0, 2, 3) adds 3 to X and
        // 2 to Y: (10, 0, 5) becomes (13, 2, 5).
        Near(new(13, 2, 5), child.Position);
        Near(Vector3.UnitX, child.Place.Forward);

        child.Rotation = Turn.By(pitch: 90, yaw: 0);
        Near(-Vector3.UnitY, child.Place.Forward);
        // Position is in world space: it reads back unchanged although the parent is moved and
        // turned.
        child.Position = new(1, 2, 3);
        Near(new(1, 2, 3), child.Position);
        // The vector (-1, -1, 1) has the length √3, so a +Z of that length must land exactly on
        // it.
        Near(new(-1, -1, 1), Vector3.Transform(Vector3.UnitZ * MathF.Sqrt(3), Turn.Towards(new(-1, -1, 1))));
        Assert.Equal(270, Turn.YawOf(-Vector3.UnitX), 3);
    }

    void Play(Action<SceneDirector> build)
    {
        host.Scenes.Register(new("Test", build));
        host.Scenes.Load("Test");
        host.Frame(0);
    }

    static void Near(Vector3 expected, Vector3 actual) => Assert.True((expected - actual).Length() < 0.001f, $"{actual} is not {expected}");
}
