using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>One of the pictures that the menus show: where it is taken, and of whom. It is named after its angle.</summary>
sealed record PostcardPlan(CameraAngle Angle, int Width, int Height, params PostcardPlan.Model[] Models)
{
    /// <summary>Somebody who holds one moment of a motion.</summary>
    /// <param name="Team">The wardrobe's name of a team, or the name of a commentator's costume.</param>
    /// <param name="Holds">"bat", the name of a trophy, or nothing.</param>
    /// <param name="WatchesFirst">Whether he looks at the first of the models.</param>
    public sealed record Model(
        string Team,
        int Player,
        Headgear Headgear,
        string Clip,
        float Time,
        GroundPlace Place,
        string Holds = "",
        bool WatchesFirst = false
    )
    {
        public bool IsLeftHanded { get; init; }
    }

    public string Ground { get; init; } = "bowl";
    public string Hour { get; init; } = "dusk";
    public string Pitch { get; init; } = "common";

    /// <summary>The angle from which the light comes in a portrait. By default, it comes from the sun.</summary>
    public float? SunAngle { get; init; }

    public Quality Quality { get; init; } = Quality.High;

    /// <summary>A cup that stands on the grass in front of the camera.</summary>
    public string Trophy { get; init; } = "";

    /// <summary>Whether a whole delivery is played in it.</summary>
    public bool HasMatch { get; init; }
}
