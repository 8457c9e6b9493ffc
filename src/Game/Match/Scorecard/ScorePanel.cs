using System.Globalization;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>The scorecard in the words of the score strip. <see cref="ScoreController"/> keeps it in step with the scorecard.</summary>
sealed class ScorePanel : Component
{
    public bool IsShown { get; private set; }
    public string Team { get; private set; } = "";

    /// <summary>The path of the batting side's flag.</summary>
    public string Flag { get; private set; } = "";

    public Row Batsman1 { get; } = new();
    public Row Batsman2 { get; } = new();

    /// <summary>The chase has a target line, which takes turns with the run rates.</summary>
    public bool IsSecondInnings { get; private set; }

    public bool ShowsRunsNeeded { get; private set; }
    public string Target { get; private set; } = "";
    public string RunsNeeded { get; private set; } = "";
    public string CurrentRunRate { get; private set; } = "";
    public string TargetRunRate { get; private set; } = "";

    /// <summary>A challenge's task or a revised target: it takes the place of what the chase needs while there is one.</summary>
    public string Message { get; private set; } = "";

    public void Show(bool show) => IsShown = show;

    public void SetTeam(string teamName) => Team = teamName;

    public void SetFlag(string flag) => Flag = flag;

    public void EnableFirstInnings(bool enable) => IsSecondInnings = !enable;

    public void EnableSecondInnings(bool enable) => IsSecondInnings = enable;

    public void InvertRunsNeededRunRate() => ShowsRunsNeeded = !ShowsRunsNeeded;

    public void SetTarget(int target) => Target = $"TARGET {target}";

    public void SetRunsNeeded(int runsNeeded, int ballsLeft) => RunsNeeded = RunsNeededText(runsNeeded, ballsLeft);

    public static string RunsNeededText(int runsNeeded, int ballsLeft) => $"NEEDED {runsNeeded} RUNS IN {ballsLeft} BALLS";

    public void SetCurrentRunRate(float rate) => CurrentRunRate = string.Create(CultureInfo.InvariantCulture, $"CUR. RR {rate}");

    public void SetTargetRunRate(float rate) => TargetRunRate = string.Create(CultureInfo.InvariantCulture, $"REQ. RR {rate}");

    public void TemperoryChallenge(string msg) => Message = msg;

    /// <summary>One batsman of the strip.</summary>
    public sealed class Row
    {
        public int Id { get; private set; }

        /// <summary>With "*" while he is on strike.</summary>
        public string Name { get; private set; } = "";

        public bool IsOnStrike { get; private set; }

        internal void Set(XMLGamePlayers.Player batsman, bool isOnStrike)
        {
            Id = batsman.id;
            Name = isOnStrike ? batsman.name + "*" : batsman.name;
            IsOnStrike = isOnStrike;
        }
    }
}
