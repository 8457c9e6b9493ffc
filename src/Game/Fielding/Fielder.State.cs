namespace Zorvanta.Game.Fielding;

public partial class Fielder
{
    public enum State
    {
        /// <summary>Out of play until the next ball, while he appeals, celebrates or has a part in a cut scene.</summary>
        Idle,

        /// <summary>Going to his place in the field.</summary>
        TakePosition,

        /// <summary>Waiting for the ball at his place, or walking in with the bowler.</summary>
        Fielding,

        /// <summary>Bowling, until the end of his follow-through.</summary>
        Bowling,

        /// <summary>Watching the ball, which belongs to somebody else.</summary>
        IdleWatchTarget,

        /// <summary>The ball is his: he runs to where he will meet it.</summary>
        MoveTowardsBall,

        /// <summary>Backing somebody up, where the ball will come if it gets past him.</summary>
        MoveTowardsBallPath,

        /// <summary>Running to a wicket, to guard it.</summary>
        MoveToStump,

        /// <summary>Standing at the wicket that he guards, where a throw may come.</summary>
        WaitToStumpHit,

        /// <summary>Taking the ball: his hands are on their way to it.</summary>
        AcquireTarget,

        /// <summary>The ball is in his hands.</summary>
        TargetAcquired,

        /// <summary>Getting back on his feet after he has thrown or dropped the ball.</summary>
        Recovering,
    }
}
