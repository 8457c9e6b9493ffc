using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Keeps a person's eyes on something, on top of what his motion does.</summary>
sealed class FielderHead(Actor actor)
{
    // He doesn't turn his head to what is nearer to it than this. A ball at his feet is not.
    const float MAX_TARGET_CLOSEUP_SQR_DISTANCE = 50;

    const float Height = 16;

    // Who runs for a ball on the ground looks at the grass no farther before him than this: with his eyes on a ball far off he would seem to
    // look over it.
    const float FarthestGrass = 34;

    // His eyes stay on what has just gone past him: the cosine of the way to it.
    const float FarthestBack = -0.3f;

    SceneObject Body => actor.Object;

    /// <summary>Without a target before him the head goes back to its motion.</summary>
    /// <param name="target">What he looks at.</param>
    /// <param name="isRunning">He is after it.</param>
    /// <param name="isHis">He doesn't turn his face to us meanwhile.</param>
    public void Look(Vector3? target, bool isRunning, bool isHis)
    {
        if (actor.Body == null)
            return; // nobody sees him
        var way = target - (Body.Position + Vector3.UnitY * Height);
        bool isSeen = way is { } seen && seen.LengthSquared() > MAX_TARGET_CLOSEUP_SQR_DISTANCE && IsBeforeHim(seen);
        actor.ShowFaceTo(isHis ? null : Body.Host.View.Camera.Position);
        actor.LookAt(
            !isSeen ? null
            : isRunning ? OnItsWay(target!.Value)
            : target
        );
    }

    bool IsBeforeHim(Vector3 way) => Vector3.Dot(Vector3.Normalize(way with { Y = 0 }), Body.Place.Forward) > FarthestBack;

    Vector3 OnItsWay(Vector3 ball)
    {
        var way = (ball - Body.Position) with { Y = 0 };
        bool isFar = ball.Y < Height && way.Length() > FarthestGrass;
        return isFar ? Body.Position + Vector3.Normalize(way) * FarthestGrass + Vector3.UnitY * ball.Y : ball;
    }
}
