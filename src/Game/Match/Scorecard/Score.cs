using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>
/// The scorecard: the counters of the innings in play, and both teams' cards for the whole match. During play only
/// <see cref="ScoreController"/> changes it.
/// </summary>
public sealed partial class Score
{
    public const int MAX_WICKETS = 10;

    OrderedDictionary<string, Team> teams = [];
    Team batting = new();
    Team bowling = new();

    /// <summary>1 or 2.</summary>
    public int Innings { get; internal set; } = 1;

    public int RunsTaken { get; internal set; }

    /// <summary>Runs that win the match; 0 in the first innings.</summary>
    public int TargetRuns { get; internal set; }

    public int Wickets { get; internal set; }

    /// <summary>Wickets that end the innings.</summary>
    public int TotalWickets { get; internal set; }

    /// <summary>Legal balls of the over in progress, 0 to 5.</summary>
    public int Balls { get; internal set; }

    public int Overs { get; internal set; }
    public int TotalOvers { get; internal set; }

    /// <summary>Runs of the over in progress.</summary>
    public int RunsPerOver { get; internal set; }

    /// <summary>Runs of the ball in play, or of the last one.</summary>
    public int RunsPerBall { get; internal set; }

    // Player ids; 0 stands for nobody.
    public int BowlerId { get; internal set; }
    public int StrikerId { get; internal set; }
    public int NonStrikerId { get; internal set; }

    public int MaxBowlerOvers { get; internal set; }

    /// <summary>Runs an over that the innings is expected to bring.</summary>
    public float PotentialRunRate { get; internal set; }

    /// <summary>The target and the overs of a chase that rain has shortened. None as long as the target is 0.</summary>
    public (int Target, int Overs) Revision { get; private set; }

    public int TargetInForce => Revision.Target > 0 ? Revision.Target : TargetRuns;
    public int OversInForce => Revision.Target > 0 ? Revision.Overs : TotalOvers;

    /// <summary>How many balls the innings may last, also after rain.</summary>
    public int TotalBalls => OversInForce * BALLS_PER_OVER;
    public int BallsComplete => Overs * BALLS_PER_OVER + Balls;
    public int BallsRemaining => TotalBalls - BallsComplete;
    public int RunsNeeded => TargetInForce - RunsTaken;
    public bool IsOversComplete => Overs >= OversInForce;
    public bool IsTargetReached => Innings == 2 && RunsNeeded <= 0;

    /// <summary>In play, an innings can also end because its target is out of reach, or its challenge is decided.</summary>
    public bool IsInningsOver => IsOversComplete || Wickets >= TotalWickets || IsTargetReached;

    public float CurrentRunRate => Rate(RunsTaken, BallsComplete);
    public float TargetRunRate => Rate(RunsNeeded, BallsRemaining);

    public int Byes => batting.extras.byes;
    public int LegByes => batting.extras.legByes;
    public int Wide => batting.extras.wide;
    public int NoBall => batting.extras.noBall;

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

    /// <summary>Begins an innings. Both teams' cards stay: they tell of the whole match.</summary>
    public void InningsReset(int totalOvers, int totalWickets, int targetRuns, float potentialRunRate, Innings innings)
    {
        Innings = innings == Scorecard.Innings.First ? 1 : 2;
        TotalOvers = totalOvers;
        TotalWickets = totalWickets;
        TargetRuns = targetRuns;
        PotentialRunRate = potentialRunRate;
        RunsTaken = Wickets = Balls = Overs = RunsPerOver = 0;
        Revision = default;
        ClearThisOver();
    }

    internal void Revise(int target, int overs) => Revision = (target, overs);

    internal void SetUpChallenge(GivenInnings given)
    {
        TotalOvers = given.TotalOvers;
        MaxBowlerOvers = given.MaxBowlerOvers;
        TargetRuns = given.TargetRuns;
        PotentialRunRate = given.PotentialRunRate;
        InningsComplete();
    }

    /// <summary>For cards that were filled without playing their balls.</summary>
    internal void SetTotals(int runs, int balls)
    {
        RunsTaken = batting.totalRunsSecured = runs;
        SetBallsComplete(balls);
    }

    internal void SetSides(Team battingTeam, Team bowlingTeam)
    {
        batting = battingTeam;
        bowling = bowlingTeam;
        teams.Clear();
        teams[battingTeam.team.id] = battingTeam;
        teams[bowlingTeam.team.id] = bowlingTeam;
    }

    public void SetBattingTeam(XMLGamePlayers.Team team)
    {
        batting = CardsOf(team);
        batting.isBattingTeam = true;
    }

    public void SetBowlingTeam(XMLGamePlayers.Team team)
    {
        bowling = CardsOf(team);
        bowling.isBattingTeam = false;
    }

    public void SetMaxBowlerOvers(int overs) => MaxBowlerOvers = overs;

    /// <summary>Nobody bats and nobody bowls, until the next pair and the next bowler are entered.</summary>
    public void InningsComplete()
    {
        StrikerId = 0;
        NonStrikerId = 0;
        BowlerId = 0;
    }

    public void SetBatsmen(int batsman1, int batsman2) =>
        batting.batsmenScore[batsman1].isPlaying = batting.batsmenScore[batsman2].isPlaying = true;

    public void SetStriker(int id)
    {
        StrikerId = id;
        if (batting.batsmenScore.TryGetValue(id, out var card))
            card.isStriker = true;
    }

    public void SetNonStriker(int id)
    {
        NonStrikerId = id;
        if (batting.batsmenScore.TryGetValue(id, out var card))
            card.isStriker = false;
    }

    public void SetBowler(int bowlerId)
    {
        var card = bowling.bowlersInfo[bowlerId];
        if (bowlerId != BowlerId && bowling.bowlersInfo.ContainsKey(BowlerId))
            card.precedingBowlerId = BowlerId;
        BowlerId = bowlerId;
        card.isBowling = true;
    }

    /// <summary>No match offers it yet, but saved cards and the score line know it.</summary>
    public void Declare() => batting.declared = true;

    /// <summary>Takes over a player's changed skills, also in the squad's own list.</summary>
    public void UpdateProfile(string teamId, XMLGamePlayers.Player profile)
    {
        var players = teams[teamId].team.players;
        for (int i = 0; i < players.Count; i++)
            if (players[i].id == profile.id)
                players[i] = profile;
    }

    Score Copy()
    {
        var copy = (Score)MemberwiseClone();
        copy.teams = new(teams.Select(static side => KeyValuePair.Create(side.Key, side.Value.Copy())));
        copy.batting = copy.teams[batting.team.id];
        copy.bowling = copy.teams[bowling.team.id];
        copy.thisOver = [.. thisOver];
        return copy;
    }

    Team CardsOf(XMLGamePlayers.Team squad) => teams.TryGetValue(squad.id, out var known) ? known : teams[squad.id] = BlankCards.For(squad);

    // An unknown id, also that of nobody, gives the first of the squad, so that a screen always has somebody to name.
    static XMLGamePlayers.Player Player(Team side, int id)
    {
        var players = side.team.players;
        if (players is not { Count: > 0 })
            return default;
        int place = players.FindIndex(player => player.id == id);
        return players[Math.Max(place, 0)];
    }

    // Two decimals, a half to the even neighbour.
    static float Rate(int runs, int balls) => balls == 0 ? 0 : MathF.Round(runs * (float)BALLS_PER_OVER / balls * 100) / 100;
}
