/*
 * Makes dressed people and props with one shared BodyMaker and checks their meshes at rest and in
 * motion. The tests of movement turn a few bones of a Pose and compare where Shown puts a vertex
 * with where it was before, while Check holds the rules for a well-formed mesh. Positions and
 * limits are numbers measured on the body that the maker builds, so a change to its shape or units
 * can call for new ones here.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Art.Bodies;

public sealed class BodyTests(BodyTests.Workshop workshop) : IClassFixture<BodyTests.Workshop>
{
    // Most tests look at the mesh only, and need no good picture on it.
    const int PictureSize = 64;

    /// <summary>
    /// xUnit creates one Workshop for the whole class, so the tests share its maker and the art in
    /// its folder. The folder goes when the last test is done.
    /// </summary>
    public sealed class Workshop : IDisposable
    {
        readonly string folder = Directory.CreateTempSubdirectory("zorvanta-bodies-").FullName;

        public Workshop() => Maker = new BodyMaker(new ArtCache(folder), coarseness: 3);

        public BodyMaker Maker { get; }

        public void Dispose() => Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData(Outfit.Fielder, Headgear.None, HairStyle.Long, BeardStyle.Full)]
    [InlineData(Outfit.Batsman, Headgear.Helmet, HairStyle.Curls, BeardStyle.Goatee)]
    [InlineData(Outfit.Keeper, Headgear.Cap, HairStyle.Locks, BeardStyle.Stubble)]
    [InlineData(Outfit.Jacket, Headgear.SunHat, HairStyle.Patka, BeardStyle.Moustache)]
    [InlineData(Outfit.Tracksuit, Headgear.KeeperHelmet, HairStyle.Ponytail, BeardStyle.Shaven)]
    public void A_dressed_person_can_be_drawn_and_moved(Outfit outfit, Headgear headgear, HairStyle hair, BeardStyle beard)
    {
        // Joins all flags into one value, so that the person wears every accessory at once.
        var everything = Enum.GetValues<Accessories>().Aggregate((all, one) => all | one);
        var person = People.Of("PAK_3_014", "PAK") with { HairStyle = hair, Beard = beard };
        var body = workshop
            .Maker.Make(person, Dress.Practice with { Outfit = outfit, Accessories = everything }, PictureSize)
            .With(headgear);

        foreach (var level in body.Levels)
            Check(level);
        // Each level must have fewer vertices than the one before it.
        for (var i = 1; i < body.Levels.Length; i++)
            Assert.True(body.Levels[i].Vertices.Length < body.Levels[i - 1].Vertices.Length);
        Assert.Equal(PictureSize * PictureSize * 4, body.Albedo.Pixels.Length);
    }

    /// <summary>`./play gallery --touches` looks at all motions, and more closely.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void Hands_lie_on_the_clothes_of_lean_and_of_heavy_men(float build)
    {
        var motions = MotionLibrary.FromFolder(Path.Combine(AppContext.BaseDirectory, "assets", "motion"));
        var body = workshop.Maker.Make(new Person { Build = build }, Dress.Practice, PictureSize).With(Headgear.Cap);
        foreach (string clip in (string[])["sad_hands_on_hips", "field_hands_on_knees", "sad_hands_on_head", "stand"])
            Assert.Empty(TouchCheck.Of(motions, clip, body, most: 0.25f));
    }

    [Fact]
    public void The_fine_relief_looks_where_the_surface_looks_on_both_sides_of_the_body()
    {
        // A larger picture than elsewhere, because this test reads the relief itself.
        var body = workshop.Maker.Make(new Person(), Dress.Practice, 256).With(Headgear.None);
        foreach (int side in new[] { -1, 1 })
        {
            var trusted = body.Levels[0].Vertices.Where(v => v.Position.X * side > 0.5f && v.Material.A > 200).ToList();
            // A dot product below 0.3 means more than about 73 degrees between relief and surface.
            int astray = trusted.Count(v => Vector3.Dot(Relief(v), v.Normal) < 0.3f);
            // Fewer than 6 in 100 may stray. With no trusted vertices at all, 0 < 0 is false and
            // the test fails too.
            Assert.True(astray < trusted.Count * 0.06f, $"{astray} of {trusted.Count} spots look elsewhere.");
        }

        Vector3 Relief(Vertex v)
        {
            var picture = body.Relief;
            // The first of four bytes of the dot under this vertex. In a picture 256 wide and
            // high, texture (0.5, 0.25) is column 128 of row 64, so (64 * 256 + 128) * 4 = 66048.
            int dot = ((int)(v.Texture.Y * picture.Height) * picture.Width + (int)(v.Texture.X * picture.Width)) * 4;
            // Maps bytes from 0 to 255 onto -1 to 1.
            var normal = new Vector3(picture.Pixels[dot], picture.Pixels[dot + 1], picture.Pixels[dot + 2]) / 127.5f - Vector3.One;
            // Where Material.B is above 0 the relief is mirrored, so its X has to be turned round
            // before it can be compared.
            return Vector3.Normalize(v.Material.B > 0 ? normal with { X = -normal.X } : normal);
        }
    }

    [Fact]
    public void No_triangle_between_the_legs_mixes_the_relief_of_both()
    {
        var (vertices, indices) = workshop.Maker.Make(new Person(), Dress.Practice, PictureSize).With(Headgear.None).Levels[1].Arrays;

        // Material.B says whether the relief is mirrored. A triangle whose corners disagree would
        // blend the two readings across its face.
        Assert.DoesNotContain(indices.Chunk(3), corners => corners.Select(i => vertices[i].Material.B).Distinct().Count() > 1);
    }

    [Fact]
    public void Things_hang_on_the_prop_bone()
    {
        var things = new ThingMaker(workshop.Maker);
        BodyModel[] all = [things.Bat(2), things.Ball(BallColour.Pink), things.Stump(), things.Bail(), things.Trophy("wc_cup")!];
        foreach (var thing in all.Concat(Enumerable.Range(1, 6).Select(things.SpecialBat)))
        {
            Check(thing.Levels[0]);
            // Only the first bone slot is looked at here; Check has made sure that the weights add
            // up.
            Assert.All(thing.Levels[0].Vertices, vertex => Assert.Equal((byte)Bone.Prop, vertex.Bones.R));
        }
        Assert.Null(things.Trophy("tea_cup"));
    }

    [Fact]
    public void The_lower_lip_opens_with_the_jaw_and_the_upper_one_stays()
    {
        var level = MeshOf(new Person { Beard = BeardStyle.Shaven });
        var before = new Pose();
        var after = new Pose();
        // Pitch turns the jaw by 0.3 radians, about 17 degrees, around the X axis.
        after[Bone.Jaw] = Quaternion.CreateFromYawPitchRoll(0, 0.3f, 0);

        // On the middle line of the face, between nose and chin.
        var moved = level
            .Vertices.Where(v => MathF.Abs(v.Position.X) < 0.08f && v.Position.Z > 0.9f && v.Position.Y is > 15.35f and < 16.2f)
            .Select(v => (v.Position.Y, Down: Vector3.Distance(Shown(before, v), Shown(after, v))))
            .ToList();
        // Down is a plain distance, whatever its direction. Above 15.94 the face may move by 0.02
        // at most and below 15.67 it must move by more than 0.1; the strip between is left
        // unchecked, as the skin passes from one to the other there.
        Assert.All(moved.Where(m => m.Y > 15.94f), m => Assert.InRange(m.Down, 0, 0.02f));
        Assert.All(moved.Where(m => m.Y < 15.67f), m => Assert.True(m.Down > 0.1f, $"At {m.Y} the chin moves {m.Down} only."));
    }

    [Theory]
    [InlineData(Mood.Glad, 1, 1)]
    [InlineData(Mood.Intent, -1, 1)]
    [InlineData(Mood.Downcast, 1, -1)]
    [InlineData(Mood.Sly, 1, 1)]
    [InlineData(Mood.Strained, -1, 0)]
    [InlineData(Mood.Stern, -1, -1)]
    public void A_mood_raises_or_lowers_the_brows_and_the_ends_of_the_mouth(Mood mood, int brows, int mouth)
    {
        var level = MeshOf(new Person());
        var pose = new Pose();
        Expression.Of(mood).Apply(pose);

        // Multiplying by the expected sign lets one comparison serve both ways: with brows at -1,
        // a rise of -0.03 becomes 0.03 and passes.
        Assert.True(RiseOfBoth(new(0.28f, 17.3f, 1.14f)) * brows > 0.01f);
        // A smile at hard work would be a sinister one.
        var smile = RiseOfBoth(new(0.46f, 16.11f, 0.98f));
        // Mouth 0 asks only that the ends don't rise noticeably; they may sink as far as they
        // like.
        Assert.True(mouth == 0 ? smile < 0.05f : smile * mouth > 0.01f, $"{smile}");

        // Adds the spot on the other half of the face, found by turning X round.
        float RiseOfBoth(Vector3 near) => Rise(near) + Rise(near * new Vector3(-1, 1, 1));

        float Rise(Vector3 near)
        {
            // The spots are only approximate, so the nearest vertex stands for each.
            var vertex = level.Vertices.MinBy(v => Vector3.Distance(v.Position, near));
            return Shown(pose, vertex).Y - Shown(new Pose(), vertex).Y;
        }
    }

    [Theory]
    [InlineData(Mood.Glad)]
    [InlineData(Mood.Strained)]
    public void The_lower_lids_rise_in_joy_and_effort(Mood mood)
    {
        // A third of an open eye.
        const float most = 0.11f;
        var level = MeshOf(new Person());
        var pose = new Pose();
        Expression.Of(mood).Apply(pose);

        // Only vertices that hang on the lids by more than 200 of 255 parts, as the others follow
        // the face around them as well.
        var lids = level.Vertices.Where(v => v.Bones.R == (byte)Bone.LowerLids && v.Weights.R > 200).ToList();
        Assert.NotEmpty(lids);
        Assert.All(lids, v => Assert.InRange(Shown(pose, v).Y - Shown(new Pose(), v).Y, 0.02f, most));
    }

    [Fact]
    public void A_bent_elbow_keeps_its_girth()
    {
        var level = MeshOf(new Person());
        var elbow = Skeleton.Joint(Bone.RightForearm);
        // Square to both the arm and the Z axis, so the forearm swings in the plane of these two.
        var hinge = Vector3.Cross(Skeleton.RightArm, Vector3.UnitZ);
        var pose = new Pose();
        pose[Bone.RightForearm] = Quaternion.CreateFromAxisAngle(hinge, 2.3f);

        // A band of 0.45 to each side of the elbow, measured along the arm. The limit on X keeps
        // the trunk out.
        var skin = level
            .Vertices.Where(v => MathF.Abs(Vector3.Dot(v.Position - elbow, Skeleton.RightArm)) < 0.45f && v.Position.X > 2)
            .ToList();
        Assert.NotEmpty(skin);
        // A ratio of 1 is unchanged girth. The skin may lose a tenth at the bend, but gain hardly
        // anything.
        Assert.All(skin, v => Assert.InRange(FromHinge(Shown(pose, v)) / FromHinge(v.Position), 0.9f, 1.02f));

        // The cross product gives the distance from the hinge line times the hinge's length, and
        // that length cancels out in the ratio above.
        float FromHinge(Vector3 p) => Vector3.Cross(p - elbow, hinge).Length();
    }

    [Theory]
    [InlineData(-0.5f, -0.6f, 0.6f)]
    [InlineData(0.6f, 0.8f, 0.2f)]
    public void No_arm_creases_the_shoulder_of_a_shirt(float aside, float up, float ahead)
    {
        var way = Vector3.Normalize(new(aside, up, ahead));
        var pose = new Pose();
        pose[Bone.RightClavicle] = ShoulderLift.Of(1, way);
        // The upper arm inherits the turn of the collarbone, so its inverse comes first to take
        // that out. The second factor is the shortest turn from the resting arm to the wanted way:
        // cross product as the axis part, 1 plus dot product as the real part, then normalized. It
        // would fail only for a way exactly opposite to the arm, where all four parts are 0.
        pose[Bone.RightUpperArm] =
            Quaternion.Inverse(pose[Bone.RightClavicle])
            * Quaternion.Normalize(new(Vector3.Cross(Skeleton.RightArm, way), 1 + Vector3.Dot(Skeleton.RightArm, way)));
        var (vertices, indices) = workshop.Maker.Mesh(BodyParts.Shirt)[0];

        // By the two ends of an edge: its other triangle names them the other way round.
        var facing = new Dictionary<(Vector3, Vector3), Vector3>();
        foreach (var corners in indices.Chunk(3).Select(chunk => Array.ConvertAll(chunk, i => vertices[i])))
        {
            // Leaves out triangles that touch the middle line or the lower part of the shirt, away
            // from the shoulder.
            if (corners.Any(static v => v.Position is { X: < 0.08f } or { Y: < 1.38f }))
                continue;
            // This mesh comes straight from Maker.Mesh in another unit, so it is scaled by
            // Skeleton.Metre before the bones can move it.
            var shown = Array.ConvertAll(corners, v => Shown(pose, v with { Position = v.Position * Skeleton.Metre }));
            for (var i = 0; i < 3; i++)
                facing[(corners[i].Position, corners[(i + 1) % 3].Position)] = Vector3.Normalize(
                    Vector3.Cross(shown[1] - shown[0], shown[2] - shown[0])
                );
        }
        // Keeps edges with a triangle on both sides. Each is listed in both directions, here and
        // among the sharp ones, so the share stays right.
        var edges = facing.Keys.Where(edge => facing.ContainsKey((edge.Item2, edge.Item1))).ToList();
        // Below -0.1 the two triangles look more than about 96 degrees apart.
        var sharp = edges.Count(edge => Vector3.Dot(facing[edge], facing[(edge.Item2, edge.Item1)]) < -0.1f);
        // Fewer than one edge in 50 may fold: of 5000, at most 99.
        Assert.True(sharp < edges.Count / 50, $"{sharp} of {edges.Count} edges are folded over.");
    }

    [Theory]
    [InlineData(Outfit.Batsman, Headgear.Helmet)]
    [InlineData(Outfit.Keeper, Headgear.Cap)]
    public void A_pad_stays_closed_over_a_bent_knee(Outfit outfit, Headgear headgear)
    {
        var level = workshop.Maker.Make(new Person(), Dress.Practice with { Outfit = outfit }, PictureSize).With(headgear).Levels[0];
        var pose = new Pose();
        pose[Bone.RightShin] = Quaternion.CreateFromAxisAngle(Vector3.UnitX, 2.2f);

        // The upper rim of the right pad, known by its height and by its place in the atlas.
        var top = level.Vertices.Where(v => v.Position is { X: > 0, Y: > 5.9f } && IsPad(v)).ToList();
        Assert.NotEmpty(top);
        // The shin turns by about 126 degrees, yet this rim may move by 0.3 at most. If it
        // followed the shin, it would swing off the thigh and open a gap.
        Assert.All(top, v => Assert.InRange(Vector3.Distance(Shown(pose, v), v.Position), 0, 0.3f));

        static bool IsPad(Vertex v) =>
            v.Texture.X > Atlas.Pad.X
            && v.Texture.X < Atlas.Pad.X + Atlas.Pad.Width
            && v.Texture.Y > Atlas.Pad.Y
            && v.Texture.Y < Atlas.Pad.Y + Atlas.Pad.Height;
    }

    MeshData MeshOf(Person person) => workshop.Maker.Make(person, Dress.Practice, PictureSize).With(Headgear.None).Levels[0];

    // As the shader does it.
    static Vector3 Shown(Pose pose, Vertex v)
    {
        // Three rows for each bone, one each for X, Y and Z.
        var rows = new Vector4[Skeleton.Count * 3];
        pose.ToPalette(Matrix4x4.Identity, rows);
        (byte Bone, byte Weight)[] pulls =
        [
            (v.Bones.R, v.Weights.R),
            (v.Bones.G, v.Weights.G),
            (v.Bones.B, v.Weights.B),
            (v.Bones.A, v.Weights.A),
        ];
        // The 1 brings in the fourth number of each row, which holds the shift.
        var rest = new Vector4(v.Position, 1);
        // Blends the places to which the four bones would carry the vertex. Weights of 204 and 51
        // count for 0.8 and 0.2.
        return pulls.Aggregate(Vector3.Zero, (sum, pull) => sum + Carried(pull.Bone * 3) * (pull.Weight / 255f));

        Vector3 Carried(int row) => new(Vector4.Dot(rows[row], rest), Vector4.Dot(rows[row + 1], rest), Vector4.Dot(rows[row + 2], rest));
    }

    static void Check(MeshData mesh)
    {
        Assert.NotEmpty(mesh.Indices);
        Assert.True(mesh.Indices.Length % 3 == 0 && mesh.Indices.Max() < mesh.Vertices.Length);
        foreach (var vertex in mesh.Vertices)
        {
            // Shown divides by 255, so a smaller sum would pull the vertex towards the origin: at
            // 250 it would lose about 2 percent of its place.
            Assert.Equal(255, vertex.Weights.R + vertex.Weights.G + vertex.Weights.B + vertex.Weights.A);
            // Bone numbers index the palette, and one that is too high would read past its end,
            // even with weight 0.
            Assert.True(new[] { vertex.Bones.R, vertex.Bones.G, vertex.Bones.B, vertex.Bones.A }.Max() < Skeleton.Count);
            Assert.InRange(vertex.Normal.Length(), 0.99f, 1.01f);
            Assert.InRange(vertex.Texture.X, 0, 1);
            Assert.InRange(vertex.Texture.Y, 0, 1);
            Assert.True(vertex.Position.Length() < 22, $"A vertex lies at {vertex.Position}.");
        }
        // Clockwise seen from outside: triangles look where their vertices look.
        var inwards = 0;
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
            // The cross product is the way the triangle looks by the order of its corners. Against
            // the sum of the corner normals, a negative result means that it is wound the wrong
            // way.
            if (Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Normal + b.Normal + c.Normal) < 0)
                inwards++;
        }
        // Up to 8 percent are let through, since in tight folds the smoothed normals can differ
        // from the flat face.
        Assert.True(inwards < mesh.Indices.Length / 3 * 0.08f, $"{inwards} of {mesh.Indices.Length / 3} triangles look inwards.");
    }
}
