using Zorvanta.Platform;

namespace Zorvanta.Game.Tests;

/// <summary>Waits for the scene that worker threads prepare: a match, for example, needs its ground.</summary>
static class SceneArrival
{
    // On a busy machine, when all the art has yet to be made.
    static readonly TimeSpan longestPreparation = TimeSpan.FromMinutes(5);

    /// <summary>Game time stands still meanwhile, so that a seed plays the same on any machine.</summary>
    public static void AwaitPreparation(this Host host) =>
        Assert.True(
            SpinWait.SpinUntil(() => host.Scenes.Coming is not { IsPrepared: false }, longestPreparation),
            $"What comes after {host.Scenes.Current} is never prepared."
        );

    /// <summary>Plays until this scene is there.</summary>
    public static void AwaitScene(this Host host, string scene)
    {
        for (int frames = 0; host.Scenes.Current != scene; frames++)
        {
            Assert.True(frames < 1000, $"{scene} never comes after {host.Scenes.Current}: {string.Join(" | ", host.Ui.Words)}");
            host.AwaitPreparation();
            host.Frame(1 / 60f);
        }
    }
}
