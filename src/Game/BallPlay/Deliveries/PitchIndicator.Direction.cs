namespace Zorvanta.Game.BallPlay.Deliveries;

partial class PitchIndicator
{
    /// <summary>The line that the ball takes after it has pitched, as the bowler sees it.</summary>
    public enum Direction
    {
        FullLeft,
        Left,
        Straight,
        Right,
        FullRight,
    }
}
