/*
 * Decides from the saved numbers and the squads whether a match can be resumed, without changing
 * either. Counters and weather are held to their ranges first, then both sides are compared with
 * the squads and with the match totals, and last the batsmen and bowler in action are looked up on
 * the cards. One failed test refuses the whole match.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules.Rain;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.Saving;

/// <summary>Whether a saved match can be played on: its players are in the squads, and its numbers are those of a cricket match.</summary>
sealed class SavedMatchCheck(MatchStateSaver.MatchState.Format saved, XMLGamePlayers squads)
{
    // No innings has so many runs, and no over so many balls.
    const int MostRuns = 10_000;
    const int MostBallsOfOver = 100;

    /// <summary>
    /// The order matters, because evaluation stops at the first failure. HasSoundPlayersInAction
    /// reads the teams' card lists without null checks and relies on HasSoundSides having proved
    /// them present.
    /// </summary>
    public bool IsSound => HasSoundCounters && HasSoundWeather && HasSoundSides && HasSoundPlayersInAction;

    /// <summary>
    /// The most balls one innings can have: 20 overs give 120 with six balls to the over.
    /// </summary>
    int TotalBalls => saved.total_overs * Score.BALLS_PER_OVER;

    /// <summary>
    /// The pattern on this_over.Count also refuses a null list, so TrueForAll can run at the end. A
    /// target above zero must go with the second innings and a target of zero with the first;
    /// either without the other is refused.
    /// </summary>
    bool HasSoundCounters =>
        MatchSetup.IsMatchLength(saved.total_overs)
        && saved is { innings: 1 or 2, balls: >= 0 and < Score.BALLS_PER_OVER, total_wickets: > 0 and <= Score.MAX_WICKETS }
        && saved
            is { potentialRunRate: >= 0 and <= MostRuns, this_over.Count: < MostBallsOfOver, match_id: not null, rainWaitTime: not null }
        && AreWithin(saved.total_overs, saved.overs, saved.maxBowlerOvers)
        && AreWithin(saved.total_wickets, saved.wickets)
        && AreWithin(MostRuns, saved.runs_taken, saved.target_runs, saved.runsPerOver)
        && (saved.target_runs > 0) == (saved.innings == 2)
        && saved.this_over.TrueForAll(ball => ball != null);

    /// <summary>
    /// The rain probability is a percentage or the special value Weather.Stopped, which is accepted
    /// only in the second innings. The revised overs may equal the match length but not exceed it.
    /// </summary>
    bool HasSoundWeather =>
        saved is { rainProbability: Weather.Stopped or (>= 0 and <= 100), rainOver: >= 0, rainDLSNewTotOvers: >= 0 }
        && saved.rainDLSNewTotOvers <= saved.total_overs
        && (saved.innings == 2 || saved.rainProbability != Weather.Stopped)
        && AreWithin(MostRuns, saved.rainDLSNewTarget);

    /// <summary>
    /// The totals are kept twice, on the match and on the batting team, and must agree: 7 overs and
    /// 3 balls need 45 balls faced. They are compared after IsSide, which refuses a missing team.
    /// </summary>
    bool HasSoundSides
    {
        get
        {
            // Tells which of the two teams is the player's, so that each is checked against its
            // own eleven and squad.
            bool playerBats = saved.batting_team_id == saved.player_team_id;
            var (batting, bowling) = (saved.battingTeam, saved.bowlingTeam);
            return (playerBats || saved.batting_team_id == saved.opponent_team_id)
                && IsSide(playerBats ? batting : bowling, saved.player_team_playerids, squads.GetMyCurrentTeamFullSquad())
                && IsSide(playerBats ? bowling : batting, saved.opponent_team_playerids, squads.GetMyOpponentFullSquad())
                && (batting.total_runs_secured, batting.total_wickets_lost) == (saved.runs_taken, saved.wickets)
                && batting.total_balls_faced == saved.overs * Score.BALLS_PER_OVER + saved.balls;
        }
    }

    // One of the pair may be out, because the match is saved before the next batsman is chosen.
    bool HasSoundPlayersInAction
    {
        get
        {
            // Before the first ball nobody may be chosen yet, so all zeros pass without a search
            // for cards.
            if (saved is { overs: 0, balls: 0, wickets: 0, strikerId: 0, nonStrikerId: 0, bowlerId: 0 })
                return true;
            // Both ids must lead to a card, hence the count of two below.
            var pair = saved.battingTeam.batsmanScoreList.FindAll(card => card.id == saved.strikerId || card.id == saved.nonStrikerId);
            var bowler = saved.bowlingTeam.bowlerInfoList.Find(card => card.id == saved.bowlerId);
            // A bowler's isBowling is cleared when his over is closed, so it may be false only
            // when no ball of an over has been bowled.
            return pair.Count == 2 && pair.Exists(card => !card.isOut) && bowler != null && (bowler.isBowling || saved.balls == 0);
        }
    }

    /// <summary>
    /// Both card lists must name exactly the eleven, and the cards marked out must add up to the
    /// wickets lost.
    /// </summary>
    bool IsSide(MatchStateSaver.MatchState.Format.Team? side, string? elevenIds, List<XMLGamePlayers.Player> squad)
    {
        if (side is not { batsmanScoreList: { } batsmen, bowlerInfoList: { } bowlers, extras: { } extras })
            return false;
        // Sorted, as the card ids are below, so the order of cards doesn't matter but a missing or
        // extra one fails. A null text gives an empty list, which fails the count.
        List<int> eleven = [.. (elevenIds ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries).Select(StoredNumber.Parse).Order()];
        return eleven.Distinct().Count() == Score.MAX_WICKETS + 1
            && eleven.TrueForAll(id => squad.Exists(player => player.id == id))
            && batsmen.TrueForAll(IsSoundCard)
            && bowlers.TrueForAll(IsSoundCard)
            && batsmen.Select(card => card.id).Order().SequenceEqual(eleven)
            && bowlers.Select(card => card.id).Order().SequenceEqual(eleven)
            && batsmen.Count(card => card.isOut) == side.total_wickets_lost
            && AreWithin(Score.MAX_WICKETS, side.total_wickets_lost, side.total_wickets_taken)
            && AreWithin(TotalBalls, side.total_balls_faced, side.total_balls_bowled)
            && AreWithin(MostRuns, side.total_runs_secured, extras.byes, extras.legByes, extras.wide, extras.noBall);
    }

    /// <summary>
    /// A null card fails the pattern, so the id comparisons in IsSide are reached only with real
    /// cards.
    /// </summary>
    bool IsSoundCard(BatsmanScore? card) =>
        card is { name: not null, wicketBy: not null } && AreWithin(MostRuns, card.runs, card.balls, card.fours, card.sixes);

    /// <summary>
    /// Balls are those of the bowler's unfinished over, so they stay below six; completed overs and
    /// maidens are limited by the match length.
    /// </summary>
    bool IsSoundCard(Score.BowlersInfo? card) =>
        card is { name: not null, balls: >= 0 and < Score.BALLS_PER_OVER }
        && AreWithin(saved.total_overs, card.overs, card.maidens)
        && AreWithin(MostRuns, card.runs, card.wickets);

    /// <summary>
    /// Both ends are allowed: with a limit of 20, 0 and 20 pass, while -1 and 21 fail.
    /// </summary>
    static bool AreWithin(int most, params int[] numbers) => Array.TrueForAll(numbers, number => number >= 0 && number <= most);
}
