using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Headless;

/// <summary>The result of a simulated match.</summary>
/// <param name="Innings">In the order in which they were played.</param>
public sealed record MatchRecord(int Seed, int Overs, int Difficulty, string Result, IReadOnlyList<InningsRecord> Innings);

/// <summary>One side's innings in numbers.</summary>
/// <param name="Overs">Ball by ball, in words: "0" to "6", "W", "Wd" and "Nb".</param>
public sealed record InningsRecord(
    string Team,
    int Runs,
    int Wickets,
    int Balls,
    ExtrasRecord Extras,
    int Fours,
    int Sixes,
    DismissalsRecord Dismissals,
    IReadOnlyList<IReadOnlyList<string>> Overs
)
{
    public static InningsRecord Of(Score.Team team, BallLog log) =>
        new(
            team.team.id,
            team.totalRunsSecured,
            team.totalWicketsLost,
            team.totalBallsFaced,
            new(team.extras.wide, team.extras.noBall, team.extras.byes, team.extras.legByes),
            team.batsmenScore.Values.Sum(static card => card.fours),
            team.batsmenScore.Values.Sum(static card => card.sixes),
            DismissalsRecord.Of([.. team.batsmenScore.Values.Where(static card => card.isOut)], id => log.WasStranded(team.team.id, id)),
            log.Of(team.team.id)
        );
}

public sealed record ExtrasRecord(int Wides, int NoBalls, int Byes, int LegByes);

public sealed record DismissalsRecord(int Caught, int Bowled, int Lbw, int RunOut, int Stumped)
{
    /// <param name="wasStranded">Tells a stumping from a run-out. The scorecard doesn't.</param>
    public static DismissalsRecord Of(IReadOnlyList<BatsmanScore> cards, Predicate<int> wasStranded)
    {
        var ways = cards.ToLookup(static card => HowOut.Read(card.wicketBy));
        int stumped = ways[WicketType.RunOut].Count(card => wasStranded(card.id));
        return new(
            ways[WicketType.Caught].Count(),
            ways[WicketType.Bowled].Count(),
            ways[WicketType.LBW].Count(),
            ways[WicketType.RunOut].Count() - stumped,
            stumped
        );
    }
}
