/*
 * Each call appends one string to a shared list, in call order, with arguments after spaces:
 * StoreItemClick(2, "hat") adds "store_item_click 2 hat".
 */
namespace Zorvanta.Platform.Devices;

/// <summary>Tells nobody, and remembers what it was told.</summary>
sealed class SilentAnalytics : IAnalytics
{
    public List<string> Events { get; } = [];

    /// <summary>
    /// The name goes in bare, so "game_start" here looks just like GameStart().
    /// </summary>
    public void Custom(string name) => Events.Add(name);

    public void GameStart() => Events.Add("game_start");

    public void LevelComplete(string level) => Events.Add($"level_complete {level}");

    public void StoreOpened(int storeType) => Events.Add($"store_opened {storeType}");

    public void StoreItemClick(int storeType, string itemId) => Events.Add($"store_item_click {storeType} {itemId}");
}
