using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>A tower in white and red bands that gets thinner, with a lamp and a pointed roof. Lengths are metres.</summary>
static class Lighthouse
{
    const int Sides = 10;
    const int Bands = 6;

    public static void Build(Site site, Vector3 foot, float scale = 1)
    {
        // A ring of the tower, which may be a cone.
        void Piece(float bottom, float top, float radius, float topRadius, Finish paint) =>
            site.Surfaces.Tube(
                foot + Vector3.UnitY * bottom * scale,
                foot + Vector3.UnitY * top * scale,
                radius * scale,
                topRadius * scale,
                paint,
                Sides
            );

        const float band = 4.2f;
        const float gallery = Bands * band;
        for (int i = 0; i < Bands; i++)
            Piece(
                i * band,
                (i + 1) * band,
                3.2f - i * 0.24f,
                2.96f - i * 0.24f,
                i % 2 == 0 ? Finish.Gray(Trim.Plain, 0.85f) : Finish.Plain(0.85f, 0.10f, 0.07f)
            );
        Piece(gallery - 0.5f, gallery + 0.4f, 2, 2.6f, Finish.Gray(Trim.Plain, 0.08f));
        Piece(gallery, gallery + 2.6f, 1.5f, 1.5f, Finish.Plain(1, 0.85f, 0.5f) with { Lamp = 0.8f });
        Piece(gallery + 2.6f, gallery + 4.4f, 1.9f, 0.02f, Finish.Plain(0.6f, 0.08f, 0.06f));
        site.Surfaces.ClosePart();
    }
}
