/*
 * Builds one square marquee that is open towards the field, with its roof, flag, light and guests.
 * Add sets up a local frame from the angle, in which At turns shares of half the width into
 * places, and builds the rest through it. It closes no part itself, so the caller decides what the
 * tent shares a part with.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>White marquees with pointed roofs, lit from inside in the evening.</summary>
static class Tents
{
    public static void Add(Site site, float angle, float outwards, float wide, Vector3 stripe)
    {
        Vector3 middle = site.Rope.At(angle, outwards);
        Vector3 back = Oval.Outwards(angle);
        Vector3 right = Oval.Onwards(angle);
        float half = wide / 2;
        var cloth = new Finish(Trim.Canvas, new Vector3(0.86f), 0.95f) { Lamp = 0.045f };
        var inside = new Finish(Trim.Canvas, new Vector3(1.0f, 0.80f, 0.55f), 0.6f) { Lamp = 0.11f };

        // From -1 at the left to 1 at the right, from -1 at the front to 1 at the back, and metres up.
        Vector3 At(float aside, float behind, float height) =>
            middle + right * (aside * half) + back * (behind * half) + new Vector3(0, height, 0);

        // Open towards the field, with a valance in the tent's own colour.
        site.Surfaces.Quad(At(-1, 1, 0), At(-1, 1, 2.8f), At(1, 1, 2.8f), At(1, 1, 0), inside, 0, wide);
        site.Surfaces.Quad(At(-1, 1, 0), At(-1, 1, 2.8f), At(-1, -1, 2.8f), At(-1, -1, 0), cloth, 0, wide);
        site.Surfaces.Quad(At(1, -1, 0), At(1, -1, 2.8f), At(1, 1, 2.8f), At(1, 1, 0), cloth, 0, wide);
        site.Surfaces.Quad(
            At(-1, -1, 2.35f),
            At(-1, -1, 2.95f),
            At(1, -1, 2.95f),
            At(1, -1, 2.35f),
            new Finish(Trim.Canvas, stripe),
            0,
            wide
        );
        site.Surfaces.AddGlint(At(0, -0.9f, 2.2f), new(0.95f, 0.66f, 0.34f), 0.2f);
        (int X, int Z)[] corners = [(-1, -1), (1, -1), (1, 1), (-1, 1)];
        // The corners run left to right as seen from outside, which turns the bright side of each
        // roof panel outwards.
        for (int i = 0; i < 4; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % 4]);
            // The corners close in evenly while the height grows with a power of t, so the roof is
            // flat at the eaves and steep at the peak. A tent 10 m wide peaks at 6.4 m.
            Vector3 Roof((int X, int Z) c, float t) => At(c.X * (1 - t), c.Z * (1 - t), 2.8f + 3.6f * MathF.Pow(t, 1.7f) * wide / 10);
            for (float t = 0; t < 0.99f; t += 0.34f)
                site.Surfaces.Quad(Roof(a, t), Roof(a, t + 0.333f), Roof(b, t + 0.333f), Roof(b, t), cloth, 0, wide * (1 - t));
        }
        // At a width of 10 m the pole runs from 5.6 m, inside the roof, to 7.6 m.
        site.Surfaces.Beam(At(0, 0, 5.6f * wide / 10), At(0, 0, 7.6f * wide / 10), -back, 0.08f, Finish.Gray(Trim.Plain, 0.7f));
        site.Surfaces.Flag(At(0, 0, 6.8f * wide / 10), right * 1.3f, 0.7f, site.Random.Next(8));
        // A width of 10 m gives 16 guests. They stand from a little before the open front to
        // somewhat behind the middle.
        for (int i = 0; i < wide * 1.6f; i++)
            site.AddSpectator(
                At(site.Random.NextSingle() * 1.8f - 0.9f, site.Random.NextSingle() * 1.6f - 1.2f, 0),
                0.95f,
                site.Random.Next(3) == 0 ? 1 : 0
            );
    }
}
