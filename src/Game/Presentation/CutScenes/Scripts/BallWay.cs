using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>The way of a ball that a scene has in the air: straight from key to key.</summary>
/// <param name="Across">If he is left-handed, it flies on the other side of the stage.</param>
public sealed record BallWay(BallKey[] Keys, string? Across)
{
    public BallWay Mirrored() => this with { Keys = Array.ConvertAll(Keys, Mirrored) };

    static BallKey Mirrored(BallKey key) =>
        key with
        {
            Place = key.Place * Place.Mirror,
            Catcher = key.Catcher is var (role, hand) ? (role, hand == Bone.LeftHand ? Bone.RightHand : Bone.LeftHand) : null,
        };
}
