using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Looks at the umpire while he signals, and at nobody else. He places it himself.</summary>
sealed class UmpireCamera : MatchCamera
{
    const float ElbowRoom = 9;
    const float SharpBehindHim = 15;

    public void Film(Vector3 from, Vector3 umpire, float fov)
    {
        LookAt(from, umpire, fov);
        float away = Vector3.Distance(from, umpire);
        NearestPerson = away - ElbowRoom;
        FarthestPerson = away + ElbowRoom;
        BlurBeyond = away + SharpBehindHim;
    }
}
