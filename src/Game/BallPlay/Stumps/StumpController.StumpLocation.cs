namespace Zorvanta.Game.BallPlay;

public partial class StumpController
{
    /// <summary>The striker's end is the upper one, the bowler's the lower.</summary>
    public enum StumpLocation
    {
        Upper,
        Lower,
    }
}
