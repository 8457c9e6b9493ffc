using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Passes on what a camera of the replays or reviews sees.</summary>
sealed class RelayCamera : MatchCamera
{
    public Camera Source { get; set; } = new();

    public override void Aim(Camera eye)
    {
        Position = Source.Position;
        Rotation = Source.Rotation;
        FieldOfView = Source.FieldOfView;
        Near = Source.Near;
        NearestPerson = Source.NearestPerson;
        BlurBeyond = Source.BlurBeyond;
        base.Aim(eye);
        eye.Shift = Source.Shift;
    }
}
