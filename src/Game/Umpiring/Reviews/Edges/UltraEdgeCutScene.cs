using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Umpiring.Reviews.Edges;

/// <summary>
/// The third umpire listens for an edge: the shot is rocked to and fro from the front and from the side, over the trace of the stump
/// microphone. It shows a verdict that is given to it, and decides nothing.
/// </summary>
sealed class UltraEdgeCutScene : Component
{
    const float THIRDUMPIRE_CALLBACK_INVOKE_TIME = 13.5f;

    // How quickly the front camera turns after the ball.
    const float Damping = 1;

    // Both lenses close in on the bat as the shot is rocked.
    static readonly (float Far, float Near) frontFov = (16.5f, 10);
    static readonly (float Far, float Near) sideFov = (14, 8);

    const string EdgeSound = "sounds/match/bat_edge";

    // For a right-hander, and from the place where the ball passes the bat.
    static readonly Vector3 frontPlace = new(-3, 1.5f, -74);
    static readonly Vector3 sidePlace = new(-70, 3, -4);

    readonly Camera front = new()
    {
        Shift = new(-0.46f, 0),
        BlurBeyond = 104,
        NearestPerson = 30,
    };
    readonly Inset side = new() { Camera = { NearestPerson = 45, Shift = new(0, -0.35f) } };

    UltraEdgeBatsman? copy;
    float frontHeight;
    double began;
    bool isOut;
    bool wasSpiking;

    public bool IsShown { get; private set; }

    /// <summary>The trace shows the edge.</summary>
    public bool IsSpiking => IsShown && isOut && EdgeClip.IsPassingBat(AnimTime);

    float AnimTime => (float)(Time.Now - began);

    /// <param name="shot">The motion that he played.</param>
    public void CheckShot(bool isOut, Batsman striker, string shot, Action callback)
    {
        this.isOut = isOut;
        IsShown = true;
        began = Time.Now;
        Require<FielderController>().CutSceneKeeperUltraEdge();
        ShowPlay(false);
        var (motions, actor) = (Motions.Of(Host), striker.Object.Require<Actor>());
        if (Host.HasWindow && motions.Has(shot))
            PrepareSet(new(Host.View, actor, Require<BallLook>().Prop, motions[shot], isOut), striker.IsLeftHand);
        After(THIRDUMPIRE_CALLBACK_INVOKE_TIME, () =>
        {
            StrikeSet();
            ShowPlay(true);
            callback();
        });
    }

    protected override void OnFrame()
    {
        if (IsSpiking && !wasSpiking)
            Host.Audio.Play(EdgeSound, SoundGroup.BatAndBall, Host.Preferences.Get(SFXManager.VolumeKey, 1f));
        wasSpiking = IsSpiking;
        if (copy == null)
            return;
        copy.Show(EdgeClip.ShotTimeAt(AnimTime));
        float close = Ease.Cross(AnimTime / THIRDUMPIRE_CALLBACK_INVOKE_TIME);
        front.FieldOfView = float.Lerp(frontFov.Far, frontFov.Near, close);
        front.Position = front.Position with { Y = float.Lerp(frontHeight, copy.Passing.Y + frontPlace.Y, close) };
        side.Camera.FieldOfView = float.Lerp(sideFov.Far, sideFov.Near, close);
        side.Camera.LookAt(copy.Ball);
        var level = Turn.Towards((copy.Ball - front.Position) with { Y = 0 });
        front.Rotation = Quaternion.Slerp(front.Rotation, level, MathF.Min(Time.Delta * Damping, 1));
    }

    protected override void OnShow(Ui ui)
    {
        if (IsShown)
            EdgePanel.Show(ui, side, EdgeClip.ShotTimeAt(AnimTime), IsSpiking);
    }

    void PrepareSet(UltraEdgeBatsman batsman, bool isLeftHand)
    {
        copy = batsman;
        var hand = new Vector3(isLeftHand ? -1 : 1, 1, 1);
        // From lower down than this the picture would be half grass.
        var middle = copy.Passing with { Y = MathF.Max(copy.Passing.Y, 6) };
        (front.Position, side.Camera.Position) = (middle + frontPlace * hand, middle + sidePlace * hand);
        frontHeight = front.Position.Y;
        front.LookAt(middle with { Y = frontHeight });
        side.Visible = true;
        Host.View.Insets.Add(side);
        Require<IReviewCameras>().EnableReviewCamera(front);
    }

    void StrikeSet()
    {
        copy?.Remove();
        copy = null;
        IsShown = false;
        Host.View.Insets.Remove(side);
    }

    void ShowPlay(bool show)
    {
        Require<BattingController>().Enable(show);
        Require<Ball>().Enable(show);
    }
}
