using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Online;
using Zorvanta.Platform.Scenes;
using Signal = Zorvanta.Game.Umpiring.Umpire.Signal;

namespace Zorvanta.Game.Match;

/// <summary>
/// The referee of a match. It does nothing by itself: the players, the stumps, the umpire and the screens report what happens,
/// and it decides what that means, keeps the score, and asks them for the next step.
/// </summary>
/// <remarks>
/// <para>How a match runs, from file to file:</para>
/// <list type="number">
/// <item>SetUp reads what the screens before chose. Start decides how play begins: anew, from a saved match, or in the middle.</item>
/// <item>Selections: two batsmen walk in and a bowler is chosen. Every over gets a new bowler, every wicket a new batsman.</item>
/// <item>Delivery: <see cref="Ready"/> prepares everybody, <see cref="StartPlay"/> lets the bowler run in, <see cref="BallDelivered"/>
/// counts the ball.</item>
/// <item>Something happens to it. Shots: it is played, missed or left, and the batsmen run. Boundaries, Catches, StumpHits with the
/// run-outs, LegHits, and Reviews.</item>
/// <item>Results: whatever happened goes through <see cref="SetBallResult"/>, and is shown: signals, a replay, a small scene.</item>
/// <item>BallEnd: every ball ends in <see cref="BeginNextBall"/>. It saves the match and leads to the next ball, over or innings.</item>
/// <item>InningsEnd and MatchEnd: the break, the chase, the result. Statistics: what remains of it.</item>
/// </list>
/// <para>
/// Saving and Resume carry a match over the end of the program, Rain over a shower, Pause over what the player doesn't want to play.
/// Career and Challenges are matches of which only a part is played.
/// </para>
/// </remarks>
public sealed partial class MatchManager : Component, IReferee, IFieldingReferee
{
    // The match.
    int matchFormat = GameData.QUICK_MATCH;
    int difficulty = GameData.DIFF_EASY;
    int totalOvers,
        totalWickets;
    MatchOvers matchOvers;
    MatchDifficulty matchDifficulty;
    string playerTeamId = "",
        oppoTeamId = "";

    // The innings.
    GameStatus gameStatus;
    Innings innings;
    Team playerTeam;
    int targetRuns;

    // The ball.
    readonly List<State> states = [State.Ready];
    BallType ballType;

    /// <summary>What the ball goes through now. Setting it adds to <see cref="States"/>.</summary>
    public State CurrentState
    {
        get => states[^1];
        private set => states.Add(value);
    }

    /// <summary>All that the ball has gone through since everybody was ready for it.</summary>
    public IReadOnlyList<State> States => states;

    /// <summary>The coming ball can't take the striker's wicket. Set by a no-ball, it lasts until a good ball has been bowled.</summary>
    public bool FreeHit { get; set; }

    public GameStatus CurrentGameStatus => gameStatus;
    public Team PlayerTeam => playerTeam;
    public MatchOvers CurrentMatchOvers => matchOvers;

    /// <summary>The last ball completed its over. A wide or a no-ball never does.</summary>
    public bool IsOver => scoreController.IsNewOver && ballType is BallType.None or BallType.GoodBall;

    public bool IsFreeHit() => FreeHit;

    public bool IsPlayerTeamBatting() => playerTeam == Team.Batting;

    public bool IsPlayerTeamBowling() => playerTeam == Team.Bowling;

    public bool IsAITeamBatting() => playerTeam == Team.Bowling;

    public bool IsMultiplayerMode() => matchFormat == GameData.MULTIPLAYER_SCORE;

    public bool IsNonTechnicalMatch() => false;

    public bool CanContinueChallenge() => true;

    public int GetCurrentMatchFormat() => matchFormat;

    public Innings GetCurrentInnings() => innings;

    public MatchDifficulty GetMatchDifficulty() => matchDifficulty;

    public ScoreController GetScoreController() => scoreController;

    public string GetPlayerTeamId() => playerTeamId;

    public string GetOpponentTeamId() => oppoTeamId;

    public IGameClientManager GetGameClientManager() => server;

    public IBatsman GetStriker() => batting.GetStriker();

    public string GetPlayerTeamType() => Host.Preferences.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, "ODI");

    bool IsCareerMatch => matchFormat == GameData.MY_CAREER_MATCH;
    bool IsChallenge => matchFormat is GameData.CHALLENGES or GameData.MY_CAREER;
    public bool IsNoBall => ballType is BallType.NoBall or BallType.NoBallFreeHit;

    public bool IsWide => ballType == BallType.Wide;
    Signal NoBallSignal => ballType == BallType.NoBallFreeHit ? Signal.NoBallFreeHit : Signal.NoBall;
    bool WasPlayed => states.Contains(State.BallPlayed);
}
