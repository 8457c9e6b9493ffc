namespace Zorvanta.Game.BallPlay.Shots;

public partial class StrikeController
{
    /// <summary>The outcome of a shot, from a miss to a six out of the ground.</summary>
    public enum Result
    {
        None,
        Escape,
        Hurt,
        Unconnected,
        InsideEdgeBowled,
        Nick,
        Close,
        Defense_Level_1,
        Single_Level_1,
        Single_Level_2,
        Single_Level_3,
        Twos_Level_1,
        Twos_Level_2,
        Twos_Level_3,
        Four_Level_1,
        Four_Level_2,
        Four_Level_3,
        Four_Level_4,
        Four_Level_5,
        Six_Level_1,
        Six_Level_2,
        Six_Level_3,
        Six_Level_4,
        Six_Level_5,
        Infield_catch_1,
        Infield_catch_2,
        Outfield_catch_1,
        Slip_1,
        Slip_2,
        Slip_3,
        Slip_4,
        Slip_5,
        LBW,
    }
}
