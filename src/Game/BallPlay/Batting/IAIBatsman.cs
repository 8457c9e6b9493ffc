using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The computer inside a batsman: sits on the same object, hears of all that happens to the ball, and plays when it is told to.</summary>
public interface IAIBatsman
{
    /// <summary>The computer plays this batsman.</summary>
    bool IsAutoPlay { get; set; }

    /// <summary>What it wants its next shot to come to.</summary>
    StrikeController.Result StrikeResult { get; }

    void BowlerDecidedBallPitchAndDirection(Ball ball, Vector3 pitch, Vector3 target, BallLength ballLength, bool freeHit);
    void BallDelivered(bool noball);
    void BallCaughtByFielder(Vector3 fielder);
    void BallMissedByFielder();
    void OverThrow();
    void StumpHit();
    void BallReachedBoundary();
    void BatsmanHurt();
    void Wicket();

    /// <summary>A new ball: forget the last one.</summary>
    void Reset();

    /// <summary>Stands in where the computer can't bat: he lets every ball go by.</summary>
    sealed class Silent : IAIBatsman
    {
        public bool IsAutoPlay { get; set; }
        public StrikeController.Result StrikeResult => default;

        public void BowlerDecidedBallPitchAndDirection(Ball ball, Vector3 pitch, Vector3 target, BallLength ballLength, bool freeHit) { }

        public void BallDelivered(bool noball) { }

        public void BallCaughtByFielder(Vector3 fielder) { }

        public void BallMissedByFielder() { }

        public void OverThrow() { }

        public void StumpHit() { }

        public void BallReachedBoundary() { }

        public void BatsmanHurt() { }

        public void Wicket() { }

        public void Reset() { }
    }
}
