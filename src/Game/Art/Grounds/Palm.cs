using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>A coconut palm: a bent trunk and a crown of arching fronds. It belongs in a part that may have holes.</summary>
static class Palm
{
    public const int FrondPatterns = 4;

    const int Fronds = 15;
    const int TrunkPieces = 5;
    const int FrondPieces = 4;

    /// <param name="lean">How far the crown stands beside the foot. By default, it leans a little to any side.</param>
    public static void Add(Site site, Vector3 foot, float tall, Vector3? lean = null)
    {
        var aside = lean ?? new Vector3(site.Between(-1, 1), 0, site.Between(-1, 1)) * tall * 0.2f;
        Vector3 Trunk(float share) => foot + aside * (share * (2 - share)) + new Vector3(0, tall * share, 0);
        float Radius(float share) => 0.13f + 0.15f * (1 - share) * (1 - share);
        var bark = new Finish(Trim.Planks, new Vector3(0.17f, 0.12f, 0.08f), 0.85f);
        for (int i = 0; i < TrunkPieces; i++)
        {
            float from = i / (float)TrunkPieces;
            float to = (i + 1f) / TrunkPieces;
            site.Surfaces.Tube(Trunk(from), Trunk(to), Radius(from), Radius(to), bark);
        }
        float turn = site.Between(0, 360);
        for (int i = 0; i < Fronds; i++)
            AddFrond(site, Trunk(1), turn + i * 137.5f, 1.25f - 1.6f * i / Fronds);
    }

    // Young fronds stand up in the light. Old ones hang below them, in the shade.
    static void AddFrond(Site site, Vector3 crown, float yaw, float rise)
    {
        float piece = site.Between(3.7f, 4.6f) / FrondPieces;
        int pattern = site.Random.Next(FrondPatterns);
        var leaf = new Finish(Trim.Palms, new Vector3(0.80f - 0.1f * rise, 0.80f, 0.62f), 0.78f + 0.16f * rise) { Sway = 0.014f };
        var rib = crown;
        for (int i = 0; i < FrondPieces; i++)
        {
            var (up, ahead) = MathF.SinCos(rise - 0.42f * i);
            var next = rib + (Oval.Outwards(yaw) * ahead + Vector3.UnitY * up) * piece;
            Vector3 right = Oval.Onwards(yaw) * 0.68f;
            Vector3 droop = new(0, -0.42f, 0);
            float from = pattern + i / (float)FrondPieces;
            float to = from + 1f / FrondPieces;
            site.Surfaces.Quad(rib + right + droop, rib, next, next + right + droop, leaf, from, to, 0, 0.5f);
            site.Surfaces.Quad(rib, rib - right + droop, next - right + droop, next, leaf, from, to, 0.5f, 1);
            rib = next;
        }
    }
}
