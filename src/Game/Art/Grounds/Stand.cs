/*
 * Builds a stand as a ring segment: sections side by side along the rope, each with a front wall,
 * strips of seats, a back wall and its people, then the two end walls and the flags. Rows are
 * turned into a distance and a height by one function and into brightness by another, so seats,
 * steps, entrance and people fit together. Fractions of a row are allowed in both. The random
 * numbers mostly come from the site's shared generator, so an added or dropped draw changes what
 * is placed afterwards.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Rows of seats that follow the rope between two angles of the field. Lengths are metres.</summary>
sealed record Stand(float From, float To)
{
    // A stand is built in sections of about this width.
    const float SectionDegrees = 3;

    /// <summary>
    /// Seats are drawn as one sloping surface per strip, not per row. An entrance takes up exactly
    /// one strip, so its first row has to be a multiple of this.
    /// </summary>
    const int RowsPerStrip = 4;

    /// <summary>How far outside the rope the first row is, and how high.</summary>
    public float Out { get; init; } = 9.5f;
    public float Height { get; init; } = 1.5f;

    /// <summary>How far the wall in front rises above the feet of the first row.</summary>
    public float Wall { get; init; } = 0.75f;

    /// <summary>
    /// Stands of fewer than 10 rows get no entrances. Without cloths on the wall, at least 2 rows
    /// are needed, because the flag bearers' row is drawn from Rows - 2.
    /// </summary>
    public int Rows { get; init; } = 16;

    /// <summary>How far each row lies behind the one before, and how far above it.</summary>
    public float Tread { get; init; } = 0.84f;
    public float Rise { get; init; } = 0.42f;

    public Vector3 Seats { get; init; } = new(0.10f, 0.16f, 0.36f);
    public Finish Front { get; init; } = Finish.Gray(Trim.Concrete, 0.42f, 0.8f);

    /// <summary>How many of the seats are taken, from 0 to 1.</summary>
    public float Full { get; init; } = 0.94f;

    /// <summary>How much light reaches the first row, and the last one.</summary>
    public float LightBelow { get; init; } = 1;
    public float LightAbove { get; init; } = 0.75f;

    /// <summary>Whether fans hang flags and banners over the wall in front. If it is too low for that, they wave them.</summary>
    public bool HasCloths { get; init; } = true;

    // The entrances begin a little below the middle, at the edge of a strip.
    int TunnelRow => (int)(Rows * 0.42f) / RowsPerStrip * RowsPerStrip;

    /// <summary>
    /// The upper and outer edge of the last row, where a further row would begin. The defaults give
    /// 1.5 + 16 * 0.42 = 8.22 m. The back wall rises 1 m above it.
    /// </summary>
    public float Top => Height + Rows * Rise;
    public float Back => Out + Rows * Tread;

    public void Build(Site site)
    {
        // Rounding the count and then dividing makes the sections fill the stand without a
        // remainder: 40 degrees give 13 sections of about 3.08. A very narrow stand still gets
        // one.
        int sections = Math.Max(1, (int)MathF.Round((To - From) / SectionDegrees));
        float wide = (To - From) / sections;
        for (int i = 0; i < sections; i++)
        {
            float from = From + i * wide;
            // An entrance never meets an aisle, since i % 6 == 3 means i % 3 == 0. With 10 rows
            // the entrance covers rows 4 to 7. With 9 it would slip down to row 0, right behind
            // the front wall.
            BuildSection(site, from, from + wide, hasAisle: i % 3 == 2, hasTunnel: i % 6 == 3 && Rows >= 10);
            if (i % 5 == 4 || i == sections - 1)
                site.ClosePiece();
        }
        BuildSide(site, From, isStart: true);
        BuildSide(site, To, isStart: false);
        if (HasCloths)
            HangCloths(site);
        else
            WaveFlags(site);
        site.Surfaces.ClosePart();
    }

    void BuildSection(Site site, float from, float to, bool hasAisle, bool hasTunnel)
    {
        site.Band(from, to, (Out - 0.5f, MathF.Max(Height - 1.5f, 0)), (Out - 0.5f, Height + Wall), Front);
        site.Band(from, to, (Out - 0.5f, Height + Wall), (Out - 0.35f, Height + Wall), Finish.Gray(Trim.Plain, 0.16f));
        // The aisle takes the last 14 % of the section. Both the seats and the people stop at this
        // angle.
        float seatsEnd = hasAisle ? to - (to - from) * 0.14f : to;
        float gapFrom = from + (to - from) * 0.25f;
        float gapTo = to - (to - from) * 0.25f;
        for (int row = 0; row < Rows; row += RowsPerStrip)
        {
            int until = Math.Min(row + RowsPerStrip, Rows);
            float light = Light(row);
            // This is also the light at which the next strip begins, so no edge shows between the
            // two.
            float lightAtTop = Light(until);
            // A last strip with fewer rows uses only part of the trim, which keeps its seats at
            // the same size: of 18 rows, the last 2 use half.
            float share = (until - row) / (float)RowsPerStrip;
            var seats = new Finish(Trim.Seats, Seats, light);
            if (hasTunnel && row == TunnelRow)
            {
                site.Band(from, gapFrom, Spot(row), Spot(until), seats, 0, share, seats with { Open = lightAtTop });
                site.Band(gapTo, seatsEnd, Spot(row), Spot(until), seats, 0, share, seats with { Open = lightAtTop });
            }
            else
                site.Band(from, seatsEnd, Spot(row), Spot(until), seats, 0, share, seats with { Open = lightAtTop });
            if (hasAisle && row > 0 && site.Random.Next(5) > 1)
                LightSteps(site, (seatsEnd + to) / 2, row);
            // Steps are drawn one by one, each dark at its front and lighter at its back, so that
            // they can be told apart.
            for (int stair = row; hasAisle && stair < until; stair++)
                site.Band(
                    seatsEnd,
                    to,
                    Spot(stair),
                    Spot(stair + 1),
                    Finish.Gray(Trim.Plain, 0.035f, light),
                    atTop: Finish.Gray(Trim.Plain, 0.09f, light)
                );
        }
        if (hasTunnel)
            BuildTunnel(site, gapFrom, gapTo);
        site.BackBand(from, to, (Back, 0), (Back, Top + 1), Finish.Gray(Trim.Concrete, 0.34f, 0.7f));
        // The rows hide the rest of the wall from the field, so only the metre above them is added
        // here.
        site.Band(from, to, (Back, Top), (Back, Top + 1), Finish.Gray(Trim.Concrete, 0.34f, 0.5f));
        SeatPeople(site, from, seatsEnd, hasTunnel);
    }

    void LightSteps(Site site, float angle, int row)
    {
        var (outwards, height) = Spot(row);
        site.Glints.AddLamp(site.Rope.At(angle, outwards - 0.1f, height + 0.3f), -Oval.Outwards(angle), new(0.62f, 0.40f, 0.20f), 0.08f);
    }

    void HangCloths(Site site)
    {
        // Its own generator, seeded with the whole degrees of the start, gives a stand the same
        // cloths each time and leaves the site's sequence alone.
        var random = new Random((int)From);
        // Degrees per metre at the front row, not a length: multiplying metres by it gives an
        // angle.
        float metre = 1 / site.Rope.MetresPerDegree(Out);
        int pattern = random.Next(8);
        // The angle moves twice per round, by the cloth's width in the body and by the gap here.
        // Stopping 8 m before the end leaves room for a banner of 6.4 m.
        for (float angle = From + 2 * metre; angle < To - 8 * metre; angle += (0.4f + 3 * random.NextSingle()) * metre)
        {
            bool isBanner = random.Next(3) == 0;
            float wide = isBanner ? 6.4f : 2.1f;
            float high = isBanner ? 0.8f : 1.25f;
            float top = Height + 0.72f - 0.1f * random.NextSingle();
            // The step is 1 to 5 out of 8, so neighbouring cloths never have the same pattern.
            pattern = (pattern + 1 + random.Next(5)) % 8;
            site.Surfaces.Quad(
                site.Rope.At(angle, Out - 0.62f, top - high),
                site.Rope.At(angle, Out - 0.62f, top),
                site.Rope.At(angle + wide * metre, Out - 0.62f, top - 0.12f * random.NextSingle()),
                site.Rope.At(angle + wide * metre, Out - 0.62f, top - high),
                new Finish(isBanner ? Trim.Banners : Trim.Flags, new Vector3(0.62f), 0.9f),
                pattern + 0.01f,
                pattern + 0.99f
            );
            angle += wide * metre;
        }
    }

    void WaveFlags(Site site)
    {
        float metre = 1 / site.Rope.MetresPerDegree(Out);
        for (float angle = From + 3 * metre; angle < To - 4 * metre; angle += site.Between(9, 22) * metre)
        {
            var (outwards, height) = Spot(site.Random.Next(Rows - 2) + 0.4f);
            var foot = site.Rope.At(angle, outwards, height + 0.9f);
            var tip = foot + new Vector3(0, 2.6f, 0) + Oval.Onwards(angle) * site.Between(-0.5f, 0.5f);
            site.Surfaces.Beam(foot, tip, Oval.Outwards(angle), 0.05f, Finish.Gray(Trim.Plain, 0.5f));
            site.Surfaces.Flag(tip - new Vector3(0, 1.1f, 0), Oval.Onwards(angle) * 1.75f, 1.1f, site.Random.Next(8));
        }
    }

    // The entrance is a cut through the rows that leads to a lit passage. A steward stands there.
    void BuildTunnel(Site site, float from, float to)
    {
        var (front, floor) = Spot(TunnelRow);
        // Here, seats is the height of the first row behind the entrance.
        var (back, seats) = Spot(TunnelRow + RowsPerStrip);
        float light = Light(TunnelRow) * 0.8f;
        // The doorway is at least 2.2 m high, even where four rows climb less. By default they
        // climb 1.68 m, so the wall above the door stands out over the seats behind.
        float lintel = Math.Max(seats, floor + 2.2f);
        var wall = Finish.Gray(Trim.Concrete, 0.24f, light);
        site.Band(
            from,
            to,
            (front, floor),
            (back, floor),
            Finish.Gray(Trim.Plain, 0.15f, light),
            atTop: Finish.Gray(Trim.Plain, 0.07f, light)
        );
        foreach (float side in (ReadOnlySpan<float>)[from, to])
            site.Surfaces.Quad(
                site.Rope.At(side, front, floor),
                site.Rope.At(side, front, floor + 0.5f),
                site.Rope.At(side, back, lintel + 0.4f),
                site.Rope.At(side, back, floor),
                wall,
                0,
                back - front
            );
        float wide = to - from;
        float door = back - 0.05f; // otherwise the edge of the next row would show
        void Fill(float left, float right, float low, float high, Finish finish, Finish? atTop = null) =>
            site.Band(from + wide * left, from + wide * right, (door, low), (door, high), finish, atTop: atTop);

        // No surface lies on another, because that would flicker from afar.
        var dark = Finish.Plain(0.05f, 0.05f, 0.06f, 0.3f);
        var glimmer = Finish.Plain(0.22f, 0.17f, 0.12f, 0.3f) with { Lamp = 0.03f };
        var lit = Finish.Plain(0.36f, 0.28f, 0.18f, 0.3f) with { Lamp = 0.08f };
        // The pieces share one plane and must meet without overlapping: the shares 0, 0.14, 0.36,
        // 0.64, 0.86 and 1 divide the width, and the lintel lies above them all. A change to one
        // edge needs the same change next to it.
        Fill(0, 0.14f, floor, lintel, wall);
        Fill(0.86f, 1, floor, lintel, wall);
        Fill(0, 1, lintel, lintel + 0.4f, wall);
        Fill(0.14f, 0.36f, floor, lintel, glimmer, dark);
        Fill(0.64f, 0.86f, floor, lintel, glimmer, dark);
        Fill(0.36f, 0.64f, floor, floor + 0.3f, glimmer);
        Fill(0.36f, 0.64f, floor + 0.3f, lintel - 0.5f, lit, glimmer);
        Fill(0.36f, 0.64f, lintel - 0.5f, lintel, dark);
        site.AddSpectator(
            site.Rope.At(from + wide * 0.2f, front + 0.8f, floor),
            light,
            0,
            new Vector3(0.62f, 0.70f, 0.05f),
            isOnDuty: true
        );
    }

    void SeatPeople(Site site, float from, float to, bool hasTunnel)
    {
        const float wide = 0.56f;
        for (int row = 0; row < Rows; row++)
        {
            var (outwards, height) = Spot(row + 0.45f);
            int count = (int)((to - from) * site.Rope.MetresPerDegree(outwards) / wide);
            for (int i = 0; i < count; i++)
            {
                // Each person is shifted by up to 0.12 of a place to either side. Neighbours stay
                // at least 0.76 of a place apart, about 43 cm.
                float share = (i + 0.5f + 0.24f * (site.Random.NextSingle() - 0.5f)) / count;
                float angle = from + (to - from) * share;
                // The cleared part is a little wider than the gap in the seats, which runs from
                // 0.25 to 0.75, and includes the row in front, so nobody covers the entrance.
                bool isInTunnel = hasTunnel && share is > 0.2f and < 0.8f && row >= TunnelRow - 1 && row < TunnelRow + RowsPerStrip;
                // Full less the local gap is the chance that a seat is taken: 0.94 and a gap of
                // 0.2 leave 0.74.
                if (isInTunnel || site.Random.NextSingle() > Full - Followers.GapAt(angle, row, Out))
                    continue;
                var (loyalty, stands) = Followers.At(site.Random, angle, row, Out);
                site.AddSpectator(
                    site.Rope.At(angle, outwards, height - Rise * 0.45f),
                    Light(row) * Followers.LightAt(angle, row) * (0.9f + 0.2f * site.Random.NextSingle()),
                    loyalty,
                    stands: stands && site.Random.Next(4) > 0
                );
            }
        }
    }

    /// <summary>The wall that closes the rows at one end.</summary>
    /// <param name="isStart">Whether it is the end from which the angles grow.</param>
    void BuildSide(Site site, float angle, bool isStart)
    {
        var wall = Finish.Gray(Trim.Concrete, 0.36f, 0.8f);
        Vector3 low = site.Rope.At(angle, Out - 0.5f);
        Vector3 high = site.Rope.At(angle, Back);
        Vector3 up = new(0, 1, 0);
        // The corners swap at the far end, which turns the surface round so that it faces away
        // from the rows there too. The heights swap with them, so the wall is low in front and
        // high at the back at both ends.
        var (a, b) = isStart ? (low, high) : (high, low);
        float rise = isStart ? Height + Wall : Top + 1;
        float end = isStart ? Top + 1 : Height + Wall;
        site.Surfaces.Quad(b, b + up * end, a + up * rise, a, wall, 0, Back - Out);
    }

    /// <summary>
    /// The root makes the light change fastest in the first rows: row 4 of 16 is already halfway,
    /// at 0.875 by default.
    /// </summary>
    float Light(float row) => Ramp.Mix(LightBelow, LightAbove, MathF.Sqrt(row / Rows));

    /// <summary>Where a row is: how far outside the rope, and how high.</summary>
    (float Out, float Height) Spot(float row) => (Out + row * Tread, Height + row * Rise);
}
