using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art;

/// <summary>The light of an hour as a photographer would set it, with a bright line round heads.</summary>
public static class PortraitLight
{
    /// <param name="angle">The angle in the world from which most of it comes.</param>
    public static Light Of(Light hour, float angle) =>
        hour with
        {
            Key = Vector3.Transform(hour.Key, Turn.Yaw(angle - Turn.YawOf(hour.Key))),
            KeyColor = 1.15f * hour.KeyColor,
            FillColor = 0.7f * hour.FillColor,
            EdgeColor = 3.6f * hour.EdgeColor,
        };
}
