namespace Zorvanta.Game.Career.Challenges;

/// <summary>The record of a challenge, and the words that say whose runs count.</summary>
public sealed partial class ChallengeParcer
{
    public const string MODE_STRIKER_ONLY = "striker_only";
    public const string MODE_PARTNERSHIP = "partnership";
    public const string MODE_TEAM = "team";

    /// <summary>A match that starts in the middle, with a number of runs to make in a number of balls.</summary>
    public sealed partial class Challenge
    {
        public string player_team_id = "";
        public string player_team_type = "";
        public string opponent_team_id = "";
        public string opponent_team_type = "";
        public string batting_team_id = "";
        public int innings;
        public int difficulty_level;
        public int total_overs;
        public string stadium = "";
        public int pitch_type;
        public int weather;

        public int opponent_team_runs_taken;
        public int opponent_team_balls_faced;
        public int opponent_team_wickets_lost;
        public int player_team_runs_taken;
        public int player_team_balls_faced;
        public int player_team_wickets_lost;
        public int opponent_team_bowler_id;
        public int player_team_striker_id;
        public int player_team_non_striker_id;
        public int player_team_striker_runs;
        public int player_team_non_striker_runs;
        public int max_bowler_overs;
        public float potential_run_rate;

        public string challenge_msg = "";
        public string challenge_desc = "";

        /// <summary>Whose runs count. It is one of the modes above.</summary>
        public string challenge_mode = "";

        public int challenge_remaining_runs;
        public int challenge_remaining_balls;
    }
}
