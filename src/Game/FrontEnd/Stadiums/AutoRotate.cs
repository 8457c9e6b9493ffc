using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Stadiums;

/// <summary>Turns its object slowly round, for ever.</summary>
sealed class AutoRotate : Component
{
    /// <summary>In degrees per second of game time.</summary>
    public float Speed { get; set; } = 1.2f;

    protected override void OnFrame() => Object.Rotation = Turn.Yaw(Speed * Time.Delta) * Object.Rotation;
}
