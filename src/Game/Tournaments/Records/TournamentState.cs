using System.Xml.Serialization;
using Zorvanta.Game.Foundation.Files;

namespace Zorvanta.Game.Tournaments.Records;

/// <summary>
/// The file of one kind of tournament. Each kind has its own name for the root element, and omits lists that it doesn't need.
/// </summary>
public sealed class TournamentState : EncryptedStateFile<TournamentState>
{
    public string? version;

    /// <summary>Null once the tournament has been cleared away.</summary>
    public State? state;

    /// <summary>Everything that describes a tournament between two matches.</summary>
    public sealed class State
    {
        public string player_team_id = "";

        // Only for a series.
        public string? oppo_team_id;
        public int total_matches;

        public int total_overs;
        public int difficulty_level;

        /// <summary>The player's next league match, or -1.</summary>
        public int current_match_num;

        [XmlArrayItem("fixture")]
        public List<MatchFixture> match_fixtures = [];

        [XmlArrayItem("row")]
        public List<PointsTable> points_table = [];

        [XmlArrayItem("row")]
        public List<PointsTable> groupA_points_table = [];

        [XmlArrayItem("row")]
        public List<PointsTable> groupB_points_table = [];

        [XmlArrayItem("fixture")]
        public List<PlayOffsFixture> playoffs_fixtures = [];

        [XmlArrayItem("fixture")]
        public List<PlayOffsFixture> stage_fixtures = [];

        // Only for a series, whose two sides may be of any type.
        public string? player_team_type;
        public string? oppo_team_type;

        // The serializer finds these by their names.
        public bool ShouldSerializetotal_matches() => total_matches > 0;

        public bool ShouldSerializepoints_table() => points_table.Count > 0;

        public bool ShouldSerializegroupA_points_table() => groupA_points_table.Count > 0;

        public bool ShouldSerializegroupB_points_table() => groupB_points_table.Count > 0;

        public bool ShouldSerializeplayoffs_fixtures() => playoffs_fixtures.Count > 0;

        public bool ShouldSerializestage_fixtures() => stage_fixtures.Count > 0;
    }
}
