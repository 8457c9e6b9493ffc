/*
 * Offers Test teams, overs and difficulties, and leads through all steps of the base page, the
 * last of which shows the one ground that SavePrefsForGameScene then writes.
 */
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.FrontEnd.SetUp;

/// <summary>Sets up a match between two Test teams in the first stadium. The list of modes doesn't open it yet.</summary>
sealed class TestSeriesManager() : SingleMatchPage(GameData.TEST)
{
    const int INIT_PLAYER_TEAM_ID = 2;
    const int INIT_OPP0_TEAM_ID = 3;

    protected override Choices Offer() =>
        new(
            new TeamSide(Host, "team", GameData.TestSeriesTeamTypes, INIT_PLAYER_TEAM_ID),
            new TeamSide(Host, "opponent", GameData.TestSeriesTeamTypes, INIT_OPP0_TEAM_ID),
            OptionCard.Overs(Host, GameData.TEST_OVERS, index: 1),
            OptionCard.Difficulty(Host, GameData.TEST_DIFFICULTIES, index: 1)
        );

    protected override void GoOn()
    {
        // The first press goes from Teams to MatchSettings, the second to Stadium, and only the
        // third saves and loads.
        if (Current < Step.Stadium)
        {
            TurnTo(Current + 1);
            return;
        }
        SavePrefsForGameScene();
        Host.Scenes.Load(SceneNames.LoadingSquad);
    }

    protected override void SavePrefsForGameScene()
    {
        // The base stores teams, overs and difficulty; the ground is added here because the form
        // has no choice for it.
        base.SavePrefsForGameScene();
        MatchSetup.Choose(Host.Preferences, stadiumId: "1", pitchType: GameData.PITCH_GREEN, matchTime: GameData.TIME_DAY);
    }
}
