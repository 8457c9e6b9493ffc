using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Career;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.AutoPlay;
using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Match.Pause;
using Zorvanta.Game.Match.Rain;
using Zorvanta.Game.Match.Results;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Selection;
using Zorvanta.Game.Match.Store;
using Zorvanta.Game.Multiplayer;
using Zorvanta.Game.Nets;
using Zorvanta.Game.Online;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match;

// Everybody whom the match engine talks to. It looks for them in the scene once, when the scene is created: an object of the scene
// that carries a component with the interface takes part, and whoever is missing gets a silent stand-in. They in turn find the
// engine with Host.Scenes.Find<MatchManager>().
public sealed partial class MatchManager
{
    // On the field.
    IBattingController batting = null!;
    /// <summary>
    /// The null! on these fields only quiets the compiler: until FindEverybody has run they are
    /// null, and a call through one of them throws.
    /// </summary>
    IBowlingController bowling = null!;
    IStumpController stumps = null!;
    IConfidenceMeter confidence = null!;
    IFielderController fielding = null!;
    IUmpire umpire = null!;
    /// <summary>
    /// An appeal for a catch goes on only when the callback handed to the reviews is run, and
    /// CaughtBehind then reads the answer from IsThirdUmpireGivenOut.
    /// </summary>
    IDRSController reviews = null!;
    IReplayController replays = null!;
    /// <summary>
    /// Null when the scene has no ball, since nothing stands in for it. Methods such as
    /// BallReachedBoundary take a parameter of the same name, which hides this field.
    /// </summary>
    IBall? ball;

    // Around it.
    IStadiumManager stadium = null!;
    ICameraManager cameras = null!;
    ICommentryManager commentary = null!;
    /// <summary>
    /// The career skips close it while a score is simulated and open it again afterwards, so a path
    /// that ends without opening it leaves the field hidden.
    /// </summary>
    ICurtain curtain = null!;
    IDugoutManager dugout = null!;
    /// <summary>
    /// May stay null, so calls go through the ?. operator, as in BallReachedBoundary.
    /// </summary>
    SoundManager? sounds;
    IPhotographer photographer = null!;

    // The scenes between the balls.
    IMatchIntroScene intro = null!;
    /// <summary>
    /// Play goes on in the callback given to a scene: WalkOut starts the batsmen's entry only once
    /// the fielders' entry has called back, and skips ahead only after that.
    /// </summary>
    IPlayersEntryCutScene playersEntry = null!;
    IPlayersExitCutScene playersExit = null!;
    IBatsmanEnterCutScene batsmanEnter = null!;
    IBatsmanExitCutScene batsmanExit = null!;
    IBatsmanShowOffCutScene batsmanShowOff = null!;
    IBowlerIntroCutScene bowlerIntro = null!;
    IBowlerShowOffCutScene bowlerShowOff = null!;
    IIntermediatCutScene betweenBalls = null!;
    IPresentationCeremonyCutScene ceremony = null!;

    // Other modes of the game.
    ITutorialController tutorial = null!;
    IMultiplayerGameManager duel = null!;
    IGameClientManager server = null!;
    /// <summary>
    /// Its current challenge may be null, and StartChallenge then leaves the match untouched.
    /// </summary>
    IChallengeLoader challengeLoader = null!;
    IBeginChallengeScreen beginChallenge = null!;
    /// <summary>
    /// Filled in steps, with rewards, message and callback first and Show last.
    /// </summary>
    IEndChallengeScreen endChallenge = null!;
    IMyCareerObjNotification objectiveNotice = null!;

    // The match's own screens and helpers. A scene that lacks one gets it.
    XMLGamePlayers gamePlayers = null!;
    /// <summary>
    /// The striker, the cards and the simulated innings all come from this one component, so the
    /// career and challenge code see the same score.
    /// </summary>
    ScoreController scoreController = null!;
    AutoScore autoScore = null!;
    ScoreBoard scoreBoard = null!;
    SessionScreen sessionScreen = null!;
    StatsMenu statsMenu = null!;
    BowlerSelector bowlerSelector = null!;
    PauseMenu pauseMenu = null!;
    GameSceneStoreManager store = null!;
    SixCountReward sixCountReward = null!;
    ReviveBuzzer reviveBuzzer = null!;
    RainStatsMenu rainStatsMenu = null!;
    RainDLS rainDLS = null!;

