/*
 * Builds the stage and a pompom, each from a RoomMesh of its own. The stage is a box in the team's
 * colours with a painted row of team signs on its front, while a pompom is a bundle of thin rods
 * that start at the origin.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>The cheerleaders' low stage around the origin, facing -z, and their pompoms.</summary>
static class DanceFloor
{
    const int Width = 2048;
    const int Height = 128;
    const int Signs = 9;
    const int Strands = 170;
    const float HalfWidth = 36;
    const float HalfDepth = 12;
    const float Floor = 4.5f;
    const float PompomRadius = 1.5f;

    public static BodyModel Make(string teamId, TeamColors colors)
    {
        // Keeps the picture 0.1 clear of the box's front face. It covers 72 by 4.5 world units, 16
        // to 1 like its 2048 by 128 pixels, so the signs keep their shape.
        const float front = -HalfDepth - 0.1f;
        var mesh = new RoomMesh();
        mesh.Box(colors.First.Mix(Tone.Night, 0.7f), new(-HalfWidth, 0, -HalfDepth), new(HalfWidth, Floor, HalfDepth));
        mesh.Picture(new(-HalfWidth, 0, front), new(-HalfWidth, Floor, front), new(HalfWidth, Floor, front), new(HalfWidth, 0, front));
        mesh.Rod(colors.Second, new(-HalfWidth, Floor - 0.1f, front), new(HalfWidth, Floor - 0.1f, front), 0.35f);
        return mesh.Model(Width, Height, canvas =>
        {
            canvas.Clear(colors.First);
            for (int i = 0; i < Signs; i++)
                canvas.TeamSign(teamId, colors, (i + 0.5f) * Width / Signs, Height * 0.54f, Height * 0.8f);
            RoomMesh.PaintWhiteSpot(canvas, 8);
        });
    }

    public static BodyModel Pompom(TeamColors colors)
    {
        var mesh = new RoomMesh();
        for (int i = 0; i < Strands; i++)
        {
            var way = EvenDirections.Of(i, Strands);
            // Lengths go round in fours, 1.5, 1.395, 1.29 and 1.185, which makes the ball ragged.
            // Three sides a strand keep the mesh small.
            mesh.Rod(i % 3 == 0 ? colors.Second : Tone.Coin, default, way * PompomRadius * (1 - i % 4 * 0.07f), 0.15f, sides: 3);
        }
        return mesh.Model(1, 1, static canvas => canvas.Clear(SKColors.White));
    }
}
