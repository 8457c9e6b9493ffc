/*
 * Builds the whole club ground and then sets three net lanes side by side into the same surfaces,
 * as a part of their own. Four walls, a back wall and a roof each draw their solid pieces and
 * leave the netting to Weave, which lays two crossing sets of cords through StretchCords. All of
 * them share the constants for the lanes, so a change to HalfWidth, Height, Mouth or Back moves
 * walls, roof and gear together. Mats and loose gear go into the outer lanes only, and the middle
 * one stays empty.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds.Amateur;

/// <summary>The nets of the club. The netting is built cord by cord, because a painted mesh would fade with distance.</summary>
static class PracticeLanes
{
    /// <summary>The middle lane in metres: to either side, up to the roof, and along z from its open end to its back.</summary>
    public const float HalfWidth = 2.2f;
    public const float Height = 3.6f;
    public const float Mouth = -1;
    public const float Back = 15;

    // The outer walls, the posts along each wall, the canvas at its foot, and the cords of the netting.
    const float Outer = 3 * HalfWidth;
    const int Bays = 4;
    /// <summary>
    /// From -1 to 15 is 16 m, so four bays are 4 m each and five posts stand at z = -1, 3, 7, 11
    /// and 15.
    /// </summary>
    const float Bay = (Back - Mouth) / Bays;
    const float Skirt = 0.45f;
    const float Mesh = 0.125f;
    const float Cord = 0.0045f;

    static readonly Finish steel = Finish.Plain(0.52f, 0.55f, 0.58f);
    static readonly Finish twine = Finish.Plain(0.34f, 0.38f, 0.36f);
    static readonly Finish canvas = Finish.Plain(0.018f, 0.035f, 0.13f);
    static readonly Finish chalk = Finish.Plain(0.8f, 0.8f, 0.76f);
    static readonly Finish mat = new(Trim.Concrete, new(0.06f, 0.19f, 0.09f));
    static readonly Finish leather = Finish.Plain(0.42f, 0.02f, 0.02f);

    public static void Build(Site site)
    {
        ClubGround.Build(site);
        var nets = site.Surfaces;
        nets.ClosePart();
        // Four walls bound three lanes: they stand at x = -6.6, -2.2, 2.2 and 6.6.
        for (int wall = 0; wall < 4; wall++)
            AddSide(nets, -Outer + wall * 2 * HalfWidth);
        AddBackWall(nets);
        AddRoof(nets);
        // The middles of the outer lanes, at x = -4.4 and 4.4. AddMat draws around its own origin,
        // so it has to run inside Place.
        foreach (float x in (ReadOnlySpan<float>)[-2 * HalfWidth, 2 * HalfWidth])
            nets.Place(new(x, 0, 0), 0, () => AddMat(nets));
        AddGear(nets, site.Random);
        nets.ClosePart();
    }

    static void AddSide(SurfaceBuilder nets, float x)
    {
        for (int post = 0; post <= Bays; post++)
        {
            var foot = new Vector3(x, 0, Mouth + post * Bay);
            nets.Tube(foot, foot with { Y = Height }, 0.035f, 0.035f, steel, 8);
        }
        nets.Tube(new(x, Height, Mouth), new(x, Height, Back), 0.03f, 0.03f, steel, 6);
        nets.Box(new(x - 0.012f, 0, Mouth), new(x + 0.012f, Skirt, Back), canvas);
        // The netting begins where the canvas ends. Upright cords are 0.25 m apart and level ones
        // 0.125 m, which halves the number of uprights over the 16 m.
        Weave(nets, new(x, Skirt, Mouth), new(0, 0, Back - Mouth), new(0, Height - Skirt, 0), 2 * Mesh);
    }

    /// <summary>The outer lanes carry sponsors. Behind the batsman the canvas is plain, so that he stands out.</summary>
    static void AddBackWall(SurfaceBuilder nets)
    {
        const float banner = 0.8f;
        nets.Box(new(-Outer, 0, Back), new(Outer, banner + Skirt, Back + 0.03f), canvas);
        foreach (int lane in (ReadOnlySpan<int>)[-1, 1])
        {
            // Picks the trims just before and just after Boards2, so those neighbours in the enum
            // must stay prints for boards.
            var print = new Finish(Trim.Boards2 + lane, new Vector3(0.7f)) { Glow = 0.08f };
            // The print hangs 0.02 m in front of the canvas, because two faces in one plane would
            // flicker.
            nets.Plate(new(lane * 2 * HalfWidth, banner + 0.2f, Back - 0.02f), new(HalfWidth, 0, 0), new(0, 0.16f, 0), print, 0, 16);
        }
        Weave(nets, new(-Outer, banner + Skirt, Back), new(2 * Outer, 0, 0), new(0, Height - banner - Skirt, 0), Mesh);
    }

    static void AddRoof(SurfaceBuilder nets)
    {
        for (int bar = 0; bar <= Bays; bar++)
            nets.Tube(new(-Outer, Height, Mouth + bar * Bay), new(Outer, Height, Mouth + bar * Bay), 0.03f, 0.03f, steel, 6);
        Weave(nets, new(-Outer, Height, Mouth), new(0, 0, Back - Mouth), new(2 * Outer, 0, 0), 2 * Mesh);
    }

    /// <summary>
    /// The first set of cords runs in the direction of across and is spaced by apart; the second
    /// runs along and is spaced by Mesh. Swapping along and across therefore changes which cords
    /// are the sparse ones.
    /// </summary>
    static void Weave(SurfaceBuilder nets, Vector3 corner, Vector3 along, Vector3 across, float apart)
    {
        StretchCords(nets, corner, along, across, apart);
        StretchCords(nets, corner, across, along, Mesh);
    }

    /// <summary>
    /// Cords start at even steps on edge, and each is as long as cord. The first and last steps are
    /// left out, since the border of the net is there.
    /// </summary>
    static void StretchCords(SurfaceBuilder nets, Vector3 corner, Vector3 edge, Vector3 cord, float apart)
    {
        // Rounds down and then divides the edge evenly, so gaps are never narrower than asked for.
        // The back wall is 13.2 m wide: 13.2 / 0.125 = 105.6 gives 105 gaps of about 0.126 m and
        // 104 cords. An edge shorter than two gaps gets none.
        int count = (int)(edge.Length() / apart);
        for (int i = 1; i < count; i++)
        {
            var start = corner + edge * i / count;
            nets.Tube(start, start + cord, Cord, Cord, twine, 3);
        }
    }

    static void AddMat(SurfaceBuilder lane)
    {
        const float half = 1.35f;
        const float stumps = 10.07f;
        const float crease = 8.84f;
        // Sixteen pieces, the last starting at 11.5, make a mat from z = -11 to 13. It sticks out
        // of the open end at -1 and stops 2 m before the back wall.
        for (float z = -11; z < 12; z += 1.5f)
            lane.Box(new(-half, 0, z), new(half, 0.02f, z + 1.5f), mat);
        // The lines are 0.03 m high and the mat 0.02 m, so they show above it.
        foreach (float z in (ReadOnlySpan<float>)[crease, stumps, -crease])
            lane.Box(new(-half, 0, z - 0.04f), new(half, 0.03f, z + 0.04f), chalk);
        lane.Box(new(-0.17f, 0, stumps - 0.1f), new(0.17f, 0.07f, stumps + 0.1f), canvas);
        for (int stump = -1; stump <= 1; stump++)
            lane.Tube(new(stump * 0.1f, 0, stumps), new(stump * 0.1f, 0.72f, stumps), 0.02f, 0.02f, Finish.Plain(0.85f, 0.55f, 0.04f), 6);
    }

    static void AddGear(SurfaceBuilder nets, Random random)
    {
        // A round kit bag with two straps, a bucket, cones and balls.
        var bag = Finish.Plain(0.50f, 0.03f, 0.12f);
        // Profile of the bag along x. Each tube joins two neighbouring points, so the list must
        // stay in order.
        ReadOnlySpan<(float X, float Radius)> outline =
        [
            (-4, 0.01f),
            (-3.95f, 0.18f),
            (-3.7f, 0.2f),
            (-3.64f, 0.2f),
            (-3.26f, 0.2f),
            (-3.2f, 0.2f),
            (-2.95f, 0.18f),
            (-2.9f, 0.01f),
        ];
        // Tubes 3 and 5 are the two short stretches of 0.06 m, and they become the chalk straps. A
        // point added before them would shift these numbers.
        for (int i = 1; i < outline.Length; i++)
            nets.Tube(
                new(outline[i - 1].X, 0.17f, 13.6f),
                new(outline[i].X, 0.17f, 13.6f),
                outline[i - 1].Radius,
                outline[i].Radius,
                i is 3 or 5 ? chalk : bag,
                10
            );
        nets.Tube(new(3, 0, 13), new(3, 0.36f, 13), 0.14f, 0.18f, chalk, 10);
        for (int cone = 0; cone < 6; cone++)
        {
            // cone / 2 is a whole division, so the cones stand in pairs at z = -2.5, -5 and -7.5,
            // in line with the walls of the middle lane.
            var foot = new Vector3(cone % 2 == 0 ? -HalfWidth : HalfWidth, 0, Mouth - 1.5f - cone / 2 * 2.5f);
            nets.Tube(foot, foot with { Y = 0.2f }, 0.08f, 0.012f, Finish.Plain(0.95f, 0.25f, 0.03f), 8);
        }
        for (int i = 0; i < 12; i++)
        {
            const float radius = 0.04f;
            // The ball lands 2.4 to 6.4 m to either side and at z from 12.2 to 14.8, which keeps
            // it inside an outer lane and before the back wall.
            var ball = new Vector3((i % 2 == 0 ? -1 : 1) * (2.4f + 4 * random.NextSingle()), radius, 12.2f + 2.6f * random.NextSingle());
            // Two blunt cones, widest at the middle, pass for a ball: this is the upper half and
            // the next call the lower.
            nets.Tube(ball, ball with { Y = 2 * radius }, radius, radius * 0.4f, leather, 6);
            nets.Tube(ball with { Y = 0 }, ball, radius * 0.4f, radius, leather, 6);
        }
    }
}
