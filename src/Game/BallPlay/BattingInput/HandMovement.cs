using System.Numerics;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>Remembers where the ball was when the hand began to move, because a mouse takes longer over a swipe than a finger.</summary>
sealed class HandMovement
{
    // The longest time that one movement lasts, and how long a hand must hold still before another begins.
    const float LongestMovementSeconds = 0.15f;
    const float LeastRestSeconds = 0.05f;

    readonly Queue<(double Time, Vector3 Ball)> past = [];
    double now;
    double lastMove = double.NegativeInfinity;
    double start;
    Vector3 seen;

    public Vector3 BallSeenAt => past.First(moment => moment.Time >= start || moment.Time == now).Ball;

    /// <param name="followsPicture">Whether this frame's picture is shown. On a slow machine some are left out, and the player hasn't seen
    /// the ball there.</param>
    public void Follow(bool isMoving, Vector3 ball, float seconds, bool followsPicture)
    {
        now += seconds;
        if (followsPicture)
            seen = ball;
        past.Enqueue((now, seen));
        while (past.Peek().Time < now - LongestMovementSeconds)
            past.Dequeue();
        if (!isMoving)
            return;
        if (now - lastMove > LeastRestSeconds)
            start = now - seconds; // it began to move one frame ago
        lastMove = now;
    }
}
