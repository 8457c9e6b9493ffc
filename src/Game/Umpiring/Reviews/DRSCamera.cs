using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>Looks at a big screen from above the field, and zooms in on it.</summary>
sealed class DRSCamera
{
    // The share of the picture's height that the screen takes, at first and after the zoom. From the beginning, it also grows by a little
    // in each second.
    const float FirstShare = 0.2f;
    const float ZoomedShare = 0.5f;
    const float GrowthPerSecond = 0.012f;

    const float ZoomSeconds = 1.8f;

    Vector3 middle;
    float height;

    public Camera Eye { get; } = new() { Near = 20 };

    public void Find(Ground ground)
    {
        var corners = ground.Screens.Vertices.Take(4).Select(static corner => corner.Position).ToList();
        middle = corners.Aggregate(Vector3.Add) / corners.Count;
        height = corners.Max(static one => one.Y) - corners.Min(static one => one.Y);
        Eye.Position = (middle * 0.3f) with { Y = MathF.Max(middle.Y * 0.8f, 30) };
        Eye.LookAt(middle);
        Focus(0);
    }

    public void Focus(float seconds)
    {
        float part =
            float.Lerp(FirstShare, ZoomedShare, Ease.Cross(Ease.Part(seconds, 0, ZoomSeconds))) + GrowthPerSecond * MathF.Min(seconds, 8);
        Eye.FieldOfView = ViewAngle.Over(height / part, Vector3.Distance(Eye.Position, middle));
    }
}
