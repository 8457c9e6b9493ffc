using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The strokes of an over, for the diagram that shows where they went.</summary>
public sealed class StrikeHistory
{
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

    internal void BallStruck(Ball ball)
    {
        struck = ball;
        last = last with { strikePosition = ball.Position, destination = ball.GetAllDestinations[0] };
    }

    /// <summary>The boundary or a fielder has stopped the ball. Only the first time counts.</summary>
    internal void BallStopped()
    {
        if (struck == null || isStopped)
            return;
        isStopped = true;
        last = last with { ballMaxReachPoint = struck.Position };
    }

    /// <summary>Enters the runs of the stroke. A wicket that is broken afterwards may change them, so the last call counts.</summary>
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
