/*
 * Turns the server's text fields back into a career record, and settles which record to use when
 * there is a local one too. Unpack fills a new record in stages: the essentials must all parse,
 * while bests, last match, looks and honours may each fail without spoiling the rest. Reconcile
 * then compares that record with the local one and returns one of the two objects, altered in
 * place. The positions within the split texts must match the order in which CareerPacking joins
 * them.
 */
using System.Globalization;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Career.Sync;

/// <summary>Reads the career as the server stores it, and decides which of two records of it counts.</summary>
static class ServerCopy
{
    /// <summary>The record in the copy; null if something essential is missing or malformed.</summary>
    public static MyCareerState? Unpack(MyCareerFetchedUserData copy)
    {
        var career = new MyCareerState();
        if (!Attempt(() => ReadEssentials(copy, career)))
            return null;

        // Each of these keeps what it could read before its first fault.
        Attempt(() => ReadBests(copy.misc2.Split(';'), career));
        // The first three parts of misc1 have been read with the essentials, so this one begins at
        // index 3.
        Attempt(() => ReadLastMatch(copy.misc1.Split(';'), career));
        Attempt(() => ReadLooks(copy.face_id.Split(':'), career));
        // An unplayed career is sent with only the flag and the cups in misc3. Reading then stops
        // at index 2, and the last two fields keep their defaults.
        Attempt(() => ReadHonours(copy.misc3.Split(';'), career));
        return career;
    }

    /// <summary>
    /// Decides between the two records. The server's copy counts, unless it is older than the local record of the same career. Either way,
    /// the winner gets what only the other knows.
    /// </summary>
    /// <param name="isUnsent">Whether a change other than a match hasn't reached the server.</param>
    public static MyCareerState Reconcile(MyCareerState? local, MyCareerState copy, bool isUnsent)
    {
        if (local == null || !IsSameCareer(local, copy, isUnsent))
            return copy;
        // With 12 matches here and 11 there, the local record wins. With 12 on both sides it wins
        // only if something is unsent. With 11 here and 12 there, the copy wins even then.
        if (local.matches_played > copy.matches_played || (isUnsent && local.matches_played == copy.matches_played))
        {
            // The server decides these two, and Pack doesn't send them, so the local record has to
            // take them over.
            local.primary_career = copy.primary_career;
            local.international_rank = copy.international_rank;
            return local;
        }
        // Pack sends none of these seven fields. Without this step they would be lost whenever the
        // copy wins.
        copy.odihighestScore = local.odihighestScore;
        copy.t20highestScore = local.t20highestScore;
        copy.last_match_id = local.last_match_id;
        copy.runs_scored_untillastmatch = local.runs_scored_untillastmatch;
        copy.fours_untillastmatch = local.fours_untillastmatch;
        copy.sixes_untillastmatch = local.sixes_untillastmatch;
        copy.momawards_won_untillastmatch = local.momawards_won_untillastmatch;
        return copy;
    }

    // A copy without a name has been reset. If a new batsman was made here afterwards, the server hasn't heard of him yet.
    static bool IsSameCareer(MyCareerState local, MyCareerState copy, bool isUnsent) =>
        local.career_id == copy.career_id && (copy.name != "" || isUnsent);

