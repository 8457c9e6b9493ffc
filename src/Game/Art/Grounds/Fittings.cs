using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>What every ground has around its field: rope, boards, screens, towers, flags and dugouts.</summary>
static class Fittings
{
    const float BoardHeight = 0.48f;

    // The dots of the inner circle lie 30 yards from the middle stump at either end, in metres.
    const float CircleRadius = 27.43f;
    const float MiddleStump = 10.06f;
    const int CircleDots = 72;

    /// <summary>Level land around the field.</summary>
    /// <param name="outwards">How far outside the rope it begins, in metres.</param>
    /// <param name="until">How far outside the rope it ends.</param>
    public static void BuildLand(Site site, float outwards, Finish finish, float until = 150)
    {
        for (float angle = 0; angle < 360; angle += 6)
        {
            site.Band(angle, angle + 6, (outwards, 0.01f), (outwards + 8, 0.01f), finish);
            for (float from = outwards + 8; from < until; from += 45)
                site.Band(angle, angle + 6, (from, 0), (from + 45, -0.4f), finish);
            if (angle % 60 == 54)
                site.Surfaces.ClosePart();
        }
    }

    /// <summary>A rope of cushions, and the dots of the inner circle.</summary>
    public static void BuildRope(Site site)
    {
        const float high = 0.20f;
        const float wide = 3;
        var foam = new Finish(Trim.Cushions, new(0.62f, 0.58f, 0.50f));
        site.Surfaces.BeginAtRope(onGrass: true);
        for (int i = 0; i < 360 / wide; i++)
        {
            float angle = i * wide;
            site.Panel(angle, angle + wide, (0, 0), (0.16f, high), foam with { Tint = foam.Tint * 0.4f }, (i, i + 1), atTop: foam);
        }
        site.Surfaces.ClosePart();
        ChalkInnerCircle(site.Chalk);
    }

