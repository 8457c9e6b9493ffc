/*
 * Keeps channels and notifications in two lists. No clock reads FireTime, so an entry stays
 * pending past its hour until it is taken out.
 */
namespace Zorvanta.Platform.Devices;

/// <summary>Shows nothing, and remembers what would have been shown.</summary>
public sealed class SilentNotifications : INotifications
{
    public List<NotificationChannel> Channels { get; } = [];
    public List<Notification> Pending { get; } = [];

    public void Register(NotificationChannel channel) => Channels.Add(channel);

    public void Schedule(Notification notification) => Pending.Add(notification);

    /// <summary>
    /// Removes all entries with this id, since Schedule lets duplicates in. A null Id matches no
    /// number.
    /// </summary>
    public void Cancel(int id) => Pending.RemoveAll(notification => notification.Id == id);

    public void CancelAll() => Pending.Clear();
}
