namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// The aim of a delivery. All after ToughBall are attack balls: at the stumps, or for a catch off the wicket's side, the legs or straight.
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
