using System.Numerics;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Looks at the umpire who signals, wherever he stands.</summary>
sealed class UmpireCamera : MatchCamera
{
    // People who are farther than this before the umpire are left out of the picture, and what is farther behind him is blurred.
    const float DepthOfFocus = 9;

    // Both are relative to the umpire: x to his right, z ahead of him.
    static readonly Vector3 eyePlace = new(-11, 12, 28);
    static readonly Vector3 chest = new(4, 14.8f, 1.6f);

    protected override void OnCreate()
    {
        NearestPerson = eyePlace.Length() - DepthOfFocus;
        BlurBeyond = eyePlace.Length() + DepthOfFocus;
    }

    public override void Aim(Camera eye)
    {
        if (Host.Scenes.Find<Umpire>() is { Object.Place: var umpire })
            LookAt(umpire.Carry(eyePlace), umpire.Carry(chest), 32);
        base.Aim(eye);
    }
}
