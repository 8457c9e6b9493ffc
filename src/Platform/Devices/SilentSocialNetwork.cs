namespace Zorvanta.Platform.Devices;

/// <summary>A network with nobody in it.</summary>
sealed class SilentSocialNetwork : ISocialNetwork
{
    public bool IsInitialized { get; private set; }

    public void Initialize() => IsInitialized = true;
}
