/*
 * Plans reminders with the device's notification service and cancels them. Both ways to plan one
 * end in Schedule, which registers a fresh channel and then books the notification on it, with
 * channelID numbering the channels.
 */
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Services;

/// <summary>Reminds the player of the game while it is closed. Every start takes back what earlier ones had planned.</summary>
sealed class LocalNotificationManager : Component
{
    int channelID = 1;

    INotifications Service => Host.Device.Services.Notifications;

    public void SendNotification(string title, string message, int timerinSec) =>
        Schedule("zvt2", "Default Channel", title, message, timerinSec);

    /// <summary>Each kit bag has one reminder at most.</summary>
    public void ScheduleKitBagNotification(string title, string message, int timerinSec, int KitBagID)
    {
        // The bag's ID doubles as the notification's ID, so its earlier reminder is withdrawn
        // before the new one is booked.
        CancelLocalNotificationWithID(KitBagID);
        // Reads channelID before Schedule raises it, so both carry one number: zvtLive_Notify_1
        // goes with zvtLive_localnotification_1.
        Schedule("zvtLive", $"zvtLive_Notify_{channelID}", title, message, timerinSec, KitBagID);
    }

    public void CancelLocalNotificationWithID(int notificationID) => Service.Cancel(notificationID);

    public void CancelNotification() => Service.CancelAll();

    protected override void OnCreate() => CancelNotification();

    void Schedule(string family, string channelName, string title, string message, int seconds, int? id = null)
    {
        string channel = $"{family}_localnotification_{channelID++}";
        Service.Register(new(channel, channelName, "Generic notifications", IsImportant: true));
        Service.Schedule(new(channel, title, message, Time.Calendar().AddSeconds(seconds), "icon_0", "icon_1", id));
    }
}
