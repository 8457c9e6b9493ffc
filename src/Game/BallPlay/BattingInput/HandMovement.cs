using System.Numerics;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>
/// Remembers where the ball was when the hand set off: a batsman times the beginning of his swipe, and a mouse takes longer over it than a
/// finger.
/// </summary>
sealed class HandMovement
{
    // The longest that one movement lasts, and how long a hand must hold still before a new one begins.
    const float Longest = 0.15f;
    const float Rest = 0.05f;

    readonly Queue<(double Time, Vector3 Ball)> past = [];
    double now;
    double lastMove = double.NegativeInfinity;
    double start;
    Vector3 seen;

    /// <summary>Where the ball was when the last movement began.</summary>
    public Vector3 BallSeenAt => past.First(moment => moment.Time >= start || moment.Time == now).Ball;

    /// <summary>One frame of the hand.</summary>
    /// <param name="isMoving">It is on its way.</param>
    /// <param name="followsPicture">Between two pictures of a slow machine the ball flies on, and nobody sees it.</param>
    public void Follow(bool isMoving, Vector3 ball, float seconds, bool followsPicture)
    {
        now += seconds;
        seen = followsPicture ? ball : seen;
        past.Enqueue((now, seen));
        while (past.Peek().Time < now - Longest)
            past.Dequeue();
        if (!isMoving)
            return;
        if (now - lastMove > Rest)
            start = now - seconds; // it has been moving since the frame before
        lastMove = now;
    }
}
