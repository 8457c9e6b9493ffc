namespace Zorvanta.Platform.Scenes;

/// <summary>How a scene is made: what to prepare on worker threads, and then how to build it in one go.</summary>
/// <param name="Prepare">Makes what takes long, and reports its progress from 0 to 1. Null if nothing takes long.</param>
/// <param name="Making">Tells the player what that is.</param>
public sealed record SceneRecipe(
    string Name,
    Action<SceneDirector> Build,
    Func<Host, IProgress<float>, Task>? Prepare = null,
    string Making = ""
);
