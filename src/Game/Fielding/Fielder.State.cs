namespace Zorvanta.Game.Fielding;

public partial class Fielder
{
    public enum State
    {
        /// <summary>Out of play until the next ball, while he appeals, celebrates or has a part in a cut scene.</summary>
        Idle,

        TakePosition,

        Fielding,

        /// <summary>Bowling, until the end of his follow-through.</summary>
        Bowling,

        /// <summary>Watching the ball, which belongs to somebody else.</summary>
        IdleWatchTarget,

        MoveTowardsBall,

        /// <summary>Backing somebody up, where the ball will come if it gets past him.</summary>
        MoveTowardsBallPath,

        MoveToStump,
        WaitToStumpHit,

        /// <summary>Taking the ball: his hands are on their way to it.</summary>
        AcquireTarget,

        /// <summary>The ball is in his hands.</summary>
        TargetAcquired,

        /// <summary>Getting back on his feet after he has thrown or dropped the ball.</summary>
        Recovering,
    }
}
