namespace Zorvanta.Platform.Devices;

/// <summary>Tells the makers of the game what players do.</summary>
public interface IAnalytics
{
    void Custom(string name);

    void GameStart();

    void LevelComplete(string level);

    void StoreOpened(int storeType);

    void StoreItemClick(int storeType, string itemId);
}
