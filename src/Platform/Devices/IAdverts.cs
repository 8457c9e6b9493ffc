namespace Zorvanta.Platform.Devices;

/// <summary>Where adverts come from.</summary>
public interface IAdverts
{
    /// <summary>Gets ready, and calls back once adverts can be asked for.</summary>
    void Initialize(Action ready);

    /// <summary>An advert that is still to be loaded.</summary>
    IAdvert Create(AdvertKind kind, string unitId);
}
