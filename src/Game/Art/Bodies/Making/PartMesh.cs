/*
 * Turns a Part into one mesh for each level of detail. Make covers the solid with a surface and
 * thins it from level to level, or asks a handmade part for each level's surface, then cuts it at
 * the seams. Finish works out normal, sky light, gloss and bones for each point, and Unfold adds
 * the place in the picture and doubles points where charts meet. All this happens in the pose in
 * which the part is modelled; ToRest moves the vertices at the very end.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>
/// A part at one level of detail, finished except for colours and the person's own shape. Everybody who wears the part shares it.
/// </summary>
sealed record PartMesh(Vertex[] Vertices, int[] Indices)
{
    public static readonly ArtForm<PartMesh[]> Form = new("part", ArtVersion.People, Write, Read);

    /// <summary>
    /// The table of fineness needs an entry for each level, and Read counts on this number.
    /// Part.LastLevel is 3 by default, which is the last of them.
    /// </summary>
    public const int Levels = 4;

    // How far a level may stray from the true surface, and its longest edge, in metres.
    static readonly (float Error, float Edge)[] fineness = [(0.00050f, 0.030f), (0.0014f, 0.050f), (0.0034f, 0.080f), (0.0072f, 0.135f)];

    /// <summary>All levels of a part, thinned out from one measured surface.</summary>
    /// <param name="neighbours">The parts that keep sky light from it.</param>
    /// <param name="coarseness">How many cells to measure as one.</param>
    public static PartMesh[] Make(Part part, IReadOnlyList<Part> neighbours, int coarseness)
    {
        var grid = (part.Grid ?? Grid.Even(part.Box.Low, part.Box.High, part.Cell)).Every(coarseness);
        var surface = part.Handmade is null ? SurfaceNets.Cover(part.Solid, grid) : null;
        var meshes = new PartMesh[Levels];
        for (var level = 0; level < Levels; level++)
        {
            if (level > part.LastLevel)
            {
                // An empty mesh holds the place, so that an index into the array is still the
                // level.
                meshes[level] = new PartMesh([], []);
                continue;
            }
            // The next level goes on from this result, so the levels must be made in order, from
            // fine to coarse.
            if (surface is not null)
                surface = EdgeCollapse.Thin(
                    surface,
                    fineness[level].Error * ((level < 2 ? part.ToleranceFromNear : null) ?? part.Tolerance),
                    p => LongestEdge(part, p, level)
                );
            var shown = surface ?? part.Handmade!(level);
            meshes[level] = Finish(part, part.Seams.Aggregate(shown, SeamCut.Along), neighbours, level);
        }
        return meshes;
    }

    /// <summary>Where bones share a place, the surface bends and needs more rings.</summary>
    static float LongestEdge(Part part, Vector3 p, int level)
    {
        var pull = part.Pull(p);
        var strongest = 0f;
        var all = 0f;
        foreach (var (_, strength) in pull.Bones)
        {
            strongest = MathF.Max(strongest, strength);
            all += strength;
        }
        // From afar, no place needs edges that are much shorter than elsewhere.
        var stiffness = level < 2 ? part.Stiffness(p) : MathF.Max(0.5f, part.Stiffness(p));
        // With Tolerance and stiffness at 1, a place moved by one bone may have edges of 0.030 m
        // at level 0. If two bones share it equally, 0.5 isn't above 0.97, and the limit is 0.030
        // × 0.6 = 0.018 m.
        return fineness[level].Edge * part.Tolerance * stiffness * (strongest > all * 0.97f ? 1 : 0.6f);
    }

    /// <summary>
    /// Sky light goes into the alpha of the colour, and gloss and skin into the first two channels
    /// of the material; Unfold fills the other two. Each pass of the loop writes only its own
    /// draft, so the order of the threads doesn't matter.
    /// </summary>
    static PartMesh Finish(Part part, Surface surface, IReadOnlyList<Part> neighbours, int level)
    {
        var drafts = new Vertex[surface.Points.Length];
        // A handmade part may leave Solid at its default, which is 1 everywhere and has no slope
        // to take a normal from.
        var flat = part.Handmade is null ? null : surface.Normals();
        Parallel.For(0, drafts.Length, ArtThreads.SamePriority, i =>
        {
            var p = surface.Points[i];
            var normal = flat?[i] ?? Solid.Normal(part.Solid, p, part.Cell * 0.3f);
            drafts[i] = new Vertex
            {
                Position = p,
                Normal = part.Facing?.Invoke(p, normal) ?? normal,
                Color = new Rgba(255, 255, 255, SkyLight(part, p, normal, neighbours)),
                Material = new Rgba(Bytes.OfShare(part.Gloss(p)), (byte)(part.IsSkin ? 255 : 0), 0, 0),
            };
            (drafts[i].Bones, drafts[i].Weights) = Bones(part.Pull(p));
        });
        return Unfold(part, surface, drafts, level);
    }

    /// <summary>Gives every vertex its place in the picture. Vertices at which charts meet are doubled.</summary>
    static PartMesh Unfold(Part part, Surface surface, Vertex[] drafts, int level)
    {
        var vertices = new List<Vertex>();
        var indices = new int[surface.Indices.Length];
        // Corners share a vertex only if all four agree, since chart, turn and side each change
        // what the vertex stores.
        var known = new Dictionary<(int Point, int Chart, int Turn, bool IsLeft), int>();
        for (var i = 0; i < indices.Length; i += 3)
        {
            var (a, b, c) = (surface.Indices[i], surface.Indices[i + 1], surface.Indices[i + 2]);
            // The middle picks one chart and one side for all three corners. If each corner chose
            // for itself, a triangle could be stretched across the picture.
            var middle = (surface.Points[a] + surface.Points[b] + surface.Points[c]) / 3;
            var number = part.Charts.Length == 0 ? -1 : part.ChartAt(middle);
            var chart = number < 0 ? null : part.Charts[number];
            var around = chart?.Flatten(middle).X ?? 0;
            var isLeft = chart is { Paired: true } && middle.X < 0;
            for (var j = 0; j < 3; j++)
            {
                var point = surface.Indices[i + j];
                var vertex = drafts[point];
                var turn = 0;
                if (chart is null)
                    vertex.Texture = part.SpotOf(level, point);
                else
                {
                    var at = chart.Flatten(vertex.Position);
                    if (chart.Wraps)
                    {
                        // A triangle over the opening has corners at both ends of the picture.
                        // With its middle at 0.98 and a corner at 0.01, the difference is −0.97,
                        // so turn is 1 and the corner goes to 1.01, beside the others.
                        turn =
                            at.X - around > 0.5f ? -1
                            : at.X - around < -0.5f ? 1
                            : 0;
                        // Squeezes the picture so that 0 lands on Overlap and 1 on 1 − Overlap.
                        // The strips left at both ends take the corners that were turned past the
                        // opening.
                        at.X = Math.Clamp(at.X + turn, -Imprint.Overlap, 1 + Imprint.Overlap) * (1 - 2 * Imprint.Overlap) + Imprint.Overlap;
                    }
                    // Far enough from the edge that the neighbour's paint never shows, however small the picture is drawn.
                    at = Vector2.Clamp(at, new Vector2(0.012f), new Vector2(0.988f));
                    vertex.Texture = new Vector2(chart.Patch.X + at.X * chart.Patch.Width, chart.Patch.Y + at.Y * chart.Patch.Height);
                    vertex.Material.B = (byte)(isLeft ? 255 : 0);
                    vertex.Material.A = Relief(part, chart, vertex);
                }
                if (!known.TryGetValue((point, number, turn, isLeft), out indices[i + j]))
                {
                    known[(point, number, turn, isLeft)] = indices[i + j] = vertices.Count;
                    // This comes last, because Flatten and Relief need the position and normal of
                    // the modelled pose.
                    if (part.ToRest is { } toRest)
                        vertex = MoveToRest(vertex, toRest);
                    vertices.Add(vertex);
                }
            }
        }
        return new PartMesh([.. vertices], indices);
    }

    /// <summary>
    /// The chart's trust in the place, faded out as the normal turns away from the chart's facing,
    /// from a cosine of 0.55 down to 0.25.
    /// </summary>
    static byte Relief(Part part, Chart chart, Vertex vertex)
    {
        if (part.BorrowsRelief)
            return 0;
        var (place, normal) = (vertex.Position, vertex.Normal);
        // Paired charts know only the right side.
        if (chart.Paired && place.X < 0)
            (place.X, normal.X) = (-place.X, -normal.X);
        return Bytes.OfShare(chart.Trust(place) * SoftStep.Between(0.25f, 0.55f, Vector3.Dot(normal, chart.Facing(place))));
    }

    static Vertex MoveToRest(Vertex vertex, Func<Vector3, Vector3> toRest)
    {
        // The normal must be turned first, while the vertex still has its old position.
        vertex.Normal = Bending.Turn(toRest, vertex.Position, vertex.Normal);
        vertex.Position = toRest(vertex.Position);
        return vertex;
    }

    /// <summary>
    /// Steps outwards along the normal and compares the length of each step with the room found
    /// there. If the room is 0 at all four, hidden is 1 + 0.72 + 0.52 + 0.37 = 2.61. Skin then
    /// keeps 1 − 0.68 = 0.32, while anything else would fall below 0 and gets DarkestAt instead.
    /// </summary>
    static byte SkyLight(Part part, Vector3 p, Vector3 normal, IReadOnlyList<Part> neighbours)
    {
        var hidden = 0f;
        var weight = 1f;
        foreach (var away in (ReadOnlySpan<float>)[0.012f, 0.03f, 0.065f, 0.13f])
        {
            var at = p + normal * away;
            var room = part.Shades ? part.Solid(at) : away;
            foreach (var other in neighbours)
                if (other != part && other != part.InsteadOf && other.Shades && IsNear(other, at, away))
                    room = MathF.Min(room, other.Solid(at));
            hidden += weight * MathF.Max(0, away - room) / away;
            weight *= 0.72f;
        }
        return Bytes.OfShare(MathF.Max(part.DarkestAt(p), 1 - hidden * (part.IsSkin ? 0.26f : 0.42f)));
    }

    /// <summary>
    /// Spares a call of Solid where the box is out of reach. A point inside the box is clamped to
    /// itself, so its distance is 0.
    /// </summary>
    static bool IsNear(Part part, Vector3 p, float reach)
    {
        var inside = Vector3.Clamp(p, part.Box.Low, part.Box.High);
        return Vector3.DistanceSquared(inside, p) < reach * reach;
    }

    static (Rgba Bones, Rgba Weights) Bones(Pull pull)
    {
        var all = pull.Bones.OrderByDescending(b => b.Strength).ToArray();
        // Where the fourth bone gives way to another one, both should be near 0, because a sudden change would fray seams and hems.
        var least = 0.95f * MathF.Max(0, all.ElementAtOrDefault(4).Strength);
        // Strengths of 0.40, 0.30, 0.20, 0.06 and 0.04 make least 0.038 and leave 0.362, 0.262,
        // 0.162 and 0.022. As bytes, these become 114, 83, 51 and 7.
        var strongest = all.Take(4).Select(b => b with { Strength = b.Strength - least }).Where(b => b.Strength > 0.004f).ToArray();
        var sum = strongest.Sum(b => b.Strength);
        Span<byte> bones = stackalloc byte[4];
        Span<byte> weights = stackalloc byte[4];
        var left = 255;
        // Goes from the weakest to the strongest, which takes all that is left. So the weights of
        // a point with bones add up to exactly 255, however the others were rounded.
        for (var i = strongest.Length - 1; i >= 0; i--)
        {
            bones[i] = (byte)strongest[i].Bone;
            weights[i] = (byte)(i == 0 ? left : Math.Min(left, (int)(strongest[i].Strength / sum * 255 + 0.5f)));
            left -= weights[i];
        }
        return (new Rgba(bones[0], bones[1], bones[2], bones[3]), new Rgba(weights[0], weights[1], weights[2], weights[3]));
    }

    /// <summary>
    /// No count of levels is written, so Read depends on there being Levels of them, each with its
    /// vertices before its indices.
    /// </summary>
    static void Write(BinaryWriter writer, PartMesh[] levels)
    {
        foreach (var level in levels)
        {
            writer.WriteArray(level.Vertices);
            writer.WriteArray(level.Indices);
        }
    }

    static PartMesh[] Read(BinaryReader reader)
    {
        var levels = new PartMesh[Levels];
        for (var i = 0; i < Levels; i++)
            levels[i] = new PartMesh(reader.ReadArray<Vertex>(), reader.ReadArray<int>());
        return levels;
    }
}
