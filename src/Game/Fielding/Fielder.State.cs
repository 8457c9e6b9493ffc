namespace Zorvanta.Game.Fielding;

public partial class Fielder
{
    public enum State
    {
        /// <summary>Out of play until the next ball, while he appeals, celebrates or has a part in a cut scene.</summary>
        Idle,

        /// <summary>Running to his new place in the field.</summary>
        TakePosition,

        /// <summary>At his place, ready for the ball.</summary>
        Fielding,

        /// <summary>Bowling, until the end of his follow-through.</summary>
        Bowling,

        /// <summary>Watching the ball, which belongs to somebody else.</summary>
        IdleWatchTarget,

        /// <summary>Going for the ball, which is his.</summary>
        MoveTowardsBall,

        /// <summary>Backing somebody up, where the ball will come if it gets past him.</summary>
        MoveTowardsBallPath,

        MoveToStump,
        WaitToStumpHit,

        /// <summary>Reaching for the ball.</summary>
        AcquireTarget,

        /// <summary>Holding the ball.</summary>
        TargetAcquired,

        /// <summary>Getting back on his feet after he has thrown or dropped the ball.</summary>
        Recovering,
    }
}
