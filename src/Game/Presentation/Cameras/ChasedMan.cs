using System.Numerics;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Fielding.Players;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The fielder whose ball it is: he goes for it, waits for the throw, or holds it.</summary>
sealed class ChasedMan
{
    // How fast the picture pans from one man to the next. To one who is farther away it cuts.
    const float Briskness = 5;
    const float Leap = 90;

    Fielder? man;
    Vector3 late;

    public Vector3? Place => man?.Position + late;
    public bool IsRunning => man?.Pace > FielderLegs.Walk;
    public Vector3 Facing => man?.Forward ?? Vector3.UnitZ;

    /// <summary>It is another man now, who stands elsewhere.</summary>
    public bool HasLeapt { get; private set; }

    public void Forget()
    {
        man = null;
        late = default;
    }

    public void Watch(FielderController? side, float seconds)
    {
        late *= MathF.Exp(-Briskness * seconds);
        if (side == null)
            return;
        var next = side.Pursuit.Holder ?? (side.Pursuit.ThrownTo == null ? side.Duties.Pursuer : null) ?? man;
        HasLeapt = false;
        if (man != null && next != man)
        {
            late += man.Position - next!.Position;
            HasLeapt = late.Length() > Leap;
        }
        if (HasLeapt)
            late = default;
        man = next;
    }
}
