using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>A fielder without a body.</summary>
public sealed record TestFielder(XMLGamePlayers.Player Player = default) : IFielder
{
    public bool IsKeeper { get; init; }
    public bool IsBowler { get; init; }
    public bool IsInField { get; init; }
    public Vector3 Position { get; init; }

    /// <summary>What he does when he has the ball at the stumps.</summary>
    public Action? AtStumps { get; init; }

    public XMLGamePlayers.Player GetProfile() => Player;

    public Vector3 GetBallThrowTarget() => Position;

    public void CheckStumpHit(IBall ball) => AtStumps?.Invoke();
}
