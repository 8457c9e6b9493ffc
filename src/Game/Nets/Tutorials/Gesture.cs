namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>The movement that the hand of a hint repeats.</summary>
enum Gesture
{
    Tap,

    /// <summary>Held down, from side to side.</summary>
    Slide,

    /// <summary>Held down, all around.</summary>
    Circle,

    /// <summary>Quickly away from the middle, in one direction after the other.</summary>
    Swipe,
}
