namespace Zorvanta.Platform.Devices;

/// <summary>Where adverts come from.</summary>
public interface IAdverts
{
    void Initialize(Action ready);

    IAdvert Create(AdvertKind kind, string unitId);
}
