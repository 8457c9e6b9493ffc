using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>The first picture of the game. It fades in, stays until the title is ready, and fades out.</summary>
public sealed class SplashScript : Component, ILoadingPage
{
    public string LevelName { get; set; } = "";

    /// <summary>In seconds. The picture takes this long to appear, and then stays for the same time, or longer.</summary>
    public float Delay { get; set; } = 1.5f;

    public float Opacity { get; private set; }

    /// <summary>Whether the title isn't ready yet. At the first start, its ground and batsman have to be made.</summary>
    public bool AwaitsTitle { get; private set; }

    float partMade;

    protected override void OnStart() =>
        Run(Play(title: WaitingBatsman.Prepare(Host, new Progress<float>(part => partMade = MathF.Max(partMade, part)))));

    IEnumerator<Wait> Play(Task title)
    {
        yield return Wait.Seconds(0.5f);
        for (float passed = 0; passed < Delay; passed += Time.Delta)
        {
            Opacity = MathF.Min(passed, 1);
            yield return Wait.Frame;
        }
        yield return Wait.Seconds(Delay);
        AwaitsTitle = !title.IsCompleted;
        while (!title.IsCompleted)
            yield return Wait.Frame;
        AwaitsTitle = false;
        Opacity = 1;
        for (float strength = 1; strength > 0; strength -= Time.Delta)
        {
            Opacity = strength;
            yield return Wait.Frame;
        }
        Opacity = 0;
        yield return Wait.Seconds(0.5f);
        Host.Scenes.Load(LevelName);
    }

    protected override void OnShow(Ui ui)
    {
        ui.Fill(new Dim(1));
        ui.Fill(new SplashLook(), Opacity);
        if (AwaitsTitle)
            LoadingPanel.Show(ui, partMade, WaitingBatsman.Making);
    }
}
