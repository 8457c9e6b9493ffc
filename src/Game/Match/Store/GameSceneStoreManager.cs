using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Results;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Store;

/// <summary>
/// The store inside a match. Before a new batsman's first ball it offers him headgear, a drink and bats; the game stands still
/// meanwhile. Attack balls are in another file.
/// </summary>
public sealed partial class GameSceneStoreManager : Component, IGameStore
{
    // Items for coins, by id from 1: cap, hat, helmet, three looks of a bat, a drink.
    public const int ITEM_CAP = 1,
        ITEM_HAT = 2,
        ITEM_HELMET = 3,
        ITEM_BAT1 = 4,
        ITEM_BAT2 = 5,
        ITEM_BAT3 = 6,
        ITEM_DRINK = 7;
    public static readonly IReadOnlyList<int> ITEMS_COST = [250, 500, 500, 500, 750, 1000, 1000];

    // Bats for watched adverts, by id from 1: a coconut trunk, a tennis racket, a cricket bat, a frying pan, a baseball bat, a club.
    public static readonly IReadOnlyList<int> BAT_VIDEO_CNT = [0, 1, 1, 2, 2, 3];

    /// <summary>How much sooner the ball comes, in percent.</summary>
    public static readonly IReadOnlyList<float> BAT_POWER = [0, 7, 10, 15, 20, 25];

    const float FullConfidence = 100;

    MatchManager match = null!;
    IBattingController? batting;
    int curItemId = 1,
        cachedVideoCount;

    public bool IsKitsShown { get; private set; }

    /// <summary>Says how many adverts are still to be watched for the chosen bat; empty while nothing is asked.</summary>
    public string VideoBalance { get; private set; } = "";

    /// <summary>Asks whether to buy the chosen item; empty while nothing is asked.</summary>
    public string PurchaseQuestion { get; private set; } = "";

    public bool IsNotEnoughShown { get; private set; }
    public bool IsBatKitButtonShown { get; private set; } = true;
    public bool IsDoubleCoinsShown { get; private set; }

    IBatsman? Striker => batting?.GetStriker();

    public bool IsPanelKitsActive() => IsKitsShown;

    public void EnableBatKitButton(bool enable) => IsBatKitButtonShown = enable;

    public void OpenKitsPanel()
    {
        (IsKitsShown, cachedVideoCount) = (true, 0);
        Time.Hold(this);
    }

    public void CloseKitsPanel()
    {
        (IsKitsShown, IsNotEnoughShown, VideoBalance, PurchaseQuestion) = (false, false, "", "");
        Time.LetGo(this);
    }

    /// <summary>Nobody needs what he wears already.</summary>
    public bool CanUse(int itemId) =>
        Striker is { } striker
        && itemId switch
        {
            ITEM_CAP => !striker.IsWearingCap(),
            ITEM_HAT => !striker.IsWearingHat(),
            ITEM_HELMET => !striker.IsWearingHelmet(),
            ITEM_DRINK => batting!.GetCurBatsmanConfidence() < FullConfidence,
            _ => true,
        };

    /// <summary>The player wants a bat: the first is free, the others cost adverts.</summary>
    public void UseItem(int batId)
    {
        curItemId = batId;
        if (BAT_VIDEO_CNT[batId - 1] == 0)
            SetChosenBat();
        else
            WatchBalanceVideo();
    }

    public void WatchBalanceVideo() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("RewardBat");

    public void CloseVideoBalancePopup() => VideoBalance = "";

    public void SetChosenBat()
    {
        int left = BAT_VIDEO_CNT[curItemId - 1] - ++cachedVideoCount;
        if (left > 0)
        {
            VideoBalance = left == 1 ? "WATCH 1 MORE VIDEO TO GET THE CHOSEN BAT" : $"WATCH {left} MORE VIDEOS TO GET THE CHOSEN BAT";
            return;
        }
        Striker?.SetBat(curItemId);
        CloseKitsPanel();
    }

    /// <summary>The player wants something for coins.</summary>
    public void UnlockItem(int itemId)
    {
        int cost = ITEMS_COST[itemId - 1];
        IsNotEnoughShown = PreferenceUtility.GetCurrentCoins() < cost;
        if (IsNotEnoughShown)
            return;
        curItemId = itemId;
        PurchaseQuestion = $"WOULD YOU LIKE TO USE THE SELECTED ITEM FOR {cost} COINS TO THE STRIKER BATSMAN?";
    }

    public void OnUnlockYesClicked()
    {
        if (PurchaseQuestion.Length == 0)
            return;
        PreferenceUtility.DeductCoins(ITEMS_COST[curItemId - 1]);
        if (curItemId == ITEM_CAP)
            WearCap();
        else if (curItemId == ITEM_HAT)
            WearHat();
        else if (curItemId == ITEM_HELMET)
            WearHelmet();
        else if (curItemId == ITEM_DRINK)
            Drink();
        else
            SetSelectedBat(curItemId - ITEM_BAT1 + 1);
    }

    public void ClosePurchasePanel() => PurchaseQuestion = "";

    public void CloseNotEnoughPanel() => IsNotEnoughShown = false;

    /// <summary>Changes the look of the striker's bat, not its power.</summary>
    public void SetSelectedBat(int id) => Give(striker => striker.SetBatTexture(id));

    public void WearCap() => Give(striker => striker.WearCap());

    public void WearHat() => Give(striker => striker.WearHat());

    public void WearHelmet() => Give(striker => striker.WearHelmet());

    public void Drink() => Give(striker => striker.DrinkWater());

    // On the result screen of a quick match the player can double what he has earned.

    public void ShowDoubleCoinsPopup() => IsDoubleCoinsShown = true;

    public void CloseDoubleCoinsPopup() => IsDoubleCoinsShown = false;

    public void OnDoubleCoinsWatchVideoClicked() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("InGameRewardCoins");

    public void OnFreeCoinsVideoCompleted()
    {
        Host.Scenes.Find<StatsMenu>()?.DoubleCoins();
        CloseDoubleCoinsPopup();
    }

    protected override void OnCreate()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        batting = Host.Scenes.Find<IBattingController>();
    }

    void Give(Action<IBatsman> give)
    {
        if (Striker is { } striker)
            give(striker);
        CloseKitsPanel();
    }
}
