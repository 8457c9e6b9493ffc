/*
 * Lays out a stadium around the rope, with places given as an angle in degrees, a distance
 * outwards and a height. Build goes round the circle and hands each sector to a method. Apart from
 * the grass bank, which has fixed measures, a sector puts up its lower tier first, because the
 * tier's Back and Top decide where everything above it goes. All of it is added to one Site, whose
 * random numbers are shared, so an extra draw changes the guests placed later.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The great bowl, where something else stands behind the cricketers in each direction.</summary>
static class BowlGround
{
    // How many degrees each end takes to either side of the pitch.
    const float EndHalf = 27;

    // People sit right down to the boards, so that a close view of the rope has faces behind it and not a wall.
    const float FirstRow = 7;
    const float LowWall = 0.25f;

    // The upper tier behind the striker lies between these angles on one side. On the other, the big screen takes its place.
    const float UpperHalf = 24;
    const float ScreenFrom = 2.5f;

    // Dark and gray, so that shirts stand out.
    static readonly Vector3 seats = new(0.10f, 0.115f, 0.16f);

    /// <summary>
    /// Serves both as the front of the lower tiers and as the strip under the big screen.
    /// </summary>
    static readonly Finish wall = new(Trim.Concrete, new Vector3(0.055f, 0.085f, 0.19f), 0.8f);

    static readonly Finish rooms = new(Trim.Boxes, new Vector3(0.30f), 0.5f) { Glow = 0.2f, Lamp = 0.2f };

    /// <summary>
    /// The sectors must close the circle without gaps: -27 to 27, 27 to 74, 74 to 153, 153 to 207,
    /// 207 to 268 and 268 to 333, which is -27 again.
    /// </summary>
    public static void Build(Site site)
    {
        Fittings.BuildLand(site, 4.8f, Finish.Gray(Trim.Concrete, 0.10f), until: 50);
        Fittings.BuildRope(site);
        Fittings.BuildBoards(site, 0, 360, 4.5f);
        Fittings.BuildSightScreens(site, 5.6f, new Vector3(0.022f, 0.044f, 0.100f));
        BuildStrikersEnd(site);
        BuildPavilion(site, EndHalf, 74);
        BuildTwoTiers(site, 74, 180 - EndHalf, isUnderSails: false);
        BuildBank(site, 180 - EndHalf, 180 + EndHalf);
        BuildTwoTiers(site, 180 + EndHalf, 268, isUnderSails: false);
        BuildTwoTiers(site, 268, 360 - EndHalf, isUnderSails: true);
        // Stair towers stand on all six seams between sectors, here and in the calls below. If a
        // sector's limit moves, its tower has to move with it.
        foreach (float angle in (ReadOnlySpan<float>)[74, 268])
            StairTower.Build(site, angle, 21, 28.5f, hasFlag: true);
        foreach (float angle in (ReadOnlySpan<float>)[180 - EndHalf, 180 + EndHalf])
            StairTower.Build(site, angle, 21, 28.5f);
        StairTower.Build(site, EndHalf, 22, 20);
        StairTower.Build(site, 360 - EndHalf, 22, 25);
        // The dugouts lie 8 degrees to either side of the seam at 74.
        Fittings.BuildDugout(site, 66, 4.6f, 1);
        Fittings.BuildDugout(site, 82, 4.6f, -1);
        // The same 31 degrees to both sides of each end, so the four towers are symmetrical.
        foreach (float angle in (ReadOnlySpan<float>)[31, 149, 211, 329])
            Fittings.BuildTower(site, angle, 56, 50);

        // A camera that follows a high ball looks over the low ends.
        foreach (float middle in (ReadOnlySpan<float>)[0, 180])
        {
            // Reaches 42 degrees to either side, well past the 27 of the low end, so that a view
            // at a slant still meets houses.
            new Town(middle - 42, middle + 42) { Nearest = 70 }.Build(site);
            new Skyline(middle - 40, middle + 40).Build(site);
        }
    }

    /// <summary>
    /// Stacks a shallow row of rooms, a ribbon, an upper tier on one side and the big screen on the
    /// other. Each height builds on the one below, starting from the top of the lower tier.
    /// </summary>
    static void BuildStrikersEnd(Site site)
    {
        var lower = BuildLowerTier(site, -EndHalf, EndHalf, 7, 0.36f);
        float ceiling = lower.Top + 1.6f;
        float ribbon = lower.Back - 1;
        // The pieces are not cut at the end, so the sector must be a multiple of 3 degrees wide:
        // 54 gives 18 pieces. The 0.1 keeps rounding from adding another.
        for (float angle = -EndHalf; angle < EndHalf - 0.1f; angle += 3)
        {
            site.Band(angle, angle + 3, (lower.Back, lower.Top), (lower.Back, ceiling), rooms);
            site.BackBand(angle, angle + 3, (ribbon, ceiling), (lower.Back, ceiling), Finish.Gray(Trim.Concrete, 0.30f, 0.3f));
        }
        BuildRibbon(site, -EndHalf, EndHalf, ribbon, ceiling);
        // Begins 0.6 behind the ribbon and so 0.4 in front of the lower tier's back, hanging over
        // it a little.
        var upper = new Stand(-UpperHalf, ScreenFrom)
        {
            Out = ribbon + 0.6f,
            Height = ceiling + 0.6f,
            Rows = 7,
            Rise = 0.55f,
            Seats = seats * 0.8f,
            Front = Finish.Gray(Trim.Plain, 0.12f),
            LightBelow = 0.8f,
            LightAbove = 0.36f,
            HasCloths = false,
        };
        upper.Build(site);
        float eaves = upper.Top + 2.6f;
        // The back edge is 1.4 lower than the front, so the roof opens towards the field.
        new Roof(upper.From, upper.To, (upper.Back + 0.5f, eaves - 1.4f), (upper.Out + 0.5f, eaves)) { HasRibs = false }.Build(site);
        Fittings.BuildFlags(site, upper.From, upper.To, upper.Out + 2, eaves + 0.6f, 6, 3);
        float middle = ScreenFrom + 7.75f;
        const int pieces = 5;
        // 21.5 degrees in five pieces of 4.3, so that the last one ends exactly at UpperHalf. They
        // close the edge where the upper tier is missing.
        const float piece = (UpperHalf - ScreenFrom) / pieces;
        for (int i = 0; i < pieces; i++)
            site.Band(ScreenFrom + i * piece, ScreenFrom + (i + 1) * piece, (upper.Out, ceiling), (upper.Out, ceiling + 1), wall);
        Fittings.BuildBigScreen(site, middle, upper.Out - 0.5f, ceiling + 1.1f, 16, ceiling);
    }

    /// <summary>
    /// The nine rows in front set the place of the building, which starts just behind and above the
    /// last of them.
    /// </summary>
    static void BuildPavilion(Site site, float from, float to)
    {
        var lower = BuildLowerTier(site, from, to, 9, 0.36f);
        new Pavilion(from, to) { Out = lower.Back + 0.2f, Height = lower.Top + 0.6f }.Build(site);
    }

    /// <summary>
    /// The flags stop at 177 and start again at 192, which leaves room for the screen at 186. These
    /// angles are fixed and do not follow the arguments.
    /// </summary>
    static void BuildBank(Site site, float from, float to)
    {
        const float top = 5.5f;
        Banks.Build(site, from, to, (5.5f, 0.1f), (24, top), 8, hasParasols: false, light: 0.72f);
        Fittings.BuildFlags(site, from + 4, 177, 25, top - 0.3f, 5, 4.6f);
        Fittings.BuildFlags(site, 192, to - 3, 25, top - 0.3f, 3, 4.6f);
        Fittings.BuildBigScreen(site, 186, 26, top + 1.5f, 16, top - 0.5f);
        Plants.AddTreeLine(site, from - 2, to + 2, 40, 19);
        Plants.AddTreeLine(site, from - 1, to + 2, 32, 14);
    }

    /// <param name="light">How much light reaches its last row, from 0 to 1.</param>
    static Stand BuildLowerTier(Site site, float from, float to, int rows, float light)
    {
        var tier = new Stand(from, to)
        {
            Out = FirstRow,
            Height = 0.35f,
            Wall = LowWall,
            Rows = rows,
            Front = wall,
            HasCloths = false,
            Seats = seats,
            LightAbove = light,
        };
        tier.Build(site);
        return tier;
    }

    /// <summary>A strip of sponsors' boards along the edge of a tier.</summary>
    static void BuildRibbon(Site site, float from, float to, float outwards, float height)
    {
        Fittings.BuildSponsors(
            site,
            from,
            to,
            (outwards, height),
            (outwards, height + 1),
            new Finish(Trim.Boards1, new Vector3(0.42f)) { Glow = 0.6f }
        );
        site.Surfaces.ClosePart();
    }

    /// <summary>
    /// The upper tier comes 1.6 forward over the last rows of the lower one, with the ribbon
    /// another 0.6 in front. The rooms fill the space between the tiers.
    /// </summary>
    static void BuildTwoTiers(Site site, float from, float to, bool isUnderSails)
    {
        var lower = BuildLowerTier(site, from, to, 13, 0.30f);
        float ceiling = lower.Top + 3.4f;
        BuildRooms(site, lower, ceiling);
        BuildRibbon(site, from, to, lower.Back - 2.2f, ceiling);
        var upper = new Stand(from, to)
        {
            Out = lower.Back - 1.6f,
            Height = ceiling + 0.6f,
            Rows = 13,
            Rise = 0.60f,
            Full = 0.90f,
            Seats = seats * 0.8f,
            Front = Finish.Gray(Trim.Plain, 0.12f),
            LightBelow = 0.8f,
            LightAbove = 0.26f,
            HasCloths = false,
        };
        upper.Build(site);
        // Sails replace both the posts and the solid roof, so this branch ends here.
        if (isUnderSails)
        {
            new SailRoof(from, to, (upper.Out + 2, upper.Top + 3.2f), upper.Back + 2).Build(site);
            return;
        }
        // Posts start 2 degrees inside the sector and stop before its end. From 74 to 153 that
        // makes 13, at 76 up to 149.2.
        for (float angle = from + 2; angle < to; angle += 6.1f)
        {
            var foot = site.Rope.At(angle, upper.Back + 0.4f, upper.Top - 1);
            // From 1 below the tier's top, a post of 4.6 ends 3.6 above it, just past the roof's
            // back edge at 3.5.
            site.Surfaces.Beam(foot, foot + new Vector3(0, 4.6f, 0), -Oval.Outwards(angle), 0.9f, Finish.Gray(Trim.Plain, 0.3f));
        }
        new Roof(from, to, (upper.Back + 0.5f, upper.Top + 3.5f), (upper.Out + 1, upper.Top + 6.5f))
        {
            Above = new(0.16f, 0.20f, 0.30f),
            Below = new(0.20f, 0.13f, 0.075f),
            Glow = 0.30f,
        }.Build(site);
    }

    // The guests' rooms between the two tiers.
    static void BuildRooms(Site site, Stand lower, float ceiling)
    {
        var (from, to) = (lower.From, lower.To);
        float back = lower.Back + 0.8f;
        // The rooms are 3 high, which leaves their floor 0.4 above the lower tier, since the
        // ceiling is 3.4 above it.
        float floor = ceiling - 3;
        for (float angle = from; angle < to - 0.1f; angle += 3)
        {
            // Cuts the last piece to the sector. From 74 to 153 it covers 1 degree, from 152 to
            // 153, and the lamp at 0.8 still falls inside.
            float next = Math.Min(angle + 3, to);
            site.Band(angle, next, (lower.Back, floor), (back, floor), Finish.Gray(Trim.Concrete, 0.22f, 0.5f));
            site.Band(angle, next, (back, floor), (back, ceiling), rooms);
            site.BackBand(angle, next, (lower.Back - 2.2f, ceiling), (back, ceiling), Finish.Gray(Trim.Concrete, 0.30f, 0.3f));
            site.Glints.AddLamp(
                site.Rope.At(angle + 0.8f, lower.Back - 1.4f, ceiling - 0.3f),
                -Oval.Outwards(angle),
                new(0.85f, 0.58f, 0.28f),
                0.2f
            );
            // Next(5) is drawn once for each piece and gives 0 to 4 guests, who stand just in
            // front of the back wall.
            for (int guest = site.Random.Next(5); guest > 0; guest--)
                site.AddSpectator(site.Rope.At(site.Between(angle, next), back - 0.3f, floor), 0.5f, 0, stands: true);
        }
        site.CloseBlock();
    }
}
