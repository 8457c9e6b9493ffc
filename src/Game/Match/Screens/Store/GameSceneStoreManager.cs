using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>
/// The store inside a match. It takes the payment and hands out the goods. The <see cref="KitBag"/> and two buttons during play show them.
/// </summary>
sealed class GameSceneStoreManager : Component, IGameStore
{
    public const int ITEM_CAP = 1;
    public const int ITEM_HAT = 2;
    public const int ITEM_HELMET = 3;
    public const int ITEM_BAT1 = 4;
    public const int ITEM_BAT2 = 5;
    public const int ITEM_BAT3 = 6;
    public const int ITEM_DRINK = 7;

    const float FullConfidence = 100;

    /// <summary>Prices in coins. The first is that of the item with id 1.</summary>
    public static readonly IReadOnlyList<int> ITEMS_COST = [250, 500, 500, 500, 750, 1000, 1000];

    /// <summary>How many adverts each bat costs. The first is that of the bat with id 1.</summary>
    public static readonly IReadOnlyList<int> BAT_VIDEO_CNT = [0, 1, 1, 2, 2, 3];

    static readonly string[] batNames = ["COCONUT TRUNK", "TENNIS RACKET", "CRICKET BAT", "FRY PAN", "BASEBALL BAT", "INDIAN CLUB"];

    MessageBox? question;
    MessageBox? attackBallOffer;

    // The item or the bat that the player has asked for last.
    int curItemId = 1;

    // How many adverts he has watched for that bat.
    int cachedVideoCount;

    bool isAttackBallVideoWatched;

    public bool IsAttackBallShown => AttackButton.IsOpen;
    public int AttackBallsThisOver { get; private set; }

    /// <summary>Only some modes offer double coins, and only once a match.</summary>
    internal bool CanDoubleCoins => Match.Mode.OffersDoubleCoins && !Result.IsDoubleCoinsEligible;

    MatchManager Match => field ??= Require<MatchManager>();
    IBattingController Batting => field ??= Require<IBattingController>();
    StatsMenu Result => field ??= Require<StatsMenu>();
    KitBag KitBag => field ??= Require<KitBag>();
    KitOffer KitOffer => field ??= Require<KitOffer>();
    AttackBallButton AttackButton => field ??= Require<AttackBallButton>();

