using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.WholeGame;

/// <summary>The scenes of the real game.</summary>
static class AllScenes
{
    static readonly Task never = new TaskCompletionSource().Task;

    // On a thread of its own: a new host would become the current one of the test's thread.
    static readonly Lazy<string[]> names = new(static () =>
        Task.Factory.StartNew(ReadNames, TaskCreationOptions.LongRunning).GetAwaiter().GetResult()
    );

    public static string[] Names => names.Value;

    /// <summary>For a test of one scene: it may ask for any other that the game has, and plays on while that one never arrives.</summary>
    public static void KeepLoading(SceneDirector scenes)
    {
        foreach (string name in Names.Where(name => !scenes.Knows(name)))
            scenes.Register(new(name, static _ => { }, static (_, _) => never));
    }

    static string[] ReadNames()
    {
        var host = new Host(new());
        ZorvantaGame.Install(host);
        return [.. host.Scenes.Names];
    }
}
