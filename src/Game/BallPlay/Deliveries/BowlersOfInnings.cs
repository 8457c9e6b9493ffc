using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>The bowling team in one innings: how many overs each may bowl, and who bowls which type of ball.</summary>
sealed class BowlersOfInnings(SceneDirector scene)
{
    const int LeastBowlers = 5;

    static readonly Dictionary<(string Style, string Type), BowlingType> kinds = new()
    {
        [("Right", Bowling.BOWLING_FAST)] = BowlingType.RightArmFast,
        [("Right", Bowling.BOWLING_MEDIUM_FAST)] = BowlingType.RightArmMediumFast,
        [("Right", Bowling.BOWLING_OFF_SPIN)] = BowlingType.RightArmOffSpin,
        [("Right", Bowling.BOWLING_LEG_SPIN)] = BowlingType.RightArmLegSpin,
        [("Left", Bowling.BOWLING_FAST)] = BowlingType.LeftArmFast,
        [("Left", Bowling.BOWLING_MEDIUM_FAST)] = BowlingType.LeftArmMediumFast,
        [("Left", Bowling.BOWLING_OFF_SPIN)] = BowlingType.LeftArmOffSpin,
        [("Left", Bowling.BOWLING_LEG_SPIN)] = BowlingType.LeftArmLegSpin,
    };

    public XMLGamePlayers.Team BowlingTeam { get; private set; }
    public int MaxBowlerOvers { get; private set; }

    /// <summary>Whether it is the player's team.</summary>
    public bool IsPlayersTeam { get; internal set; }

    ICricketerSelection Selection => scene.Require<ICricketerSelection>();

    public static BowlingType? KindOf(XMLGamePlayers.Player player) =>
        kinds.TryGetValue((player.bowlingStyle, player.bowlingType), out var kind) ? kind : null;

    internal void FetchPlayers(XMLGamePlayers players) =>
        BowlingTeam = IsPlayersTeam ? players.GetMyCurrentTeam() : players.GetMyOpponentTeam();

    /// <summary>No bowler may bowl more than a fifth of the overs, rounded up.</summary>
    internal int SetQuota(int totalOvers) => MaxBowlerOvers = (totalOvers + LeastBowlers - 1) / LeastBowlers;

    /// <summary>Asks for the bowler of the next over. The player or <see cref="ICricketerSelection"/> chooses him.</summary>
    internal void SelectBowler(Action<XMLGamePlayers.Player> selected) =>
        Selection.SelectBowler(BowlingTeam.id, MaxBowlerOvers, IsPlayersTeam, selected);

    /// <summary>Who is bowling already, in a match that goes on in the middle of an over.</summary>
    internal XMLGamePlayers.Player? FindBowling() =>
        BowlingTeam.players.Find(player => Selection.IsBowling(player.id)) is { id: > 0 } found ? found : null;
}
