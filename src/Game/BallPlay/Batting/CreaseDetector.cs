using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Knows whether any part of a batsman or his bat is behind the popping crease of one end, and since when.</summary>
sealed class CreaseDetector(StumpLocation end)
{
    // Bat and feet are never farther than this from where he stands.
    const float Reach = 25;

    public bool IsBatsmanInside { get; private set; }

    /// <summary>The game time at which somebody last came in while nobody was inside.</summary>
    public double BatsmanEnterTime { get; private set; }

    public double BatsmanExitTime { get; private set; }

    public void Watch(Batsman batsman1, Batsman batsman2, double now)
    {
        bool isInside = IsHome(batsman1) || IsHome(batsman2);
        if (isInside == IsBatsmanInside)
            return;
        IsBatsmanInside = isInside;
        if (isInside)
            BatsmanEnterTime = now;
        else
            BatsmanExitTime = now;
    }

    bool IsHome(Batsman batsman)
    {
        float behind = Behind(batsman.Object.Position);
        if (behind >= 0 || behind < -Reach)
            return behind >= 0;
        return Behind(batsman.Body.BatTip) > 0
            || Behind(batsman.Body.Joint(Bone.LeftFoot)) > 0
            || Behind(batsman.Body.Joint(Bone.RightFoot)) > 0;
    }

    float Behind(Vector3 point) => RunLane.Behind(end, point);
}
