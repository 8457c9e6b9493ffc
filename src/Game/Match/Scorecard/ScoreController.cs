using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>All changes of the scorecard go through here, so that the score strip and the over's balls follow.</summary>
public sealed class ScoreController : Component, IScorecard
{
    readonly Milestones milestones = new();
    Score score = new();

    // Whether the four or six off the ball in play is already counted.
    bool justAddedRuns;

    ScoreStrips Strips => field ??= new(Require<ScorePanel>(), Require<BallInformationPanel>());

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

    /// <summary>Raised before the balls of an over make room for the next.</summary>
    public event Action? OverEnds;

    public bool IsWicketsComplete => Wickets >= TotalWickets;
    public bool IsTotalOversComplete => score.IsOversComplete;
    public bool IsTargetAchieved => RunsTaken >= score.TargetInForce;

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

    public void ShowScorePanel(bool show) => Strips.Panel.Show(show);

    /// <summary>Shows the task of a challenge, or the target after rain, beside the score.</summary>
    public void TemperoryChallenge(string msg) => Strips.Panel.TemperoryChallenge(msg);

    // New innings.

    public void SetScore(Score saved) => score = saved;

    public void SetBattingTeam(XMLGamePlayers.Team team)
    {
        score.SetBattingTeam(team);
        Strips.Panel.SetTeam(team.id);
        Strips.Panel.SetFlag(team.flag);
        milestones.Clear();
    }

    public void SetBowlingTeam(XMLGamePlayers.Team team) => score.SetBowlingTeam(team);

    /// <summary>Begins an innings. A resumed match keeps its counters: only the strips begin anew.</summary>
    public void InningsReset(int totalOvers, int totalWickets, int targetRuns, float potentialRunRate, Innings innings, bool resetScore)
    {
        if (resetScore)
        {
            OverEnds?.Invoke();
            score.InningsReset(totalOvers, totalWickets, targetRuns, potentialRunRate, innings);
        }
        if (innings == Scorecard.Innings.Second)
            Strips.InitializeSecondInnings(score);
        else
            Strips.InitializeFirstInnings(score);
    }

    /// <summary>
    /// Shows everything anew, after the card was filled by other means than play. Milestones passed there aren't celebrated.
    /// </summary>
    public void UpdateScores()
    {
        Strips.ShowAll(score);
        milestones.PassOver(score.GetBatsmanScore(score.Striker.id));
        milestones.PassOver(score.GetBatsmanScore(score.NonStriker.id));
    }

    // What happens on the field.

    public void SetBatsmen(XMLGamePlayers.Player first, XMLGamePlayers.Player second)
    {
        score.SetBatsmen(first.id, second.id);
        Strips.ShowPair(first, second);
    }

    public void SetStriker(int id)
    {
        score.SetStriker(id);
        Strips.ShowStriker(score);
    }

    public void SetBowler(int bowlerId)
    {
        score.SetBowler(bowlerId);
        Strips.ShowWhoBowls(score);
    }

    public void Reset()
    {
        score.Reset();
        Strips.ThisOver.Show(score);
    }

    public void AddRuns(int runs, RunType runType)
    {
        int striker = score.Striker.id;
        score.AddRuns(striker, runs, runType);
        score.BallRuns(runType);
        Strips.ThisOver.Show(score);
        if (runType == RunType.Secured)
            milestones.Notice(score.GetBatsmanScore(striker));
    }

    public void AddFours(RunType runType) => AddBoundary(4, runType);

    public void AddSixers(RunType runType) => AddBoundary(6, runType);

    /// <summary>A ball counts as one boundary at most, so this is called when it is over.</summary>
    public void ResetBoundaryCounter() => justAddedRuns = false;

    /// <summary>1 at a delivery, -1 when it turns out to be a wide or a no-ball.</summary>
    public void AddBalls(int balls)
    {
        score.AddBalls(score.Striker.id, balls);
        Strips.ThisOver.Show(score);
        if (Innings == 2)
            Strips.Panel.InvertRunsNeededRunRate(); // A wide or a no-ball turns the strip back when it is taken off the count.
    }

    public BatsmanScore BatsmanOut(int batsmanId, IReadOnlyList<int> fieldersInvolved, WicketType wicketType)
    {
        var card = score.BatsmanOut(batsmanId, fieldersInvolved, wicketType);
        score.BallWicket();
        Strips.ThisOver.Show(score);
        return card;
    }

    /// <summary>Closes the over, unless another step of the same ball's end has closed it already.</summary>
    public void OverComplete()
    {
        if (!score.IsBowlerBowling())
            return;
        OverEnds?.Invoke();
        score.OverComplete();
        Strips.ThisOver.SetBowlerInfo("", "");
        Strips.ThisOver.Show(score);
    }

    /// <summary>Takes the next milestone that is to be celebrated, and returns the card of its batsman. Null if there is none.</summary>
    public BatsmanScore? HasBatsmanReachedRuns()
    {
        foreach (int id in (ReadOnlySpan<int>)[StrikerId, NonStrikerId])
            if (score.GetBatsmenScore().TryGetValue(id, out var card) && milestones.Take(card))
                return card;
        return null;
    }

    void AddBoundary(int runs, RunType runType)
    {
        if (justAddedRuns)
            return;
        justAddedRuns = true;
        if (runType == RunType.Secured)
        {
            if (runs == 6)
                score.AddSixers(score.Striker.id);
            else
                score.AddFours(score.Striker.id);
        }
        AddRuns(runs, runType);
    }
}
