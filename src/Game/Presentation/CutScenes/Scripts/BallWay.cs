using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>The way of a ball that a scene has in the air: straight from key to key.</summary>
/// <param name="Across">If he is left-handed, it flies on the other side of the stage.</param>
public sealed record BallWay(BallKey[] Keys, string? Across)
{
    public BallWay Mirrored() => this with { Keys = Array.ConvertAll(Keys, static key => key with { Place = key.Place * Place.Mirror }) };
}
