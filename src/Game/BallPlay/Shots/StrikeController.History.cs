using System.Numerics;

namespace Zorvanta.Game.BallPlay.Shots;

// The strokes of the over, for the picture of where they went.
public sealed partial class StrikeController
{
    /// <summary>One stroke of the over: from the bat, where to, for how many runs, and how far the ball really came.</summary>
    public readonly record struct StrikeInfo(Vector3 strikePosition, Ball.Destination destination, int runs, Vector3 ballMaxReachPoint);

    readonly List<StrikeInfo> strikeInfos = [];
    Vector3 lastStrikePosition,
        ballMaxReachPoint;
    Ball.Destination lastBallDestination;
    bool ballPlayed,
        hasReachPoint;

    public IReadOnlyList<StrikeInfo> StrikeInfos => strikeInfos;

    public void Ready() => ballPlayed = hasReachPoint = false;

    public void SetBallComplete(int runs)
    {
        if (ballPlayed)
            strikeInfos.Add(new(lastStrikePosition, lastBallDestination, runs, ballMaxReachPoint));
    }

    /// <summary>The rope or a fielder has stopped the ball. The first time counts.</summary>
    public void BallStopped(Ball ball)
    {
        if (hasReachPoint)
            return;
        (hasReachPoint, ballMaxReachPoint) = (true, ball.Position);
    }

    public void OverComplete() => strikeInfos.Clear();

    void RecordThrow(Vector3 strikePosition, Ball.Destination destination) =>
        (ballPlayed, lastStrikePosition, lastBallDestination) = (true, strikePosition, destination);
}
