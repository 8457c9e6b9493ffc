using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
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

    // So near a man who asks the umpire is filmed: he shouts.
    const float Shouting = 160;

    const float FollowSpeed = 6;

    SceneObject? man;
    Vector3 offset;

    public override void Enable(bool enable)
    {
        base.Enable(enable);
        man = null;
        NearestPerson = 0;
        Leads = default;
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

    /// <summary>Goes along with a man who turns to somebody, where one sees his face and nobody hides him.</summary>
    public void ShowFace(SceneObject of, Vector3 listener)
    {
        var seen = new Composition(of.Position, listener - of.Position, of.Position) { Farthest = Shouting, IsFaceFirst = true };
        seen = Standpoint.See(seen, Standpoint.Find(_ => seen, new(Host)));
        man = of;
        Leads = (of.Get<Actor>()?.Figure, null);
        offset = seen.Eye - of.Position;
        NearestPerson = offset.Length() * Standpoint.ClearOfBacks;
        LookAt(seen.Eye, of.Position + belt, seen.Aim().Fov);
    }

    protected override void OnCreate() => Position = DefaultPosition;

    protected override void OnLateStep()
    {
        if (man != null)
            LookAt(Vector3.Lerp(Position, man.Position + offset, MathF.Min(FollowSpeed * Time.Delta, 1)), man.Position + belt, FieldOfView);
    }
}
