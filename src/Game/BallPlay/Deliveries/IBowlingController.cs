using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>The bowling side, as the match engine directs it. A stand-in leaves out the orders that it has no use for.</summary>
interface IBowlingController : IBallListener
{
    XMLGamePlayers.Team BowlingTeam { get; }
    IPlayer GetBowler();
    BowlingType GetBowlingType();

    int MaxBowlerOvers { get; }

    /// <summary>Works out <see cref="MaxBowlerOvers"/> for an innings of this length, and returns it.</summary>
    int SetMatchOvers(int totalOvers);

    /// <summary>Tells on which side the human player is. This comes before the players are fetched.</summary>
    void ChooseTeam(Team team);

    void FetchPlayers(XMLGamePlayers players);
    void SetControlType(ControlType controlType) { }
    void Enable(bool enable) { }

    /// <summary>
    /// Lets the player choose the bowler of the next over, and answers with <see cref="IDeliveryReferee.BowlerSelected"/>.
    /// </summary>
    void SelectBowler();

    /// <summary>
    /// Puts on the bowler whom the scorecard has in the middle of an over. Answers with <see cref="IDeliveryReferee.BowlerSelected"/>, as a
    /// hot update.
    /// </summary>
    void UpdateBowlersInfo();

    /// <summary>Puts the bowler at the start of his run-up.</summary>
    void SetBowlerInitPos() { }

    void StartBowling();

    /// <summary>Makes the next delivery an attack ball.</summary>
    void SetBowlingDiffType() { }

    /// <summary>The bowler has hit the striker's stumps, and celebrates.</summary>
    void Bowled() { }

    void SetBallComplete(int ballNumber, BallType ballType, int runs) { }

    void OverComplete();
}
