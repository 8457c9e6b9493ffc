namespace Zorvanta.Game.Art.Bodies;

/// <summary>The heads on which faces are built. Every other feature varies around what is usual for the head.</summary>
public enum HeadForm
{
    Oval,

    /// <summary>Long and narrow, with hollow cheeks, a high bridge and a pointed chin.</summary>
    Lean,

    /// <summary>Heavy bones, with a low brow, wide jaws and a broad chin.</summary>
    Square,

    /// <summary>Full cheeks around a short nose, and a small chin.</summary>
    Round,
}
