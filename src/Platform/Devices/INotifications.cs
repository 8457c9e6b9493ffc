namespace Zorvanta.Platform.Devices;

/// <summary>Messages that the system shows at a set time, whether the game runs or not.</summary>
public interface INotifications
{
    /// <summary>Every notification goes through a channel, which the player can mute in the system's settings.</summary>
    void Register(NotificationChannel channel);

    void Schedule(Notification notification);

    /// <summary>Takes back a notification that hasn't been shown yet.</summary>
    void Cancel(int id);

    /// <summary>Takes back all of this game's notifications, even those on display.</summary>
    void CancelAll();
}

public sealed record NotificationChannel(string Id, string Name, string Description, bool IsImportant);

public sealed record Notification(
    string ChannelId,
    string Title,
    string Text,
    DateTime FireTime,
    string SmallIcon,
    string LargeIcon,
    int? Id = null
);
