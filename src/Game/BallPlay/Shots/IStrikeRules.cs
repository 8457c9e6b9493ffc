using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The rules for the outcome of a shot. In the nets, only the shot table counts.</summary>
interface IStrikeRules
{
    /// <summary>Whether the player has less time for a perfect shot than the computer.</summary>
    bool HasNarrowTiming { get; }

    bool IsLoftDrive(PlayType playType);

    /// <summary>The outcome of a shot, as far as it is known before the bat meets the ball.</summary>
    StrikeController.Result Foresee(Batsman batsman, SelectedShot shot, BowlingType bowlingType, BallLength ballLength);

    /// <summary>The bat has met the ball: decides the outcome, and sends the ball on its way.</summary>
    StrikeController.Result HandleBall(
        Batsman batsman,
        Ball ball,
        Vector3 strikePosition,
        SelectedShot shot,
        BowlingType bowlingType,
        BallLength ballLength
    );
}
