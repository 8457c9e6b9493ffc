namespace Zorvanta.Platform.Devices;

/// <summary>
/// The services around the game that a machine may offer. In place of a missing one stands a silent one, which keeps what it was told.
/// </summary>
public sealed class DeviceServices
{
    public INotifications Notifications { get; init; } = new SilentNotifications();
    public IAnalytics Analytics { get; init; } = new SilentAnalytics();
    public ISocialNetwork Social { get; init; } = new SilentSocialNetwork();
    public ISecretStore Secrets { get; init; } = new SilentSecretStore();
    public IGamesService Games { get; init; } = new SilentGamesService();
}
