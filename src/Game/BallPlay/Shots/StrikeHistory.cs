using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The strokes of the over, for the picture of where they went.</summary>
public sealed class StrikeHistory
{
    /// <summary>One stroke: from the bat, where to, for how many runs, and how far the ball really came.</summary>
    public readonly record struct StrikeInfo(Vector3 strikePosition, Ball.Destination destination, int runs, Vector3 ballMaxReachPoint);

    readonly List<StrikeInfo> strikeInfos = [];
    StrikeInfo last;
    Ball? struck;
    bool isStopped;
    bool isListed;

    public IReadOnlyList<StrikeInfo> StrikeInfos => strikeInfos;

    internal void Ready()
    {
        struck = null;
        isStopped = isListed = false;
    }

    /// <summary>The ball has just left the bat.</summary>
    internal void BallStruck(Ball ball) =>
        (struck, last) = (ball, last with { strikePosition = ball.Position, destination = ball.GetAllDestinations[0] });

    /// <summary>The rope or a fielder has stopped the ball. The first time counts.</summary>
    internal void BallStopped()
    {
        if (struck != null && !isStopped)
            (isStopped, last) = (true, last with { ballMaxReachPoint = struck.Position });
    }

    /// <summary>What it has brought. A wicket that is broken afterwards may bring it up again: the last word counts.</summary>
    internal void SetBallComplete(int runs)
    {
        if (struck == null)
            return;
        if (isListed)
            strikeInfos.RemoveAt(strikeInfos.Count - 1);
        isListed = true;
        strikeInfos.Add(last with { runs = runs });
    }

    internal void Clear()
    {
        strikeInfos.Clear();
        isListed = false;
    }
}
