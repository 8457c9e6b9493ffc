using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Screens.Adverts;

/// <summary>A poster of the game over the whole window, with a bar that fills. A player who closes it early gets nothing.</summary>
sealed class HouseAdvertPanel() : Screen(ScreenLayer.Panel, holdsTime: true)
{
    const float LengthSeconds = 5;
    const float FootHeight = 200;

    Action<bool> closed = null!;
    int number;
    double begin;

    float Passed => (float)(Time.Wall - begin);

    /// <param name="number">The number of the advert in this run. Each shows the next poster.</param>
    /// <param name="closed">Called at the end with whether the player watched it all.</param>
    public static void Show(Host host, int number, Action<bool> closed)
    {
        var panel = host.Scenes.Add("advert").Add<HouseAdvertPanel>();
        panel.Object.SurvivesLoads = true;
        panel.number = number;
        panel.closed = closed;
        panel.begin = host.Time.Wall;
        panel.Open();
    }

    protected override void OnFrame()
    {
        if (Passed >= LengthSeconds)
            Close();
    }

    protected override void Draw(Ui ui)
    {
        var foot = ui.Window.AtBottom(FootHeight);
        var inside = foot.CenteredAcross(Space.Across);
        string tip = Tips.GENERAL_TIPS[number % Tips.GENERAL_TIPS.Count].Text;
        ui.Fill(new Dim(1), Arrived);
        ui.Show(new PosterLook(number), ui.Window.Moved((Arrived - 1) * ui.Window.Width));
        using var fade = ui.Fade(Arrived);
        ui.Show(new AdvertFootLook(tip, (int)MathF.Ceiling(LengthSeconds - Passed)), foot);
        ui.Progress(Passed / LengthSeconds, inside.AtTop(20), stitches: 40);
        if (ui.Button("CLOSE", inside.AtRight(260).CenteredDown(Space.Control), icon: Icon.Close))
            Close();
    }

    protected override void OnClosed()
    {
        Object.Destroy();
        closed(Passed >= LengthSeconds);
    }
}
