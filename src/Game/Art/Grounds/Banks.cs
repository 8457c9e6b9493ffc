/*
 * Builds a grass bank between two angles and seats a crowd on it. Build cuts the range into steps
 * of about five degrees, lays the grass of each and calls Populate for the same step, with a
 * density that varies by angle. Heights and distances on the slope come from Mix for grass and
 * people alike, so the crowd follows the ground. AddParasol needs only a site, a foot and a
 * colour, and the beaches use it too.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Grass slopes on which people sit as they like, under parasols and on rugs.</summary>
static class Banks
{
    static readonly Vector3[] parasolColors =
    [
        new(0.75f, 0.10f, 0.08f),
        new(0.85f, 0.60f, 0.06f),
        new(0.08f, 0.28f, 0.62f),
        new(0.82f, 0.82f, 0.80f),
        new(0.10f, 0.45f, 0.30f),
    ];

    /// <param name="density">How many groups of friends sit on each degree.</param>
    /// <param name="hasParasols">Parasols are as white as the ball, so none may stand behind a wicket in a night match.</param>
    public static void Build(
        Site site,
        float from,
        float to,
        (float Out, float Height) low,
        (float Out, float Height) high,
        float density,
        bool hasParasols = true,
        float light = 0.95f
    )
    {
        // At least one step, so that a narrow range does not divide by zero. A range of 42 degrees
        // gives 8 steps of 5.25.
        int steps = Math.Max(1, (int)MathF.Round((to - from) / 5));
        float step = (to - from) / steps;
        var grass = new Finish(Trim.Grass, new Vector3(0.44f, 0.52f, 0.40f), 0.95f);
        for (int i = 0; i < steps; i++)
        {
            float a = from + i * step;
            float b = a + step;
            const int strips = 3;
            for (int strip = 0; strip < strips; strip++)
                site.Band(a, b, Mix(low, high, strip / (float)strips), Mix(low, high, (strip + 1) / (float)strips), grass);
            // Behind the crest the grass runs on for 40 m and falls by 1.5 m, so the bank has a
            // back.
            site.Band(a, b, high, (high.Out + 40, high.Height - 1.5f), grass);
            Populate(site, a, b, low, high, density * (0.6f + 0.9f * CrowdAt(a)), hasParasols, light);
            if (i % 4 == 3)
                site.ClosePiece();
        }
        // Closes what is left when the number of steps is not a multiple of four.
        site.ClosePiece();
    }

    /// <summary>
    /// Changes slowly with the angle, so busy and quiet stretches span several steps. Noise of 0
    /// gives 0.5, and with it a density factor of 1.05.
    /// </summary>
    static float CrowdAt(float angle) => 0.5f + 0.5f * Noise.At(angle * 0.09f, 5, 2);

    static void Populate(
        Site site,
        float from,
        float to,
        (float Out, float Height) low,
        (float Out, float Height) high,
        float density,
        bool hasParasols,
        float light
    )
    {
        var random = site.Random;
        // Rounds down for each step: a density of 1 over 5 degrees gives 5 groups, and one of 0.15
        // gives none.
        int groups = (int)(density * (to - from) * 1.1f);
        for (int i = 0; i < groups; i++)
        {
            float angle = from + (to - from) * random.NextSingle();
            // Stays between 0.06 and 0.92 of the slope, clear of both its edges.
            float share = 0.06f + 0.86f * random.NextSingle();
            float row = 16 * share;
            // A gap of 0.5 drops a group six times in ten, and one above 0.84 drops it for
            // certain.
            if (random.NextSingle() < 1.2f * Followers.GapAt(angle, row, 0))
                continue;
            var (outwards, height) = Mix(low, high, share);
            float lit = light * (1.05f - 0.5f * share) * Followers.LightAt(angle, row);
            int friends = 1 + random.Next(5);
            int loyalty = random.Next(3) == 0 ? 1 : 0;
            for (int k = 0; k < friends; k++)
            {
                // Turns 0.75 m between friends into degrees, because a degree spans more metres
                // further out.
                var feet = site.Rope.At(
                    angle + k * 0.75f / site.Rope.MetresPerDegree(outwards),
                    outwards + 0.3f * random.NextSingle(),
                    height - 0.42f
                );
                site.AddSpectator(feet, lit, loyalty);
            }
            // Without parasols the second test draws no random number, so the flag also changes
            // the groups that follow.
            if (hasParasols && random.Next(6) == 0)
                AddParasol(site, site.Rope.At(angle - 0.8f, outwards + 0.8f, height), parasolColors[random.Next(parasolColors.Length)]);
        }
    }

    public static void AddParasol(Site site, Vector3 foot, Vector3 color)
    {
        // Must be even, or two panels of the same colour would meet.
        const int sides = 6;
        var top = foot + new Vector3(0, 2.35f, 0);
        site.Surfaces.Beam(foot, top, Vector3.UnitZ, 0.06f, Finish.Gray(Trim.Plain, 0.6f));
        for (int i = 0; i < sides; i++)
        {
            Vector3 Rim(int k) =>
                foot + new Vector3(MathF.Sin(k * MathF.Tau / sides) * 1.25f, 1.9f, MathF.Cos(k * MathF.Tau / sides) * 1.25f);
            var finish = new Finish(Trim.Canvas, i % 2 == 0 ? color : new Vector3(0.85f));
            // The top is passed twice, which folds the quad into a triangle.
            site.Surfaces.Quad(Rim(i + 1), top, top, Rim(i), finish, 0, 1);
        }
    }

    static (float, float) Mix((float Out, float Height) low, (float Out, float Height) high, float share) =>
        (low.Out + (high.Out - low.Out) * share, low.Height + (high.Height - low.Height) * share);
}
