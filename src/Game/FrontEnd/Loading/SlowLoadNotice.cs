using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>A road without a loading page is short, as a rule. Where it isn't, the player is told what he waits for.</summary>
sealed class SlowLoadNotice : Component
{
    const double Patience = 1;

    SceneLoad? awaited;
    double since;

    protected override void OnFrame()
    {
        if (Host.Scenes.Coming != awaited)
            (awaited, since) = (Host.Scenes.Coming, Time.Wall);
        bool isLong = awaited is { IsPrepared: false } && Time.Wall - since > Patience;
        if (isLong && Host.Scenes.Find<ILoadingPage>() == null && Host.Scenes.Find<WaitingPanel>() == null)
            WaitingPanel.Show(Host, "LOADING");
    }
}
