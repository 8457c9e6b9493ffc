using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Actor = Zorvanta.Game.Art.Actor;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The view of a delivery: the broadcast's from high behind the bowler, one from behind the batsman, or one over the bowler's shoulder.
/// </summary>
sealed class BowlerCamera : MatchCamera
{
    public enum CameraPos
    {
        BATSMAN_PRO_CAM,
        BOWLER_PRO_CAM,
        BATSMAN_BROADCAST_CAM,
    }

    // What the settings store for the player's choice.
    const int ProView = 1;
    const int BroadcastView = 2;

    const float BroadcastFov = 6;

    // The keeper is left out of the view from behind the batsman: when he stands up to the wicket, only his helmet would be in the picture.
    const float NearestPersonFromBehind = 30;

    static readonly Place behindBatsman = new(new(0, 21, 130), Turn.By(15, 180));
    static readonly Place onBowler = new(new(-2.5f, 24, -54), Turn.By(15, 0));
    static readonly Place broadcast = new(new(0, 106, -667), Turn.By(9, 0));

    // While the player chooses where to pitch the ball, the far half of the pitch fills the picture.
    static readonly Vector3 pitchFocus = new(0, 0, 74);
    const float PitchFocusFov = 5;
    const float PitchFocusSeconds = 0.7f;

    // How long the view takes to widen before a run-up, so that the bowler is seen at his mark.
    const float WideningSeconds = 0.6f;

    // When the ball pitches, the striker takes a quarter of the picture's height, and the pitch is seen from wicket to wicket.
    static readonly Vector3 deliveryFocus = new(0, 0, 44);
    const float DeliveryFov = 5.5f;

    // From the release until the ball pitches.
    const float SecondsInFlight = 0.3f;

    // Where the broadcast camera looks, with its field of view: now, and at the start and end of its move.
    (Vector3 Target, float Fov) now;
    (Vector3 Target, float Fov) from;
    (Vector3 Target, float Fov) to;

    // In seconds.
    float moveLength;
    float moveAge;

    bool hasWidened;

    // The bowler over whose shoulder the camera looks.
    Actor? bowlerAhead;

    public CameraPos CamType { get; private set; } = CameraPos.BATSMAN_BROADCAST_CAM;

    /// <summary>Whether the player looks from the batsman's end, so that his swipes are turned round.</summary>
    public bool ReversesSwipes => CamType == CameraPos.BATSMAN_PRO_CAM;

    public override void Enable(bool enable)
    {
        base.Enable(enable);
        CamType = ChosenPosition();
        NearestPerson = CamType == CameraPos.BATSMAN_PRO_CAM ? NearestPersonFromBehind : 0;
        bowlerAhead = null;
        moveLength = 0;
        hasWidened = false;
        now = (Vector3.Zero, BroadcastFov);
        if (CamType == CameraPos.BATSMAN_PRO_CAM)
            Stand(behindBatsman, 48);
        else
            Stand(broadcast, BroadcastFov);
    }

    CameraPos ChosenPosition()
    {
        bool playerBowls = Require<CameraManager>().IsAITeamBatting();
        string key = playerBowls ? GameData.PREFS_BOWLER_CAM_ID : GameData.PREFS_BATSMAN_CAM_ID;
        if (Host.Preferences.Get(key, BroadcastView) != ProView)
            return CameraPos.BATSMAN_BROADCAST_CAM;
        return playerBowls ? CameraPos.BOWLER_PRO_CAM : CameraPos.BATSMAN_PRO_CAM;
    }

    /// <summary>Follows the run-up that begins now.</summary>
    public void PlayBowlingAnimation(Actor runner)
    {
        if (CamType == CameraPos.BATSMAN_PRO_CAM)
            return;
        if (CamType == CameraPos.BOWLER_PRO_CAM)
            bowlerAhead = runner;
        hasWidened = true;
        Move((deliveryFocus, ForWindow(DeliveryFov)), SecondsToRelease(runner) + SecondsInFlight);
    }

    // While the bowler still stands at his mark, his whole run-up is to come.
    static float SecondsToRelease(Actor runner)
    {
        var bowler = runner.Object.Require<Bowler>();
        return MathF.Min(bowler.SecondsToRelease, bowler.BallReleaseTime);
    }

    public void FocusPitchTargetSelection()
    {
        if (CamType != CameraPos.BATSMAN_BROADCAST_CAM)
            return;
        hasWidened = false;
        Move((pitchFocus, ForWindow(PitchFocusFov)), PitchFocusSeconds);
    }

    protected override void OnLateStep()
    {
        if (bowlerAhead != null)
        {
            FollowBowler(bowlerAhead);
            return;
        }
        if (!hasWidened && CamType == CameraPos.BATSMAN_BROADCAST_CAM)
            ShowBowlerAtMark();
        if (moveAge < moveLength)
            Pan();
    }

    // While the player chooses where to pitch the ball, the camera keeps looking there.
    void ShowBowlerAtMark()
    {
        if (Host.Scenes.Find<Bowler>() is not { } bowler || Host.Scenes.Find<PitchIndicator>() is { IsOpen: true })
            return;
        hasWidened = true;
        Move(RunUpMove.Start(Position, bowler.Mark), WideningSeconds);
    }

    void Stand(Place place, float fov)
    {
        Object.Place = place;
        FieldOfView = fov;
    }

    // In a narrow window, the closest view would cut off the slips.
    float ForWindow(float fov) => Math.Clamp(fov * Ui.Width / Ui.Height / Aspect, fov, BroadcastFov);

    // Every move begins where the camera is, so the picture never jumps.
    void Move((Vector3, float) end, float seconds)
    {
        (from, to) = (now, end);
        moveLength = seconds;
        moveAge = 0;
    }

    void Pan()
    {
        moveAge += Time.Delta;
        float part = Ease.Cross(Ease.Part(moveAge, 0, moveLength));
        now = (Vector3.Lerp(from.Target, to.Target, part), float.Lerp(from.Fov, to.Fov, part));
        FieldOfView = now.Fov;
        TurnTo(now.Target);
    }

    // The bowler's hips rise and fall as he runs. The camera takes over a third of that: the picture moves with him, but doesn't shake.
    void FollowBowler(Actor runner)
    {
        float hipRise = (runner.Joint(Bone.Pelvis).Y - Skeleton.Joint(Bone.Pelvis).Y) * 0.3f;
        Position = runner.Object.Position + Vector3.Transform(onBowler.Position, runner.Object.Rotation) + Vector3.UnitY * hipRise;
        Rotation = runner.Object.Rotation * onBowler.Rotation;
        FieldOfView = 35;
    }
}
