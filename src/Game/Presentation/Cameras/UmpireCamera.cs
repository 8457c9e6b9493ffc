using System.Numerics;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Looks at the umpire who signals, wherever he stands.</summary>
sealed class UmpireCamera : MatchCamera
{
    const float ElbowRoom = 9;

    // As he faces.
    static readonly Vector3 before = new(-11, 12, 28);
    static readonly Vector3 chest = new(4, 14.8f, 1.6f);

    protected override void OnCreate()
    {
        NearestPerson = before.Length() - ElbowRoom;
        BlurBeyond = before.Length() + ElbowRoom;
    }

    public override void Aim(Camera eye)
    {
        if (Host.Scenes.Find<Umpire>() is { Object.Place: var umpire })
            LookAt(umpire.Carry(before), umpire.Carry(chest), 32);
        base.Aim(eye);
    }
}
