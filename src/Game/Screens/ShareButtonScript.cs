using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Screens;

/// <summary>The sign on a button that takes a picture to share. Players know it from this kind of device.</summary>
static class ShareButtonScript
{
    static readonly Icon iOSShare = new(
        "Share",
        "M12 1 L17 6.5 H13.3 V15 H10.7 V6.5 H7 Z M4 9 H8.5 V11.4 H6.4 V20.6 H17.6 V11.4 H15.5 V9 H20 V23 H4 Z"
    );

    static Icon genShare => Icon.Camera;

    public static Icon IconFor(IDevice device) => device.Platform == PlatformKind.IPhone ? iOSShare : genShare;
}
