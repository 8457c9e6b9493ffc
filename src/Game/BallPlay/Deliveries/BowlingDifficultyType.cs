namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// What a delivery is after. All from the third on are attack balls: at the stumps, or for a catch on one side or straight.
/// </summary>
enum BowlingDifficultyType
{
    CasualBall,
    ToughBall,
    WicketBall_Bowled,
    WicketBall_OF_OffsideCatch,
    WicketBall_OF_LegsideCatch,
    WicketBall_OF_StraightCatch,
}
