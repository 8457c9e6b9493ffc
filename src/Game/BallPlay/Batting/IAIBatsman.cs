using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The computer that plays a batsman, as a component of his object.</summary>
public interface IAIBatsman
{
    bool IsAutoPlay { get; set; }

    StrikeController.Result StrikeResult { get; }

    /// <summary>How far from the place that its motion is made for a shot in this direction can still reach the present ball.</summary>
    float BatReach(float shotAngle);

    void BowlerDecidedBallPitchAndDirection(Vector3 pitch, Vector3 target, BallLength ballLength, bool freeHit);

    /// <summary>A fielder holds the ball, caught or picked up.</summary>
    void BallCaughtByFielder();

    void OverThrow();

    /// <summary>A wicket is broken or the ball has reached the boundary, so there are no more runs to call.</summary>
    void StopCalling();

    void Reset();
}
