namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>The signs that the third umpire puts on the big screen.</summary>
enum BoardSign
{
    Blank,
    DecisionPending,
    Out,
    NotOut,
}
