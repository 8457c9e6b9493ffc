/*
 * Enters one finished match in the career's record, changing the given state in place. EnterIn
 * leads and its order matters: it keeps the old totals first, then counts the match, and only then
 * calls the steps for the stage, the runs and the last innings, which read what it has just set.
 * Nothing marks a match as entered, so a second call would count it twice.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Career;
using Zorvanta.Game.Match.Results;

namespace Zorvanta.Game.Match.Career;

/// <summary>One match in the life of the career batsman, as it changes the record of his career.</summary>
/// <param name="Card">His innings.</param>
/// <param name="IsBest">He has made the most runs of his side.</param>
sealed record CareerInnings(
    BatsmanScore Card,
    bool IsBest,
    StatsMenu.Result Result,
    string TeamId,
    string TeamType,
    string OpponentId,
    string MatchType,
    int TotalOvers,
    bool IsCaptain,
    bool IsRetired
)
{
    /// <summary>
    /// The best batsman of the side takes the award unless the match is lost, so a result that is
    /// neither win nor loss is enough.
    /// </summary>
    public bool IsManOfTheMatch => IsBest && Result != StatsMenu.Result.Loose;

    public void EnterIn(MyCareerManager.MyCareerState career)
    {
        (career.runs_scored_untillastmatch, career.momawards_won_untillastmatch) = (career.runs_scored, career.momawards_won);
        (career.fours_untillastmatch, career.sixes_untillastmatch) = (career.fours, career.sixes);
        (career.myCurTeamId, career.lastPlayedTeamType, career.is_captain) = (TeamId, TeamType, IsCaptain);
        career.lastMatchWon = Result == StatsMenu.Result.Win;
        career.matches_played++;
        if (career.lastMatchWon)
            career.matches_won++;
        if (IsManOfTheMatch)
            career.momawards_won++;
        EnterInStage(career);
        EnterRuns(career);
        EnterInLastInnings(career.last5InningsInfo, career.matches_played);
        career.is_retired_match_over = IsRetired;
    }

    void EnterInStage(MyCareerManager.MyCareerState career)
    {
        string stage = CareerStages.GetStageId(career.stage);
        bool isOpen =
            CareerStages.IsTournamentStage(stage)
            && !CareerStages.IsTournamentComplete(stage, career.curStageFixture, CareerStages.MatchTypes(stage));
        // The type must be read before the fixture changes, since both look for the first entry
        // ending in "_0". From "A_1:B_0:C_0:" a win against B makes "A_1:B_1:C_0:", and a later
        // read would give the type of C's match.
        career.lastPlayedMatchType = isOpen ? CareerStages.GetTournamentMatchType(stage, career.curStageFixture) : MatchType;
        if (isOpen)
            career.curStageFixture = CareerStages.GetUpdatedResultInStageFixture(
                career.curStageFixture,
                OpponentId,
                career.lastMatchWon ? 1 : 2
            );
        // A cup needs a win in a match whose type ends in "_F"; any other win leaves the cups
        // alone.
        if (!career.lastMatchWon || !career.lastPlayedMatchType.EndsWith("_F", StringComparison.Ordinal))
            return;
        career.tournaments_won++;
        career.tournament_cups_won = CareerStages.GetTournamentsWonList(career.tournament_cups_won, stage);
    }

    void EnterRuns(MyCareerManager.MyCareerState career)
    {
        int runs = Card.runs;
        career.runs_scored += runs;
        career.balls_faced += Card.balls;
        career.sixes += Card.sixes;
        career.fours += Card.fours;
        if (Card.isOut)
            career.times_out++;
        career.batting_average = (float)career.runs_scored / Math.Max(career.times_out, 1); // Never out: his runs.
        // An innings counts in one class only, the highest it reaches: 120 adds a century and no
        // fifty.
        if (runs >= 200)
            career.double_centuries++;
        else if (runs >= 100)
            career.centuries++;
        else if (runs >= 50)
            career.fifties++;
        if (TotalOvers == 50)
            career.odihighestScore = Math.Max(career.odihighestScore, runs);
        if (TotalOvers == 20)
            career.t20highestScore = Math.Max(career.t20highestScore, runs);
        if (career.highestWickets < 0)
            (career.highestWickets, career.highestWicketsDisp) = (0, "0/0");
        // An equal score doesn't replace the old one. 87 not out from 60 balls reads "87* (60)".
        if (runs > career.highestScore)
            (career.highestScore, career.highestScoreDisp) = (runs, $"{runs}{(Card.isOut ? "" : "*")} ({Card.balls})");
    }

    /// <summary>
    /// Keeps the oldest innings first. With five places, the third match goes to index 2 and the
    /// places after it are marked empty with -1; the seventh moves all one step down, drops the
    /// oldest and goes to index 4. matchesPlayed must already include this match, or the first
    /// would get index -1.
    /// </summary>
    void EnterInLastInnings(MyCareerManager.LastFewPerformances last, int matchesPlayed)
    {
        var (scores, outs) = (last.last5InningsScore, last.last5InningsOut);
        int place = Math.Min(matchesPlayed, scores.Length) - 1;
        if (matchesPlayed > scores.Length)
        {
            Array.Copy(scores, 1, scores, 0, scores.Length - 1);
            Array.Copy(outs, 1, outs, 0, outs.Length - 1);
        }
        (scores[place], outs[place]) = (Card.runs, Card.isOut);
        for (int i = place + 1; i < scores.Length; i++)
            (scores[i], outs[i]) = (-1, false);
    }
}
