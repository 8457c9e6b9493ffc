/*
 * Watches the scene director frame by frame and puts up a waiting panel when one load stays
 * unprepared for over a second.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>Shows "LOADING" if a scene without a loading page takes longer than usual.</summary>
sealed class SlowLoadNotice : Component
{
    const double PatienceSeconds = 1;

    SceneLoad? awaited;
    double since;

    protected override void OnFrame()
    {
        // Another load, or none, restarts the clock, so that each load gets its own second.
        if (Host.Scenes.Coming != awaited)
            (awaited, since) = (Host.Scenes.Coming, Time.Wall);
        bool isLong = awaited is { IsPrepared: false } && Time.Wall - since > PatienceSeconds;
        if (isLong && Host.Scenes.Find<ILoadingPage>() == null && Host.Scenes.Find<WaitingPanel>() == null)
            WaitingPanel.Show(Host, "LOADING");
    }
}
