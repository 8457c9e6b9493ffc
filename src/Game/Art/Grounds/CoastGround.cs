/*
 * Assembles a seaside ground on one Site. Build puts down land, rope and boards first, then its
 * own stands, terrace and tents, and last the lighthouse and palms. Angles are degrees around the
 * rope, and the large pieces keep to their own sectors: terrace −14 to 14, stands 52 to 128 and
 * 232 to 308, bank 134 to 226. A piece that is widened must still clear its neighbours. The pieces
 * share the site's surface builder, so the closing calls between them decide which shapes end up
 * in one part.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>A ground by the sea: open towards the water behind the batsman, with palms, tents and light stands.</summary>
static class CoastGround
{
    static readonly Vector3[] stripes =
    [
        new(0.75f, 0.10f, 0.08f),
        new(0.06f, 0.30f, 0.62f),
        new(0.88f, 0.55f, 0.05f),
        new(0.05f, 0.42f, 0.40f),
    ];

    public static void Build(Site site)
    {
        Fittings.BuildLand(site, 4.6f, new Finish(Trim.Concrete, new Vector3(0.62f, 0.50f, 0.33f)));
        Fittings.BuildRope(site);
        Fittings.BuildBoards(site, 0, 360, 4.2f);
        Fittings.BuildSightScreens(site, 6.6f, new Vector3(0.016f, 0.032f, 0.040f));
        BuildStand(site, 52, 128, new Vector3(0.05f, 0.36f, 0.40f));
        BuildStand(site, 232, 308, new Vector3(0.80f, 0.34f, 0.06f));
        BuildTerrace(site);
        // Six tents on either side of the terrace stand 5.2 degrees apart, from 17 to 43, in turn
        // 14 and 17 out. One side is two colours ahead, so mirrored tents never match: at i = 3
        // they take stripes 3 and 1.
        for (int i = 0; i < 6; i++)
        {
            Tents.Add(site, 17 + i * 5.2f, 14 + i % 2 * 3, 8.6f, stripes[i % 4]);
            Tents.Add(site, -17 - i * 5.2f, 14 + i % 2 * 3, 8.6f, stripes[(i + 2) % 4]);
        }
        site.ClosePiece();
        Banks.Build(site, 134, 226, (6, 0.1f), (24, 5.5f), 3);
        Fittings.BuildBigScreen(site, 47.5f, 22, 5, 12);
        Fittings.BuildBigScreen(site, 312.5f, 22, 5, 12);
        Fittings.BuildFlags(site, 16, 48, 7.5f, 0, 7);
        Fittings.BuildFlags(site, -48, -16, 7.5f, 0, 7);
        foreach (float angle in (ReadOnlySpan<float>)[40, 140, 220, 320])
            Fittings.BuildTower(site, angle, 40, 36);
        Lighthouse.Build(site, site.Rope.At(-8.5f, 140));
        site.Surfaces.ClosePart(nextHasHoles: true);
        for (int i = 0; i < 74; i++)
        {
            // Palms stand denser near angle 0: 30 of them 3.4 degrees apart from −50 to 48.6, then
            // 44 at 5.9 degrees from 50 to 303.7.
            float angle = i < 30 ? -50 + i * 3.4f : 50 + (i - 30) * 5.9f;
            Palm.Add(
                site,
                site.Rope.At(angle + 2 * site.Random.NextSingle(), 25 + 16 * site.Random.NextSingle()),
                9 + 5 * site.Random.NextSingle()
            );
            // Closes after 15 palms, at i = 14, 29, 44 and 59. The call below the loop closes the
            // last 14 and drops the flag for holes.
            if (i % 15 == 14)
                site.Surfaces.ClosePart(nextHasHoles: true);
        }
        site.Surfaces.ClosePart();
    }

    // Low enough for the sea to show above it.
    static void BuildTerrace(Site site) =>
        new Stand(-14, 14)
        {
            Out = 7,
            Height = 0.35f,
            Wall = 0.25f,
            Rows = 6,
            Rise = 0.36f,
            Seats = new Vector3(0.10f, 0.20f, 0.24f),
            Front = Finish.Plain(0.06f, 0.16f, 0.19f),
            HasCloths = false,
        }.Build(site);

    static void BuildStand(Site site, float from, float to, Vector3 seats)
    {
        var stand = new Stand(from, to)
        {
            Out = 8,
            Rows = 14,
            Rise = 0.46f,
            Seats = seats,
            Front = new Finish(Trim.Canvas, seats * 0.8f),
            LightAbove = 0.8f,
        };
        stand.Build(site);
        const float sailDegrees = 9.5f;
        // Each sail is half a degree short at both ends, which leaves a gap of one degree. From 52
        // to 128 there is room for exactly 8 sails, and a remainder too narrow for a whole one
        // stays open.
        for (float angle = from; angle + sailDegrees <= to + 0.1f; angle += sailDegrees)
            new Roof(angle + 0.5f, angle + sailDegrees - 0.5f, (stand.Back, stand.Top + 4.2f), (stand.Out + 4, stand.Top + 6.4f))
            {
                HasRibs = false,
                Above = new Vector3(0.82f),
                Below = new Vector3(0.85f),
                Glow = 0.16f,
            }.Build(site);
        // Half the step of the sails puts every second post in a gap between two sails or at an
        // end of the stand.
        for (float angle = from; angle <= to; angle += sailDegrees / 2)
            site.Surfaces.Beam(
                site.Rope.At(angle, stand.Back + 0.3f),
                site.Rope.At(angle, stand.Back + 0.3f, stand.Top + 6),
                -Oval.Outwards(angle),
                0.25f,
                Finish.Gray(Trim.Plain, 0.7f)
            );
        site.Surfaces.ClosePart();
    }
}
