using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The camera of the field-setting screen: it glides up from the view of the play, and back down to it.</summary>
sealed class FieldingProfileCamera : MatchCamera
{
    const float RiseSeconds = 1.1f;
    const float ReturnSeconds = 0.8f;

    // Nothing stands near an eye as high as this one, and marks on the grass stay clear of it.
    const float NearForHeight = 0.1f;

    // From this far away the grass would be grey.
    const float HazeAbove = 0.25f;

    // The view at the lower end of the glide.
    readonly Camera low = new();

    // From 0, down there, to 1, above the ground.
    float risen;
    Action? cameraOnPosition;

    public PanZoomCamera PanZoom { get; } = new();

    /// <summary>It has arrived above the ground, and the player can look around.</summary>
    public bool IsAbove => risen == 1 && !IsLeaving;

    public bool IsLeaving => cameraOnPosition != null;

    float Part => Ease.Cross(risen);

    /// <summary>Begins where that camera is now.</summary>
    public void TakeCamera(MatchCamera last)
    {
        last.Aim(low);
        PanZoom.Reset();
        risen = 0;
        cameraOnPosition = null;
        Glide();
    }

    /// <summary>Glides to where that camera is, from wherever it has got to, and tells when it is there.</summary>
    public void LeaveCamera(MatchCamera next, Action onPosition)
    {
        next.Aim(low);
        cameraOnPosition = onPosition;
    }

    public override void Aim(Camera eye)
    {
        base.Aim(eye);
        (eye.Shift, eye.Haze) = (PanZoom.Lens.Shift * Part, float.Lerp(1, HazeAbove, Part));
    }

    protected override void OnFrame()
    {
        risen = Math.Clamp(risen + Time.WallDelta / (IsLeaving ? -ReturnSeconds : RiseSeconds), 0, 1);
        Glide();
        if (risen > 0 || cameraOnPosition is not { } arrived)
            return;
        cameraOnPosition = null;
        arrived();
    }

    // It keeps its eye on the ground all the way, and the picture widens evenly.
    void Glide()
    {
        PanZoom.Advance(Host.Ui);
        var high = PanZoom.Lens;
        LookAt(
            Vector3.Lerp(low.Position, high.Position, Part),
            Vector3.Lerp(low.GroundAlong(low.Forward), high.GroundAlong(high.Forward), Part),
            low.FieldOfView * MathF.Pow(high.FieldOfView / low.FieldOfView, Part)
        );
        Near = MathF.Max(low.Near, Position.Y * NearForHeight);
    }
}
