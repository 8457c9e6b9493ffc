using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The nearest towers of the city behind a low stand. Long lenses show their edges and storeys. Lengths are metres.</summary>
sealed record Skyline(float From, float To)
{
    const float Away = 350;
    const float RowHeight = 6.5f;

    // None of them looks over the stand behind the wickets: a lone tower would seem to grow out of somebody's head.
    const float Middle = 14;
    const float HiddenHeight = 20;

    // From afar, a stand's rooms for guests look like two storeys of offices.
    const float RoomsScale = 0.5f;

    public void Build(Site site)
    {
        site.Surfaces.ClosePart();
        float angle = From;
        for (uint i = 1; angle < To; i++)
        {
            uint dice = StableHash.Of(i * 7919 + (uint)Math.Max(From, 0)) >> 8;
            float wide = 12 + dice % 11;
            float high = Ramp.Mix(30, 58, dice / 17 % 12 / 11f * (dice / 204 % 7 / 6f));
            if (MathF.Abs(angle - (From + To) / 2) < Middle)
                high = MathF.Min(high, HiddenHeight);
            float tone = 0.7f + 0.1f * (dice % 5);
            site.Place(angle, Away + dice % 60, tower => BuildTower(tower, wide, high, tone), turn: dice % 31 - 15f);
            angle += (wide + 4 + dice / 31 % 24) / site.Rope.MetresPerDegree(Away);
        }
        site.Surfaces.ClosePart();
    }

    static void BuildTower(SurfaceBuilder tower, float wide, float high, float tone)
    {
        float half = wide / 2;
        float deep = wide * 0.8f;
        int rows = (int)MathF.Ceiling(high / RowHeight);
        var front = new Finish(Trim.Boxes, new Vector3(0.44f, 0.40f, 0.40f) * tone, 0.9f) { Lamp = 0.17f };
        var side = front with { Tint = front.Tint * 0.75f };
        for (int row = 0; row < rows; row++)
        {
            float low = high * row / rows;
            float step = high / rows;
            Wall(new(-half, low, 0), new(half, low, 0), front);
            Wall(new(-half, low, deep), new(-half, low, 0), side);
            Wall(new(half, low, 0), new(half, low, deep), side);

            void Wall(Vector3 left, Vector3 right, Finish finish) =>
                tower.Quad(
                    left,
                    left + Vector3.UnitY * step,
                    right + Vector3.UnitY * step,
                    right,
                    finish,
                    low * 7,
                    low * 7 + Vector3.Distance(left, right) * RoomsScale
                );
        }
        var roof = Finish.Gray(Trim.Plain, 0.2f * tone);
        tower.Box(new(-half * 0.5f, high, deep * 0.2f), new(half * 0.3f, high + 4, deep * 0.7f), roof);
    }
}
