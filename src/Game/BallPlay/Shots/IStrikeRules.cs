using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>
/// The rules for the outcome of a shot. In a match, luck, confidence and the computer's plans take part; in a practice, only the shot table
/// decides.
/// </summary>
interface IStrikeRules
{
    /// <summary>The player has less time for a perfect shot than the computer.</summary>
    bool HasNarrowTiming { get; }

    bool IsLoftDrive(PlayType playType);

    /// <summary>The coming outcome of a shot, as far as it is known before the bat gets there.</summary>
    StrikeController.Result Foresee(Batsman batsman, SelectedShot shot, BowlingType bowlingType, BallLength ballLength);

    /// <summary>The bat has met the ball: decides the shot, and sends the ball on its way.</summary>
    StrikeController.Result HandleBall(
        Batsman batsman,
        Ball ball,
        Vector3 strikePosition,
        SelectedShot shot,
        BowlingType bowlingType,
        BallLength ballLength
    );
}
