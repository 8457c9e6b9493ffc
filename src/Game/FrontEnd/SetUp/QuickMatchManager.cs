using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.FrontEnd.SetUp;

/// <summary>Sets up a quick match between any two teams. The teams of some leagues play for a fee.</summary>
public sealed class QuickMatchManager() : MatchSetUp(GameData.QUICK_MATCH), IQuickMatchSetup
{
    public const string Tag = "quick_match_manager";

    const int INIT_PLAYER_TEAM_ID = 1,
        INIT_OPP0_TEAM_ID = 2,
        Fee = 500;

    static readonly string[] typesWithFee = ["PLC", "PPL", "BSL", "COF"];

    MessageBox? feePopup;

    /// <summary>Also where a watched video for the fee leads.</summary>
    public void OpenMatchSettings()
    {
        feePopup?.Close();
        TurnTo(Step.MatchSettings);
    }

    // Every format without a set-up of its own comes here, and is a quick match from now on.
    protected override void OnCreate()
    {
        Object.Tag = Tag;
        Host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH);
    }

    protected override Choices Offer() =>
        new(
            new TeamSide(Host, "team", GameData.QuickMatchTeamTypes, INIT_PLAYER_TEAM_ID),
            new TeamSide(Host, "opponent", GameData.QuickMatchTeamTypes, INIT_OPP0_TEAM_ID),
            OptionCard.Overs(Host, GameData.QUICKMATCH_OVERS, index: 1),
            OptionCard.Difficulty(Host, GameData.QUICKMATCH_DIFFICULTIES, index: 1)
        );

    protected override void GoOn()
    {
        if (Current == Step.MatchSettings)
        {
            SavePrefsForGameScene();
            Host.Scenes.Load(SceneNames.StadiumSelection);
        }
        else if (IsFeeDue)
            AskForFee();
        else
            OpenMatchSettings();
    }

    bool IsFeeDue =>
        Host.Preferences.Get(GameData.PREFS_QUCIKMATCH_FEE, 0) == 0
        && (typesWithFee.Contains(Chosen.Player.Type) || typesWithFee.Contains(Chosen.Opponent.Type));

    void AskForFee() =>
        feePopup = MessageBox.Show(
            Host,
            "MATCH FEE",
            $"League teams play for {Fee} coins a match, or for a video.",
            Tone.Coin,
            Icon.Coin,
            new Answer("CLOSE"),
            new Answer("WATCH VIDEO", OnMatchFeeWatchVideoClicked),
            new Answer(
                $"PAY {Fee}",
                OnMatchFeeCoinsClicked,
                PreferenceUtility.GetCurrentCoins() < Fee ? "You don't have enough coins" : null
            )
        );

    void OnMatchFeeWatchVideoClicked()
    {
        AskForFee(); // The question stays for a player who closes the video early.
        MyPluginManager.instance?.ShowIronsourceRewardedVideo("QuickMatchFee");
    }

    void OnMatchFeeCoinsClicked()
    {
        PreferenceUtility.DeductCoins(Fee);
        Require<TopbarManager>().UpdateTopBar();
        Host.Preferences.Set(GameData.PREFS_QUCIKMATCH_FEE, 1);
        OpenMatchSettings();
    }
}
