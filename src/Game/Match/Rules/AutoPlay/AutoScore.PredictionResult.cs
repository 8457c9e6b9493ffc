namespace Zorvanta.Game.Match.Rules.AutoPlay;

public sealed partial class AutoScore
{
    /// <summary>How an innings is expected to go.</summary>
    public sealed class PredictionResult
    {
        public int targetScore;

        /// <summary>Balls of the whole innings, from its start.</summary>
        public int totalBalls;

        public int totalWickets;

        public Dictionary<int, Runs> runs = [];

        /// <summary>The runs that a batsman goes for, ball by ball. After the last the list begins again.</summary>
        public sealed class Runs
        {
            public int totalRuns;
            public int totalBalls;
            public List<int> runsList = [];
            public int runsPointer;

            public int NextRun()
            {
                if (runsList.Count == 0)
                    return 0;
                int next = runsList[runsPointer];
                runsPointer = (runsPointer + 1) % runsList.Count;
                return next;
            }
        }
    }
}
