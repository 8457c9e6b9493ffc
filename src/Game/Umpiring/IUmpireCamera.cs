using System.Numerics;

namespace Zorvanta.Game.Umpiring;

/// <summary>The view of the umpire who signals.</summary>
interface IUmpireCamera
{
    void ShowUmpire(Vector3 from, Vector3 target, float fov);
}
