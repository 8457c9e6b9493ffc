using System.Numerics;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Tests.Art.Grounds;

public class GroundTests
{
    static readonly Oval rope = new(58, 64.8f);

    public static TheoryData<string, string> Grounds => new() { { "a", "p1" }, { "b", "p2" }, { "c", "p3" }, { "c", "street1" } };

    static Site Build(string stadium, string grass)
    {
        var site = new Site(rope);
        GroundDesign.For(stadium, grass).Build(site);
        return site;
    }

    [Theory]
    [MemberData(nameof(Grounds))]
    public void A_ground_can_be_drawn_and_leaves_the_field_free(string stadium, string grass)
    {
        var site = Build(stadium, grass);

        foreach (var part in site.Mason.Finished)
        {
            Assert.InRange(part.Mesh.Vertices.Length, 3, 65535);
            Assert.All(part.Mesh.Indices, index => Assert.True(index < part.Mesh.Vertices.Length));
            foreach (var corner in part.Mesh.Vertices)
            {
                Assert.True(float.IsFinite(corner.Normal.X + corner.Texture.X + corner.Texture.Y), "A corner has no direction.");
                Assert.True(Vector3.Distance(corner.Position, part.Centre) <= part.Radius + 0.1f, "A corner would be left out of the picture too early.");
                bool isAbove = corner.Position.Y > 1 && Outside(corner.Position) < 0.99f;
                Assert.False(isAbove, $"Something stands on the field at {corner.Position}.");
            }
        }
        Assert.NotEmpty(site.Seats);
        Assert.All(site.Seats.SelectMany(block => block.People), person => Assert.True(Outside(person.Place) > 1.02f));
    }

    // 1 on the rope.
    static float Outside(Vector3 place) => new Vector2(place.X / rope.Across, place.Z / rope.Along).Length() / 10;

    [Fact]
    public void The_same_ground_is_built_every_time()
    {
        Site first = Build("c", "street1"), second = Build("c", "street1");

        Assert.Equal(first.Mason.Finished.SelectMany(part => part.Mesh.Vertices), second.Mason.Finished.SelectMany(part => part.Mesh.Vertices));
        Assert.Equal(first.Seats.SelectMany(block => block.People), second.Seats.SelectMany(block => block.People));
    }

    [Fact]
    public void Every_sky_that_the_game_asks_for_has_its_hour()
    {
        for (int stadium = 1; stadium <= 30; stadium++)
            for (int time = GameData.TIME_DAY; time <= GameData.TIME_DUSK; time++)
                Assert.NotNull(Hour.OfSky(ResourcePaths.Sky(time, $"{stadium}")!));
    }

    [Fact]
    public void All_paints_fit_on_the_sheet() =>
        Assert.All(Enum.GetValues<Trim>(), trim => Assert.True(Trims.Pixels(trim) is var (top, rows) && top + rows <= Trims.Size));

    [Fact]
    public void The_picture_of_the_pitch_has_its_creases_where_the_rules_have_them()
    {
        var pitch = PitchPainter.Paint(PitchLook.ByName["common"], TurfLook.ByName["p1"]);

        Assert.True(Brightness(pitch, 0.7f, 8.84f) > Brightness(pitch, 0.7f, 9.2f) + 20, "The popping crease at 8.84 m is missing.");
        Assert.True(Brightness(pitch, 0.3f, -10.075f) > Brightness(pitch, 0.3f, -9.6f) + 20, "The bowling crease at 10.06 m is missing.");
    }

    // Around a place in metres, over 20 cm across, because lines wear.
    static float Brightness(PictureData pitch, float x, float z)
    {
        int row = (int)((0.5f - z / (2 * PitchPainter.HalfLength)) * pitch.Height), column = (int)((x / (2 * PitchPainter.HalfWidth) + 0.5f) * pitch.Width);
        return Enumerable.Range(-12, 24).Average(i => (float)pitch.Pixels[(row * pitch.Width + column + i) * 4 + 2]);
    }
}
