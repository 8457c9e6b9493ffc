using Zorvanta.Game.Online;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Career.Sync;

/// <summary>
/// Writes the record as the server takes it: everything is text, and some texts consist of several fields. <see cref="ServerCopy"/> reads
/// it.
/// </summary>
static class CareerPacking
{
    /// <summary>The server decides about the rank and the mark of the primary career, so they are left empty.</summary>
    public static MyCareerUserData Pack(MyCareerState career) =>
        new()
        {
            username = Account.UserName,
            user_id = Account.UserId,
            career_id = career.career_id,
            name = career.name,
            gender = career.gender,
            jersey_info = $"{career.jname};{career.jnumber}",
            nationality = career.nationality,
            face_id = $"{career.face_id}:{career.stance_id}:{career.bat_id}",
            role = career.role,
            batting_order = $"{career.batting_order}",
            batting_style = career.batting_style,
            bowling_style = career.bowling_style,
            batting_type = career.batting_type,
            bowling_type = career.bowling_type,
            batting_skill = $"{career.batting_skill}",
            bowling_skill = $"{career.bowling_skill}",
            is_captain = $"{career.is_captain}",
            is_wicket_keeper = $"{career.is_wicket_keeper}",
            experience_mark = $"{career.experience_mark}",
            matches_played = $"{career.matches_played}",
            matches_won = $"{career.matches_won}",
            tournaments_won = $"{career.tournaments_won}",
            momawards_won = $"{career.momawards_won}",
            mosawards_won = $"{career.mosawards_won}",
            runs_scored = $"{career.runs_scored}",
            balls_faced = $"{career.balls_faced}",
            times_out = $"{career.times_out}",
            batting_average = $"{career.batting_average:G7}",
            fours = $"{career.fours}",
            sixes = $"{career.sixes}",
            fifties = $"{career.fifties}",
            centuries = $"{career.centuries}",
            double_centuries = $"{career.double_centuries}",
            balls_bowled = $"{career.balls_bowled}",
            wickets_taken = $"{career.wickets_taken}",
            hatrick_wickets = $"{career.hatrick_wickets}",
            maiden_overs = $"{career.maiden_overs}",
            extras_bowled = $"{career.extras_bowled}",
            misc1 = string.Join(
                ';',
                career.stage,
                string.Join(':', career.last5InningsInfo.last5InningsScore),
                string.Join(':', career.last5InningsInfo.last5InningsOut),
                $"{career.lastPlayedTeamType}:{career.lastPlayedMatchType}",
                career.lastMatchWon,
                career.myTeamsIds,
                career.myCurTeamId,
                career.curStageFixture
            ),
            misc2 = $"{career.highestScore};{career.highestScoreDisp};{career.highestWickets};{career.highestWicketsDisp}",
            misc3 = string.Join(
                ';',
                career.is_retired_match_over,
                career.tournament_cups_won,
                career.has_announced_retirement,
                career.stepped_down_at_stage
            ),
        };
}
