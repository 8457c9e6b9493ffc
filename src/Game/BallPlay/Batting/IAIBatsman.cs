using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// The computer inside a batsman: sits on the same object, hears what happens to the ball while he is on strike, and plays it.
/// </summary>
public interface IAIBatsman
{
    /// <summary>The computer plays this batsman.</summary>
    bool IsAutoPlay { get; set; }

    /// <summary>The outcome that it wants from its next shot.</summary>
    StrikeController.Result StrikeResult { get; }

    /// <summary>How far from the place that a shot is made for its bat gets to the ball that comes now, when it is hit at this angle.</summary>
    float BatReach(float shotAngle);

    void BowlerDecidedBallPitchAndDirection(Vector3 pitch, Vector3 target, BallLength ballLength, bool freeHit);

    void BallCaughtByFielder();

    void OverThrow();

    /// <summary>A wicket is broken, or the ball is over the rope: there are no more runs to call.</summary>
    void StopCalling();

    /// <summary>A new ball: forget the last one.</summary>
    void Reset();
}
