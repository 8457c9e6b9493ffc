using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;

namespace Zorvanta.Game.Beach.MatchDay;

/// <summary>Sets up the next match of a beach tournament. Teams, overs and difficulty were chosen with the tournament.</summary>
sealed class KVR_TournamentSettingsManager() : MatchDayManager(ReceiverTags.BeachTournament, TossOdds.Tournament)
{
    public override string Occasion => Competition == null ? "" : GameData.MATCH_FORMAT_NAMES[Competition.Format - 1];

    public override void CloseStadiumsPanel() => LoadTournamentFixtures();

    public override void OnWatchVideoChangeDecisionClicked() => MyPluginManager.instance?.ShowIronsourceRewardedVideo(ChangeTossDecision);

    Competition? Competition => Competition.Of(MatchFormat);

    protected override void OnStart() => ShowStadiums();

    void LoadTournamentFixtures() => Host.Scenes.Load(Competition?.FixturesScene ?? SceneNames.LoadingHome);
}
