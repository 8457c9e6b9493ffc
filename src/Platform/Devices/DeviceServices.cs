namespace Zorvanta.Platform.Devices;

/// <summary>The services that a machine may offer around the game. Silent ones replace those that are missing.</summary>
public sealed class DeviceServices
{
    public INotifications Notifications { get; init; } = new SilentNotifications();
    public IAnalytics Analytics { get; init; } = new SilentAnalytics();
    public ISocialNetwork Social { get; init; } = new SilentSocialNetwork();
    public ISecretStore Secrets { get; init; } = new SilentSecretStore();
    public IGamesService Games { get; init; } = new SilentGamesService();
}
