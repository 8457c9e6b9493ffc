using Zorvanta.Game.Career;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Store;
using Zorvanta.Game.Online;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Results;

/// <summary>The result of a match and what it has earned. Every way out hands both over.</summary>
public sealed partial class StatsMenu : Component
{
    public enum Result
    {
        Win,
        Loose,
        Tied,
    }

    MatchManager match = null!;
    IGameClientManager server = null!;
    MatchTotals totals = MatchTotals.None;
    MyCareerManager.MyCareerState? curCareerStateObj;
    string playerTeamId = "",
        winningTeamId = "";
    bool isDoubleCoinsEligible;

    public bool IsShown { get; private set; }
    public Result CurMatchResult { get; private set; } = Result.Tied;
    public string Info { get; private set; } = "";
    public string ManOfTheMatch { get; private set; } = "";
    public string Header { get; private set; } = "";

    /// <summary>The side that batted last comes first.</summary>
    public TeamLine Team1 { get; private set; }

    public TeamLine Team2 { get; private set; }
    public int CoinsEarned { get; private set; }
    public int XpsEarned { get; private set; }

    /// <summary>The coins are doubled for a player who is connected.</summary>
    public bool IsInternetRewarded { get; private set; }

    /// <summary>The player may try a lost or tied match again.</summary>
    public bool CanRestart => IsQuickMatch && !IsWon;

    public bool IsQuickMatch => match.GetCurrentMatchFormat() is GameData.QUICK_MATCH or GameData.TEST;

    bool IsWon => CurMatchResult == Result.Win;

    /// <summary>Coins as they will be credited.</summary>
    int Coins => isDoubleCoinsEligible ? CoinsEarned * 2 : CoinsEarned;

    public void SetResult(Result result) => CurMatchResult = result;

    public void SetInfo(string infoText, string MOMText, string playerTeam, string oppoTeam, string winningTeam)
    {
        (Info, ManOfTheMatch) = (infoText.ToUpperInvariant(), MOMText);
        (playerTeamId, winningTeamId) = (playerTeam, winningTeam);
    }

    public void SetHeader(int totalOvers, string matchFormat, string matchDifficulty) =>
        Header = $"{totalOvers} OVERS  {matchFormat}  {matchDifficulty}".ToUpperInvariant();

    public void SetTeams(TeamLine team1, TeamLine team2) => (Team1, Team2) = (team1, team2);

    public void Show(bool show)
    {
        IsShown = show;
        if (show && match.GetCurrentMatchFormat() == GameData.QUICK_MATCH)
            After(1, () => Host.Scenes.Find<GameSceneStoreManager>()?.ShowDoubleCoinsPopup());
    }

    /// <summary>What the player's team has done; the beach's record keeps it.</summary>
    internal void SetMainStats(MatchTotals playerTeam) => totals = playerTeam;

    /// <summary>Works out the coins and the experience of any match but a career match.</summary>
    internal void SetPlayerTeamScoreInfo(int difficulty, int totalOvers)
    {
        int winning = IsWon ? totalOvers * Score.BALLS_PER_OVER * GameData.MATCH_WINNING_REWARD_PER_BALL : 0;
        CoinsEarned = difficulty * (winning + Boundaries(totals.Fours, totals.Sixes));
        IsInternetRewarded = Host.Device.HasNetwork;
        if (IsInternetRewarded)
            CoinsEarned *= 2;
        if (match.GetCurrentMatchFormat() == GameData.LIVE_EVENTS)
        {
            int reward = Host.Preferences.Get("PREFS_LIVEEVENTS_CUR_REWARDS", 0);
            CoinsEarned = IsWon ? reward : reward / 8;
        }
        XpsEarned = 3 * totals.Wickets + totals.Runs * (IsWon ? difficulty : 1);
    }

    /// <summary>Works out what the career batsman has earned.</summary>
    public void SetMyCareerPlayerScoreInfo(int difficulty, int runs, int fours, int sixes, bool isMoM)
    {
        int forRuns = CurMatchResult == Result.Tied ? (int)MathF.Round(runs * 5 * 0.5f) : runs * 5;
        CoinsEarned = difficulty * (forRuns + Boundaries(fours, sixes)) + (isMoM ? 150 : 0);
        XpsEarned = runs + 2 * fours + 3 * sixes + (isMoM ? 50 : 0);
    }

    public void SetMyCareerCurObj(MyCareerManager.MyCareerState curState) => curCareerStateObj = curState;

    /// <summary>The player has watched an advert for it; once is enough.</summary>
    public void DoubleCoins() => isDoubleCoinsEligible = true;

    protected override void OnCreate()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        server = Host.Scenes.Find<IGameClientManager>() ?? new IGameClientManager.Silent();
    }

    static int Boundaries(int fours, int sixes) => fours * GameData.MATCH_REWARD_FOR_FOUR + sixes * GameData.MATCH_REWARD_FOR_SIXER;
}
