using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Screens.TopBar;

/// <summary>The bar with the player's level, energy, tokens and coins. It only reads them, and refills the energy after its wait.</summary>
sealed class TopbarManager : Component, ITopbar, ITopBarView
{
    public const float Height = 64;

    // How many steps a count shows, one a frame, before it jumps to its end.
    const int CountedSteps = 50;

    const string EnergyText = "Energy: each challenge takes one bar";
    const float CaptionHeight = 30;
    const float Gap = Space.Tight - Height * Space.Lean;

    readonly MyXMLPrefs myXMLPrefs = new();
    int totalEnergy;
    string coins = "";
    string tokens = "";

    public LevelProgress Level { get; private set; }

    /// <summary>Minutes and seconds until the energy is full, or nothing once it is.</summary>
    public string Countdown { get; private set; } = "";

    /// <summary>Adds the bar, which every <see cref="MenuPage"/> of the scene then shows.</summary>
    public static TopbarManager AddTo(SceneDirector scene)
    {
        var bar = scene.Add("top bar");
        bar.Tag = ReceiverTags.TopBar;
        return bar.Add<TopbarManager>();
    }

    public void UpdateTopBar()
    {
        SetCoinsEarnedUI(PreferenceUtility.GetCurrentCoins());
        tokens = $"{Math.Max(myXMLPrefs.GetPrefsTokens(), 0)}";
        UpdateEnergyBar();
        UpdateXPLevel();
        Host.Scenes.Find<PurseArrivals>()?.Note(PreferenceUtility.GetCurrentCoins(), Level.Number);
    }

    public void UpdateEnergyBar() => totalEnergy = Energy.Bars(Host.Preferences);

    public void UpdateXPLevel() => SetXPSEarnedUI(StoredXp);

    public void StartTopBarAnim(int coinsEarned, int xpsEarned) => Run(CountUp(coinsEarned, xpsEarned));

    public void Show(Ui ui, Box slot)
    {
        ShowPurse(ui, ref slot);
        ui.Show(new LevelLook(Level), slot.CenteredDown(Height));
    }

    public void ShowPurse(Ui ui, ref Box line)
    {
        var purse = line.CutRight(216, Gap).CenteredDown(Height);
        var stake = line.CutRight(152, Gap).CenteredDown(Height);
        var energy = line.CutRight(248, Gap).CenteredDown(Height);
        ui.Show(new AmountLook(Icon.Coin, coins, Tone.Coin), purse);
        ui.Show(new AmountLook(Icon.Token, tokens, Tone.Token), stake);
        ui.Show(new EnergyLook(totalEnergy, Countdown), energy);
        Explain(
            ui,
            "energy",
            energy,
            "Energy: challenges",
            Countdown == "" ? EnergyText : $"{EnergyText}. All bars are back in {Countdown}"
        );
        Explain(ui, "tokens", stake, "Tokens: duels", "Tokens: your stake in a duel against another player");
        Explain(ui, "coins", purse, "Coins: leagues, kit", "Coins: they open tournaments, pay league teams and buy kit");
        Host.Scenes.Find<PurseArrivals>()?.Show(ui, purse);
    }

    /// <summary>Explains an amount in two words below it, and in a sentence to the player who points at it.</summary>
    static void Explain(Ui ui, string name, Box amount, string caption, string sentence)
    {
        ui.Show(new CaptionLook(caption), amount.Moved(-CaptionHeight * Space.Lean, Height).AtTop(CaptionHeight));
        ui.Explain(name, amount.AtTop(Height + CaptionHeight), sentence);
    }

    int StoredXp => Host.Preferences.Get(GameData.S_PREFS_TOTAL_XPS, 0);

    protected override void OnStart() => UpdateTopBar();

    protected override void OnSwitchedOn() => MyPluginManager.OnRewardedAdsCompleteEvent += OnAdvertWatched;

    protected override void OnSwitchedOff() => MyPluginManager.OnRewardedAdsCompleteEvent -= OnAdvertWatched;

    protected override void OnBackground(bool away)
    {
        if (!away)
            UpdateTopBar();
    }

    protected override void OnFrame()
    {
        if (totalEnergy >= GameData.TOTAL_ENERGY_BARS)
            ClearCountdown();
        else if (StoredTime.Since(GameData.PREFS_LAST_SAVED_ENERGY_TIME)?.TotalSeconds < GameData.ENERGY_REFILL_WAIT_SECS)
            Countdown = EnergyRefill.GetRefillCountdown();
        else
        {
            // The energy is also refilled if nobody knows how long the player has been waiting. Otherwise, he would wait for ever.
            Energy.Refill(Host.Preferences);
            UpdateTopBar();
            ClearCountdown();
        }
    }

    void ClearCountdown()
    {
        if (Countdown != "")
            Host.Scenes.Find<EnergyPanel>()?.Close();
        Countdown = "";
    }

    void OnAdvertWatched(string placementName) => UpdateTopBar();

    void SetCoinsEarnedUI(int totCoins) => coins = $"{totCoins}";

    void SetXPSEarnedUI(int totXPS) => Level = new(totXPS);

    IEnumerator<Wait> CountUp(int coinsEarned, int xpsEarned)
    {
        (int From, int Earned, Action<int> Show)[] counts =
        [
            (PreferenceUtility.GetCurrentCoins() - coinsEarned, coinsEarned, SetCoinsEarnedUI),
            (StoredXp - xpsEarned, xpsEarned, SetXPSEarnedUI),
        ];
        foreach (var (from, earned, show) in counts)
        {
            for (int step = 0; step <= Math.Min(earned, CountedSteps); step++)
            {
                show(from + step);
                yield return Wait.Frame;
            }
            show(from + earned);
        }
    }
}
