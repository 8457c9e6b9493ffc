using Zorvanta.Game.Online;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;

namespace Zorvanta.Game.Tests.Online;

public sealed class NetworkMessageTests
{
    [Theory]
    [InlineData(true, true, "INFO")]
    [InlineData(false, false, "NO INTERNET!")]
    public void The_internet_message_follows_the_network_and_stops_a_match(bool hasNetwork, bool isInMatch, string title)
    {
        var host = new Host(new() { Device = new SilentDevice { HasNetwork = hasNetwork } });
        host.Scenes.Add("indicator").Add<NetworkConnectionHandler>(indicator => indicator.IsInGameScene = isInMatch).ShowPopUp();
        host.Advance(0.5f);
        Assert.Contains(title, host.Ui.Words);
        Assert.Equal((isInMatch, hasNetwork), (host.Time.IsHeld, host.Ui.Words.Any(static text => text.Contains("DOUBLE COINS"))));

        host.Ui.Press("OK");
        host.Advance(0.2f);
        Assert.False(host.Time.IsHeld);
    }
}
