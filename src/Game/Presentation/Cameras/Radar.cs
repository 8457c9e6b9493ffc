namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The small map that goes with a view.</summary>
enum Radar
{
    None,
    Fielders,
    Runners,
}
