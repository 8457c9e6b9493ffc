using System.Numerics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Art;

/// <summary>A slow flight around the ground, for screens that need a living picture behind them.</summary>
public sealed class CameraPath : Component
{
    const float Round = 240; // seconds for the whole way

    protected override void OnLateStep()
    {
        var (sin, cos) = MathF.SinCos(((float)Time.Wall / Round - 0.47f) * MathF.Tau);
        var camera = Host.View.Camera;
        (camera.FieldOfView, camera.Near, camera.BlurBeyond) = (50, 10, 0);
        camera.Position = new Vector3(520 * sin, 150 + 20 * cos, 620 * cos);
        camera.LookAt(new Vector3(-160 * sin, 60, -160 * cos));
        Host.View.Time += Time.WallDelta;
    }
}
