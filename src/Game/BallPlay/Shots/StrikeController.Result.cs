namespace Zorvanta.Game.BallPlay.Shots;

public partial class StrikeController
{
    /// <summary>
    /// The outcome of a shot: misses, then hits from a block to a six out of the ground, then catches. The order matters, because rules
    /// compare by it.
    /// </summary>
    public enum Result
    {
        /// <summary>The striker left the ball, was too late or simply missed it.</summary>
        None,

        /// <summary>He gets out of the ball's way. No shot ends like this, nor like the next one: the ball itself finds his body.</summary>
        Escape,
        Hurt,

        /// <summary>The computer's batsman misses.</summary>
        Unconnected,
        InsideEdgeBowled,

        /// <summary>The ball may have touched the edge of the bat. The umpire decides.</summary>
        Nick,

        /// <summary>The ball passes the bat so closely that the fielders appeal, in vain.</summary>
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

        /// <summary>The only four that goes over the inner field.</summary>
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
