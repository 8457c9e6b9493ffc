using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>What every ground has around its field: rope, boards, screens, towers, flags, dugouts.</summary>
static class Fittings
{
    /// <summary>The land around the field, on which everything else stands.</summary>
    public static void BuildLand(Site site, float outwards, Finish finish)
    {
        for (float angle = 0; angle < 360; angle += 6)
        {
            site.Band(angle, angle + 6, (outwards, 0.01f), (outwards + 8, 0.01f), finish);
            for (float from = outwards + 8; from < 150; from += 45)
                site.Band(angle, angle + 6, (from, 0), (from + 45, -0.4f), finish);
            if (angle % 60 == 54)
                site.SurfaceBuilder.Part();
        }
    }

    /// <summary>Soft wedges with a sponsor's name on the side towards the play, and white dots thirty yards out.</summary>
    public static void BuildRope(Site site)
    {
        const float high = 0.26f;
        BuildSponsors(site, 0, 360, (0, 0), (0.16f, high), new Finish(Trim.Boards1, new Vector3(0.95f)) { Glow = 0.05f });
        for (float angle = 0; angle < 360; angle += 3)
            site.BackBand(angle, angle + 3, (0.32f, 0), (0.16f, high), Finish.Gray(Trim.Plain, 0.55f));
        for (int i = 0; i < 72; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 72);
            float z = cos * 27.43f + MathF.Sign(cos) * 10.06f,
                x = sin * 27.43f;
            if (MathF.Abs(cos) < 0.05f)
                z = 0;
            Vector3 spot = new(x, 0.02f, z),
                right = new(0.10f, 0, 0),
                ahead = new(0, 0, 0.10f);
            site.SurfaceBuilder.Plate(spot, right, ahead, Finish.Gray(Trim.Plain, 0.85f));
        }
        site.SurfaceBuilder.Part();
    }

    /// <summary>Sponsors side by side between two angles, as many as fit; each as wide as its letters want.</summary>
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
            int sponsor = i / pieces % sponsors,
                piece = i % pieces;
            float start = (sponsor % 2 + piece / (float)pieces) * wide,
                left = from + i * board / pieces,
                right = left + board / pieces;
            site.SurfaceBuilder.Quad(
                site.Rope.At(left, low.Out, low.Height),
                site.Rope.At(left, high.Out, high.Height),
                site.Rope.At(right, high.Out, high.Height),
                site.Rope.At(right, low.Out, low.Height),
                finish with
                {
                    Trim = Trim.Boards1 + sponsor / 2,
                },
                start,
                start + wide / pieces
            );
        }
    }

    /// <summary>Shining boards around the field, with stewards behind them.</summary>
    public static void BuildBoards(Site site, float from, float to, float outwards)
    {
        BuildSponsors(
            site,
            from,
            to,
            (outwards, 0.08f),
            (outwards + 0.10f, 1.02f),
            new Finish(Trim.Boards1, new Vector3(0.30f)) { Glow = 0.42f }
        );
        for (float angle = from; angle < to; angle += 3)
        {
            site.Band(angle, angle + 3, (outwards + 0.10f, 1.02f), (outwards + 0.35f, 1.02f), Finish.Gray(Trim.Plain, 0.08f));
            site.BackBand(angle, angle + 3, (outwards + 0.35f, 0), (outwards + 0.35f, 1.02f), Finish.Gray(Trim.Plain, 0.07f));
        }
        for (float angle = from + 4; angle < to; angle += 12)
            site.AddSpectator(
                site.Rope.At(angle, outwards + 1.4f),
                1,
                0,
                angle % 24 < 12 ? new Vector3(0.75f, 0.85f, 0.05f) : new Vector3(0.9f, 0.32f, 0.03f)
            );
        site.SurfaceBuilder.Part();
        site.CloseBlock();
    }

    /// <summary>The walls behind the bowler's arm, so that the batsman sees the ball.</summary>
    public static void BuildSightScreens(Site site, float outwards, Vector3 color)
    {
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            float z = end * (site.Rope.Along + outwards);
            var frame = Finish.Gray(Trim.Plain, 0.10f);
            site.SurfaceBuilder.Box(
                new Vector3(-6.5f, 0.5f, z - 0.12f),
                new Vector3(6.5f, 6.4f, z + 0.12f),
                new Finish(Trim.Planks, color)
            );
            for (int i = -2; i <= 2; i++)
                site.SurfaceBuilder.Box(new Vector3(i * 3.2f - 0.07f, 0, z - 0.2f), new Vector3(i * 3.2f + 0.07f, 6.5f, z + 0.2f), frame);
        }
        site.SurfaceBuilder.Part();
    }

    /// <summary>A screen on two legs that shows the score, looking at the middle.</summary>
    public static void BuildBigScreen(Site site, float angle, float outwards, float bottom, float wide)
    {
        float high = wide * 0.5f;
        Vector3 middle = site.Rope.At(angle, outwards, bottom + high / 2),
            inwards = -Oval.Outwards(angle);
        Vector3 half = Oval.Onwards(angle) * (wide / 2),
            rise = Vector3.UnitY * (high / 2);
        var frame = Finish.Gray(Trim.Plain, 0.06f);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            site.SurfaceBuilder.Plate(middle, half * 1.05f * side, rise * 1.05f, frame);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            site.SurfaceBuilder.Beam(
                (middle + half * 0.6f * side) with
                {
                    Y = 0,
                },
                middle + half * 0.6f * side,
                inwards,
                0.7f,
                Finish.Gray(Trim.Metal, 0.18f)
            );
        site.SurfaceBuilder.Part();
        site.Screens.Picture(middle + inwards * 0.15f, half, rise, new Finish(Trim.Plain, new Vector3(0.25f)) { Glow = 0.55f });
    }

    /// <summary>A lattice mast with a board of lamps that looks down on the pitch.</summary>
    public static void BuildTower(Site site, float angle, float outwards, float high)
    {
        Vector3 foot = site.Rope.At(angle, outwards),
            inwards = -Oval.Outwards(angle),
            right = Oval.Onwards(angle);
        var steel = Finish.Gray(Trim.Metal, 0.30f);
        for (int side = -1; side <= 1; side += 2)
            site.SurfaceBuilder.Beam(
                foot + right * side * 1.7f,
                foot + right * side * 0.9f + new Vector3(0, high, 0),
                inwards,
                0.42f,
                steel
            );
        const int fields = 12;
        for (int i = 0; i < fields; i++)
        {
            float low = i * high / fields,
                top = low + high / fields,
                wide = 1.7f - 0.8f * i / fields;
            int side = i % 2 == 0 ? 1 : -1;
            site.SurfaceBuilder.Beam(
                foot + right * side * wide + new Vector3(0, low, 0),
                foot - right * side * wide + new Vector3(0, top, 0),
                inwards,
                0.20f,
                steel
            );
        }
        Vector3 head = foot + new Vector3(0, high + 3.4f, 0),
            up = Vector3.Normalize(new Vector3(0, 1, 0) + inwards * 0.30f),
            half = right * 6.4f;
        site.SurfaceBuilder.Quad(
            head - half * 1.06f - up * 4.6f - inwards * 0.2f,
            head - half * 1.06f + up * 4.6f - inwards * 0.2f,
            head + half * 1.06f + up * 4.6f - inwards * 0.2f,
            head + half * 1.06f - up * 4.6f - inwards * 0.2f,
            Finish.Gray(Trim.Plain, 0.10f)
        );
        var lamps = new Finish(Trim.Lamps, new Vector3(1)) { Lamp = 1 };
        for (int row = -3; row < 3; row++)
            site.SurfaceBuilder.Quad(
                head - half + up * (row * 1.42f + 0.05f),
                head - half + up * (row * 1.42f + 1.37f),
                head + half + up * (row * 1.42f + 1.37f),
                head + half + up * (row * 1.42f + 0.05f),
                lamps,
                0,
                9
            );
        site.SurfaceBuilder.Part();
        site.Towers.Add(head * Skeleton.Metre);
    }

    /// <summary>Flags in a row along the top of a stand.</summary>
    public static void BuildFlags(Site site, float from, float to, float outwards, float height, int count)
    {
        for (int i = 0; i < count; i++)
        {
            float angle = from + (to - from) * (i + 0.5f) / count;
            var foot = site.Rope.At(angle, outwards, height);
            Vector3 outside = Oval.Outwards(angle),
                along = Oval.Onwards(angle);
            site.SurfaceBuilder.Beam(foot, foot + new Vector3(0, 5.2f, 0), outside, 0.09f, Finish.Gray(Trim.Plain, 0.7f));
            site.SurfaceBuilder.Flag(foot + new Vector3(0, 3.7f, 0), along * 2.3f, 1.4f, i % 8);
        }
        site.SurfaceBuilder.Part();
    }

    /// <summary>A bench under a clear roof, where a team waits to bat.</summary>
    public static void BuildDugout(Site site, float angle, float outwards, int loyalty)
    {
        float half = 4.6f / site.Rope.MetresPerDegree(outwards);
        float from = angle - half,
            to = angle + half;
        var paint = Finish.Plain(0.75f, 0.77f, 0.80f);
        site.Band(from, to, (outwards + 1.8f, 0), (outwards + 1.8f, 2.3f), new Finish(Trim.Canvas, new Vector3(0.30f, 0.33f, 0.40f), 0.7f));
        site.Band(from, to, (outwards + 0.5f, 2.55f), (outwards + 1.9f, 2.25f), paint);
        BuildSponsors(
            site,
            from,
            to,
            (outwards + 0.5f, 2.35f),
            (outwards + 0.5f, 2.65f),
            new Finish(Trim.Boards1, new Vector3(0.4f)) { Glow = 0.3f }
        );
        site.Band(from, to, (outwards + 0.9f, 0), (outwards + 0.9f, 0.45f), Finish.Gray(Trim.Planks, 0.25f));
        for (int i = 0; i < 11; i++)
            if (i != 4)
                site.AddSpectator(site.Rope.At(from + (to - from) * (i + 0.5f) / 11, outwards + 0.8f), 0.9f, loyalty);
        site.SurfaceBuilder.Part();
        site.CloseBlock();
    }
}