    void FindEverybody()
    {
        batting = Find<IBattingController>() ?? new IBattingController.Silent();
        bowling = Find<IBowlingController>() ?? new IBowlingController.Silent();
        stumps = Find<IStumpController>() ?? new IStumpController.Silent();
        confidence = Find<IConfidenceMeter>() ?? new IConfidenceMeter.Silent();
        fielding = Find<IFielderController>() ?? new IFielderController.Silent();
        umpire = Find<IUmpire>() ?? new IUmpire.Silent();
        reviews = Find<IDRSController>() ?? new NoReviews(this);
        replays = Find<IReplayController>() ?? new IReplayController.Silent();
        ball = Find<IBall>();

        stadium = Find<IStadiumManager>() ?? new IStadiumManager.Silent();
        cameras = Find<ICameraManager>() ?? new ICameraManager.Silent();
        commentary = Find<ICommentryManager>() ?? new ICommentryManager.Silent();
        curtain = Find<ICurtain>() ?? new ICurtain.Silent();
        dugout = Find<IDugoutManager>() ?? new IDugoutManager.Silent();
        sounds = Find<SoundManager>();
        photographer = Find<IPhotographer>() ?? new IPhotographer.Silent();

        intro = Find<IMatchIntroScene>() ?? new NoIntro(this);
        playersEntry = Find<IPlayersEntryCutScene>() ?? new IPlayersEntryCutScene.Silent();
        playersExit = Find<IPlayersExitCutScene>() ?? new IPlayersExitCutScene.Silent();
        batsmanEnter = Find<IBatsmanEnterCutScene>() ?? new IBatsmanEnterCutScene.Silent();
        batsmanExit = Find<IBatsmanExitCutScene>() ?? new IBatsmanExitCutScene.Silent();
        batsmanShowOff = Find<IBatsmanShowOffCutScene>() ?? new IBatsmanShowOffCutScene.Silent();
        bowlerIntro = Find<IBowlerIntroCutScene>() ?? new IBowlerIntroCutScene.Silent();
        bowlerShowOff = Find<IBowlerShowOffCutScene>() ?? new IBowlerShowOffCutScene.Silent();
        betweenBalls = Find<IIntermediatCutScene>() ?? new IIntermediatCutScene.Silent();
        ceremony = Find<IPresentationCeremonyCutScene>() ?? new IPresentationCeremonyCutScene.Silent();

        tutorial = Find<ITutorialController>() ?? new ITutorialController.Silent();
        duel = Find<IMultiplayerGameManager>() ?? new IMultiplayerGameManager.Silent();
        server = Find<IGameClientManager>() ?? new IGameClientManager.Silent();
        challengeLoader = Find<IChallengeLoader>() ?? new IChallengeLoader.Silent();
        beginChallenge = Find<IBeginChallengeScreen>() ?? new IBeginChallengeScreen.Silent();
        endChallenge = Find<IEndChallengeScreen>() ?? new IEndChallengeScreen.Silent();
        objectiveNotice = Find<IMyCareerObjNotification>() ?? new IMyCareerObjNotification.Silent();

        gamePlayers = FindOrAdd<XMLGamePlayers>();
        scoreController = FindOrAdd<ScoreController>();
        autoScore = FindOrAdd<AutoScore>();
        scoreBoard = FindOrAdd<ScoreBoard>();
        sessionScreen = FindOrAdd<SessionScreen>();
        statsMenu = FindOrAdd<StatsMenu>();
        bowlerSelector = FindOrAdd<BowlerSelector>();
        pauseMenu = FindOrAdd<PauseMenu>();
        store = FindOrAdd<GameSceneStoreManager>();
        sixCountReward = FindOrAdd<SixCountReward>();
        reviveBuzzer = FindOrAdd<ReviveBuzzer>();
        rainStatsMenu = FindOrAdd<RainStatsMenu>();
        rainDLS = FindOrAdd<RainDLS>();
    }

    /// <summary>
    /// Gives null when the scene has nothing of that type; the class constraint lets it be asked
    /// for interfaces too.
    /// </summary>
    T? Find<T>()
        where T : class => Host.Scenes.Find<T>();

    /// <summary>
    /// The new() constraint means only a concrete component can be asked for here, because a
    /// missing one has to be created.
    /// </summary>
    T FindOrAdd<T>()
        where T : Component, new() => Find<T>() ?? Object.Add<T>();
}
