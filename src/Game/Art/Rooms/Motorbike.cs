using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>The best player's prize, with a saddle for three. Its rider sits over the origin and looks along +z.</summary>
static class Motorbike
{
    const float WheelRadius = 3.1f;

    static readonly SKColor rubber = new(34, 34, 38);
    static readonly SKColor chrome = new(205, 210, 220);
    static readonly SKColor iron = new(84, 86, 94);

    public static BodyModel Make(SKColor paint)
    {
        var mesh = new RoomMesh();
        void Bar(SKColor color, Vector3 from, Vector3 to, float radius)
        {
            mesh.Rod(color, from, to, radius, sides: 20);
            mesh.Rod(color, Vector3.Lerp(to, from, 0.99f), from, radius, sides: 20);
        }
        Vector3 front = new(0, WheelRadius, 9.6f);
        Vector3 rear = new(0, WheelRadius, -9);
        Vector3 head = new(0, 9.4f, 6.6f);
        Vector3 side = Vector3.UnitX;
        foreach (var hub in (Vector3[])[front, rear])
        {
            Bar(rubber, hub - side * 0.55f, hub + side * 0.55f, WheelRadius);
            Bar(chrome, hub - side * 0.6f, hub + side * 0.6f, WheelRadius * 0.7f);
            Bar(iron, hub - side * 0.65f, hub + side * 0.65f, WheelRadius * 0.6f);
        }
        Bar(paint, new(0, 7.2f, 2), new(0, 7.9f, 6), 1.25f);
        Bar(rubber, new(0, 5.8f, -12), new(0, 5.6f, 2), 1.15f);
        Bar(paint, new(0, 5.4f, -12.6f), new(0, 4.8f, -2), 1.2f);
        Bar(iron, new(0, 3.4f, -3), new(0, 3.8f, 4), 1.5f);
        Bar(iron, new(0, 3.8f, 4), head, 0.45f);
        Bar(paint, new(0, 6.5f, 7.6f), new(0, 6.5f, 11.2f), 0.65f);
        Bar(chrome, new(0, 8.9f, 7), new(0, 8.9f, 8.6f), 0.95f);
        Bar(SKColors.LightYellow, new(0, 8.9f, 8.6f), new(0, 8.9f, 8.7f), 0.8f);
        foreach (float way in (float[])[-1, 1])
        {
            Bar(chrome, front + side * way * 0.9f, head + side * way * 0.9f, 0.26f);
            Bar(chrome, head, new(way * 3.5f, 10.4f, 5.5f), 0.2f);
            Bar(chrome, new(way * 1.5f, 2, 3.6f), new(way * 1.7f, 2.2f, -11), 0.42f);
        }
        return mesh.Model(8, 8, static canvas => canvas.Clear(SKColors.White));
    }
}
