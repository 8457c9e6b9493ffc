using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>A poster of the game over the whole window, with a bar that fills. Who closes it early gets nothing.</summary>
sealed class HouseAdvertPanel : Component
{
    const float Length = 5;

    double begin;

    /// <summary>Counts the adverts of this run: each shows the next poster.</summary>
    public int Number { get; set; }

    /// <summary>Told at the end whether the player watched it all.</summary>
    public Action<bool> Closed { get; set; } = _ => { };

    protected override void OnCreate()
    {
        Object.SurvivesLoads = true;
        begin = Time.Wall;
        Time.Hold(this);
    }

    protected override void OnShow(Ui ui)
    {
        const float closeWidth = 260;
        float part = Ease.Settle(Ease.Part(ui.BeginPanel("advert"), 0, Timing.Enter)),
            passed = (float)(Time.Wall - begin);
        var window = ui.Window;
        float foot = window.Bottom - 200;
        string tip = Tips.GENERAL_TIPS[Number % Tips.GENERAL_TIPS.Count].Text;

        ui.Fill(new Dim(1), part);
        ui.Show(new PosterLook(Number), window.Left - (1 - part) * window.Width, window.Top, window.Width, window.Height);
        ui.Show(new AdvertFootLook(tip, (int)MathF.Ceiling(Length - passed)), window.Left, foot, window.Width, window.Bottom - foot, part);
        ui.Progress(passed / Length, Space.Margin, foot, Space.Across, 20, stitches: 40, seen: part);
        bool leaves =
            ui.Button("CLOSE", Ui.Width - Space.Margin - closeWidth, foot + 64, closeWidth, icon: Icon.Close, seen: part) | ui.Back();
        ui.EndPanel();

        if (passed >= Length)
            End(watched: true);
        else if (leaves)
        {
            SFXManager.instance?.PlayButton();
            End(watched: false);
        }
    }

    void End(bool watched)
    {
        Time.LetGo(this);
        Object.Destroy();
        Closed(watched);
    }
}
