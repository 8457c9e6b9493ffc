using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.AutoPlay;

/// <summary>Invents the batsmen's and the bowlers' cards of an innings of which only the totals are given.</summary>
sealed class InventedCard(Score score, GivenInnings given, List<Score.BowlersInfo> bowlers)
{
    /// <summary>An innings in progress: the pair at the crease is given, with its runs, and so is the bowler.</summary>
    public void FillGivenTeamScore()
    {
        var (striker, partner) = (given.Striker, given.NonStriker);
        int pairRuns = striker.Runs + partner.Runs;
        int pairBalls = (int)MathF.Round(2f / (given.Wickets + 2) * given.Balls);
        float strikerPart = pairRuns == 0 ? 0 : (float)striker.Runs / pairRuns * Utility.Random(0.7f, 1f);
        int strikerBalls = (int)MathF.Round(strikerPart * pairBalls);
        Bat(striker.Id, striker.Runs, strikerBalls);
        Bat(partner.Id, partner.Runs, pairBalls - strikerBalls);
        Fill(Math.Max(given.Runs - pairRuns, 0), given.Balls - pairBalls);

        score.SetBatsmen(striker.Id, partner.Id);
        score.SetStriker(striker.Id);
        score.SetNonStriker(partner.Id);
        score.SetBowler(given.BowlerId);
    }

    public void FillGivenTargetScore() => Fill(given.Runs, given.Balls);

    void Fill(int runsOfTheOut, int ballsOfTheOut)
    {
        var others = score.GetBatsmenScore().Keys.Where(id => id != given.Striker.Id && id != given.NonStriker.Id);
        List<int> outIds = [.. others.Take(given.Wickets)];
        FillOutBatsmen(outIds, runsOfTheOut, ballsOfTheOut);
        FillExtras(given.Runs - score.GetBatsmenScore().Values.Sum(card => card.runs));
        FillBowlers(new(outIds));
        score.SetTotals(given.Runs, given.Balls);
    }

    // Each batsman in turn faces balls until his score is reached; the runs beyond it go to the next.
    void FillOutBatsmen(List<int> ids, int runs, int balls)
    {
        var ballRuns = new Queue<int>(TotalSplitter.Balls(runs, balls));
        int made = 0;
        foreach (var (id, share) in ids.Zip(TotalSplitter.Shares(runs, ids.Count)))
        {
            int faced = 0;
            while (ballRuns.Count > 0 && (faced == 0 || made <= share))
            {
                made += ballRuns.Dequeue();
                faced++;
            }
            made -= share;
            Bat(id, share, faced);
        }
    }

    void Bat(int id, int runs, int balls)
    {
        var card = score.GetBatsmanScore(id);
        card.balls = balls;
        card.fours = runs / 10; // Two fifths of his runs came in fours, and one fifth in sixes.
        card.sixes = runs / 30;
        score.UpdateBatsmanRuns(id, runs);
    }

    void FillExtras(int runs)
    {
        const int kinds = 4;
        if (runs < 1)
            return;
        var extras = score.GetExtras();
        var split =
            runs > 6
                ? TotalSplitter.VerifyValues(TotalSplitter.LimitFragmentValues(runs, kinds), runs, kinds)
                : [0, 0, runs / 2, runs - runs / 2];
        extras.byes = split[0];
        extras.legByes = split[1];
        extras.noBall = split[2];
        extras.wide = split[3];
    }

    // One bowler after the other bowls his quota, and takes a wicket an over while there are any left. The present bowler gets the rest.
    void FillBowlers(Queue<int> outIds)
    {
        var (overs, balls) = Math.DivRem(given.Balls, Score.BALLS_PER_OVER);
        int conceded = given.Runs - score.Byes - score.LegByes;
        var turns = new Queue<Score.BowlersInfo>(
            bowlers.Where(card => card.id != given.BowlerId).SelectMany(card => Enumerable.Repeat(card, given.MaxBowlerOvers))
        );
        var current = score.GetBowlerInfo().GetValueOrDefault(given.BowlerId);
        var spare = current ?? bowlers.FirstOrDefault() ?? score.GetBowlerInfo().Values.Last();

        foreach (int[] over in TotalSplitter.Balls(conceded, overs * Score.BALLS_PER_OVER).Chunk(Score.BALLS_PER_OVER))
        {
            var bowler = turns.TryDequeue(out var next) ? next : spare;
            bowler.overs++;
            bowler.runs += over.Sum();
            Score.UpdateEconomy(bowler);
            if (outIds.TryDequeue(out int id))
                score.BatsmanOut(id, "OUT", bowler.id);
        }
        var last = current ?? (turns.TryPeek(out var due) ? due : spare);
        last.balls = balls;
        int inThisOver = overs == 0 ? conceded : 0;
        last.runs += inThisOver;
        score.SetThisOver(TotalSplitter.Balls(inThisOver, balls).Select(static runs => new BallRecord(runs)));
        foreach (int id in outIds)
            score.BatsmanOut(id, "OUT", last.id);
    }
}
