using System.Collections.Immutable;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.SetUp;

/// <summary>Sets up a quick match between any two teams. The teams of some leagues play for a fee.</summary>
sealed class QuickMatchManager() : SingleMatchPage(GameData.QUICK_MATCH), IFeePayer
{
    const int INIT_PLAYER_TEAM_ID = 1;
    const int INIT_OPP0_TEAM_ID = 2;
    const int UsualIndex = 1; // 5 overs, and medium difficulty
    const string FirstStadium = "1";

    // The preference that tells this page that the player comes back from the choice of a stadium.
    const string BackToSettingsKey = "PREFS_BACK_TO_TERMS";

    /// <summary>
    /// The page begins with the choices of this match: the last one, or after the choice of a stadium, the one being set up.
    /// </summary>
    MatchSetup? last;
    bool comesFromStadiums;

    /// <summary>Whether the player repeats the last match, and only has to pay its fee.</summary>
    bool isRematch;

    MatchFee Fee => field ??= new(Host, "a match", OpenMatchSettings);

    public static void ReturnToMatchSettings(Host host)
    {
        host.Preferences.Switch(BackToSettingsKey, true);
        host.Scenes.Load(SceneNames.QuickMatch);
    }

    /// <summary>Also called when a video for the fee was watched.</summary>
    public void OpenMatchSettings()
    {
        Fee.CloseMatchFeePopup();
        if (isRematch)
            StartRematch(last!);
        else
            TurnTo(Step.MatchSettings);
    }

    // A format without a set-up of its own comes here too, and becomes a quick match.
    protected override void OnCreate()
    {
        Object.Tag = ReceiverTags.QuickMatch;
        MatchSetup.Choose(Host.Preferences, format: GameData.QUICK_MATCH);
    }

    protected override Choices Offer()
    {
        comesFromStadiums = Host.Preferences.TurnOff(BackToSettingsKey);
        last = comesFromStadiums ? MatchSetup.Read(Host.Preferences) : LastQuickMatch.Read(Host.Preferences);
        isRematch = LastQuickMatch.TakeRematch(Host.Preferences) && last != null;
        var player = new TeamSide(Host, "team", GameData.QuickMatchTeamTypes, INIT_PLAYER_TEAM_ID);
        var opponent = new TeamSide(Host, "opponent", GameData.QuickMatchTeamTypes, INIT_OPP0_TEAM_ID);
        if (last != null)
        {
            player.TurnTo(last.PlayerTeamType, last.PlayerTeamId);
            opponent.TurnTo(last.OpponentTeamType, last.OpponentTeamId);
        }
        return new(
            player,
            opponent,
            OptionCard.Overs(Host, GameData.QUICKMATCH_OVERS, IndexOrUsual(last?.TotalOvers, GameData.QUICKMATCH_OVERS)),
            OptionCard.Difficulty(Host, GameData.QUICKMATCH_DIFFICULTIES, IndexOrUsual(last?.Difficulty, GameData.QUICKMATCH_DIFFICULTIES))
        );
    }

    protected override void Begin()
    {
        base.Begin();
        if (comesFromStadiums)
            TurnTo(Step.MatchSettings);
        else if (isRematch)
            Fee.Settle(Chosen.Player, Chosen.Opponent);
    }

    /// <summary>The player can choose a stadium, or play at once.</summary>
    protected override void DrawWayOn(Ui ui)
    {
        if (Current != Step.MatchSettings)
        {
            base.DrawWayOn(ui);
            return;
        }
        if (ui.Button("STADIUM", Layout.BetweenBackAndNext.AtRight(Layout.Next.Width)))
            GoOn();
        if (ui.NextButton("PLAY"))
            LoadGame();
    }

    protected override void GoOn()
    {
        if (Current == Step.MatchSettings)
        {
            SavePrefsForGameScene();
            Host.Scenes.Load(SceneNames.StadiumSelection);
        }
        else
        {
            isRematch = false;
            Fee.Settle(Chosen.Player, Chosen.Opponent);
        }
    }

    static int IndexOrUsual(int? wanted, ImmutableArray<int> choices) =>
        wanted is { } value && choices.Contains(value) ? choices.IndexOf(value) : UsualIndex;

    void StartRematch(MatchSetup match)
    {
        SavePrefsForGameScene();
        MatchSetup.Choose(Host.Preferences, overs: match.TotalOvers, difficulty: match.Difficulty);
        ReturnToGroundOf(match);
        Host.Scenes.Load(SceneNames.LoadingMatch);
    }

    void LoadGame()
    {
        SavePrefsForGameScene();
        if (last != null)
            ReturnToGroundOf(last);
        else
            ChosenGround.ChooseStadium(Host.Preferences, FirstStadium);
        Host.Scenes.Load(SceneNames.LoadingSquad);
    }

    void ReturnToGroundOf(MatchSetup match)
    {
        ChosenGround.ChooseStadium(Host.Preferences, match.StadiumId);
        MatchSetup.Choose(Host.Preferences, pitchType: match.PitchType, matchTime: match.MatchTime);
    }
}
