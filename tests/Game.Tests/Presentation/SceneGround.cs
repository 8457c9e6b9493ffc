/*
 * Starts a game on a throwaway data folder with a fixed seed and chosen teams, and waits until its
 * match scene is there. Tests then advance it in fixed steps until a condition on the scene or its
 * running cut scene holds. Disposing deletes the folder with everything the game has saved in it.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Recipes;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Tests.Presentation;

/// <summary>The real match scene, with its cut scenes shown.</summary>
sealed class SceneGround : IDisposable
{
    public const float Frame = 0.04f;

    public SceneGround(Action<PreferenceStore>? choose = null)
    {
        string folder = Directory.CreateTempSubdirectory("scenes-").FullName;
        File.WriteAllText(Path.Combine(folder, "settings.json"), """{ "beachProfile": false }""");
        Host = new(new() { Seed = 1, DataPath = folder });
        Host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
        Host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "AUS");
        // Runs after the default teams are set, so that a test can replace them, and before the
        // game begins.
        choose?.Invoke(Host.Preferences);
        ZorvantaGame.Begin(Host, SceneNames.Match);
        Host.AwaitScene(SceneNames.Match);
    }

    public Host Host { get; }
    public CutSceneRunner Runner => Find<CutSceneRunner>();
    public IReadOnlyList<string> Words => Host.Ui.Words;

    public void Dispose() => Directory.Delete(Host.Data.Path, recursive: true);

    public T Find<T>()
        where T : class => Host.Scenes.Require<T>();

    /// <summary>Brings both sides on to the field, where they wait for any scene.</summary>
    public SceneShowcase TakeTheField()
    {
        var showcase = Host.Scenes.Add("showcase").Add<SceneShowcase>();
        PlayUntil(() => showcase.IsReady && Runner.Age > 2);
        return showcase;
    }

    public void PlayUntil(Func<bool> holds)
    {
        // The condition is checked before each frame, so nothing is played if it already holds.
        // The limit of 2000 frames is 80 seconds of game time at 0.04 each.
        for (int frames = 0; !holds(); frames++)
        {
            Assert.True(frames < 2000, "It never came to that.");
            Host.Controls.BeginFrame();
            Host.Frame(Frame);
        }
    }

    /// <summary>Plays to a moment of the last scene that has begun.</summary>
    public void PlayTo(float seconds) => PlayUntil(() => Runner.Age >= seconds);
}
