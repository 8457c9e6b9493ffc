namespace Zorvanta.Game.Foundation.Squads;

public sealed partial class XMLGamePlayers
{
    /// <summary>One team, copied wherever it is passed. Only the list of its cricketers is shared by all copies.</summary>
    public record struct Team
    {
        public string id
        {
            readonly get => field ?? "";
            set;
        }
        public string name
        {
            readonly get => field ?? "";
            set;
        }
        public string country
        {
            readonly get => field ?? "";
            set;
        }
        public string teamType
        {
            readonly get => field ?? "";
            set;
        }

        public string flag
        {
            readonly get => field ?? "";
            set;
        }

        // From 0 to 100.
        public int battingRank;
        public int bowlingRank;

        /// <summary>The playing eleven in batting order, for the two sides of a match.</summary>
        public List<Player> players
        {
            readonly get => field ?? [];
            set;
        }
    }
}
