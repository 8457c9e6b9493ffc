namespace Zorvanta.Game.Match.Headless.People;

/// <summary>Measures what skill and habits are worth, in many matches of a simulated person against the computer.</summary>
public sealed record Trial(Skill Skill, int Difficulty, int Overs)
{
    public Habits Habits { get; init; } = new();

    /// <summary>The averages of all matches.</summary>
    /// <param name="Won">In percent.</param>
    /// <param name="Twos">In percent of the balls that he faced.</param>
    /// <param name="Ran">Balls in a match on which the batsmen ran.</param>
    public sealed record Outcome(
        double Won,
        double Runs,
        double WicketsLost,
        double Conceded,
        double WicketsTaken,
        double Twos,
        double RunOuts,
        double Ran
    );

    /// <summary>Plays matches side by side.</summary>
    public Outcome Play(int matches, int cores)
    {
        var played = Enumerable
            .Range(1, matches)
            .AsParallel()
            .WithDegreeOfParallelism(cores)
            .Select(seed =>
                new SimulatedMatch(seed, Overs, Difficulty, "IND", "AUS") { Player = Skill, Habits = Habits }
                    .Play()
                    .Record
            )
            .Select(static record => (His: record.Innings.Single(IsHis), Other: record.Innings.Single(static innings => !IsHis(innings))))
            .ToList();
        var balls = played.SelectMany(static match => match.His.Overs).SelectMany(static over => over).ToList();
        double runOuts = played.Average(static match => match.His.Dismissals.RunOut);
        return new(
            100 * played.Average(static match => match.His.Runs > match.Other.Runs ? 1.0 : 0),
            played.Average(static match => match.His.Runs),
            played.Average(static match => match.His.Wickets),
            played.Average(static match => match.Other.Runs),
            played.Average(static match => match.Other.Wickets),
            100.0 * balls.Count(static ball => ball == "2") / balls.Count,
            played.Average(static match => match.His.Dismissals.RunOut + match.His.Dismissals.Stumped),
            runOuts + (double)balls.Count(static ball => ball is "1" or "2" or "3") / matches
        );
    }

    static bool IsHis(InningsRecord innings) => innings.Team == "IND";
}
