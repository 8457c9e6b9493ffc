namespace Zorvanta.Game.Foundation.Squads;

public sealed partial class XMLGamePlayers
{
    /// <summary>One cricketer of a squad, copied wherever he is passed. The empty record means nobody.</summary>
    public record struct Player
    {
        /// <summary>From this skill on, he counts as a batsman or as a bowler. Simulated overs and some icons ask for more than it.</summary>
        public const float Skilled = 50;

        /// <summary>Unique within the team. 0 is nobody.</summary>
        public int id;

        public int battingOrder;
        public string country
        {
            readonly get => field ?? "";
            set;
        }
        public string name
        {
            readonly get => field ?? "";
            set;
        }
        public bool isCaptain;
        public bool isWicketKeeper;

        /// <summary>The hand with which he bats, "Right" or "Left".</summary>
        public string battingStyle
        {
            readonly get => field ?? "";
            set;
        }

        public readonly bool BatsLeftHanded => battingStyle is "Left" or "LEFT";

        /// <summary>The arm with which he bowls, "Right" or "Left".</summary>
        public string bowlingStyle
        {
            readonly get => field ?? "";
            set;
        }

        // From 0 to 100.
        public float battingSkill;
        public float bowlingSkill;

        /// <summary>"fast", "medfast", "offspin" or "legspin".</summary>
        public string bowlingType
        {
            readonly get => field ?? "";
            set;
        }

        public string faceId
        {
            readonly get => field ?? "";
            set;
        }
        public string jerseyName
        {
            readonly get => field ?? "";
            set;
        }
        public int jerseyNum;

        public string skillSprite
        {
            readonly get => field ?? "";
            set;
        }

        // His record with the team. It is 0 when loaded, and counted by whoever needs it.
        public int matches_played;
        public int matches_won;
        public int total_runs;
        public int high_score;
        public int fours;
        public int sixers;
        public int fifties;
        public int hundreds;
        public float avg_strike_rate;
        public int mom_awards;

        public string teamType
        {
            readonly get => field ?? "";
            set;
        }
        public string teamId
        {
            readonly get => field ?? "";
            set;
        }
        public bool unlocked;
    }
}
