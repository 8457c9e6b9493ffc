using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Keeps a person's eyes on something, on top of what his motion does.</summary>
sealed class FielderHead(Actor actor)
{
    // He doesn't turn his head to what is nearer than this.
    const float MAX_TARGET_CLOSEUP_SQR_DISTANCE = 50;

    SceneObject Body => actor.Object;

    /// <summary>Without a target the head goes back to its motion.</summary>
    public void Look(Vector3? target)
    {
        if (actor.Body == null)
            return; // nobody sees him
        var way = target - Body.Position;
        bool isSeen = way is { } seen && (seen with { Y = 0 }).LengthSquared() > MAX_TARGET_CLOSEUP_SQR_DISTANCE;
        actor.Motion.LookAt(isSeen ? Vector3.Transform(way!.Value, Quaternion.Inverse(Body.Rotation)) : null);
    }
}
