using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Shots;

namespace Zorvanta.Game.Nets;

/// <summary>Explains batting and bowling during the first matches.</summary>
public interface ITutorialController
{
    void Inititalize(Team playerTeam);
    void StartPlay();
    void Reset();

    void PlayerSelectedPitchAndDirection();
    void PlayerSelectedBowlingSpeed();
    void BowlerStartedBowling();
    void BallDelivered(IBall ball);

    /// <summary>Whether a swiped shot is played now; a tutorial may hold it back and play it itself.</summary>
    bool CanBatsmanPlayShot(PlayType playType, float swipeAngle);

    void BallPlayed();

    /// <summary>Stands in where nothing is explained.</summary>
    sealed class Silent : ITutorialController
    {
        public void Inititalize(Team playerTeam) { }

        public void StartPlay() { }

        public void Reset() { }

        public void PlayerSelectedPitchAndDirection() { }

        public void PlayerSelectedBowlingSpeed() { }

        public void BowlerStartedBowling() { }

        public void BallDelivered(IBall ball) { }

        public bool CanBatsmanPlayShot(PlayType playType, float swipeAngle) => true;

        public void BallPlayed() { }
    }
}
