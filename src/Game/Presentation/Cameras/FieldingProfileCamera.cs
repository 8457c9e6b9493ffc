using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The camera of the field-setting screen. It glides up from the view of the play, and back down to it.</summary>
sealed class FieldingProfileCamera : MatchCamera
{
    const float RiseSeconds = 1.1f;
    const float ReturnSeconds = 0.8f;

    // Things are drawn from this share of the camera's height on. Nothing stands so near, and the lines on the grass don't flicker.
    const float NearShareOfHeight = 0.1f;

    // The haze that is left above the ground. All of it would make the grass grey from so far away.
    const float HazeFromAbove = 0.25f;

    readonly Camera viewOfPlay = new();

    // 0 in the view of the play, 1 high above the ground.
    float risen;
    Action? cameraOnPosition;

    public PanZoomCamera PanZoom { get; } = new();

    /// <summary>Whether the camera is above the ground, so that the player can look around.</summary>
    public bool IsAbove => risen == 1 && !IsLeaving;

    public bool IsLeaving => cameraOnPosition != null;

    // The same share, but it grows slowly at both ends.
    float EasedRise => Ease.Cross(risen);

    /// <summary>Glides up from what that camera shows now.</summary>
    public void TakeCamera(MatchCamera last)
    {
        last.Aim(viewOfPlay);
        PanZoom.Reset();
        risen = 0;
        cameraOnPosition = null;
        Glide();
    }

    /// <summary>Glides from wherever it is to what that camera shows, and calls back when it is there.</summary>
    public void LeaveCamera(MatchCamera next, Action onPosition)
    {
        next.Aim(viewOfPlay);
        cameraOnPosition = onPosition;
    }

    /// <summary>Ends the way back, for a player who can't wait.</summary>
    public void Arrive()
    {
        risen = 0;
        var arrived = cameraOnPosition;
        cameraOnPosition = null;
        arrived?.Invoke();
    }

    public override void Aim(Camera eye)
    {
        base.Aim(eye);
        (eye.Shift, eye.Haze) = (PanZoom.Lens.Shift * EasedRise, float.Lerp(1, HazeFromAbove, EasedRise));
    }

    protected override void OnFrame()
    {
        risen = Math.Clamp(risen + Time.WallDelta / (IsLeaving ? -ReturnSeconds : RiseSeconds), 0, 1);
        Glide();
        if (risen == 0)
            Arrive();
    }

    // The camera looks at the ground all the way up, and its picture widens evenly.
    void Glide()
    {
        PanZoom.Advance(Host.Ui);
        var high = PanZoom.Lens;
        LookAt(
            Vector3.Lerp(viewOfPlay.Position, high.Position, EasedRise),
            Vector3.Lerp(viewOfPlay.GroundAlong(viewOfPlay.Forward), high.GroundAlong(high.Forward), EasedRise),
            viewOfPlay.FieldOfView * MathF.Pow(high.FieldOfView / viewOfPlay.FieldOfView, EasedRise)
        );
        Near = MathF.Max(viewOfPlay.Near, Position.Y * NearShareOfHeight);
    }
}
