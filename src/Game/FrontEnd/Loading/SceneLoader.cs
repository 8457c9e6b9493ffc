/*
 * Runs a bar on a clock instead of on real progress: OnFrame advances Progress, and once it
 * reaches 0.9 asks for LevelName.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>Fills a bar in a set time, and loads the next scene at 90 %.</summary>
sealed class SceneLoader : Component, ILoadingPage
{
    public string LevelName { get; set; } = "";
    public float LoadingTime { get; set; } = 2;

    public float Progress { get; private set; }

    protected override void OnStart() => Time.Scale = GameData.DEFAULT_TIME_SCALE;

    protected override void OnFrame()
    {
        // With a LoadingTime of 2, one second adds 0.5, so the load is asked for after about 1.8
        // seconds.
        if (Progress <= 1)
            Progress += Time.Delta / LoadingTime;
        if (Progress >= 0.9f)
            Host.Scenes.Load(LevelName);
    }

    protected override void OnShow(Ui ui) => LoadingPanel.Show(ui, Progress);
}
