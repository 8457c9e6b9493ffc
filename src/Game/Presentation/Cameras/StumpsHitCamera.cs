using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Close to the stumps, for appeals and broken wickets.</summary>
sealed class StumpsHitCamera : MatchCamera
{
    public static readonly Vector3 DefaultPosition = new(0, 45, -400);

    // Where it stands for the striker's wicket: nearer when nobody bats before it.
    static readonly Vector3 bowledFocus = new(23, 7, 43);
    static readonly Vector3 runOutFocus = new(13, 7, 36);

    /// <summary>Where it looks at a man, from his feet.</summary>
    public static readonly Vector3 Chest = new(0, 11, 0);

    // Looking here it has the whole man above the score.
    static readonly Vector3 belt = new(0, 8.5f, 0);

    static readonly Vector3 fromFront = new(0, 7, 56);

    // How far round from the listener it may stand, the best first.
    static readonly float[] asides = [22, -22, 5, 40, -40];

    const float FollowSpeed = 6;

    // Of the way to the man.
    const float ClearOfBacks = 0.6f;

    SceneObject? man;
    Vector3 offset;

    public override void Enable(bool enable)
    {
        base.Enable(enable);
        man = null;
        NearestPerson = 0;
    }

    /// <summary>A broken wicket from the middle of the pitch, with those who stand there above the score.</summary>
    public void ShowWicket(Vector3 stumps, bool isRunOut)
    {
        var focus = isRunOut ? runOutFocus : bowledFocus;
        float side = isRunOut ? 1 : -SideOfStriker;
        LookAt(new(focus.X * side, focus.Y, MathF.CopySign(focus.Z, stumps.Z)), stumps with { Y = belt.Y }, 30);
    }

    // From across his wicket one sees it beside him.
    float SideOfStriker => MathF.CopySign(1, Host.Scenes.Find<BattingController>()?.GetStriker().Object.Position.X ?? 1);

    /// <summary>Goes along with a man at a fixed distance, until the camera is switched again. Nobody's back comes between.</summary>
    public void GoAlong(SceneObject with, Vector3 from, float fov)
    {
        man = with;
        offset = from;
        NearestPerson = offset.Length() * ClearOfBacks;
        LookAt(man.Position + offset, man.Position + belt, fov);
    }

    /// <summary>A man who turns to somebody, from a little beside that one's place, and from where nobody else is cut in two.</summary>
    /// <param name="others">Who may stand near him.</param>
    public void ShowFace(SceneObject of, Vector3 listener, IReadOnlyList<Vector3> others)
    {
        const float fov = 30;
        float yaw = Turn.YawOf(listener - of.Position);
        float aside = asides.MinBy(aside => others.Count(other => Composition.Cuts(Picture(aside), other)));
        GoAlong(of, From(aside), fov);

        Vector3 From(float aside) => Vector3.Transform(fromFront, Turn.Yaw(yaw + aside));
        Framing Picture(float aside) =>
            new(of.Position + From(aside), of.Position + belt, 2 * fromFront.Length() * MathF.Tan(float.DegreesToRadians(fov / 2)));
    }

    protected override void OnCreate() => Position = DefaultPosition;

    protected override void OnLateStep()
    {
        if (man != null)
            LookAt(Vector3.Lerp(Position, man.Position + offset, MathF.Min(FollowSpeed * Time.Delta, 1)), man.Position + belt, FieldOfView);
    }
}
