using System.Xml.Serialization;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.Saving;

public sealed partial class MatchStateSaver
{
    /// <summary>All saved matches, one for each match format at most. The names and their order are those of the file.</summary>
    [XmlRoot("match_state")]
    public sealed class MatchState : EncryptedStateFile<MatchState>
    {
        public string? version;

        [XmlArray("match"), XmlArrayItem("format")]
        public List<Format>? formats;

        /// <summary>One saved match: its set-up, and how it stands.</summary>
        public sealed class Format
        {
            [XmlAttribute]
            public int id;

            public string player_team_id = "";
            public string player_team_type = "";
            public string opponent_team_id = "";
            public string opponent_team_type = "";
            public string player_team_captain_id = "";
            public string player_team_keeper_id = "";
            public string opponent_team_captain_id = "";
            public string opponent_team_keeper_id = "";
            public string player_team_playerids = "";
            public string opponent_team_playerids = "";
            public string batting_team_id = "";

            /// <summary>1 or 2.</summary>
            public int innings;

            public int difficulty_level;
            public int total_overs;
            public string stadium = "";
            public bool is_beach;
            public int pitch_type;
            public int weather;
            public int target_runs;
            public int runs_taken;
            public int balls;
            public int overs;
            public int wickets;
            public int total_wickets;
            public int runsPerOver;
            public int runsPerBall;
            public int bowlerId;
            public int strikerId;
            public int nonStrikerId;
            public int maxBowlerOvers;
            public float potentialRunRate;
            public float rainProbability;
            public float rainOver;
            public int rainToleranceOverCnt;
            public int rainDLSNewTarget;
            public float rainDLSNewTotOvers;
            public string rainWaitTime = "";
            public Team battingTeam = new();
            public Team bowlingTeam = new();

            /// <summary>Whether the next ball is a free hit. Missing in files of earlier versions.</summary>
            public bool isFreeHit;

            /// <summary>Tells this match from all others, so that its result is recorded once.</summary>
            public string match_id = "";

            /// <summary>Overs that the player has paid to skip: 1 stands for the rest of the innings, and 2 for five overs.</summary>
            public int skipped_overs;

            /// <summary>The gear and the confidence of the two at the crease. Missing in files of earlier versions.</summary>
            [XmlArrayItem("batsman")]
            public List<Batsman>? batsmen = [];

            /// <summary>The <see cref="BallRecord.Word"/> of each ball of the over in progress.</summary>
            [XmlArrayItem("ball")]
            public List<string> this_over = [];

            /// <summary>Whether play is over, and only the result is still to be shown and paid.</summary>
            public bool IsDecided
            {
                get
                {
                    var (target, length) = rainDLSNewTarget > 0 ? (rainDLSNewTarget, rainDLSNewTotOvers) : (target_runs, total_overs);
                    return innings == 2 && (runs_taken >= target || overs >= length || wickets >= total_wickets);
                }
            }

            public sealed class Batsman
            {
                [XmlAttribute]
                public int id;

                public int headgear;
                public int bat;
                public int bat_stickers;
                public float confidence;
            }

            public sealed class Team
            {
                [XmlAttribute]
                public string id = "";

                public bool declared;
                public int total_runs_secured;
                public int total_balls_faced;
                public int total_wickets_lost;
                public int total_balls_bowled;
                public int total_wickets_taken;

                [XmlArray("batsman_scores"), XmlArrayItem("batsman")]
                public List<BatsmanScore> batsmanScoreList = [];

                [XmlArray("bowler_infos"), XmlArrayItem("bowler")]
                public List<Score.BowlersInfo> bowlerInfoList = [];

                public Score.Extras extras = new();
            }
        }
    }
}
