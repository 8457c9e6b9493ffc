/*
 * Runs panels inside a whole Host to check closing by Escape, held time and a button that refuses.
 * Shop is the sample screen: the tests open it in scenes, play simulated frames of 0.02 s through
 * Press and Wait, then read the state of the screens, the clock and the interface.
 */
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Platform.Tests.Interface;

public class ScreenTests
{
    readonly Host host = new(new());

    [Fact]
    public void Escape_closes_one_panel_at_a_time_and_the_last_one_lets_time_go_on()
    {
        var lower = host.Scenes.Add("lower").Add<Shop>();
        var upper = host.Scenes.Add("upper").Add<Shop>();
        lower.Open();
        Wait(0.1f);
        upper.Open();

        // The upper panel goes first. The lower one holds time as well, so time stays held until
        // the second Escape has closed both.
        Press(Key.Escape);
        Assert.Equal((true, false, true), (lower.IsOpen, upper.IsOpen, host.Time.IsHeld));
        Press(Key.Escape);
        Assert.Equal((false, false), (lower.IsOpen, host.Time.IsHeld));
    }

    [Fact]
    public void A_button_clicks_once_and_a_greyed_one_says_why_instead()
    {
        int clicks = 0;
        host.Ui.Clicked += () => clicks++;
        var shop = host.Scenes.Add("shop").Add<Shop>();
        shop.Open();
        Wait(0.5f);
        Assert.DoesNotContain("No coins left", host.Ui.Words);

        for (int i = 0; i < 2; i++)
        {
            // The first press spends the only coin. The second meets a whyNot reason, so Coins
            // stays at 0 and Clicked is raised just once.
            host.Ui.Press("BUY");
            Wait(0.5f);
        }
        Assert.Equal((0, 1), (shop.Coins, clicks));
        Assert.Contains("No coins left", host.Ui.Words);
    }

    void Press(Key key)
    {
        Wait(0.1f);
        host.Ui.Hands.Press(key);
        Wait(0.3f);
    }

    void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += 0.02f)
        {
            host.Controls.BeginFrame();
            host.Frame(0.02f);
        }
    }

    sealed class Shop() : Screen(ScreenLayer.Panel, holdsTime: true)
    {
        public int Coins { get; private set; } = 1;

        protected override void Draw(Ui ui)
        {
            if (ui.NextButton("BUY", whyNot: Coins > 0 ? null : "No coins left"))
                Coins--;
        }
    }
}
