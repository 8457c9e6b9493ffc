using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The batting side, as the match engine directs it.</summary>
interface IBattingController : IBallListener
{
    // Who bats.

    XMLGamePlayers.Team BattingTeam { get; }

    /// <summary>Takes the human player's side, before the players are fetched.</summary>
    void ChooseTeam(Team team);

    void FetchPlayers(XMLGamePlayers players);

    IBatsman GetStriker();
    IBatsman GetNonStriker();

    /// <summary>
    /// Once a ball is over: who will face the next one of the same over, whether the batsmen have crossed or go back after a boundary.
    /// The saved match keeps the pair in this order.
    /// </summary>
    IBatsman GetNextStriker();

    /// <summary>The side's players in batting order.</summary>
    IReadOnlyList<XMLGamePlayers.Player> GetBatsmenList();

    /// <summary>A player's place in the batting order, from 1.</summary>
    int GetBattingOrder(int batsmanId);

    /// <summary>The striker's confidence, from 0 to 100.</summary>
    float GetCurBatsmanConfidence();

    void AssignFaceToOpeningBatsmen(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker);

    /// <summary>Puts the scorecard's striker and non-striker on the field.</summary>
    void UpdateBatsmenScore();

    /// <summary>
    /// Lets the opening pair or the next batsman be chosen; answers with <see cref="IBattingReferee.BatsmenSelected"/> or
    /// <see cref="IBattingReferee.NewBatsmanSelected"/>. Without selection the screen only confirms the pair at the crease.
    /// </summary>
    void SelectBatsman(bool enableSelection, bool enableManualSelection);

    // How it bats.

    void SetControlType(ControlType controlType);
    void SetMode(BattingController.Mode mode);

    /// <summary>The player plays only this batsman; his partner plays by himself.</summary>
    void ConfigureAIPartner(int playerControlledBatsmanId);

    /// <summary>Shows or hides the batsmen with all that belongs to them.</summary>
    void Enable(bool enable);

    // From innings to over to ball.

    void StartInnings();

    /// <summary>The over is closed: the batsmen change ends.</summary>
    void OverComplete();

    /// <summary>From now on a delivery can be faced.</summary>
    void StartBatting();

    void SetBatsmanNotReady();
    void PlayStrikerIdleAnim();
    void SetStrikerAndNonStriker();
    void SetBallComplete(int ballNumber, BallType ballType, int runs);

    /// <summary>Both go back to the ends where they stood when the ball was bowled.</summary>
    void RestoreBatsmen();

    /// <summary>They go back there when they take guard for the next ball, and first come to rest if they are still running.</summary>
    void VoidRuns();

    // What happens to the ball.

    void BowlerDecidedBallPitchAndDirection(
        IBall ball,
        Vector3 pitch,
        Vector3 target,
        BallLength ballLength,
        BowlingType bowlingType,
        bool freeHit
    );

    void BallCaughtByFielder(IFielder fielder, IBall ball);
    void BallReachedGaurd();
    void BallThrownToStump();
    void OverThrow();
    void Bowled();
    void Wicket(int batsmanId);

    /// <summary>The outcome of the last shot.</summary>
    StrikeController.Result LastStrikeResult { get; }

    /// <summary>The striker has swung at this ball, and it has gone by untouched.</summary>
    bool HasMissed => false;

    /// <summary>Where the ball struck a batsman's body.</summary>
    Vector3 BallImpactPoint => default;

    // Running.

    void EnableRun(bool enable);

    /// <summary>The batsmen have set off on this ball.</summary>
    bool IsRunMade { get; }

    /// <summary>They are on their way, and the run will count.</summary>
    bool IsRunUnderWay => false;

    /// <summary>The ball is over, and nobody is out: a run that isn't completed counts for nothing.</summary>
    void GiveUpRun() { }

    bool BatsmanInsideCrease(StumpLocation end);

    /// <summary>The squared distance from the bat's tip to the crease, of the batsman who runs to that end.</summary>
    float BatsmanCreaseDistance(StumpLocation end);

    /// <summary>The batsman who belongs to that end or runs to it.</summary>
    IBatsman GetBatsman(StumpLocation end);

    /// <summary>The target of a fielder's throw: the man who guards the wicket where a throw is most dangerous, or its stumps.</summary>
    Vector3 GetThrowTarget(IFielder fielder, bool enableOverthrow);
}
