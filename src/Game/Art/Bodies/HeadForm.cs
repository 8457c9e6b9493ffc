namespace Zorvanta.Game.Art.Bodies;

/// <summary>The heads that faces are built on. Every other feature varies around what is usual for the head.</summary>
public enum HeadForm
{
    Oval,

    /// <summary>Long and narrow: hollow cheeks, a high bridge, a pointed chin.</summary>
    Lean,

    /// <summary>Heavy bones: a low brow, wide jaws, a broad chin.</summary>
    Square,

    /// <summary>Full cheeks around a short nose, and a small chin.</summary>
    Round,
}
