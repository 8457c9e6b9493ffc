using System.Globalization;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Rules.AutoPlay;

/// <summary>Plays innings without a ball being bowled. It also tells the computer batsmen what to aim for.</summary>
public sealed partial class AutoScore : Component
{
    List<DefaultRunRate> defaultRunRates = [];

    Score Card => Require<ScoreController>().GetScore();

    /// <summary>Expected runs an over for a length of innings: drawn from a range that grows with the difficulty.</summary>
    public float GetDefaultRunRate(MatchOvers matchOvers, MatchManager.MatchDifficulty matchDifficulty) =>
        RateOf(matchOvers, matchDifficulty) is { } range ? Utility.Random(range.fromRunRate, range.toRunRate) : 0;

    /// <summary>Better batsmen score faster, better bowlers slow them down.</summary>
    public float GetPotentialRunRate(int battingRank, int bowlingRank, float defaultRunRate) =>
        defaultRunRate + (battingRank - bowlingRank) / 100f * defaultRunRate;

    public float GetPotentialRunRate(int targetScore, int totalOvers) => (float)targetScore / totalOvers;

    public int GetTargetScore(float potentialRunRate, int overs) => (int)MathF.Ceiling(overs * potentialRunRate);

    /// <summary>Plays the rest of the innings (1) or five overs (2) into the scorecard.</summary>
    public void Fill(int mode)
    {
        bool isWhole = mode == AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY;
        if (!isWhole && Card.BallsRemaining <= AutoScoreHelper.FiveOvers)
        {
            Host.Log.Warn($"Mode:{mode} cannot be used when balls remaining is {Card.BallsRemaining}(<30)!");
            return;
        }
        if (Simulate(Card, keeperBowls: false) is not { } simulation)
            return;
        // The runs that are drawn for a winning chase may fall a little short of the target. Then the chase goes on.
        do simulation.PlayOut(Predict(Card, mode));
        while (isWhole && !Card.IsInningsOver);
    }

    /// <summary>Plays until this batsman comes in. Where the overs allow it, he has a ball to face and a run to make.</summary>
    public void FillUntil(int playerId)
    {
        if (Simulate(Card, keeperBowls: true) is not { } simulation)
            return;
        var players = Card.GetBattingTeam().players;
        int place = players.FindIndex(player => player.id == playerId);
        int targetScore = Card.Innings == 1 ? GetTargetScore(Card.PotentialRunRate, Card.TotalOvers) : Card.TargetInForce;
        var end = new AutoScoreHelper(Card).GetInterimPredictionResults(targetScore, place < 0 ? players.Count : place + 1);
        int earliest = Card.BallsComplete + Math.Max(end.wickets - Card.Wickets, 1);
        int lastBall = Math.Min(Math.Max(Math.Min(end.balls, Card.TotalBalls - 1), earliest), Card.TotalBalls);
        int runs = Card.Innings == 2 ? Math.Min(end.score, Card.TargetInForce - 1) : end.score;
        simulation.PlayUntil(playerId, end with { score = runs, balls = lastBall });
    }

    /// <summary>Plans the innings for the computer batsmen without touching the scorecard; null when nobody is left to bat.</summary>
    public PredictionResult? GenerateBatsmenScoreList()
    {
        var notOut = Card.GetBatsmenScore().Values.Where(card => !card.isOut).ToList();
        if (notOut.Count < 2)
            return null;
        var end = new AutoScoreHelper(Card).GetPredictionResults(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY);
        var plan = new PredictionResult
        {
            targetScore = end.score,
            totalBalls = end.balls,
            totalWickets = end.wickets,
            runs = notOut.ToDictionary(card => card.id, _ => new PredictionResult.Runs()),
        };
        PlanBalls(plan, Card);
        return plan;
    }

    /// <summary>Invents the card of a side that is batting when a challenge begins.</summary>
    public void FillGivenTeamScore(GivenInnings given) => Invent(Card, given).FillGivenTeamScore();

    /// <summary>Invents the card of a completed innings.</summary>
    public void FillGivenTargetScore(GivenInnings given) => Invent(Card, given).FillGivenTargetScore();

    protected override void OnCreate()
    {
        if (Host.Assets.Find("match/run-rates.csv") is { } path)
            defaultRunRates = [.. File.ReadLines(path).Skip(1).Select(DefaultRunRate.Read)];
    }

    AutoScoreHelper.SWOResult Predict(Score score, int mode)
    {
        var end = new AutoScoreHelper(score).GetPredictionResults(mode);

        // A career's opponents often fall short of a high target, and then they need all their overs.
        bool fallsShort =
            Require<MatchManager>().IsMYCOpponentBatting() && score.TargetInForce / score.OversInForce > Utility.Random(10.5f, 14.5f);
        return fallsShort ? end with { score = end.score - Utility.Random(10, 20), balls = score.TotalBalls } : end;
    }

    InningsSimulation? Simulate(Score score, bool keeperBowls)
    {
        var bowlers = BowlersOf(score, keeperBowls);
        if (bowlers.Count == 0)
            Host.Log.Warn("Bowler not found!");
        else if (score.Wickets >= score.TotalWickets)
            Host.Log.Warn("Error: No batsmen left!");
        else if (!score.IsInningsOver)
            return new(score, bowlers, hasLbw: !Require<MatchManager>().IsBeachMode());
        return null;
    }

    static InventedCard Invent(Score score, GivenInnings given)
    {
        score.SetUpChallenge(given);
        return new(score, given, BowlersOf(score, keeperBowls: false));
    }

    static List<Score.BowlersInfo> BowlersOf(Score score, bool keeperBowls) =>
        score
            .GetBowlingTeam()
            .players.FindAll(player => player.bowlingSkill > XMLGamePlayers.Player.Skilled && (keeperBowls || !player.isWicketKeeper))
            .ConvertAll(player => score.GetBowlerInfo(player.id));

    // Plans for one wicket more than predicted, so that the last pair has runs too. The batsmen take turns ball by ball.
    static void PlanBalls(PredictionResult plan, Score score)
    {
        int runs = Math.Max(plan.targetScore - score.RunsTaken, 0);
        int ballsLeft = plan.totalBalls - score.BallsComplete;
        int need = plan.totalWickets + 1 - score.Wickets;
        var order = new BattingOrder(score, runs, need);
        foreach (int drawn in TotalSplitter.DrawBalls(runs, ballsLeft))
        {
            int made = Math.Min(drawn, runs);
            runs -= made;
            ballsLeft--;
            var batsman = plan.runs[order.StrikerId];
            batsman.runsList.Add(made);
            batsman.totalRuns += made;
            batsman.totalBalls++;
            if (order.StrikerIsDoneAfter(made) || need > ballsLeft)
            {
                if (!order.HasNextBatsman)
                    return;
                need--;
                order.ReplaceStriker();
            }
            order.Swap();
        }
    }

    DefaultRunRate? RateOf(MatchOvers overs, MatchManager.MatchDifficulty difficulty) =>
        defaultRunRates.Find(row => row.Overs == overs && row.Difficulty == difficulty);

    sealed record DefaultRunRate(MatchManager.MatchDifficulty Difficulty, MatchOvers Overs, float fromRunRate, float toRunRate)
    {
        public static DefaultRunRate Read(string line)
        {
            string[] row = line.Split(',');
            return new(
                Enum.Parse<MatchManager.MatchDifficulty>(row[0]),
                Enum.Parse<MatchOvers>($"Overs_{row[1]}"),
                float.Parse(row[2], CultureInfo.InvariantCulture),
                float.Parse(row[3], CultureInfo.InvariantCulture)
            );
        }
    }
}
