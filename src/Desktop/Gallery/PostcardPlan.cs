using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>One of the pictures that the menus show: where it is taken, and of whom. It is named after its angle.</summary>
sealed record PostcardPlan(CameraAngle Angle, int Width, int Height, params PostcardPlan.Model[] Models)
{
    /// <summary>Somebody who holds one moment of a motion.</summary>
    /// <param name="Team">As the wardrobe knows it, or the name of a commentator's costume.</param>
    /// <param name="Holds">"bat", the name of a trophy, or nothing.</param>
    /// <param name="WatchesFirst">He has eyes only for the first of the models.</param>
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

    /// <summary>Where the light comes from in a portrait; otherwise from where the sun stands.</summary>
    public float? SunAngle { get; init; }

    public Quality Quality { get; init; } = Quality.High;

    /// <summary>A cup that stands on the grass before the camera.</summary>
    public string Trophy { get; init; } = "";

    /// <summary>A whole delivery is played in it.</summary>
    public bool HasMatch { get; init; }
}
