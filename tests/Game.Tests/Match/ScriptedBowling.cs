using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match;

/// <summary>A bowling side without bodies: it names its bowlers, and lets the script bowl.</summary>
sealed class ScriptedBowling : Component, IBowlingController
{
    MatchManager match = null!;
    ScoreController score = null!;
    Team playerTeam;

    public XMLGamePlayers.Team BowlingTeam { get; private set; }
    public int MaxBowlerOvers { get; private set; }

    /// <summary>Everybody is ready: bowl.</summary>
    public Action? Bowl { get; set; }

    /// <summary>The ball is over, and its score entered.</summary>
    public Action? BallEnded { get; set; }

    public int SetMatchOvers(int totalOvers) => MaxBowlerOvers = Math.Max(totalOvers / 5, 1);

    public void ChooseTeam(Team team) => playerTeam = team;

    public void FetchPlayers(XMLGamePlayers players) =>
        BowlingTeam = playerTeam == Team.Bowling ? players.GetMyCurrentTeam() : players.GetMyOpponentTeam();

    public void SelectBowler()
    {
        var screen = Host.Scenes.Find<BowlerSelector>()!;
        screen.Reset();
        screen.InitializeBowlerSelectionScreen(
            score.GetTeam(BowlingTeam.id),
            score.BowlerId,
            MaxBowlerOvers,
            enableSelection: true,
            bowler => Select(bowler, hotUpdate: false),
            displayOnly: false
        );
        // Whoever has bowled the fewest overs is chosen, so that the same card always brings the same bowler.
        // Where simulated overs have left nobody who may bowl, the screen's own choice stands.
        if (screen.Items.Where(screen.MayChoose).MinBy(item => item.OversComplete) is { } next)
            screen.ItemSelected(next);
        screen.Show(true);
    }

    public void UpdateBowlersInfo()
    {
        var bowler = BowlingTeam.players.Find(player => score.GetBowlerInfo(player.id).isBowling);
        if (bowler.id > 0)
            Select(bowler, hotUpdate: true);
    }

    public void OverComplete() => SelectBowler();

    public void StartBowling() => Bowl?.Invoke();

    public void Reset() => BallEnded?.Invoke();

    public BowlingType GetBowlingType() => BowlingType.RightArmFast;

    public IPlayer GetBowler() => new TestFielder();

    protected override void OnCreate()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        score = Host.Scenes.Find<ScoreController>()!;
    }

    void Select(XMLGamePlayers.Player bowler, bool hotUpdate) =>
        match.BowlerSelected(bowler, GetBowlingType(), ControlType.Auto, hotUpdate);
}
