/*
 * Renders a sheet of small figures by marching rays through a distance field, one column for each
 * person and one row for each pose. Paint builds a SpectatorModel for each cell and sends one ray
 * per pixel through See, which hands a hit on to Shade for its colour and alpha. The cells are
 * painted in parallel and share only the pixel array and the read-only tables.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// Takes pictures of 16 spectators in 8 poses, four on their seats and four on their feet. Alpha is 1 on shirts, which
/// take their owner's colour, one half on the rest, and 0 around them.
/// </summary>
static class PeoplePainter
{
    public const int Persons = 16,
        Poses = 8;

    const int Width = 64,
        Height = 128;
    const float Tall = 2.1f;

    static readonly (bool Seated, Vector3 Left, Vector3 Right, Vector2 Lean)[] poses =
    [
        (true, new(0.06f, -0.36f, 0.28f), new(-0.06f, -0.36f, 0.28f), new(0, 0.03f)),
        (true, new(0.14f, -0.30f, 0.30f), new(-0.02f, -0.06f, 0.22f), new(0.04f, 0.10f)),
        (true, new(0.15f, 0.02f, 0.34f), new(-0.15f, 0.02f, 0.34f), new(0, 0.04f)),
        (true, new(0.08f, -0.02f, 0.36f), new(-0.08f, -0.02f, 0.36f), new(-0.03f, 0.04f)),
        (false, new(0.15f, 0.06f, 0.34f), new(-0.15f, 0.06f, 0.34f), new(0, 0.02f)),
        (false, new(0.04f, -0.12f, 0.30f), new(0.12f, 0.50f, 0.08f), new(0.03f, 0)),
        (false, new(-0.14f, 0.50f, 0.06f), new(0.14f, 0.50f, 0.06f), new(0, 0)),
        (false, new(-0.24f, 0.44f, 0.10f), new(0.06f, 0.52f, 0.10f), new(-0.05f, 0)),
    ];

    static readonly Vector3[] skins =
    [
        new(0.50f, 0.31f, 0.21f),
        new(0.24f, 0.135f, 0.085f),
        new(0.62f, 0.43f, 0.33f),
        new(0.36f, 0.21f, 0.13f),
        new(0.14f, 0.078f, 0.052f),
    ];
    static readonly Vector3[] trousers =
    [
        new(0.05f, 0.07f, 0.13f),
        new(0.035f, 0.035f, 0.04f),
        new(0.24f, 0.20f, 0.14f),
        new(0.10f, 0.14f, 0.22f),
    ];
    static readonly Vector3[] hats =
    [
        new(0.65f, 0.65f, 0.62f),
        new(0.05f, 0.12f, 0.42f),
        new(0.55f, 0.07f, 0.05f),
        new(0.60f, 0.42f, 0.06f),
    ];
    /// <summary>
    /// Of length 1, so that its dot product with a normal is a cosine. It points up and to the side
    /// from which See looks, so the visible front is lit.
    /// </summary>
    static readonly Vector3 sun = Vector3.Normalize(new(0.35f, 0.75f, 0.55f));

    public static PictureData Paint()
    {
        const int across = Persons * Width;
        var pixels = new byte[across * Poses * Height * 4];
        // No lock is needed, as a cell writes only its own block of pixels. Cell 37, for example,
        // is person 5 in pose 2. Seeding by the cell keeps the picture independent of the order in
        // which threads run.
        Parallel.For(0, Persons * Poses, ArtThreads.Same, cell =>
        {
            int person = cell % Persons,
                pose = cell / Persons;
            var (seated, left, right, lean) = poses[pose];
            var random = new Random(cell);
            Vector3 Restless() => new(0.06f * random.NextSingle() - 0.03f, 0.06f * random.NextSingle() - 0.03f, 0);
            var spectator = new SpectatorModel(person, seated, (left + Restless(), right + Restless()), lean);
            for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                // Samples the middle of each pixel. Rows count downwards but y upwards, hence the
                // 1 minus. Half of Tall across 64 pixels and all of it across 128 give the same
                // scale both ways.
                var (color, alpha) = See(spectator, person, ((x + 0.5f) / Width - 0.5f) * Tall / 2, (1 - (y + 0.5f) / Height) * Tall);
                PixelWriter.Write(pixels, ((pose * Height + y) * across + person * Width + x) * 4, color, alpha);
            }
        });
        return new PictureData(across, Poses * Height, pixels);
    }

    // Walks from the front towards the spectator until it touches it.
    static (Vector3 Color, float Alpha) See(SpectatorModel spectator, int person, float x, float y)
    {
        var place = new Vector3(x, y, 0.75f);
        for (int step = 0; step < 40 && place.Z > -0.4f; step++)
        {
            var (distance, stuff) = spectator.At(place);
            if (distance < 0.004f)
                return Shade(spectator, person, place, stuff);
            // The distance to the nearest surface is how far the ray can go without passing
            // through it. The minimum keeps a ray that grazes an edge moving; one that uses up its
            // 40 steps counts as a miss.
            place.Z -= MathF.Max(distance, 0.003f);
        }
        return (new Vector3(0.10f, 0.10f, 0.12f), 0);
    }

    static (Vector3 Color, float Alpha) Shade(SpectatorModel spectator, int person, Vector3 place, Stuff stuff)
    {
        const float tap = 0.012f;
        float here = spectator.At(place).Distance;
        var normal = Vector3.Normalize(
            new Vector3(
                spectator.At(place + new Vector3(tap, 0, 0)).Distance - here,
                spectator.At(place + new Vector3(0, tap, 0)).Distance - here,
                spectator.At(place + new Vector3(0, 0, tap)).Distance - here
            )
        );
        // Looks 0.10 out from the surface. In the open the distance there is about 0.10, which
        // gives 0.35 + 0.65 = 1; in a fold it is smaller, and the place gets darker.
        float open = Ramp.Clamp(0.35f + spectator.At(place + normal * 0.10f).Distance * 6.5f);
        float light = (0.34f + 0.86f * MathF.Max(0, Vector3.Dot(normal, sun) * 0.75f + 0.25f)) * open;
        var paint = stuff switch
        {
            Stuff.Skin => skins[person % skins.Length],
            Stuff.Hair => person % 7 == 3 ? new Vector3(0.25f, 0.22f, 0.20f) : new Vector3(0.022f, 0.016f, 0.013f),
            Stuff.Trousers => trousers[person * 5 % trousers.Length],
            Stuff.Hat => hats[person / 4 % hats.Length],
            Stuff.Shoes => new Vector3(0.2f),
            _ => new Vector3(0.45f),
        };
        return (paint * light, stuff == Stuff.Shirt ? 1 : 0.5f);
    }
}
