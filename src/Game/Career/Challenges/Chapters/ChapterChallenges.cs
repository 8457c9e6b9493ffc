/*
 * Computes the record of each challenge in a chapter from the chapter, the number and the squads,
 * with no randomness, so the same input gives the same challenge again. Of counts through the
 * chapter's numbers, and Make picks the sides, the mode, the players and the target for one of
 * them. The score is set in the last overs of a second innings, and its figures must agree with
 * each other.
 */
using System.Globalization;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Career.Challenges.Chapters;

/// <summary>
/// Makes a chapter's challenges by rule: one side meets the others of its kind in turn, and each chase is a little harder.
/// </summary>
static class ChapterChallenges
{
    const int Overs = 20;
    /// <summary>
    /// The chase starts with this many balls to go, so the batting side has already faced the rest
    /// of its overs.
    /// </summary>
    const int BallsLeft = 12;
    const int RunsSoFar = 110;
    /// <summary>
    /// Also picks the batsmen: with 2 out, those at index 2 and 3 of the squad are in.
    /// </summary>
    const int WicketsDown = 2;

    // After so many chapters, the difficulty rises.
    const int ChaptersPerLevel = 6;

    // csharpier-ignore
    static readonly (int FromChapter, string TeamType, string Stadium)[] sides =
    [
        (1, "STREET", "3"), (3, "SCHOOL", "12"), (4, "CLUB", "13"), (6, "STATE", "2"), (8, "U19", "2"),
        (10, "PLC", "1"), (12, "STATE", "2"), (14, "TEAMA", "2"), (15, "ODI", "1"),
    ];

    /// <summary>
    /// The order matters, because Make picks by index and goes round.
    /// </summary>
    static readonly (string Mode, string Story)[] kinds =
    [
        (ChallengeParcer.MODE_TEAM, "Two overs are left, and the match is there to be won."),
        (ChallengeParcer.MODE_STRIKER_ONLY, "Somebody in the crowd is taking notes. Finish the match yourself."),
        (ChallengeParcer.MODE_PARTNERSHIP, "There is nobody to come who can be trusted. See it through together."),
    ];

    /// <summary>
    /// A chapter outside the table of counts fails at once. The records are made as the result is
    /// enumerated, and made anew each time.
    /// </summary>
    public static IEnumerable<ChallengeParcer.Challenge> Of(int chapter, XMLGamePlayers squads) =>
        Enumerable.Range(1, GameData.ZVT_MYCAREER_CHAPTER_CHALLENGS_COUNT[chapter - 1]).Select(number => Make(chapter, number, squads));

    static ChallengeParcer.Challenge Make(int chapter, int number, XMLGamePlayers squads)
    {
        // The table must stay in rising order of FromChapter, as the last match wins: chapter 5
        // gets CLUB, which starts at 4.
        var (_, type, stadium) = sides.Last(side => side.FromChapter <= chapter);
        // Neighbouring numbers differ in mode: in chapter 1, number 1 is for the team, 2 for the
        // striker and 3 for the partnership, and chapter 2 begins with the striker.
        var (mode, story) = kinds[(chapter + number + 1) % kinds.Length];
        var teams = squads.GetTeamsFromTeamType(type);
        var own = teams[0];
        // The 1 + skips the own side at index 0. With 10 teams, chapter 1 and number 1 give 1 + 3
        // % 9 = 4, and number 7 wraps round to 1. The type needs at least two teams, or the
        // remainder divides by zero.
        var other = teams[1 + (2 * chapter + number) % (teams.Count - 1)];
        var batsmen = squads.LoadTeamSquadFromTeamType(type, own.id);
        // Among the first eleven, the best bowler bowls; between equals, the earlier one does.
        var bowler = squads.LoadTeamSquadFromTeamType(type, other.id).Take(11).MaxBy(static player => player.bowlingSkill);
        int runs = 6 + chapter + number;
        // Chapter 1, number 1 asks for 8 runs: the opponents made 110 + 8 - 1 = 117, so 8 more
        // take the own side from 110 to 118 and past them. The difficulty stays at DIFF_EASY
        // through chapter 6 and is one higher from chapter 7.
        return new()
        {
            player_team_id = own.id,
            player_team_type = type,
            opponent_team_id = other.id,
            opponent_team_type = type,
            batting_team_id = own.id,
            innings = 2,
            difficulty_level = GameData.DIFF_EASY + (chapter - 1) / ChaptersPerLevel,
            total_overs = Overs,
            stadium = stadium,
            pitch_type = GameData.PITCH_DEAD,
            weather = GameData.TIME_DUSK,
            opponent_team_runs_taken = RunsSoFar + runs - 1,
            opponent_team_balls_faced = Overs * Score.BALLS_PER_OVER,
            opponent_team_wickets_lost = 7,
            player_team_runs_taken = RunsSoFar,
            player_team_balls_faced = Overs * Score.BALLS_PER_OVER - BallsLeft,
            player_team_wickets_lost = WicketsDown,
            opponent_team_bowler_id = bowler.id,
            player_team_striker_id = batsmen[WicketsDown].id,
            player_team_non_striker_id = batsmen[WicketsDown + 1].id,
            player_team_striker_runs = 38,
            player_team_non_striker_runs = 14,
            max_bowler_overs = Overs / 5,
            potential_run_rate = (float)runs * Score.BALLS_PER_OVER / BallsLeft,
            challenge_msg = $"Against {CultureInfo.InvariantCulture.TextInfo.ToTitleCase(other.name.ToLowerInvariant())}",
            challenge_desc = $"{GameData.ZVT_MYCAREER_CHAPTER_NAMES[$"{chapter}"]}. {story}",
            challenge_mode = mode,
            challenge_remaining_runs = runs,
            challenge_remaining_balls = BallsLeft,
        };
    }
}
