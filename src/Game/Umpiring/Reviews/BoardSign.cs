namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>What the third umpire puts on the big screen.</summary>
enum BoardSign
{
    Blank,
    DecisionPending,
    Out,
    NotOut,
}