    /// <summary>
    /// A fault anywhere in here makes Unpack return null, so the half-filled record is never seen.
    /// A field moved here from one of the optional readers would become compulsory.
    /// </summary>
    static void ReadEssentials(MyCareerFetchedUserData copy, MyCareerState career)
    {
        string[] jersey = copy.jersey_info.Split(';');
        string[] form = copy.misc1.Split(';');
        career.stage = Whole(form[0]);
        // Exactly five innings are kept. Fewer make the range throw, which rejects the copy;
        // further ones are ignored.
        career.last5InningsInfo = new()
        {
            last5InningsScore = Array.ConvertAll(form[1].Split(':')[..5], Whole),
            last5InningsOut = Array.ConvertAll(form[2].Split(':')[..5], bool.Parse),
        };
        career.career_id = copy.career_id;
        career.primary_career = copy.primary_career;
        career.name = copy.name;
        career.gender = copy.gender;
        career.nationality = copy.nationality;
        career.jname = jersey[0].ToUpperInvariant();
        career.jnumber = jersey[1];
        career.role = copy.role;
        career.batting_order = Whole(copy.batting_order);
        career.batting_style = copy.batting_style;
        career.batting_type = copy.batting_type;
        career.bowling_style = copy.bowling_style;
        career.bowling_type = copy.bowling_type;
        career.batting_skill = Whole(copy.batting_skill);
        career.bowling_skill = Whole(copy.bowling_skill);
        career.is_captain = bool.Parse(copy.is_captain);
        career.is_wicket_keeper = bool.Parse(copy.is_wicket_keeper);
        career.experience_mark = Whole(copy.experience_mark);
        career.international_rank = Whole(copy.international_rank);
        career.matches_played = Whole(copy.matches_played);
        career.matches_won = Whole(copy.matches_won);
        career.momawards_won = Whole(copy.momawards_won);
        career.mosawards_won = Whole(copy.mosawards_won);
        career.tournaments_won = Whole(copy.tournaments_won);
        career.times_out = Whole(copy.times_out);
        career.runs_scored = Whole(copy.runs_scored);
        career.balls_faced = Whole(copy.balls_faced);
        career.batting_average = float.Parse(copy.batting_average, CultureInfo.InvariantCulture);
        career.fours = Whole(copy.fours);
        career.sixes = Whole(copy.sixes);
        career.fifties = Whole(copy.fifties);
        career.centuries = Whole(copy.centuries);
        career.double_centuries = Whole(copy.double_centuries);
        career.balls_bowled = Whole(copy.balls_bowled);
        career.wickets_taken = Whole(copy.wickets_taken);
        career.hatrick_wickets = Whole(copy.hatrick_wickets);
        career.maiden_overs = Whole(copy.maiden_overs);
        career.extras_bowled = Whole(copy.extras_bowled);
    }

    /// <summary>
    /// "0;0(0);0;0/0" gives 0, "0(0)", 0 and "0/0": the numbers are parsed, the display texts are
    /// taken as they stand.
    /// </summary>
    static void ReadBests(string[] parts, MyCareerState career)
    {
        career.highestScore = Whole(parts[0]);
        career.highestScoreDisp = parts[1];
        career.highestWickets = Whole(parts[2]);
        career.highestWicketsDisp = parts[3];
    }

    static void ReadLastMatch(string[] parts, MyCareerState career)
    {
        // Before the first match this part is just ":", which still splits into two empty texts,
        // so both indexes exist.
        string[] played = parts[3].Split(':');
        career.lastPlayedTeamType = played[0];
        career.lastPlayedMatchType = played[1];
        career.lastMatchWon = bool.Parse(parts[4]);
        career.myTeamsIds = parts[5];
        career.myCurTeamId = parts[6];
        career.curStageFixture = parts[7];
    }

    static void ReadLooks(string[] parts, MyCareerState career)
    {
        career.face_id = parts[0];
        career.stance_id = parts[1];
        career.bat_id = Whole(parts[2]);
    }

    static void ReadHonours(string[] parts, MyCareerState career)
    {
        career.is_retired_match_over = bool.Parse(parts[0]);
        career.tournament_cups_won = parts[1].ToUpperInvariant();
        career.has_announced_retirement = bool.Parse(parts[2]);
        career.stepped_down_at_stage = Whole(parts[3]);
    }

    /// <summary>
    /// Throws on an empty text or a fraction (FormatException) and beyond the range of int
    /// (OverflowException). Attempt catches both.
    /// </summary>
    static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Runs a reader and tells whether it got to its end. Nothing is undone after a fault, so
    /// fields assigned before it stay. Only the exceptions of malformed or missing parts are
    /// caught; others reach the caller.
    /// </summary>
    static bool Attempt(Action read)
    {
        try
        {
            read();
            return true;
        }
        catch (Exception e) when (e is FormatException or OverflowException or IndexOutOfRangeException or ArgumentOutOfRangeException)
        {
            return false;
        }
    }
}
