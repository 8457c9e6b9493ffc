namespace Zorvanta.Platform.Devices;

public enum AdvertKind
{
    /// <summary>Shown between two screens.</summary>
    Interstitial,

    /// <summary>Asked for by the player, who gets something for watching it to the end.</summary>
    Rewarded,
}
