namespace Zorvanta.Platform.Devices;

/// <summary>Where adverts come from.</summary>
public interface IAdverts
{
    /// <summary>Calls back once adverts can be asked for.</summary>
    void Initialize(Action ready);

    /// <summary>Makes an advert that must still be loaded.</summary>
    IAdvert Create(AdvertKind kind, string unitId);
}
