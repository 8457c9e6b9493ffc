using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.Nets.Tutorials;

partial class TutorialController
{
    /// <summary>The tutorial for one side. It reacts to the moments of a ball at which it has something to say.</summary>
    internal interface ITutorialPlayer
    {
        /// <summary>After this many balls, a newcomer's lesson ends by itself.</summary>
        int BallsOfLesson { get; }

        void Stop();

        void StartPlay() { }

        void PlayerSelectedPitchAndDirection() { }

        void PlayerSelectedBowlingSpeed() { }

        void BowlerStartedBowling() { }

        void BallDelivered() { }

        void BallPlayed() { }

        bool CanBatsmanPlayShot(PlayType playType, float swipeAngle) => true;
    }
}
