using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.AutoPlay;

/// <summary>Invents how an innings came to a given score, and enters it ball by ball, so that the card adds up.</summary>
sealed class InventedCard(Score score)
{
    // A batsman who makes nothing still faces some balls.
    const int Patience = 4;

    /// <summary>An innings in progress: the pair at the crease is given, with its runs, and so is the bowler.</summary>
    public void FillBatting(int runs, int balls, int wickets, int strikerRuns, int nonStrikerRuns)
    {
        int bowler = score.BowlerId,
            others = Math.Max(runs - strikerRuns - nonStrikerRuns, 0);
        var (striker, nonStriker) = (score.StrikerId, score.NonStrikerId);
        var outBatsmen = score
            .GetBattingTeam()
            .players.ConvertAll(player => player.id)
            .FindAll(id => id != striker && id != nonStriker)
            .Take(wickets);
        List<(int Id, int Runs)> batsmen =
        [
            .. outBatsmen.Zip(Portions.FragmentValues(others, wickets)),
            (nonStriker, nonStrikerRuns),
            (striker, strikerRuns),
        ];
        Enter(batsmen, runs, balls, wickets, bowler);
        score.SetBatsmen(striker, nonStriker);
        score.SetStriker(striker);
        score.SetNonStriker(nonStriker);
        if (!score.IsBowlerBowling())
            score.SetBowler(bowler);
    }

    /// <summary>A completed innings.</summary>
    public void FillCompleted(int runs, int balls, int wickets)
    {
        var batted = score.GetBattingTeam().players.Take(wickets + 2).Select(player => player.id).ToList();
        Enter([.. batted.Zip(Portions.FragmentValues(runs, batted.Count))], runs, balls, wickets, lastBowler: 0);
    }

    void Enter(List<(int Id, int Runs)> batsmen, int runs, int balls, int wickets, int lastBowler)
    {
        score.SetBowler(NextBowler(balls, lastBowler));
        int weights = batsmen.Sum(batsman => batsman.Runs + Patience),
            weighed = 0,
            given = 0,
            down = 0;
        foreach (var (id, made) in batsmen)
        {
            weighed += made + Patience;
            int faced = balls * weighed / weights - given;
            given += faced;
            score.SetStriker(id);
            foreach (int scored in Portions.RunsOfBalls(made, faced))
                Bowl(id, scored, balls, lastBowler);
            if (down++ >= wickets)
                continue;
            var how = Utility.Random(0, 3) == 0 ? WicketType.Bowled : WicketType.Caught;
            score.BatsmanOut(id, [score.BowlerId], how);
        }
        // Whatever no ball could carry was given away.
        int extras = runs - score.RunsTaken;
        if (extras > 0)
            score.AddRuns(score.StrikerId, extras, RunType.Wide);
    }

    void Bowl(int batsman, int runs, int balls, int lastBowler)
    {
        if (!score.IsBowlerBowling())
            score.SetBowler(NextBowler(balls, lastBowler));
        score.AddBalls(batsman, 1);
        if (runs == 6)
            score.AddSixers(batsman);
        if (runs == 4)
            score.AddFours(batsman);
        score.AddRuns(batsman, runs, RunType.Secured);
        if (score.Balls == 0)
            score.OverComplete();
    }

    // The bowler in action has the over in progress.
    int NextBowler(int balls, int lastBowler)
    {
        if (lastBowler > 0 && balls - score.BallsComplete < Score.BALLS_PER_OVER)
            return lastBowler;
        var others = BowlingChoice.Cards(score).FindAll(bowler => bowler.id != lastBowler);
        return BowlingChoice.Next(others, score.BowlerId, score.MaxBowlerOvers, score.TotalOvers - score.Overs).id;
    }
}
