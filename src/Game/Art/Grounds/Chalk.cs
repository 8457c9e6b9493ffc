using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>White lines and dots on the ground, as narrow strips. The renderer widens what is thinner than a pixel.</summary>
sealed class Chalk
{
    // Half the width of a line, and the length of its pieces, in metres.
    const float HalfWidth = 0.025f;
    const float Piece = 0.25f;

    // How far each crease lies from the middle of the pitch, and how far the popping and the return creases are drawn.
    const float PoppingCrease = 8.84f;
    const float BowlingCrease = 10.075f;
    const float ReturnCrease = 1.32f;
    const float PoppingCreaseEnd = 1.83f;
    const float ReturnCreaseEnd = 11.3f;

    // Paint lies on the tips of the blades.
    const float OnGrass = 0.025f;

    readonly List<Vertex> vertices = [];
    readonly List<ushort> indices = [];

    public void AddDot(float x, float z)
    {
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            AddEnd(new(x + end * 0.12f, OnGrass, z), new(0, 0.10f), worn: 0, goesOn: end > 0);
    }

    /// <param name="byHand">Whether somebody drew them on a street, not quite straight, and joined both ends.</param>
    public void AddCreases(bool byHand)
    {
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            Crease(new(-PoppingCreaseEnd, end * PoppingCrease), new(PoppingCreaseEnd, end * PoppingCrease));
            Crease(new(-ReturnCrease, end * BowlingCrease), new(ReturnCrease, end * BowlingCrease));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                Crease(
                    new(side * ReturnCrease, end * (byHand ? 0 : PoppingCrease)),
                    new(side * ReturnCrease, end * (byHand ? BowlingCrease : ReturnCreaseEnd))
                );
        }
        void Crease(Vector2 from, Vector2 to) => AddLine(from, to, byHand ? Scuffed : Trodden, byHand ? 0.035f : 0);
    }

    public MeshData Take() => new([.. vertices], [.. indices]);

    // Most of the white is gone where batsmen stand and bowlers land.
    static float Trodden(Vector2 spot) =>
        0.15f + 0.6f * Ramp.Hill(MathF.Abs(spot.X) - 0.42f, 0.42f) + 0.25f * Noise.At(spot.X * 3, 0, spot.Y * 3);

    static float Scuffed(Vector2 spot) => 0.5f + 0.5f * Noise.At(spot.X * 2.5f, 0, spot.Y * 2.5f);

    void AddLine(Vector2 from, Vector2 to, Func<Vector2, float> worn, float wobble)
    {
        var way = Vector2.Normalize(to - from);
        var across = new Vector2(-way.Y, way.X);
        int pieces = (int)MathF.Round(Vector2.Distance(from, to) / Piece);
        for (int i = 0; i <= pieces; i++)
        {
            var spot = Vector2.Lerp(from, to, i / (float)pieces);
            var middle = spot + across * (wobble * Noise.At(spot.X * 0.6f, 1, spot.Y * 0.6f));
            AddEnd(new(middle.X, 0, middle.Y), across * HalfWidth, worn(spot), goesOn: i > 0);
        }
    }

    /// <summary>Adds both edges of a line at one of its ends.</summary>
    /// <param name="goesOn">Whether a piece of the line leads here from the last end.</param>
    void AddEnd(Vector3 middle, Vector2 across, float worn, bool goesOn)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            vertices.Add(
                new Vertex
                {
                    Position = middle * Skeleton.Metre,
                    Normal = new Vector3(across.X, 0, across.Y) * Skeleton.Metre,
                    Texture = new(side, Ramp.Clamp(worn)),
                }
            );
        if (!goesOn)
            return;
        int last = vertices.Count - 1;
        foreach (int back in (ReadOnlySpan<int>)[3, 2, 0, 3, 0, 1])
            indices.Add((ushort)(last - back));
    }
}
