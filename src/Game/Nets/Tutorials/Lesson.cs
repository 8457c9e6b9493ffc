namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>One thing that a newcomer is told. The names are stored.</summary>
enum Lesson
{
    Step,
    Loft,
    Swipe,
    Timing,
    Run,
    Field,
    Side,
    Marker,
    Speed,
}
