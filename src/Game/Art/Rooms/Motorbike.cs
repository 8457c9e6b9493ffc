/*
 * Builds the model of a motorbike out of turned outlines, bars, rods and bent sheets, all gathered
 * in one mesh. Make creates a bike, adds the parts in the middle once and the paired parts once
 * for each side, and then turns the mesh into a model. Nearly everything goes through Shape, which
 * sets the mesh's gloss before it turns an outline; Bar is a shorthand for it. The spokes and the
 * mudguards go to the mesh directly and have to set the gloss themselves. Places are fixed numbers
 * in the bike's own space, with the ground at y = 0.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>The prize of the best cricketer, with a saddle for three. Its rider sits over the origin and looks along +z.</summary>
sealed class Motorbike
{
    const float WheelRadius = 3.1f;
    /// <summary>
    /// Keep this a multiple of four: the spokes repeat in fours, two sides times two leans, and
    /// otherwise the pattern would break where the circle closes.
    /// </summary>
    const int Spokes = 28;

    static readonly Finish paint = new(new(176, 20, 30), 0.85f);
    static readonly Finish rubber = new(new(30, 30, 34), 0.25f);
    static readonly Finish leather = new(new(58, 36, 27), 0.45f);
    static readonly Finish chrome = new(new(212, 216, 224), 1);
    static readonly Finish iron = new(new(66, 68, 76), 0.6f);
    /// <summary>
    /// Static fields are set from top to bottom, so this has to stay below iron, or it would copy
    /// an empty finish.
    /// </summary>
    static readonly Finish polishedIron = iron with { Gloss = 0.7f };
    static readonly Finish alloy = new(new(140, 143, 152), 0.8f);
    static readonly Finish whiteGlass = new(new(255, 244, 205), 0.8f);
    static readonly Finish redGlass = new(new(214, 22, 22), 0.8f);
    static readonly Finish orangeGlass = new(new(255, 150, 30), 0.8f);

    /// <summary>
    /// Both hubs stand one wheel radius above the ground, so the tyres just touch y = 0.
    /// </summary>
    static readonly Vector3 front = new(0, WheelRadius, 9.6f);
    static readonly Vector3 rear = new(0, WheelRadius, -9);
    static readonly Vector3 head = new(0, 9.2f, 6.7f);

    readonly RoomMesh mesh = new();

    public static BodyModel Make()
    {
        var bike = new Motorbike();
        bike.AddWheel(front, 0.62f);
        bike.AddWheel(rear, 0.74f);
        bike.AddFrame();
        bike.AddEngine();
        bike.AddBody();
        bike.AddLamps();
        // A side of -1 or 1 multiplies the x of a place, which mirrors the part without a second
        // set of numbers.
        foreach (float side in (float[])[-1, 1])
        {
            bike.AddFork(side);
            bike.AddHandlebar(side);
            bike.AddFootboard(side);
            bike.AddExhaust(side);
            bike.AddSuspension(side);
            bike.AddSideBox(side);
        }
        // The picture is plain white, as the bike's colours all come with its shapes and nothing
        // is painted on it.
        return bike.mesh.Model(8, 8, static canvas => canvas.Clear(SKColors.White));
    }

    /// <summary>
    /// The outlines are turned around the axle, so each pair is a place along x from the hub and a
    /// radius. The half width scales the tyre and the rim, but the hub, the disc and the inner ends
    /// of the spokes stay the same for both wheels.
    /// </summary>
    void AddWheel(Vector3 hub, float halfWidth)
    {
        // The tyre, the rim in two halves, the hub, the brake's disc, and the spokes.
        const float rim = 2.28f;
        Shape(
            rubber,
            hub,
            Vector3.UnitX,
            [
                (-halfWidth * 0.7f, rim),
                (-halfWidth, 2.5f),
                (-halfWidth, 2.75f),
                (-halfWidth * 0.78f, 2.98f),
                (-halfWidth * 0.35f, WheelRadius),
                (halfWidth * 0.35f, WheelRadius),
                (halfWidth * 0.78f, 2.98f),
                (halfWidth, 2.75f),
                (halfWidth, 2.5f),
                (halfWidth * 0.7f, rim),
            ],
            sides: 56
        );
        // A little wider than the tyre's inner edge at 0.7, so the rim stands out from the rubber:
        // 0.446 against 0.434 on the front wheel.
        float edge = halfWidth * 0.72f;
        // This outline runs backwards, because the inside of the rim is seen.
        Shape(chrome, hub, Vector3.UnitX, [(edge, 2.08f), (-edge, 2.08f), (-edge, 2.36f)], sides: 56);
        // This closes the side at +edge, which the outline above leaves open.
        Shape(chrome, hub, Vector3.UnitX, [(edge, 2.36f), (edge, 2.08f)], sides: 56);
        Shape(chrome, hub, Vector3.UnitX, [(-0.7f, 0), (-0.7f, 0.42f), (-0.3f, 0.34f), (0.3f, 0.34f), (0.7f, 0.42f), (0.7f, 0)]);
        // The brake's disc is on one side only.
        Shape(polishedIron, hub, Vector3.UnitX, [(0.5f, 0.6f), (0.44f, 0.6f), (0.44f, 1.15f), (0.5f, 1.15f), (0.5f, 0.6f)], sides: 32);
        // Rod takes a colour but no gloss, and the disc has just left the mesh at the gloss of
        // polished iron.
        mesh.Gloss = chrome.Gloss;
        for (int i = 0; i < Spokes; i++)
        {
            // The side changes with every spoke and the lean with every second one. Spokes 0 to 3
            // thus go right and forward, left and forward, right and back, left and back in sign:
            // (+, +), (-, +), (+, -), (-, -).
            float side = i % 2 == 0 ? 0.42f : -0.42f;
            float lean = i / 2 % 2 == 0 ? 0.45f : -0.45f;
            // A turn of 0 points ahead along +z, and a quarter turn points up.
            Vector3 OnWheel(float turn, float radius, float x) => hub + new Vector3(x, MathF.Sin(turn) * radius, MathF.Cos(turn) * radius);
            float angle = i * MathF.Tau / Spokes;
            // A spoke starts on the hub's flange, 0.42 from the middle, and ends at 0.126. Its
            // outer radius of 2.12 lies just past the rim's inner face at 2.08, which hides the
            // tip.
            mesh.Rod(chrome.Color, OnWheel(angle + lean, 0.36f, side), OnWheel(angle, 2.12f, side * 0.3f), 0.045f, sides: 5);
        }
    }

    void AddFrame()
    {
        // The tubes before the engine, under the tank, under the engine and behind it, and the steering head.
        Bar(iron, new(0, 3, 3.6f), head, 0.32f);
        Bar(iron, new(0, 6.3f, -6), new(0, 7.6f, 6.4f), 0.3f);
        Bar(iron, new(0, 2.4f, -4), new(0, 2.4f, 3.7f), 0.4f);
        Bar(iron, new(0, 2.4f, -4), new(0, 6, -6.4f), 0.32f);
        // The lower end is further forward than the upper one, so the steering head leans back as
        // it rises.
        Bar(chrome, head - new Vector3(0, 0.7f, -0.25f), head + new Vector3(0, 0.75f, -0.25f), 0.42f);
    }

    void AddEngine()
    {
        // The crankcase with a lid on either side, the gearbox behind it, and two ribbed cylinders with their heads.
        Vector3 shaft = new(0, 3.6f, 0.2f);
        Shape(polishedIron, shaft, Vector3.UnitX, [(-0.95f, 0), (-0.95f, 1.2f), (-0.75f, 1.4f), (0.75f, 1.4f), (0.95f, 1.2f), (0.95f, 0)]);
        foreach (float side in (float[])[-1, 1])
            Shape(chrome, shaft, Vector3.UnitX * side, [(0.95f, 1), (1.12f, 0.9f), (1.2f, 0.55f), (1.22f, 0)]);
        Bar(polishedIron, new(0, 3.5f, -3.4f), new(0, 3.5f, -0.6f), 0.95f);
        foreach (float lean in (float[])[-0.48f, 0.48f])
        {
            // The first point lies at 1, inside the crankcase with its radius of 1.4, so the
            // cylinder grows out of it without a gap.
            List<(float At, float Radius)> fins = [(1, 0.75f)];
            // Six fins come out of this, at 1.2, 1.46 and so on to 2.5. Each takes four points: at
            // the core, out, along by 0.12, and back to the core.
            for (float at = 1.2f; at < 2.7f; at += 0.26f)
                fins.AddRange([(at, 0.72f), (at, 1.02f), (at + 0.12f, 1.02f), (at + 0.12f, 0.72f)]);
            // A lean of 0.48 for 1 upwards is about 26 degrees, so the two cylinders stand in a V
            // of some 51 degrees.
            Shape(alloy, shaft, new(0, 1, lean), [.. fins]);
            Shape(chrome, shaft, new(0, 1, lean), [(2.75f, 0.95f), (3, 0.9f), (3.15f, 0.6f), (3.2f, 0)]);
        }
    }

    void AddBody()
    {
        // The tank with its cap, and the saddle.
        Vector3 tank = new(0, 7.15f, 1.7f);
        Vector3 along = new(0, 0.16f, 1);
        Shape(
            paint,
            tank,
            along,
            [(0, 0), (0.08f, 0.45f), (0.5f, 0.85f), (1.4f, 1.2f), (2.6f, 1.42f), (3.6f, 1.4f), (4.3f, 1.1f), (4.65f, 0.6f), (4.75f, 0)],
            flat: 0.86f,
            sides: 32
        );
        // At 2.5 along the tank its flattened radius is about 1.2, so a lift of 1.12 sinks the
        // foot of the cap into the paint.
        Shape(chrome, tank + along * 2.5f + Vector3.UnitY * 1.12f, Vector3.UnitY, [(0, 0.4f), (0.14f, 0.4f), (0.2f, 0.3f), (0.2f, 0)]);
        Shape(
            leather,
            new(0, 6.1f, -12.2f),
            new(0, 0.008f, 1),
            [(0, 0), (0.1f, 0.6f), (0.6f, 1.1f), (3, 1.3f), (9, 1.3f), (12.4f, 1.12f), (13.8f, 0.8f), (14.1f, 0)],
            flat: 0.6f
        );
        // The angles run from the front over the top. This one covers about 29 to 149 degrees, and
        // the rear one about 43 to 189, which ends slightly below the hub's height.
        AddMudguard(front, from: 0.5f, to: 2.6f, halfWidth: 0.84f);
        AddMudguard(rear, from: 0.75f, to: 3.3f, halfWidth: 0.98f);
    }

    void AddLamps()
    {
        // The bowl of the headlamp, its ring and its glass, and the tail light.
        Vector3 lamp = new(0, 8.7f, 7);
        // Bowl, ring and glass overlap along z: the ring starts at 1.25 before the bowl ends at
        // 1.3, and the glass starts inside the ring.
        Shape(paint, lamp, Vector3.UnitZ, [(0, 0), (0.06f, 0.35f), (0.35f, 0.7f), (0.9f, 0.88f), (1.3f, 0.9f)]);
        Shape(chrome, lamp, Vector3.UnitZ, [(1.25f, 0.9f), (1.28f, 0.98f), (1.45f, 0.98f), (1.5f, 0.84f), (1.42f, 0.8f)]);
        Shape(whiteGlass, lamp, Vector3.UnitZ, [(1.42f, 0.82f), (1.55f, 0.6f), (1.62f, 0.3f), (1.64f, 0)]);
        Shape(redGlass, new(0, 5.7f, -12.3f), -Vector3.UnitZ, [(0, 0.42f), (0.35f, 0.4f), (0.5f, 0.25f), (0.53f, 0)]);
    }

    // What the bike has on both sides. The side is -1 or 1.

    static Vector3 OnSide(float side, float x, float y, float z) => new(side * x, y, z);

    void AddFork(float side)
    {
        // The lower leg ends 48 hundredths of the way from the hub to the head, and a thinner
        // chrome tube goes on from that same point.
        var slide = Vector3.Lerp(front, head, 0.48f) + OnSide(side, 0.95f, 0, 0);
        Bar(iron, front + OnSide(side, 0.95f, 0, 0), slide, 0.3f);
        Bar(chrome, slide, head + OnSide(side, 0.95f, 0.2f, 0), 0.21f);
        Bar(chrome, head + OnSide(side, 0, 0.1f, 0), head + OnSide(side, 1.1f, 0.1f, 0), 0.28f);
        Bar(chrome, OnSide(side, 0.95f, 8.7f, 6.9f), OnSide(side, 0.86f, 8.7f, 8.1f), 0.13f);
    }

    void AddHandlebar(float side)
    {
        Vector3 bend = OnSide(side, 1.5f, 10.35f, 6.3f);
        Vector3 grip = OnSide(side, 2.05f, 10.42f, 5.95f);
        Bar(chrome, head + OnSide(side, 0.5f, 0.2f, 0), bend, 0.15f);
        Bar(chrome, bend, grip, 0.15f);
        Shape(chrome, bend - Vector3.UnitZ * 0.15f, Vector3.UnitZ, OvalProfile(0.15f, 0.15f), sides: 12);
        Bar(rubber with { Gloss = 0.2f }, grip, OnSide(side, 3.4f, 10.35f, 4.95f), 0.21f);
        Shape(orangeGlass, OnSide(side, 1.25f, 8.1f, 7.5f), Vector3.UnitZ, OvalProfile(0.3f, 0.28f), sides: 16);
    }

    // All three riders rest their feet on a long board over the exhaust.
    void AddFootboard(float side)
    {
        // A flat of 0.5 halves the bar's height, which makes a board 1 wide and 0.5 thick.
        Bar(rubber with { Gloss = 0.3f }, OnSide(side, 1.65f, 2.25f, -8.8f), OnSide(side, 1.65f, 2.25f, 3.8f), 0.5f, 0.5f);
        Bar(chrome, OnSide(side, 2.12f, 2.2f, -8.8f), OnSide(side, 2.12f, 2.2f, 3.8f), 0.12f);
    }

    void AddExhaust(float side)
    {
        Bar(chrome, OnSide(side, 0.8f, 4.4f, 1.9f), OnSide(side, 1.3f, 1.75f, 2.4f), 0.28f);
        // The outline runs backwards along the bike. Its last points turn in at 14.4 and return to
        // 13.6, which leaves an open mouth 0.8 deep at the end of the pipe.
        Shape(
            chrome,
            OnSide(side, 1.3f, 1.62f, 2.6f),
            -Vector3.UnitZ,
            [(0, 0), (0.05f, 0.28f), (6, 0.28f), (7, 0.46f), (14.4f, 0.5f), (14.4f, 0.36f), (13.6f, 0.34f), (13.6f, 0)]
        );
    }

    void AddSuspension(float side)
    {
        Bar(iron, OnSide(side, 1, 3.1f, -9), OnSide(side, 0.9f, 2.8f, -3), 0.26f);
        Bar(chrome, OnSide(side, 1.05f, 3.2f, -8.8f), OnSide(side, 1.05f, 5.9f, -7.6f), 0.16f);
        // The coil follows the same direction as the chrome bar above, 2.7 up for 1.2 forward, so
        // it stays wrapped around it.
        Shape(iron with { Gloss = 0.5f }, OnSide(side, 1.05f, 3.9f, -8.5f), new(0, 2.7f, 1.2f), [.. Coil()], sides: 14);
    }

    /// <summary>
    /// The oval is centred on 0, so it is moved by its half length to run from 0 to 3.2, with the
    /// foot at its rear tip. A flat above 1 makes the box taller than it is wide.
    /// </summary>
    void AddSideBox(float side) =>
        Shape(
            paint,
            OnSide(side, 0.75f, 4.9f, -5.4f),
            Vector3.UnitZ,
            [.. OvalProfile(1.6f, 0.42f).Select(static spot => (spot.At + 1.6f, spot.Radius))],
            flat: 2.3f
        );

    static IEnumerable<(float At, float Radius)> Coil()
    {
        // Eight steps from 0 to 1.68 swing between the radii 0.2 and 0.34. These are separate
        // ridges that look like a spring, not a true spiral.
        for (float at = 0; at < 1.7f; at += 0.24f)
        {
            yield return (at, 0.2f);
            yield return (at + 0.12f, 0.34f);
        }
    }

    /// <summary>
    /// Nine points go over half an ellipse, from (-length, 0) by way of (0, radius) to (length, 0).
    /// Both ends lie on the axis, so the turned body is closed.
    /// </summary>
    static (float At, float Radius)[] OvalProfile(float length, float radius) =>
        [
            .. Enumerable
                .Range(0, 9)
                .Select(static i => MathF.SinCos(i * MathF.PI / 8))
                .Select(turn => (-turn.Cos * length, turn.Sin * radius)),
        ];

    /// <summary>A bent sheet over a wheel, between two angles in radians. They begin ahead of the hub, and grow upwards.</summary>
    void AddMudguard(Vector3 hub, float from, float to, float halfWidth)
    {
        // Sheet is given just the paint's colour, so the gloss is set here, duller than the
        // paint's own 0.85.
        mesh.Gloss = 0.4f;
        mesh.Sheet(paint.Color, 10, 24, (x, y) =>
        {
            float across = 2 * x - 1;
            var (sin, cos) = MathF.SinCos(from + (to - from) * y);
            // The fourth power keeps the sheet nearly level in the middle and bends it down at the
            // edges: the radius is 3.44 at the centre, 3.415 halfway out and 3.04 at the rim,
            // beside the tyre.
            float radius = WheelRadius + 0.34f - 0.4f * across * across * across * across;
            return hub + new Vector3(across * halfWidth, sin * radius, cos * radius);
        });
    }

    /// <summary>A round bar between two points, or a flat one.</summary>
    void Bar(Finish finish, Vector3 from, Vector3 to, float radius, float flat = 1)
    {
        // The ends must be apart, since their difference is the axis. The outline starts and ends
        // at radius 0, which closes the bar with a flat disc at both ends.
        float length = Vector3.Distance(from, to);
        Shape(finish, from, to - from, [(0, 0), (0, radius), (length, radius), (length, 0)], flat, 16);
    }

    /// <inheritdoc cref="RoomMesh.Turned"/>
    void Shape(Finish finish, Vector3 foot, Vector3 axis, (float At, float Radius)[] outline, float flat = 1, int sides = 24)
    {
        // Turned has no parameter for gloss, so it must be set on the mesh first. It stays set
        // until the next part changes it.
        mesh.Gloss = finish.Gloss;
        mesh.Turned(finish.Color, foot, axis, outline, flat, sides);
    }

    /// <param name="Gloss">As <see cref="RoomMesh.Gloss"/> has it.</param>
    readonly record struct Finish(SKColor Color, float Gloss);
}
