using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;

namespace Zorvanta.Game.FrontEnd.SetUp;

/// <summary>Sets up a quick match between any two teams. The teams of some leagues play for a fee.</summary>
public sealed class QuickMatchManager() : SingleMatchPage(GameData.QUICK_MATCH), IFeePayer
{
    public const string Tag = "quick_match_manager";

    const int INIT_PLAYER_TEAM_ID = 1,
        INIT_OPP0_TEAM_ID = 2;

    MatchFee Fee => field ??= new(Host, "a match", OpenMatchSettings);

    /// <summary>Also where a watched video for the fee leads.</summary>
    public void OpenMatchSettings()
    {
        Fee.CloseMatchFeePopup();
        TurnTo(Step.MatchSettings);
    }

    // Every format without a set-up of its own comes here, and is a quick match from now on.
    protected override void OnCreate()
    {
        Object.Tag = Tag;
        MatchSetup.Choose(Host.Preferences, format: GameData.QUICK_MATCH);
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
        else
            Fee.Settle(Chosen.Player, Chosen.Opponent);
    }
}
