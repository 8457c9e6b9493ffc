using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>Reminds the player of the game while it is closed. Every start takes back what earlier ones had planned.</summary>
public sealed class LocalNotificationManager : Component
{
    int channelID = 1;

    INotifications Service => Host.Device.Services.Notifications;

    public void SendNotification(string title, string message, int timerinSec)
    {
        string channel = $"zvt2_localnotification_{channelID++}";
        Service.Register(new(channel, "Default Channel", "Generic notifications", IsImportant: true));
        Service.Schedule(new(channel, title, message, Time.Calendar().AddSeconds(timerinSec), "icon_0", "icon_1"));
    }

    public void CancelNotification() => Service.CancelAll();

    protected override void OnCreate() => CancelNotification();
}