    static void ChalkInnerCircle(Chalk chalk)
    {
        for (int i = 0; i < CircleDots; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / CircleDots);
            bool isBesidePitch = MathF.Abs(cos) < 0.05f;
            chalk.AddDot(sin * CircleRadius, isBesidePitch ? 0 : cos * CircleRadius + MathF.Sign(cos) * MiddleStump);
        }
    }

    /// <summary>A strip of boards along the rope with the names of the sponsors, one after the other.</summary>
    public static void BuildSponsors(
        Site site,
        float from,
        float to,
        (float Out, float Height) low,
        (float Out, float Height) high,
        Finish finish
    )
    {
        const float wide = 16;
        const int sponsors = 8;
        float scale = new Vector2(high.Out - low.Out, high.Height - low.Height).Length();
        int count = Math.Max(1, (int)MathF.Round((to - from) * site.Rope.MetresPerDegree(low.Out) / (wide * scale)));
        float board = (to - from) / count;
        int pieces = Math.Max(1, (int)MathF.Ceiling(board / 3));
        for (int i = 0; i < count * pieces; i++)
        {
            int sponsor = i / pieces % sponsors;
            int piece = i % pieces;
            float start = (sponsor % 2 + piece / (float)pieces) * wide;
            float left = from + i * board / pieces;
            float right = left + board / pieces;
            site.Panel(left, right, low, high, finish with { Trim = Trim.Boards1 + sponsor / 2 }, (start, start + wide / pieces));
        }
    }

    /// <summary>The sponsors' boards that stand around the field, with their backs.</summary>
    public static void BuildBoards(Site site, float from, float to, float outwards)
    {
        site.Surfaces.BeginAtRope();
        BuildSponsors(
            site,
            from,
            to,
            (outwards, 0.08f),
            (outwards + 0.10f, BoardHeight),
            new Finish(Trim.Boards1, new Vector3(0.36f)) { Glow = 0.62f }
        );
        for (float angle = from; angle < to; angle += 3)
        {
            site.Band(angle, angle + 3, (outwards + 0.10f, BoardHeight), (outwards + 0.35f, BoardHeight), Finish.Gray(Trim.Plain, 0.015f));
            site.BackBand(angle, angle + 3, (outwards + 0.35f, 0), (outwards + 0.35f, BoardHeight), Finish.Gray(Trim.Plain, 0.07f));
        }
        site.ClosePiece();
    }

    /// <summary>Dark slats behind both wickets, against which batsmen see the ball.</summary>
    public static void BuildSightScreens(Site site, float outwards, Vector3 color)
    {
        const float half = 2.1f;
        const float foot = 0.5f;
        const float head = 1.3f;
        const int slats = 4;
        const float high = (head - foot) / slats;
        var steel = new Finish(Trim.Plain, color * 2);
        Vector3 right = new(half, 0, 0);
        foreach (int end in (ReadOnlySpan<int>)[0, 180])
            site.Place(end, outwards, surfaces =>
            {
                for (int i = 0; i < slats; i++)
                {
                    float low = foot + i * high;
                    Vector3 bottom = new(0, low - 0.08f, 0.05f);
                    Vector3 top = new(0, low + high, -0.04f);
                    surfaces.Quad(
                        bottom - right,
                        top - right,
                        top + right,
                        bottom + right,
                        new Finish(Trim.Plain, color * 0.25f),
                        atTop: new Finish(Trim.Plain, color * (0.8f + 1.6f * i / slats))
                    );
                }
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    surfaces.Box(new(side * half - 0.04f, 0, -0.12f), new(side * half + 0.04f, head, 0.2f), steel);
                surfaces.Box(new(-half - 0.04f, head, -0.14f), new(half + 0.04f, head + 0.07f, 0.2f), steel);
            });
        site.Surfaces.ClosePart();
    }

    /// <summary>A screen that shows the match, on two legs.</summary>
    /// <param name="bottom">How high above the field its picture begins.</param>
    /// <param name="floor">The height on which the legs stand.</param>
    public static void BuildBigScreen(Site site, float angle, float outwards, float bottom, float wide, float floor = 0)
    {
        float high = wide * 0.5f;
        Vector3 middle = site.Rope.At(angle, outwards, bottom + high / 2);
        Vector3 inwards = -Oval.Outwards(angle);
        Vector3 half = Oval.Onwards(angle) * (wide / 2);
        Vector3 rise = Vector3.UnitY * (high / 2);
        var frame = Finish.Gray(Trim.Plain, 0.06f);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            site.Surfaces.Plate(middle, half * 1.05f * side, rise * 1.05f, frame);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var top = middle + half * 0.6f * side;
            site.Surfaces.Beam(top with { Y = floor }, top, inwards, wide / 20, Finish.Gray(Trim.Metal, 0.18f));
        }
        site.Surfaces.ClosePart();
        site.Screens.Picture(middle + inwards * 0.15f, half, rise, new Finish(Trim.Plain, new Vector3(0.24f)) { Glow = 1 });
    }

    /// <summary>A floodlight tower: a mast that forks under a tilted frame with six rows of lamps.</summary>
    public static void BuildTower(Site site, float angle, float outwards, float high)
    {
        Vector3 foot = site.Rope.At(angle, outwards);
        Vector3 inwards = -Oval.Outwards(angle);
        Vector3 right = Oval.Onwards(angle);
        // Solid and dark, because thin bright bars vanish against the sky, and the lamps would seem to hang in the air.
        site.Surfaces.Tube(foot, foot + new Vector3(0, high + 2, 0) - inwards * 2.2f, 1.15f, 0.6f, Finish.Plain(0.13f, 0.14f, 0.18f), 8);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var fork = foot + new Vector3(0, high - 7, 0) - inwards * 1.9f;
            site.Surfaces.Tube(
                fork,
                fork + right * (side * 4.8f) + new Vector3(0, 7.5f, 0),
                0.45f,
                0.35f,
                Finish.Plain(0.13f, 0.14f, 0.18f)
            );
        }
        Vector3 head = foot + new Vector3(0, high + 3.4f, 0);
        Vector3 up = Vector3.Normalize(new Vector3(0, 1, 0) + inwards * 0.30f);
        Vector3 half = right * 6.4f;
        site.Surfaces.Quad(
            head - half * 1.06f - up * 4.6f - inwards * 0.2f,
            head - half * 1.06f + up * 4.6f - inwards * 0.2f,
            head + half * 1.06f + up * 4.6f - inwards * 0.2f,
            head + half * 1.06f - up * 4.6f - inwards * 0.2f,
            Finish.Gray(Trim.Plain, 0.10f)
        );
        var lamps = new Finish(Trim.Lamps, new Vector3(1)) { Lamp = 1 };
        for (int row = -3; row < 3; row++)
            site.Surfaces.Quad(
                head - half + up * (row * 1.42f + 0.05f),
                head - half + up * (row * 1.42f + 1.37f),
                head + half + up * (row * 1.42f + 1.37f),
                head + half + up * (row * 1.42f + 0.05f),
                lamps,
                0,
                9
            );
        site.Surfaces.ClosePart();
        site.Towers.Add(head * Skeleton.Metre);
    }

    /// <summary>A few lamps on slim poles, which is all that a school, a club or a beach can afford.</summary>
    /// <param name="angleOffEnd">How many degrees the poles stand beside the line of the pitch.</param>
    public static void BuildLampPoles(Site site, float angleOffEnd, float outwards, float high)
    {
        foreach (float angle in (ReadOnlySpan<float>)[angleOffEnd, 180 - angleOffEnd, 180 + angleOffEnd, -angleOffEnd])
        {
            site.Place(angle, outwards, pole =>
            {
                pole.Tube(Vector3.Zero, new(0, high, 0.4f), 0.45f, 0.28f, Finish.Plain(0.30f, 0.31f, 0.33f));
                pole.Box(new(-1.9f, high - 0.95f, 0), new(1.9f, high + 0.95f, 0.3f), Finish.Gray(Trim.Plain, 0.06f));
                foreach (float row in (ReadOnlySpan<float>)[-0.44f, 0.44f])
                    pole.Plate(
                        new(0, high + row, -0.1f),
                        new(1.76f, 0, 0),
                        new(0, 0.42f, 0),
                        new Finish(Trim.Lamps, Vector3.One) { Lamp = 1 },
                        0,
                        4
                    );
            });
            site.Surfaces.ClosePart();
            site.Towers.Add(site.Rope.At(angle, outwards, high) * Skeleton.Metre);
        }
    }

    /// <summary>A bare rope with little flags.</summary>
    public static void BuildPlainRope(Site site, Vector3 color)
    {
        for (float angle = 0; angle < 360; angle += 3)
        {
            site.Surfaces.Tube(
                site.Rope.At(angle, 0.06f, 0.04f),
                site.Rope.At(angle + 3, 0.06f, 0.04f),
                0.06f,
                0.06f,
                new(Trim.Plain, color),
                4
            );
            if (angle % 9 != 0 || angle % 180 == 90) // square of the pitch, the bench and the dancers need the room
                continue;
            var foot = site.Rope.At(angle, 0.5f);
            site.Surfaces.Tube(foot, foot with { Y = 0.8f }, 0.02f, 0.02f, Finish.Gray(Trim.Plain, 0.8f), 3);
            site.Surfaces.Flag(foot with { Y = 0.5f }, Oval.Onwards(angle) * 0.45f, 0.3f, angle % 18 == 0 ? 1 : 4);
        }
        site.Surfaces.ClosePart();
    }

    public static void BuildFlags(Site site, float from, float to, float outwards, float height, int count, float pole = 5.2f)
    {
        const float cloth = 1.4f;
        for (int i = 0; i < count; i++)
        {
            float angle = from + (to - from) * (i + 0.5f) / count;
            var foot = site.Rope.At(angle, outwards, height);
            Vector3 outside = Oval.Outwards(angle);
            Vector3 along = Oval.Onwards(angle);
            site.Surfaces.Beam(foot, foot + new Vector3(0, pole, 0), outside, 0.09f, Finish.Gray(Trim.Plain, 0.7f));
            site.Surfaces.Flag(foot + new Vector3(0, pole - cloth - 0.1f, 0), along * (1.64f * cloth), cloth, i % 8);
        }
        site.Surfaces.ClosePart();
    }

    /// <summary>A bench under a roof, with eleven chairs and the men of one side on ten of them.</summary>
    public static void BuildDugout(Site site, float angle, float outwards, int loyalty)
    {
        const float floor = 0.5f; // high enough to look over the boards
        const float roof = 3.35f; // high enough to jump for joy below it
        float half = 4.6f / site.Rope.MetresPerDegree(outwards);
        float from = angle - half;
        float to = angle + half;
        var wall = Finish.Plain(0.05f, 0.06f, 0.10f, 0.8f);
        site.Band(from, to, (outwards + 1.8f, 0), (outwards + 1.8f, roof - 0.25f), wall, atTop: Finish.Plain(0.012f, 0.014f, 0.024f, 0.5f));
        site.Band(from, to, (outwards + 0.53f, roof), (outwards + 1.9f, roof - 0.3f), Finish.Plain(0.20f, 0.22f, 0.27f));
        BuildSponsors(
            site,
            from,
            to,
            (outwards + 0.5f, roof - 0.2f),
            (outwards + 0.5f, roof + 0.1f),
            new Finish(Trim.Boards1, new Vector3(0.4f)) { Glow = 0.3f }
        );
        site.Band(from, to, (outwards + 0.9f, 0), (outwards + 0.9f, 0.45f), Finish.Gray(Trim.Planks, 0.25f));
        for (int i = 0; i < 11; i++)
        {
            float seat = from + (to - from) * (i + 0.5f) / 11;
            site.Place(seat, outwards + 1.3f, chair =>
                chair.Box(new(-0.27f, floor, -0.08f), new(0.27f, floor + 1.15f, 0.08f), Finish.Plain(0.11f, 0.12f, 0.16f, 0.8f))
            );
            if (i != 4)
                site.AddSpectator(site.Rope.At(seat, outwards + 0.8f, floor), 0.9f, loyalty, isOnDuty: true);
        }
        site.ClosePiece();
    }
}
