using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Reports from the batting side: who bats, what happens to the ball at the striker, and the runs.</summary>
public interface IBattingReferee
{
    void BatsmenSelected(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, ControlType controlType);

    /// <param name="oldBatsman">His partner, who was in before.</param>
    void NewBatsmanSelected(XMLGamePlayers.Player newBatsman, XMLGamePlayers.Player oldBatsman, ControlType controlType);

    void SetStriker(int id);

    void SetNonStriker(int id);

    /// <summary>Whether a swiped shot is played. A tutorial may hold it back.</summary>
    bool CanBatsmanPlayShot(PlayType playType, float swipeAngle);

    void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult);

    void BallLeftByBatsman();

    void BatsmanHurt(IBall ball, BodyPart bodyPart);

    void BatsmanLegHitByBall(int batsmanId, IBall ball);

    /// <summary>They have set off for a run.</summary>
    void BatsmenRunning();

    /// <summary>One of them has got to the end to which he ran.</summary>
    void BatsmanReachedCrease();

    void AddRuns(int runs);
}
