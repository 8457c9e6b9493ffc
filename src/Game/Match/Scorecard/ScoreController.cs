using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.AutoPlay;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>
/// The one door to the scorecard. Whoever changes it comes through here, so that the score strip and the over's balls follow.
/// </summary>
public sealed partial class ScoreController : Component, IScorecard
{
    readonly Milestones milestones = new();
    Score score = new();
    ScorePanel panel = null!;
    BallInformationPanel thisOver = null!;
    AutoScore autoScore = null!;

    public int Innings => score.Innings;
    public int RunsTaken => score.RunsTaken;
    public int TargetRuns => score.TargetRuns;
    public int RunsNeeded => score.RunsNeeded;
    public int RunsPerOver => score.RunsPerOver;
    public int RunsPerBall => score.RunsPerBall;
    public int Wickets => score.Wickets;
    public int TotalWickets => score.TotalWickets;
    public int TotalOvers => score.TotalOvers;
    public int TotalOversComplete => score.Overs;
    public int BallsCompletePerOver => score.Balls;
    public int BallsComplete => score.BallsComplete;
    public int BallsRemaining => score.BallsRemaining;
    public float CurrentRunRate => score.CurrentRunRate;
    public float TargetRunRate => score.TargetRunRate;
    public int BowlerId => score.BowlerId;
    public int StrikerId => score.StrikerId;
    public int NonStrikerId => score.NonStrikerId;
    public XMLGamePlayers.Player Striker => score.Striker;
    public XMLGamePlayers.Player NonStriker => score.NonStriker;

    public bool IsWicketsComplete => Wickets >= TotalWickets;
    public bool IsTotalOversComplete => score.IsOversComplete;
    public bool IsTargetAchieved => RunsTaken >= TargetRuns;

    /// <summary>The scores are level in a chase.</summary>
    public bool IsTie => TargetRuns == RunsTaken + 1;

    /// <summary>The last ball of an over was bowled, and no legal ball since.</summary>
    public bool IsNewOver => BallsComplete > 0 && BallsCompletePerOver == 0;

    public string OversVsTotalOvers => $"{TotalOversComplete}.{BallsCompletePerOver}/{TotalOvers}";

    public Score GetScore() => score;

    public Score.Team GetTeam(string id) => score.GetTeam(id);

    public BatsmanScore GetBatsmanScore(int id) => score.GetBatsmanScore(id);

    public OrderedDictionary<int, BatsmanScore> GetBatsmenScore() => score.GetBatsmenScore();

    public Score.BowlersInfo GetBowlerInfo(int bowlerId) => score.GetBowlerInfo(bowlerId);

    public OrderedDictionary<int, Score.BowlersInfo> GetBowlerInfo() => score.GetBowlerInfo();

    public bool IsBatsmanOut(int id) => score.IsBatsmanOut(id);

    public bool IsBowlerBowling() => score.IsBowlerBowling();

    public List<BatsmanScore> GetTopScorers(string teamId) => score.GetTopScorers(teamId);

    public List<Score.BowlersInfo> GetTopWicketTakers(string teamId) => score.GetTopWicketTakers(teamId);

    public List<Score.BowlersInfo> GetTopEconomicalBowlers(string teamId) => score.GetTopEconomicalBowlers(teamId);

    public void SetMaxBowlerOvers(int overs) => score.SetMaxBowlerOvers(overs);

    public void SetNonStriker(int id) => score.SetNonStriker(id);

    public void UpdateProfile(string teamId, XMLGamePlayers.Player profile) => score.UpdateProfile(teamId, profile);

    public void InningsComplete() => score.InningsComplete();

    /// <summary>Simulates the rest of the innings (1) or five overs (2).</summary>
    public void GenerateAutoScoreForWickets(int mode) => autoScore.Fill(score, mode);

    /// <summary>Simulates the innings until this batsman comes in.</summary>
    public void GenerateAutoScoreUntil(int playerId) => autoScore.FillUntil(score, playerId);

    public AutoScore.PredictionResult? GenerateBatsmenScoreList() => autoScore.GenerateBatsmenScoreList(score);

    public void GeneratePlayerTeamScoreForChallenge(GivenInnings given) => autoScore.FillGivenTeamScore(score, given);

    public void GenerateOpponentTeamScoreForChallenge(GivenInnings given) => autoScore.FillGivenTargetScore(score, given);

    public void ShowScorePanel(bool show) => panel.Show(show);

    public void TemperoryChallenge(string msg) => panel.TemperoryChallenge(msg);

    protected override void OnCreate()
    {
        panel = Require<ScorePanel>();
        thisOver = Require<BallInformationPanel>();
        autoScore = Require<AutoScore>();
    }
}
