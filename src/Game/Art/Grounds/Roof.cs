/*
 * Builds a cloth roof that follows the rope between two angles, in steps of about three degrees.
 * Build is the way in: every step gets an underside, a front lip, an upper side and a sheet in the
 * site's separate shade surfaces, while lamps, speakers and ribs come at their own intervals.
 * Under finds the places that hang below the cloth, so lamps and beams follow its slope when Front
 * or Back changes.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>A roof that reaches from behind a stand over its seats. Lengths are metres.</summary>
sealed record Roof(float From, float To, (float Out, float Height) Back, (float Out, float Height) Front)
{
    const float StepDegrees = 3;

    public Vector3 Above { get; init; } = new(0.38f, 0.40f, 0.45f);
    public Vector3 Below { get; init; } = new(0.26f, 0.27f, 0.31f);

    /// <summary>How much of the lamps' light shines through the cloth.</summary>
    public float Glow { get; init; } = 0.20f;

    /// <summary>
    /// Also switches the cross beams and the speakers that hang from them, not just the ribs with
    /// their masts.
    /// </summary>
    public bool HasRibs { get; init; } = true;

    public void Build(Site site)
    {
        // The step is stretched or shrunk to fit the arc exactly: 40° gives 13 steps of about
        // 3.08°. At least one step remains for a very narrow roof, which keeps the division below
        // from dividing by zero.
        int steps = Math.Max(1, (int)MathF.Round((To - From) / StepDegrees));
        float step = (To - From) / steps;
        var edge = (Front.Out, Height: Front.Height + 0.9f);
        // The lamps hang under the front edge, and daylight shines through the cloth.
        var below = new Finish(Trim.Canvas, Below, 0.8f) { Lamp = Glow * 1.3f, Glow = 0.07f };
        // Goes to the back edge as the finish at the top, so the lamplight fades away from the
        // front: with the default Glow, Lamp falls from 0.26 to 0.05.
        var farBelow = below with { Open = 0.5f, Lamp = Glow * 0.25f };
        for (int i = 0; i < steps; i++)
        {
            float from = From + i * step;
            float to = from + step;
            // Front is passed as the low edge, because the strip is seen from below and its bright
            // finish belongs there.
            site.BackBand(from, to, Front, Back, below, farBelow);
            site.Band(from, to, Front, edge, new Finish(Trim.Plain, new Vector3(0.75f)) { Lamp = 0.10f });
            site.Band(from, to, edge, (Back.Out + 1, Back.Height + 0.6f), new Finish(Trim.Canvas, Above));
            CastShade(site, from, to);
            if (i % 2 == 0)
                HangLamps(site, from + step * 0.2f, to - step * 0.2f);
            // Speakers come on steps 2, 6, 10 and so on.
            if (HasRibs)
                AddBeams(site, from, to, hasSpeakers: i % 4 == 2);
            // A rib stands at the start of its step, so none is placed at To itself.
            if (HasRibs && i % 3 == 0)
                AddRib(site, from);
            if (i % 8 == 7)
                site.Surfaces.ClosePart();
        }
        site.Surfaces.ClosePart();
    }

    /// <summary>
    /// The sheet rises from 6 m outside the rope at ground level to 1 m below the front edge. A
    /// second one goes on for 2.5 m, with Open falling to 0 at its top, so the shade has no hard
    /// border there.
    /// </summary>
    void CastShade(Site site, float from, float to)
    {
        var full = new Finish(Trim.Plain, Vector3.One);
        Strip((6, 0), (Front.Out, Front.Height - 1), full);
        Strip((Front.Out, Front.Height - 1), (Front.Out, Front.Height + 1.5f), full with { Open = 0 });

        void Strip((float Out, float Height) low, (float Out, float Height) high, Finish atTop) =>
            site.Shade.Quad(
                site.Rope.At(from, low.Out, low.Height),
                site.Rope.At(from, high.Out, high.Height),
                site.Rope.At(to, high.Out, high.Height),
                site.Rope.At(to, low.Out, low.Height),
                full,
                atTop: atTop
            );
    }

    void HangLamps(Site site, float from, float to)
    {
        // The lamp panel lies 15 cm under the cloth, between 3% and 10% of the way back. Its
        // corners start at the far angle, in the same order as in BackBand, so that it is seen
        // from below.
        var (front, below) = Under(0.03f, 0.15f);
        var (back, above) = Under(0.10f, 0.15f);
        float middle = (from + to) / 2;
        site.Glints.AddLamp(site.Rope.At(middle, front - 0.3f, below - 0.3f), -Oval.Outwards(middle), new(0.85f, 0.80f, 0.72f), 0.45f);
        site.Surfaces.Quad(
            site.Rope.At(to, front, below),
            site.Rope.At(to, back, above),
            site.Rope.At(from, back, above),
            site.Rope.At(from, front, below),
            new Finish(Trim.Lamps, new Vector3(1)) { Lamp = 0.9f },
            0,
            3
        );
    }

    void AddBeams(Site site, float from, float to, bool hasSpeakers)
    {
        var steel = Finish.Plain(0.34f, 0.36f, 0.41f, 0.5f);
        foreach (float share in (ReadOnlySpan<float>)[0.22f, 0.48f, 0.74f])
            site.Band(from, to, Under(share, 0.6f), Under(share, 0), steel);
        if (!hasSpeakers)
            return;
        var (outwards, height) = Under(0.22f, 0.6f);
        // Place is given no height, so the box carries its own: its top touches the foot of the
        // foremost beam, and it hangs 1.7 m down from there.
        site.Place((from + to) / 2, outwards, speakers =>
            speakers.Box(new(-0.7f, height - 1.7f, -0.5f), new(0.7f, height, 0.5f), Finish.Plain(0.10f, 0.10f, 0.13f, 0.6f))
        );
    }

    /// <summary>A place under the cloth, by its share of the way from the front to the back.</summary>
    (float Out, float Height) Under(float share, float below) =>
        (Ramp.Mix(Front.Out, Back.Out, share), Ramp.Mix(Front.Height, Back.Height, share) - below);

    void AddRib(Site site, float angle)
    {
        Vector3 front = site.Rope.At(angle, Front.Out + 0.5f, Front.Height - 0.2f);
        Vector3 back = site.Rope.At(angle, Back.Out, Back.Height - 0.2f);
        Vector3 outwards = Oval.Outwards(angle);
        Vector3 side = Oval.Onwards(angle);
        // The mast stands 1.5 m behind the roof and rises 9 m above its back edge. Two stays run
        // from its top to points 25% and 65% of the way from front to back.
        Vector3 mast = site.Rope.At(angle, Back.Out + 1.5f, Back.Height + 9);
        var steel = Finish.Plain(0.62f, 0.65f, 0.70f, 0.6f);
        site.Surfaces.Beam(front, back, side, 0.7f, steel);
        site.Surfaces.Beam(site.Rope.At(angle, Back.Out + 1.5f), mast, -outwards, 0.7f, steel);
        site.Surfaces.Beam(mast, Vector3.Lerp(front, back, 0.25f) + new Vector3(0, 1.1f, 0), side, 0.22f, steel);
        site.Surfaces.Beam(mast, Vector3.Lerp(front, back, 0.65f) + new Vector3(0, 1.1f, 0), side, 0.22f, steel);
    }
}
