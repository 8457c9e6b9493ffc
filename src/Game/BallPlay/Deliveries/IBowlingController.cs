using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>The bowling side, as the match engine directs it.</summary>
interface IBowlingController : IBallListener
{
    XMLGamePlayers.Team BowlingTeam { get; }
    IPlayer GetBowler();
    BowlingType GetBowlingType();

    /// <summary>Most overs that one bowler may bowl in this innings.</summary>
    int MaxBowlerOvers { get; }

    /// <summary>Works the quota out for an innings of this length, and returns it.</summary>
    int SetMatchOvers(int totalOvers);

    /// <summary>Takes the human player's side, before the players are fetched.</summary>
    void ChooseTeam(Team team);

    void FetchPlayers(XMLGamePlayers players);
    void SetControlType(ControlType controlType);
    void Enable(bool enable);

    /// <summary>Lets the bowler of the next over be chosen; answers with <see cref="IDeliveryReferee.BowlerSelected"/>.</summary>
    void SelectBowler();

    /// <summary>
    /// Takes the bowler whom the scorecard marks as bowling, and reports him as a hot update
    /// with <see cref="IDeliveryReferee.BowlerSelected"/>.
    /// </summary>
    void UpdateBowlersInfo();

    void SetBowlerInitPos();

    /// <summary>The delivery begins: it ends in <see cref="IDeliveryReferee.BallDelivered"/>.</summary>
    void StartBowling();

    /// <summary>Makes the next delivery an attack ball.</summary>
    void SetBowlingDiffType();

    /// <summary>He has bowled somebody: let him celebrate.</summary>
    void Bowled();

    void SetBallComplete(int ballNumber, BallType ballType, int runs);

    /// <summary>The over is closed: forget its deliveries and select the next bowler.</summary>
    void OverComplete();
}
