using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The batting side, as the match engine directs it. A stand-in leaves out the orders that it has no use for.</summary>
interface IBattingController : IBallListener
{
    // Who bats.

    XMLGamePlayers.Team BattingTeam { get; }

    /// <summary>Tells on which side the human player is. This comes before the players are fetched.</summary>
    void ChooseTeam(Team team);

    void FetchPlayers(XMLGamePlayers players);

    IBatsman GetStriker();
    IBatsman GetNonStriker();

    /// <summary>Who will face the next ball of the same over, once a ball is over. A saved match keeps the pair in this order.</summary>
    IBatsman GetNextStriker();

    IReadOnlyList<XMLGamePlayers.Player> GetBatsmenList();

    int GetBattingOrder(int batsmanId);

    float GetCurBatsmanConfidence();

    /// <summary>Sends these two in, as whole players: their kit, name, hand and face.</summary>
    void AssignFaceToOpeningBatsmen(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker) { }

    void UpdateBatsmenScore();

    /// <summary>
    /// Answers with <see cref="IBattingReferee.BatsmenSelected"/> or <see cref="IBattingReferee.NewBatsmanSelected"/>. Without a choice to
    /// make, the screen only confirms the pair at the crease.
    /// </summary>
    void SelectBatsman(bool enableSelection, bool enableManualSelection);

    // How it bats.

    void SetControlType(ControlType controlType) { }
    void SetMode(BattingController.Mode mode) { }

    /// <summary>From now on the player plays only this batsman, and the computer plays his partner.</summary>
    void ConfigureAIPartner(int playerControlledBatsmanId) { }

    void Enable(bool enable) { }

    // From innings to over to ball.

    void StartInnings();

    void OverComplete();

    void StartBatting() { }

    void SetBatsmanNotReady() { }
    void PlayStrikerIdleAnim() { }
    void SetStrikerAndNonStriker();
    void SetBallComplete(int ballNumber, BallType ballType, int runs) { }

    /// <summary>The runs of this ball don't count: both go back to where they were when it was bowled.</summary>
    void RestoreBatsmen() { }

    /// <summary>The same, but only when they take guard for the next ball. Until then they may finish their run.</summary>
    void VoidRuns() { }

    // What happens to the ball.

    void BowlerDecidedBallPitchAndDirection(
        IBall ball,
        Vector3 pitch,
        Vector3 target,
        BallLength ballLength,
        BowlingType bowlingType,
        bool freeHit
    ) { }

    /// <summary>A fielder holds the ball. He may have caught it, or picked it up from the ground.</summary>
    void BallCaughtByFielder(IFielder fielder, IBall ball) { }

    /// <summary>The ball is back with the bowler or the keeper, so nobody runs any more.</summary>
    void BallReachedGaurd() { }

    /// <summary>A throw is coming to a wicket, and a batsman who isn't home may have to dive.</summary>
    void BallThrownToStump() { }

    /// <summary>A throw has gone past the stumps, so they may run again.</summary>
    void OverThrow() { }

    void Bowled() { }
    void Wicket(int batsmanId);

    StrikeController.Result LastStrikeResult { get; }

    bool HasMissed => false;

    Vector3 BallImpactPoint => default;

    // Running.

    void EnableRun(bool enable) { }

    /// <summary>Whether they have set off for a run on this ball.</summary>
    bool IsRunMade { get; }

    bool IsRunUnderWay => false;

    /// <summary>The ball is over and nobody is out. A run that isn't completed doesn't count.</summary>
    void GiveUpRun() { }

    bool BatsmanInsideCrease(StumpLocation end);

    /// <summary>The square of the distance between this end's crease and the bat of whoever runs there.</summary>
    float BatsmanCreaseDistance(StumpLocation end);

    IBatsman GetBatsman(StumpLocation end);

    /// <summary>Where a fielder should throw: to whoever guards the wicket at which a run-out is most likely, or at its stumps.</summary>
    Vector3 GetThrowTarget(IFielder fielder, bool enableOverthrow);
}
