using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>Turns a fielder's head and eyes to something, on top of his motion.</summary>
sealed class FielderHead(Actor actor)
{
    // A fielder doesn't turn to what is nearer to his head than this, squared. A ball at his feet is farther away.
    const float MAX_TARGET_CLOSEUP_SQR_DISTANCE = 50;

    const float EyeHeight = 16;

    // With his eyes on a far ball on the ground, a runner would seem to look over it. So he looks no farther ahead than this.
    const float FarthestGrass = 34;

    // His eyes follow what has gone past him until the cosine of its direction is less than this.
    const float FarthestBack = -0.3f;

    SceneObject Body => actor.Object;

    /// <param name="isHis">Whether the ball is his, so that he doesn't turn his face to the camera.</param>
    public void Look(Vector3? target, bool isRunning, bool isHis)
    {
        if (actor.Body == null)
            return;
        var way = target - (Body.Position + Vector3.UnitY * EyeHeight);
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
        bool isFar = ball.Y < EyeHeight && way.Length() > FarthestGrass;
        return isFar ? Body.Position + Vector3.Normalize(way) * FarthestGrass + Vector3.UnitY * ball.Y : ball;
    }
}
