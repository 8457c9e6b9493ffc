namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>Something that the store sells for coins.</summary>
/// <param name="Use">What it does for the batsman.</param>
/// <param name="Placement">The advert for which it can be had instead, if there is one.</param>
sealed record KitItem(int Id, string Name, string Use, Action<GameSceneStoreManager> Give, string? Placement = null)
{
    const string Looks = "For the looks";

    /// <summary>In the order of the kit bag.</summary>
    public static readonly IReadOnlyList<KitItem> All =
    [
        new(GameSceneStoreManager.ITEM_CAP, "CAP", Looks, static store => store.WearCap(), "Cap"),
        new(GameSceneStoreManager.ITEM_HAT, "HAT", Looks, static store => store.WearHat(), "Hat"),
        new(GameSceneStoreManager.ITEM_HELMET, "HELMET", Looks, static store => store.WearHelmet(), "Helmet"),
        new(GameSceneStoreManager.ITEM_DRINK, "DRINK", "Confidence +15%", static store => store.Drink(), "EnergyDrink"),
        new(GameSceneStoreManager.ITEM_BAT1, "RED BAT", Looks, static store => store.SetSelectedBat(1)),
        new(GameSceneStoreManager.ITEM_BAT2, "BLUE BAT", Looks, static store => store.SetSelectedBat(2)),
        new(GameSceneStoreManager.ITEM_BAT3, "VIOLET BAT", Looks, static store => store.SetSelectedBat(3)),
    ];

    public static KitItem Of(int id) => All.First(item => item.Id == id);
}
