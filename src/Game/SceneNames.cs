namespace Zorvanta.Game;

/// <summary>The names of all scenes but those of the tournaments, which <see cref="Foundation.Competition"/> has.</summary>
public static class SceneNames
{
    // From the start of the program to the home screen.
    public const string Start = "SceneStart";
    public const string Splash = "SceneSplash1";
    public const string Title = "SceneTitle";
    public const string Login = "SceneLogin";
    public const string LoadingHome = "SceneLoadingHome";
    public const string Home = "SceneHome";

    // From the home screen to a match.
    public const string LoadingTeams = "SceneLoadingTeams";
    public const string QuickMatch = "SceneTeamSel_QuickMatch";
    public const string StadiumSelection = "SceneStadiumSelection";
    public const string LoadingSquad = "SceneLoadingSquad";
    public const string Squad = "SceneSquad";
    public const string LoadingDressingRoom = "SceneLoadingDressingRoom";
    public const string DressingRoom = "SceneDressingRoom";
    public const string LoadingMatch = "SceneLoadingMatch";
    public const string Match = "GameScene";

    // Earlier set-ups, which still work. No button leads to them; the command line opens them by name.
    public const string TestSeries = "SceneTeamSel_Test";
    public const string OlderSetUp = "SceneTeamSelect";
    public const string OlderSavedMatch = "SceneTeamSelection";
    public const string OlderToss = "SceneOlderToss";
    public const string OlderChallenge = "SceneOlderChallenge";

    // Online.
    public const string Events = "SceneEvents";
    public const string Duel = "SceneTeamSel_MultiplayerScore";
    public const string DuelLobby = "SceneTeamSel_MP_ScoreMode";

    // Career and challenges.
    public const string MyCareer = "SceneMyCareer";
    public const string Gallery = "SceneGallery";
    public const string LoadingPressMeet = "SceneLoadingPressmeet";
    public const string PressMeet = "ScenePressMeet";
    public const string Challenges = "SceneChallenges";
    public const string Chapters = "SceneMyCareerChapters";

    // Tournaments: the beach's name for the Asian Cup's fixtures, and a trial of the rules that only the command line opens.
    public const string BeachCupFixtures = "SceneFixtures_KVR_Cup";
    public const string TournamentPrototype = "SceneTournamentPrototype";

    // The nets and the beach.
    public const string Nets = "NetPracticeScene";
    public const string BatsmanTrainer = "SceneBatsmanTrainer";
    public const string MatchSettings = "SceneMatchSettings";
    public const string TournamentSettings = "SceneTournamentSettnigs";
    public const string BeachHome = "SceneBeachHome";
}
