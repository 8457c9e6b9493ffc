using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Scorecard;

// Cards are shared, so whoever holds one sees it change. Saved matches store their fields under these names.
public sealed partial class Score
{
    /// <summary>One team's record of the match. Its cards follow the order of its players.</summary>
    public sealed class Team
    {
        public bool isBattingTeam;
        public bool declared;
        public int totalRunsSecured;
        public int totalBallsFaced;
        public int totalWicketsLost;
        public int totalBallsBowled;
        public int totalWicketsTaken;
        public XMLGamePlayers.Team team;
        public OrderedDictionary<int, BatsmanScore> batsmenScore = [];
        public OrderedDictionary<int, BowlersInfo> bowlersInfo = [];
        public Extras extras = new();

        internal Team Copy()
        {
            var copy = (Team)MemberwiseClone();
            copy.batsmenScore = new(batsmenScore.Select(static card => KeyValuePair.Create(card.Key, card.Value.Copy())));
            copy.bowlersInfo = new(bowlersInfo.Select(static card => KeyValuePair.Create(card.Key, card.Value.Copy())));
            copy.extras = extras.Copy();
            return copy;
        }
    }

    /// <summary>A bowler's figures in the innings.</summary>
    public sealed class BowlersInfo
    {
        public int id;
        public string name = "";
        public string country = "";

        /// <summary>Legal balls of his over in progress.</summary>
        public int balls;

        public int overs;

        /// <summary>Runs that count against him: all but byes and leg byes.</summary>
        public int runs;

        public int wickets;
        public int maidens;

        /// <summary>Runs for each completed over. Those of the over in progress count already.</summary>
        public float economy;

        /// <summary>True until the over he bowls is closed, so that it is closed only once.</summary>
        public bool isBowling;

        /// <summary>Whom he last took over from. Saved matches keep it.</summary>
        public int precedingBowlerId;

        internal BowlersInfo Copy() => (BowlersInfo)MemberwiseClone();
    }

    public sealed class Extras
    {
        public int byes;
        public int legByes;
        public int wide;
        public int noBall;

        internal Extras Copy() => (Extras)MemberwiseClone();
    }
}
