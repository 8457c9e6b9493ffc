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

    /// <summary>Sends in the two whom the scorecard has at the crease.</summary>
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

    /// <summary>From now on, the player can bat.</summary>
    void StartBatting() { }

    /// <summary>Until <see cref="StartBatting"/>, the player can't bat.</summary>
    void SetBatsmanNotReady() { }

    void PlayStrikerIdleAnim() { }

    /// <summary>Both take guard at the ends where the last ball has left them.</summary>
    void SetStrikerAndNonStriker();

    void SetBallComplete(int ballNumber, BallType ballType, int runs) { }

    /// <summary>The runs of this ball don't count: both go back to where they were when it was bowled.</summary>
    void RestoreBatsmen() { }

    /// <summary>The same, but only when they take guard for the next ball. Until then they may finish their run.</summary>
    void VoidRuns() { }

    // What happens to the ball.

    /// <summary>The bowler runs in, and the batsmen see where his ball is going to pitch.</summary>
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

    /// <summary>The delivery has hit the striker's stumps.</summary>
    void Bowled() { }

    void Wicket(int batsmanId);

    StrikeController.Result LastStrikeResult { get; }

    /// <summary>Whether the striker has swung in time, and still missed the ball.</summary>
    bool HasMissed => false;

    /// <summary>Where the ball struck the striker's body.</summary>
    Vector3 BallImpactPoint => default;

    // Running.

    /// <summary>Whether the player can send the batsmen for a run.</summary>
    void EnableRun(bool enable) { }

    /// <summary>Whether they have set off for a run on this ball.</summary>
    bool IsRunMade { get; }

    /// <summary>Whether a batsman is on his way to the other end.</summary>
    bool IsRunUnderWay => false;

    /// <summary>The ball is over and nobody is out. A run that isn't completed doesn't count.</summary>
    void GiveUpRun() { }

    bool BatsmanInsideCrease(StumpLocation end);

    /// <summary>The square of the distance between this end's crease and the bat of whoever runs there.</summary>
    float BatsmanCreaseDistance(StumpLocation end);

    /// <summary>Who stands at this end, or runs to it.</summary>
    IBatsman GetBatsman(StumpLocation end);

    /// <summary>Where a fielder should throw: to whoever guards the wicket at which a run-out is most likely, or at its stumps.</summary>
    Vector3 GetThrowTarget(IFielder fielder, bool enableOverthrow);
}
