using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>
/// The scorecard: the counters of the innings in play, and both teams' cards for the whole match. During play only
/// <see cref="ScoreController"/> changes it.
/// </summary>
public sealed partial class Score
{
    public const int BALLS_PER_OVER = 6;
    public const int MAX_WICKETS = 10;

    readonly OrderedDictionary<string, Team> teams = [];
    Team batting = new(),
        bowling = new();

    /// <summary>1 or 2.</summary>
    public int Innings { get; private set; } = 1;

    public int RunsTaken { get; private set; }

    /// <summary>Runs that win the match; 0 in the first innings.</summary>
    public int TargetRuns { get; private set; }

    public int Wickets { get; private set; }

    /// <summary>Wickets that end the innings.</summary>
    public int TotalWickets { get; private set; }

    /// <summary>Legal balls of the over in progress, 0 to 5.</summary>
    public int Balls { get; private set; }

    public int Overs { get; private set; }
    public int TotalOvers { get; private set; }
    public int RunsPerOver { get; private set; }
    public int RunsPerBall { get; private set; }

    // Player ids; 0 stands for nobody.
    public int BowlerId { get; private set; }
    public int StrikerId { get; private set; }
    public int NonStrikerId { get; private set; }

    public int MaxBowlerOvers { get; private set; }

    /// <summary>Runs an over that the innings is expected to bring.</summary>
    public float PotentialRunRate { get; private set; }

    public int TotalBalls => TotalOvers * BALLS_PER_OVER;
    public int BallsComplete => Overs * BALLS_PER_OVER + Balls;
    public int BallsRemaining => TotalBalls - BallsComplete;
    public int RunsNeeded => TargetRuns - RunsTaken;
    public bool IsOversComplete => Overs >= TotalOvers;
    public float CurrentRunRate => Rate(RunsTaken, BallsComplete);
    public float TargetRunRate => Rate(RunsNeeded, BallsRemaining);

    public int Byes => batting.extras.byes;
    public int LegByes => batting.extras.legByes;
    public int Wide => batting.extras.wide;
    public int NoBall => batting.extras.noBall;
    public int TotalExtras => Byes + LegByes + Wide + NoBall;

    public XMLGamePlayers.Player Striker => GetBattingTeamPlayer(StrikerId);
    public XMLGamePlayers.Player NonStriker => GetBattingTeamPlayer(NonStrikerId);
    public XMLGamePlayers.Player Bowler => GetBowlingTeamPlayer(BowlerId);

    public XMLGamePlayers.Team GetBattingTeam() => batting.team;

    public XMLGamePlayers.Team GetBowlingTeam() => bowling.team;

    public XMLGamePlayers.Team GetOpponentTeamOf(string teamId) => teamId == batting.team.id ? bowling.team : batting.team;

    public XMLGamePlayers.Player GetBattingTeamPlayer(int id) => Player(batting, id);

    public XMLGamePlayers.Player GetBowlingTeamPlayer(int id) => Player(bowling, id);

    public OrderedDictionary<string, Team> GetTeams() => teams;

    public Team GetTeam(string id) => teams[id];

    public int GetTeamScore(string teamId) => teams[teamId].totalRunsSecured;

    public int GetTeamBallsFaced(string teamId) => teams[teamId].totalBallsFaced;

    public int GetTeamWicketsLost(string teamId) => teams[teamId].totalWicketsLost;

    public int GetTeamBallsBowled(string teamId) => teams[teamId].totalBallsBowled;

    public int GetTeamWicketsTaken(string teamId) => teams[teamId].totalWicketsTaken;

    public Extras GetExtras() => batting.extras;

    public OrderedDictionary<int, BatsmanScore> GetBatsmenScore() => batting.batsmenScore;

    public BatsmanScore GetBatsmanScore(int id) => batting.batsmenScore[id];

    public int GetRuns(int id) => GetBatsmanScore(id).runs;

    public int GetBalls(int id) => GetBatsmanScore(id).balls;

    public bool IsBatsmanOut(int id) => batting.batsmenScore.TryGetValue(id, out var card) && card.isOut;

    public OrderedDictionary<int, BowlersInfo> GetBowlerInfo() => bowling.bowlersInfo;

    public BowlersInfo GetBowlerInfo(int id) => bowling.bowlersInfo[id];

    public bool IsBowlerBowling() => bowling.bowlersInfo.TryGetValue(BowlerId, out var card) && card.isBowling;

    public List<BatsmanScore> GetTopScorers(string teamId) => [.. teams[teamId].batsmenScore.Values.OrderByDescending(card => card.runs)];

    public List<BowlersInfo> GetTopWicketTakers(string teamId) =>
        [.. teams[teamId].bowlersInfo.Values.OrderByDescending(card => card.wickets)];

    /// <summary>The most expensive first, like the other lists: the highest number leads.</summary>
    public List<BowlersInfo> GetTopEconomicalBowlers(string teamId) =>
        [.. teams[teamId].bowlersInfo.Values.OrderByDescending(card => card.economy)];

    static XMLGamePlayers.Player Player(Team side, int id)
    {
        var players = side.team.players;
        if (players is not { Count: > 0 })
            return default;
        int place = players.FindIndex(player => player.id == id);
        return players[Math.Max(place, 0)];
    }

    // Two decimals, a half to the even neighbour.
    static float Rate(int runs, int balls) => balls == 0 ? 0 : MathF.Round(runs * 6f / balls * 100) / 100;
}
