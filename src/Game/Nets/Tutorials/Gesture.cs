namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>What the hand of a hint does, over and over.</summary>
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
