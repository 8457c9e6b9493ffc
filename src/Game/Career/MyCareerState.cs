namespace Zorvanta.Game.Career;

/// <summary>Everything that is remembered of a career. It is stored as JSON under these names, in this order.</summary>
public sealed class MyCareerState
{
    public string primary_career = "";
    public string career_id = "";
    public bool is_retired_match_over;

    /// <summary>See <see cref="Rules.CupsWon"/>.</summary>
    public string tournament_cups_won = "";

    public int stage;

    /// <summary>See <see cref="Rules.PlayerName"/>.</summary>
    public string name = "";
    public string gender = "";

    // On his jersey.
    public string jname = "";
    public string jnumber = "";

    public string nationality = "";
    public string face_id = "";
    public string stance_id = "";
    public int bat_id;
    public string role = "";
    public int batting_order;
    public string batting_style = "";
    public string bowling_style = "";
    public string batting_type = "";
    public string bowling_type = "";
    public int batting_skill;
    public int bowling_skill;
    public bool is_captain;
    public bool is_wicket_keeper;

    public int experience_mark;
    public int international_rank;
    public int matches_played;
    public int matches_won;
    public int tournaments_won;

    // As man of the match, and as man of the series.
    public int momawards_won;
    public int mosawards_won;

    public int runs_scored;
    public int balls_faced;
    public int times_out;
    public float batting_average;
    public int fours;
    public int sixes;
    public int fifties;
    public int centuries;
    public int double_centuries;
    public int balls_bowled;
    public int wickets_taken;
    public int hatrick_wickets;
    public int maiden_overs;
    public int extras_bowled;

    // His best, also as it is shown, such as "88* (60)".
    public int highestScore;
    public string highestScoreDisp = "";
    public int highestWickets;
    public string highestWicketsDisp = "";
    public int odihighestScore;
    public int t20highestScore;

    public LastFewPerformances last5InningsInfo = new();
    public string lastPlayedTeamType = "";
    public string lastPlayedMatchType = "";
    public bool lastMatchWon;

    /// <summary>All his sides, as <see cref="Rules.SideOffer.Accept"/> writes them.</summary>
    public string myTeamsIds = "";
    public string myCurTeamId = "";

    /// <summary>See <see cref="Rules.FixtureList"/>.</summary>
    public string curStageFixture = "";

    // What he has done towards the objectives of his stage.
    public int curStage_runs_scored;
    public int curStage_fours;
    public int curStage_sixes;
    public int curStage_momawards;

    // The totals as they were before the latest match.
    public int runs_scored_untillastmatch;
    public int fours_untillastmatch;
    public int sixes_untillastmatch;
    public int momawards_won_untillastmatch;

    /// <summary>The latest match in this record, so that none is entered twice.</summary>
    public string last_match_id = "";

    // What he has told the press: that his next match is his last, and at which stage he gave up the captaincy.
    public bool has_announced_retirement;
    public int stepped_down_at_stage;
}
