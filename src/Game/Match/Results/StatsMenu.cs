using Zorvanta.Game.Match.Store;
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
    string winningTeamId = "";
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

    public bool IsQuickMatch => match.Mode.IsOneOff;

    bool IsWon => CurMatchResult == Result.Win;

    /// <summary>Coins as they will be credited.</summary>
    int Coins => isDoubleCoinsEligible ? CoinsEarned * 2 : CoinsEarned;

    public void SetResult(Result result) => CurMatchResult = result;

    public void SetInfo(string infoText, string MOMText, string winningTeam) =>
        (Info, ManOfTheMatch, winningTeamId) = (infoText.ToUpperInvariant(), MOMText, winningTeam);

    public void SetHeader(int totalOvers, string matchFormat, string matchDifficulty) =>
        Header = $"{totalOvers} OVERS  {matchFormat}  {matchDifficulty}".ToUpperInvariant();

    public void SetTeams(TeamLine team1, TeamLine team2) => (Team1, Team2) = (team1, team2);

    public void Show(bool show)
    {
        IsShown = show;
        if (show && match.Mode.OffersDoubleCoins)
            After(1, () => Host.Scenes.Find<GameSceneStoreManager>()?.ShowDoubleCoinsPopup());
    }

    public void SetEarnings(Earnings earnings) => (CoinsEarned, XpsEarned, IsInternetRewarded) = earnings;

    /// <summary>The player has watched an advert for it; once is enough.</summary>
    public void DoubleCoins() => isDoubleCoinsEligible = true;

    protected override void OnCreate() => match = Require<MatchManager>();
}
