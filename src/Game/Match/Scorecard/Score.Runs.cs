using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Match.Scorecard;

// For whom runs count, and against whom.
public sealed partial class Score
{
    /// <summary>
    /// Runs off the bat are the batsman's, all others are extras. Byes and leg byes don't count against the bowler. Runs can be taken back;
    /// every counter but the team's total then stops at 0.
    /// </summary>
    public void AddRuns(int id, int runs, RunType runType)
    {
        batting.totalRunsSecured += runs;
        RunsPerBall = Math.Max(0, RunsPerBall + runs);
        RunsPerOver = Math.Max(0, RunsPerOver + runs);
        RunsTaken = Math.Max(0, RunsTaken + runs);
        if (runType == RunType.Secured)
            UpdateBatsmanRuns(id, runs);
        else
            SetExtras(runs, runType);
        if (runType is RunType.Byes or RunType.LegByes)
            return;
        if (!bowling.bowlersInfo.TryGetValue(BowlerId, out var bowler))
            return;
        bowler.runs = Math.Max(0, bowler.runs + runs);
        UpdateEconomy(bowler);
    }

    public void UpdateBatsmanRuns(int id, int runs)
    {
        var card = batting.batsmenScore[id];
        card.runs = Math.Max(0, card.runs + runs);
        card.hundreds = card.runs / 100;
        card.fifties = card.runs / 50 % 2; // A hundred takes the place of the fifty on the way to it.
        UpdateStrikeRate(card);
    }

    public void SetExtras(int runs, RunType runType)
    {
        var extras = batting.extras;
        if (runType == RunType.Byes)
            extras.byes = Math.Max(0, extras.byes + runs);
        if (runType == RunType.LegByes)
            extras.legByes = Math.Max(0, extras.legByes + runs);
        if (runType == RunType.Wide)
            extras.wide = Math.Max(0, extras.wide + runs);
        if (runType == RunType.NoBall)
            extras.noBall = Math.Max(0, extras.noBall + runs);
    }

    public void AddFours(int strikerId) => batting.batsmenScore[strikerId].fours++;

    public void AddSixers(int strikerId) => batting.batsmenScore[strikerId].sixes++;

    static void UpdateStrikeRate(BatsmanScore card) => card.strikeRate = card.balls == 0 ? 0 : (float)card.runs / card.balls * 100;

    internal static void UpdateEconomy(BowlersInfo bowler) => bowler.economy = bowler.overs == 0 ? 0 : (float)bowler.runs / bowler.overs;
}