    /// <summary>Adds the store with its screens. The adverts find it by its tag.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var store = scene.Add("match store");
        store.Tag = ReceiverTags.GameStore;
        store.Add<GameSceneStoreManager>();
        store.Add<KitButton>();
        store.Add<AttackBallButton>(static button => button.Close());
        store.Add<KitOffer>();
        store.Add<KitBag>();
        store.Add<KitCloseUp>();
        store.Add<DoubleCoinsOffer>();
        store.Add<SixCountReward>();
        store.Add<ReviveBuzzer>();
    }

    /// <summary>Whether the bag is offered or open. Only an open bag holds the game.</summary>
    public bool IsPanelKitsActive() => KitOffer.IsOpen || IsKitBagOpen;

    public bool IsKitBagOpen => KitBag.IsOpen;

    public void EnableBatKitButton(bool enable) => Require<KitButton>().SetOpen(enable);

    /// <summary>Offers the bag to a new batsman, but not during a tutorial.</summary>
    public void OpenKitsPanel()
    {
        cachedVideoCount = 0;
        if (!Require<MatchManager>().Engine.Participants.Tutorial.IsTutorialEnabled)
            KitOffer.Open();
    }

    public void OpenKitBag()
    {
        cachedVideoCount = 0;
        KitBag.Open();
    }

    public void CloseKitsPanel()
    {
        question?.Close();
        KitOffer.Close();
        KitBag.Close();
    }

    /// <summary>Why the striker can't get an item, or null if he can.</summary>
    public string? WhyNot(int itemId)
    {
        var striker = Batting.GetStriker();
        return itemId switch
        {
            ITEM_CAP when striker.IsWearingCap() => "He wears a cap already",
            ITEM_HAT when striker.IsWearingHat() => "He wears a hat already",
            ITEM_HELMET when striker.IsWearingHelmet() => "He wears a helmet already",
            ITEM_HELMET when Match.IsStreetMatch() => "Nobody wears a helmet in the street",
            ITEM_BAT1 or ITEM_BAT2 or ITEM_BAT3 when striker.Gear.Stickers == itemId - ITEM_BAT1 + 1 => "He bats with it already",
            ITEM_DRINK when Batting.GetCurBatsmanConfidence() >= FullConfidence => "His confidence is full",
            _ => null,
        };
    }

    /// <summary>The first bat is free, and the others cost adverts.</summary>
    public void UseItem(int batId)
    {
        curItemId = batId;
        if (BAT_VIDEO_CNT[batId - 1] == 0)
            SetChosenBat();
        else
            MyPluginManager.instance?.ShowIronsourceRewardedVideo("RewardBat");
    }

    public void SetChosenBat()
    {
        cachedVideoCount++;
        int balance = BAT_VIDEO_CNT[curItemId - 1] - cachedVideoCount;
        if (balance > 0)
            ShowVideoBalancePopup(balance);
        else
            Give(striker => striker.SetBat(curItemId), NameOfBat(curItemId));
    }

    /// <summary>Sells an item for coins. Headgear and the drink can be had for an advert too.</summary>
    public void UnlockItem(int itemId)
    {
        int cost = ITEMS_COST[itemId - 1];
        int coins = PreferenceUtility.GetCurrentCoins();
        Answer[] video = KitItem.Of(itemId).Placement is { } placement ? [WatchVideo(placement)] : [];
        if (coins < cost)
        {
            Ask("NOT ENOUGH COINS", $"This costs {cost} coins, and you have {coins}.", Icon.Coin, [new("OK"), .. video]);
            return;
        }
        curItemId = itemId;
        string text = $"WOULD YOU LIKE TO USE THE SELECTED ITEM FOR {cost} COINS TO THE STRIKER BATSMAN?";
        Ask("", text, Icon.Coin, [new("NO THANKS"), .. video, new("YES", OnUnlockYesClicked) { Costs = true }]);
    }

    /// <summary>Changes the look of the striker's bat, not its power.</summary>
    public void SetSelectedBat(int id) => Give(striker => striker.SetBatTexture(id), KitItem.Of(ITEM_BAT1 + id - 1).Name);

    public void WearCap() => Give(static striker => striker.WearCap(), "CAP");

    public void WearHat() => Give(static striker => striker.WearHat(), "HAT");

    public void WearHelmet() => Give(static striker => striker.WearHelmet(), "HELMET");

    public void Drink() => Give(static striker => striker.DrinkWater(), "MORE CONFIDENCE");

    public bool IsPanelAttackBallAdActive() => attackBallOffer is { IsOpen: true };

    public void SetAttackBallCount(int count) => AttackButton.Stock = count;

    public void SetVideoWatchedAttackBall(bool enable) => isAttackBallVideoWatched = enable;

    public void ResetAttackBallEndOfOver() => AttackBallsThisOver = 0;

    public void CheckAttackBalls() => EnableAttackBallButton(true);

    public void EnableAttackBallButton(bool enable) => AttackButton.SetOpen(enable && !isAttackBallVideoWatched);

    public void EnableAttackToastAnimation() => AttackButton.Prompt();

    public void OnAttackBallClicked()
    {
        if (AttackButton.Stock <= 0)
        {
            const string text = "Watch a video, and your next delivery is much harder to play.";
            attackBallOffer = Ask("ATTACK BALL", text, Icon.Ball, new("NO THANKS"), WatchVideo("RewardAttackBall")).HoldingTime();
            return;
        }
        AttackButton.Stock--;
        AttackBallsThisOver++;
        Host.Preferences.Set(GameData.ATTACK_BALL_COUNT, 0);
        Match.SetAttackBall();
        AttackButton.Close();
    }

    public void OnAttackBallVideoWatched()
    {
        Match.SetAttackBall();
        AttackButton.Close();
        attackBallOffer?.Close();
        isAttackBallVideoWatched = true;
    }

    public void ShowDoubleCoinsPopup()
    {
        if (CanDoubleCoins && Result.CoinsEarned > 0)
            Require<DoubleCoinsOffer>().Open();
    }

    public void OnFreeCoinsWatchVideoClicked() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("InGameRewardCoins");

    public void OnFreeCoinsVideoCompleted()
    {
        Result.DoubleCoins();
        Require<DoubleCoinsOffer>().Close();
        if (KitBag.IsOpen)
            Require<PopUp>().Show("This match pays double coins");
    }

    /// <param name="id">From 1.</param>
    internal static string NameOfBat(int id) => batNames[id - 1];

    // The question stays open, because the player may close the advert too early for a reward.
    static Answer WatchVideo(string placement) =>
        new("WATCH VIDEO", () => MyPluginManager.instance?.ShowIronsourceRewardedVideo(placement)) { Closes = false, Costs = true };

    void ShowVideoBalancePopup(int balance)
    {
        string text = balance == 1 ? "WATCH 1 MORE VIDEO TO GET THE CHOSEN BAT" : $"WATCH {balance} MORE VIDEOS TO GET THE CHOSEN BAT";
        Ask("", text, Icon.Film, new("NO THANKS"), WatchVideo("RewardBat"));
    }

    void OnUnlockYesClicked() => Match.Engine.Purchases.Buy(ITEMS_COST[curItemId - 1], () => KitItem.Of(curItemId).Give(this));

    MessageBox Ask(string title, string text, Icon icon, params Answer[] answers)
    {
        question?.Close();
        return question = MessageBox.Show(Host, title, text, Tone.Coin, icon, answers);
    }

    /// <param name="what">The caption of his picture.</param>
    void Give(Action<IBatsman> give, string what)
    {
        var striker = Batting.GetStriker();
        Match.Engine.Purchases.Settle(() => give(striker));
        CloseKitsPanel();
        Require<KitCloseUp>().Expect(striker, what);
    }
}
