namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>The movement that the hand of a hint repeats.</summary>
enum Gesture
{
    Tap,

    Slide,

    Circle,

    /// <summary>Quickly away from the middle, in one direction after another.</summary>
    Swipe,
}
