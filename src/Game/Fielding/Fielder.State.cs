namespace Zorvanta.Game.Fielding;

public partial class Fielder
{
    public enum State
    {
        /// <summary>Out of play until the next ball: he appeals, celebrates, or plays a part in a scene.</summary>
        Idle,

        /// <summary>Goes to another place of the field.</summary>
        TakePosition,

        /// <summary>On his place, ready for the ball.</summary>
        Fielding,

        /// <summary>The bowler, from his mark to the end of his follow-through.</summary>
        Bowling,

        /// <summary>The ball is somebody else's: he pulls up and looks after it.</summary>
        IdleWatchTarget,

        /// <summary>The ball is his.</summary>
        MoveTowardsBall,

        /// <summary>Gets to where the ball will come if another man lets it through.</summary>
        MoveTowardsBallPath,

        MoveToStump,
        WaitToStumpHit,

        /// <summary>His hands are on their way to the ball.</summary>
        AcquireTarget,

        /// <summary>The ball is in his hand.</summary>
        TargetAcquired,

        /// <summary>The ball has left him, thrown or spilt, and he has to find his feet again.</summary>
        Recovering,
    }
}
