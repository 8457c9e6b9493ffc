namespace Zorvanta.Game.BallPlay.Batting;

public partial class Batsman
{
    public enum State
    {
        Idle,
        Run,
        Out,
    }

    /// <summary>The end where he stands, or stood when his run began.</summary>
    public enum Destination
    {
        StrikerPoint,
        NonStrikerPoint,
    }

    /// <summary>The ring at his feet: green for the player's batsman, red for the partner whom the computer plays.</summary>
    public enum BatsmanMarkerType
    {
        GREEN,
        RED,
        NONE,
    }
}
