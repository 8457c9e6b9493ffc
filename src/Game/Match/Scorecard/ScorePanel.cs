using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>What the score strip shows beside the figures of the scorecard. <see cref="ScoreController"/> keeps it up to date.</summary>
sealed class ScorePanel : Component
{
    public bool IsShown { get; private set; }
    public string Team { get; private set; } = "";

    /// <summary>The path of the batting side's flag.</summary>
    public string Flag { get; private set; } = "";

    public Row Batsman1 { get; } = new();
    public Row Batsman2 { get; } = new();

    public bool IsSecondInnings { get; private set; }

    /// <summary>Whether the strip shows the target now. It takes turns with the run rates.</summary>
    public bool ShowsRunsNeeded { get; private set; }

    /// <summary>A challenge's task or a revised target, shown in place of what the chase needs.</summary>
    public string Message { get; private set; } = "";

    public void Show(bool show) => IsShown = show;

    public void SetTeam(string teamName) => Team = teamName;

    public void SetFlag(string flag) => Flag = flag;

    public void EnableFirstInnings(bool enable) => IsSecondInnings = !enable;

    public void EnableSecondInnings(bool enable) => IsSecondInnings = enable;

    public void InvertRunsNeededRunRate() => ShowsRunsNeeded = !ShowsRunsNeeded;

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
