/*
 * Enters a finished match in the saved figures of a career. EnterIn is the way in: it keeps the
 * old totals, counts the match, then lets the stage, the runs and the list of last innings be
 * updated in turn. It changes the given state in place and doesn't save it. Nothing here notices a
 * repeated call, which would count the match twice, so the caller has to guard against that.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Modes;
using Zorvanta.Game.Match.Rules.Results;

namespace Zorvanta.Game.Career.Matches;

/// <summary>One match of the career batsman, as it changes the record of his career.</summary>
/// <param name="Card">His scorecard.</param>
/// <param name="MatchType">A key of <see cref="GameData.MYCAREER_MATCHTYPES_NAMES"/>.</param>
sealed record CareerInnings(BatsmanScore Card, FinishedMatch Match, MatchSetup Setup, CareerBatsman Batsman, string MatchType)
{
    /// <summary>
    /// The best batsman of his side gets the career's award, unless the match is lost. So he gets it after a tie even if the ceremony
    /// honours an opponent with more runs.
    /// </summary>
    public bool WinsAward => Match.Totals.HighestScorerId == Batsman.Id && Match.Result != PlayerResult.Loose;

    public void EnterIn(MyCareerState career)
    {
        // These copies have to be taken before anything is added, or the totals from before the
        // match are lost.
        career.runs_scored_untillastmatch = career.runs_scored;
        career.momawards_won_untillastmatch = career.momawards_won;
        career.fours_untillastmatch = career.fours;
        career.sixes_untillastmatch = career.sixes;
        career.myCurTeamId = Setup.PlayerTeamId;
        career.lastPlayedTeamType = Setup.PlayerTeamType;
        career.is_captain = Batsman.IsCaptain;
        career.lastMatchWon = Match.IsWon;
        career.matches_played++;
        if (career.lastMatchWon)
            career.matches_won++;
        if (WinsAward)
            career.momawards_won++;
        EnterInStage(career);
        EnterRuns(career);
        // The count already includes this match, and the place in the list is worked out from it.
        EnterInLastInnings(career.last5InningsInfo, career.matches_played);
        career.is_retired_match_over = Batsman.IsRetired;
    }

    void EnterInStage(MyCareerState career)
    {
        var stage = CareerStage.Of(career);
        var fixtures = FixtureList.Parse(career.curStageFixture);
        career.lastPlayedMatchType = MatchType;
        // Only an open tournament with a fixture left moves on. Its own match type then replaces
        // the one that was passed in, and the test for a final below relies on that.
        if (stage.IsTournamentStage && fixtures.StateIn(stage) == TournamentStanding.Open && fixtures.NextIndex >= 0)
        {
            career.lastPlayedMatchType = stage.AllMatchTypes[fixtures.NextIndex];
            // Anything but a win is entered as lost.
            var played = new Fixture(Setup.OpponentTeamId.ToUpperInvariant(), career.lastMatchWon ? FixtureResult.Won : FixtureResult.Lost);
            career.curStageFixture = fixtures.WithNext(played).ToString();
        }
        if (!career.lastMatchWon || !MatchTypes.IsFinal(career.lastPlayedMatchType))
            return;
        career.tournaments_won++;
        career.tournament_cups_won = CupsWon.GetTournamentsWonList(career.tournament_cups_won, stage.Id);
    }

    void EnterRuns(MyCareerState career)
    {
        int runs = Card.runs;
        career.runs_scored += runs;
        career.balls_faced += Card.balls;
        career.sixes += Card.sixes;
        career.fours += Card.fours;
        if (Card.isOut)
            career.times_out++;
        // The average is worked out from the career, so runs and dismissals have to be added
        // first.
        career.batting_average = BattingFigures.Average(career);
        // An innings counts only in its highest class: 120 adds a century but no fifty.
        if (runs >= 200)
            career.double_centuries++;
        else if (runs >= 100)
            career.centuries++;
        else if (runs >= 50)
            career.fifties++;
        if (Setup.TotalOvers == 50)
            career.odihighestScore = Math.Max(career.odihighestScore, runs);
        if (Setup.TotalOvers == 20)
            career.t20highestScore = Math.Max(career.t20highestScore, runs);
        if (career.highestWickets < 0)
        {
            career.highestWickets = 0;
            career.highestWicketsDisp = "0/0";
        }
        // An equal score doesn't replace the old one. The text for 104 not out from 88 balls is
        // "104* (88)".
        if (runs > career.highestScore)
        {
            career.highestScore = runs;
            career.highestScoreDisp = $"{runs}{(Card.isOut ? "" : "*")} ({Card.balls})";
        }
    }

    void EnterInLastInnings(LastFewPerformances last, int matchesPlayed)
    {
        int[] scores = last.last5InningsScore;
        bool[] outs = last.last5InningsOut;
        // With five places, match 3 goes to index 2. Match 7 goes to index 4, after the older
        // scores have moved down by one and the oldest has dropped out.
        int index = Math.Min(matchesPlayed, scores.Length) - 1;
        if (matchesPlayed > scores.Length)
        {
            Array.Copy(scores, 1, scores, 0, scores.Length - 1);
            Array.Copy(outs, 1, outs, 0, outs.Length - 1);
        }
        (scores[index], outs[index]) = (Card.runs, Card.isOut);
        // Places after this match are marked as unplayed with -1, since 0 is a real score.
        for (int i = index + 1; i < scores.Length; i++)
            (scores[i], outs[i]) = (-1, false);
    }
}
