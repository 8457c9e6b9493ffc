/*
 * Starts the load of LevelName as soon as the component starts, and draws a bar from the progress
 * that the scene director reports for the coming scene.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>Loads the next scene, and shows a bar with its progress.</summary>
sealed class AsyncSceneLoader : Component, ILoadingPage
{
    public string LevelName { get; set; } = "";

    public float Progress => Host.Scenes.Coming?.Progress ?? 0;

    protected override void OnStart()
    {
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        bool isDuel = MatchSetup.FormatIn(Host.Preferences) == GameData.MULTIPLAYER_SCORE;
        // A duel without a room loader in the scenes loads its match like any other scene.
        if (isDuel && LevelName == SceneNames.Match && Host.Scenes.Find<IRoomSceneLoader>() is { } room)
            room.LoadInStep(LevelName);
        else
            Host.Scenes.Load(LevelName);
    }

    protected override void OnShow(Ui ui) => LoadingPanel.Show(ui, Progress, Host.Scenes.Coming?.Making ?? "");
}
