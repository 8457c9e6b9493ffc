using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>White sails side by side over a stand. Lengths are metres.</summary>
/// <param name="Front">The hem over the first rows: how far outside the rope it is, and how high.</param>
sealed record SailRoof(float From, float To, (float Out, float Height) Front, float BackOut)
{
    // The width of a sail in degrees, and how far its peak stands above its hem.
    const float Wide = 7;
    const float Peak = 7.5f;

    // Each sail is made of so many pieces.
    const int Across = 6;
    const int Deep = 4;

    static readonly Finish steel = Finish.Plain(0.42f, 0.44f, 0.50f);

    public void Build(Site site)
    {
        int sails = Math.Max(1, (int)MathF.Round((To - From) / Wide));
        float wide = (To - From) / sails;
        for (int i = 0; i < sails; i++)
        {
            float from = From + i * wide;
            for (int column = 0; column < Across; column++)
            for (int row = 0; row < Deep; row++)
                AddCloth(site, from, wide, column, row);
            float middle = from + wide / 2;
            float mast = (Front.Out + BackOut) / 2;
            site.Surfaces.Tube(
                site.Rope.At(middle, mast, Front.Height),
                site.Rope.At(middle, mast, Front.Height + Peak + 3),
                0.35f,
                0.15f,
                steel
            );
            site.Glints.AddLamp(
                site.Rope.At(middle, Front.Out + 2, Front.Height - 0.3f),
                -Oval.Outwards(middle),
                new(0.85f, 0.80f, 0.72f),
                0.45f
            );
            site.Surfaces.ClosePart();
        }
    }

    // Brighter towards the mast, where the lamps shine into the cloth.
    void AddCloth(Site site, float from, float wide, int column, int row)
    {
        var (a, b, c, d) = (Spot(column, row), Spot(column, row + 1), Spot(column + 1, row + 1), Spot(column + 1, row));
        Finish At((Vector3 Place, float Rise) spot) => new(Trim.Canvas, new Vector3(0.66f), 0.9f) { Lamp = 0.03f + 0.20f * spot.Rise };
        site.Surfaces.Quad(
            a.Place,
            b.Place,
            c.Place,
            d.Place,
            At(a.Rise > d.Rise ? a : d),
            column,
            column + 1,
            atTop: At(b.Rise > c.Rise ? b : c)
        );

        (Vector3 Place, float Rise) Spot(int x, int z)
        {
            float across = 2f * x / Across - 1;
            float along = 2f * z / Deep - 1;
            float rise = MathF.Exp(-2.6f * MathF.Sqrt(across * across + along * along));
            float hem = 1.6f * across * across; // the corners are drawn down, and the hem rises between them
            return (
                site.Rope.At(
                    from + wide * x / Across,
                    float.Lerp(Front.Out, BackOut, z / (float)Deep),
                    Front.Height + 1.6f - hem + Peak * rise
                ),
                rise
            );
        }
    }
}
