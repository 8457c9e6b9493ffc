/*
 * Builds the grounds and examines their meshes, lights and seats, along with the skies, paints and
 * crease lines that belong to them. Most tests call Build, which lets a GroundDesign fill a new
 * Site, and then walk through the vertices of its surfaces and glints. Outside, Hides and IsWhite
 * do the geometry: how far out a place lies, whether a mesh blocks a view, and whether chalk
 * covers a spot. Positions count ten units to the metre, while the rope is measured in metres, so
 * factors of ten turn up wherever the two meet.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Tests.Art.Grounds;

public class GroundTests
{
    /// <summary>
    /// Half the width and half the length of the field in metres. A vertex at x = 580, z = 0
    /// therefore lies just on the rope.
    /// </summary>
    static readonly Oval rope = new(58, 64.8f);

    public static TheoryData<string, string> Grounds =>
        new()
        {
            { "a", "p1" },
            { "b", "p2" },
            { "c", "p3" },
            { "c", "street1" },
            { "c", "school1" },
            { "a", "club1" },
            { "a", "beach1" },
            { "a", "beach2" },
            { "a", "beach3" },
        };

    [Theory]
    [MemberData(nameof(Grounds))]
    public void A_ground_can_be_drawn_and_leaves_the_field_free(string stadium, string grass)
    {
        var site = Build(stadium, grass);

        foreach (var part in site.Surfaces.Finished.Concat(site.Glints.Take()))
        {
            // With no more than 65535 vertices, each index fits into sixteen bits.
            Assert.InRange(part.Mesh.Vertices.Length, 3, 65535);
            Assert.All(part.Mesh.Indices, index => Assert.True(index < part.Mesh.Vertices.Length));
            foreach (var vertex in part.Mesh.Vertices)
            {
                // One infinite or undefined summand spoils the whole sum, so a single check covers
                // all three numbers.
                Assert.True(float.IsFinite(vertex.Normal.X + vertex.Texture.X + vertex.Texture.Y), "A vertex has no direction.");
                Assert.True(part.Bounds.Holds(vertex.Position), "A vertex would be left out of the picture too early.");
                // Whatever is higher than 10 cm has to stay off the field; the bound of 0.99
                // leaves a little room for things at the rope itself.
                bool isAbove = vertex.Position.Y > 1 && Outside(vertex.Position) < 0.99f;
                Assert.False(isAbove, $"Something stands on the field at {vertex.Position}.");
            }
        }
        Assert.NotEmpty(site.Seats);
        Assert.All(site.Seats.SelectMany(block => block.People), person => Assert.True(Outside(person.Place) > 1.02f));
    }

    [Fact]
    public void Three_evenings_in_a_row_have_skies_of_their_own()
    {
        GroundAndSky At(int time) => new("a", "p1", "p1_dead", ResourcePaths.Sky(time, "1")!);

        uint[] evenings = [0, 1, 2];
        Assert.Equal(3, evenings.Select(evening => Hour.OfSky(At(GameData.TIME_DUSK).OnEvening(evening).Sky)).Distinct().Count());
        // By day the evening's number must change nothing.
        Assert.Equal(At(GameData.TIME_DAY), At(GameData.TIME_DAY).OnEvening(1));
    }

    [Theory]
    [MemberData(nameof(Grounds))]
    public void Nothing_stands_between_the_broadcast_cameras_and_the_pitch(string stadium, string grass)
    {
        var site = Build(stadium, grass);
        // One camera far behind one end, then eight in a ring, 45 degrees apart.
        List<Vector3> cameras = [new(0, 106, -667)];
        for (int i = 0; i < 8; i++)
            cameras.Add(Oval.Outwards(i * 45) * 720 + new Vector3(0, 115, 0));

        // Both ends of the pitch are looked at, at a height of 80 cm.
        foreach (var camera in cameras)
        foreach (float end in (float[])[-100, 100])
            Assert.False(
                site.Surfaces.Finished.Any(part => Hides(part.Mesh, camera, new Vector3(0, 8, end))),
                $"The camera at {camera} doesn't see the wicket at {end}."
            );
    }

    [Theory]
    [MemberData(nameof(Grounds))]
    public void No_light_behind_the_wickets_is_as_white_as_the_ball(string stadium, string grass)
    {
        var lights = Build(stadium, grass).Glints.Take().SelectMany(part => part.Mesh.Vertices);

        // Keeps the lights within about 24 degrees of the pitch's long axis, at either end: at z =
        // 700 those with x between -315 and 315.
        var behind = lights.Where(light => MathF.Abs(light.Position.X) < 0.45f * MathF.Abs(light.Position.Z));
        Assert.All(behind, light => Assert.True(light.Color.B < 64, $"A white light shines at {light.Position}."));
    }

    [Theory]
    [InlineData("a", "p1")]
    [InlineData("b", "p2")]
    [InlineData("c", "p3")]
    public void In_a_stadium_the_grass_ends_at_the_boards_and_all_else_stands_behind_them(string stadium, string grass)
    {
        // Metres beyond the rope after it has been moved outwards by the given amount; negative
        // means inside. Height is dropped first, so a tall stand is judged by its footprint.
        static float Behind(Vector3 place, float outwards)
        {
            var level = place with { Y = 0 };
            return level.Length() / 10 - rope.Reach(Vector3.Normalize(level), outwards);
        }

        Assert.All(TurfMesh.Field(isEndless: false, rope).Vertices, vertex => Assert.True(Behind(vertex.Position, 5) < 0));
        // Parts marked as standing at the edge are left out, since they may stand where the grass
        // ends.
        var others = Build(stadium, grass)
            .Surfaces.Finished.Where(static part => !part.IsAtEdge)
            .SelectMany(static part => part.Mesh.Vertices);
        Assert.All(others, vertex => Assert.True(Behind(vertex.Position, 4.1f) > 0, $"Grass would hide what stands at {vertex.Position}."));
    }

    [Fact]
    public void The_same_ground_is_built_every_time()
    {
        // The two sites are built separately and compared vertex by vertex and person by person,
        // so a design may use chance only if it repeats itself.
        Site first = Build("c", "street1");
        Site second = Build("c", "street1");

        Assert.Equal(
            first.Surfaces.Finished.SelectMany(part => part.Mesh.Vertices),
            second.Surfaces.Finished.SelectMany(part => part.Mesh.Vertices)
        );
        Assert.Equal(first.Seats.SelectMany(block => block.People), second.Seats.SelectMany(block => block.People));
    }

    [Fact]
    public void Every_sky_that_the_game_asks_for_has_its_hour()
    {
        // Counts through every number from TIME_DAY to TIME_DUSK, so each hour between them needs
        // a sky too.
        for (int stadium = 1; stadium <= 30; stadium++)
        for (int time = GameData.TIME_DAY; time <= GameData.TIME_DUSK; time++)
            Assert.NotNull(Hour.OfSky(ResourcePaths.Sky(time, $"{stadium}")!));
    }

    [Fact]
    public void All_paints_fit_on_a_picture_that_every_card_can_hold()
    {
        const int most = 4096;
        // The pattern with var always matches; it only names the two values, so that the end of
        // each trim's rows can be compared with the limit.
        Assert.All(Enum.GetValues<Trim>(), trim => Assert.True(Trims.Pixels(trim) is var (top, rows) && top + rows <= most));
    }

    [Theory]
    [InlineData(false, 8.84f)]
    [InlineData(false, -10.06f)]
    [InlineData(true, 8.84f)]
    public void The_creases_lie_where_the_rules_have_them(bool byHand, float crease)
    {
        var chalk = new Chalk();
        chalk.AddCreases(byHand);
        MeshData lines = chalk.Take();

        // The spot 0.7 m aside must be white on the crease and bare 20 cm before and behind it,
        // which bounds both the place and the width of the line.
        Assert.True(IsWhite(lines, 0.7f, crease));
        Assert.False(IsWhite(lines, 0.7f, crease - 0.2f) || IsWhite(lines, 0.7f, crease + 0.2f));
    }

    static Site Build(string stadium, string grass)
    {
        var site = new Site(rope);
        GroundDesign.For(stadium, grass).Build(site);
        return site;
    }

    /// <summary>
    /// Whether a triangle of the mesh cuts the line from eye to target. For each one it solves for
    /// the place of the cut within the triangle (u and v) and on the line (along).
    /// </summary>
    static bool Hides(MeshData mesh, Vector3 eye, Vector3 target)
    {
        var way = target - eye;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            Vector3 a = mesh.Vertices[mesh.Indices[i]].Position;
            Vector3 b = mesh.Vertices[mesh.Indices[i + 1]].Position - a;
            Vector3 c = mesh.Vertices[mesh.Indices[i + 2]].Position - a;
            var cross = Vector3.Cross(way, c);
            float volume = Vector3.Dot(b, cross);
            // Close to zero, the line runs alongside the triangle or the triangle has no area, and
            // the divisions below would give useless numbers.
            if (MathF.Abs(volume) < 1e-3f)
                continue;
            float u = Vector3.Dot(eye - a, cross) / volume;
            var other = Vector3.Cross(eye - a, b);
            float v = Vector3.Dot(way, other) / volume;
            float along = Vector3.Dot(c, other) / volume;
            // The cut lies in the triangle if u and v aren't negative and add up to at most 1.
            // Along is 0 at the eye and 1 at the target; stopping at 0.98 ignores what stands
            // right at the target, the last 14 units of a way of 700.
            if (u >= 0 && v >= 0 && u + v <= 1 && along is > 0 and < 0.98f)
                return true;
        }
        return false;
    }

    // How far out a place lies, 1 on the rope.
    static float Outside(Vector3 place) => new Vector2(place.X / rope.Across, place.Z / rope.Along).Length() / 10;

    // Whether one of the strips lies over a spot in metres.
    static bool IsWhite(MeshData lines, float x, float z)
    {
        // A vertex of the strip carries its offset apart from its position, along the normal and
        // as long as Texture.X. The true corner appears only after adding the two.
        Vector2 Corner(int index) => Flat(lines.Vertices[index].Position + lines.Vertices[index].Normal * lines.Vertices[index].Texture.X);
        Vector2 spot = new Vector2(x, z) * 10;
        return lines
            .Indices.Chunk(3)
            .Any(triangle =>
            {
                Vector2[] corners = [.. triangle.Select(index => Corner(index) - spot)];
                // Seen from the spot, the corners of a triangle around it all turn the same way.
                // Corners at (1, 0), (-1, 1) and (-1, -1) give 1, 2 and 1, so the spot is inside.
                // Either sign will do, as triangles may be wound both ways, and 0 means the spot
                // is on an edge.
                float[] turns = [.. corners.Select((corner, i) => Cross(corner, corners[(i + 1) % 3]))];
                return turns.All(turn => turn >= 0) || turns.All(turn => turn <= 0);
            });
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Z);

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
