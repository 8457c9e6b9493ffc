namespace Zorvanta.Platform.Scenes;

/// <summary>A scene on its way. It replaces the present one as soon as everything is prepared.</summary>
public sealed class SceneLoad : IProgress<float>
{
    readonly Task preparation;
    volatile float progress;

    internal SceneLoad(Host host, SceneRecipe recipe)
    {
        Recipe = recipe;
        preparation = recipe.Prepare?.Invoke(host, this) ?? Task.CompletedTask;
    }

    public float Progress => IsPrepared ? 1 : MathF.Min(progress, 0.99f);

    /// <summary>What the player waits for, in words; empty where nothing takes long.</summary>
    public string Making => Recipe.Making;

    public bool IsPrepared => preparation.IsCompleted;

    /// <summary>While this is set, the scene waits even if it is prepared.</summary>
    public bool IsHeld { get; set; }

    internal SceneRecipe Recipe { get; }

    /// <summary>Why the preparation failed. The scene is then built without it.</summary>
    internal Exception? Failure => preparation.Exception?.GetBaseException();

    void IProgress<float>.Report(float value) => progress = value;
}
