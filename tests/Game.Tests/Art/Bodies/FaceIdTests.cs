/*
 * Checks what a face id says about the person whom People.Of makes from it. The tests ask for
 * whole rows of ids and compare the people: the same id has to give the same person, and ids next
 * to each other clearly different ones. One test bends the head with FaceBend to measure a
 * profile, the rest read the person's values directly.
 */
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Making;

namespace Zorvanta.Game.Tests.Art.Bodies;

public class FaceIdTests
{
    [Fact]
    public void A_face_id_is_one_person_for_ever_and_nobody_elses()
    {
        var squad = Enumerable.Range(0, 200).Select(i => People.Of($"IND_4_{i:000}", "IND")).ToList();
        // The same ids are asked for with another country, so the second argument must not change
        // these people.
        Assert.Equal(squad, Enumerable.Range(0, 200).Select(i => People.Of($"IND_4_{i:000}", "MUS")));
        Assert.Equal(200, squad.Select(p => p.Face).Distinct().Count());
    }

    [Theory]
    [InlineData("AUS_1")]
    [InlineData("IND_4")]
    [InlineData("WI_5")]
    public void Neighbours_in_a_squad_differ_at_first_sight(string land)
    {
        var squad = Enumerable.Range(1, 40).Select(i => People.Of($"{land}_{i:000}", "")).ToList();
        // The list is paired with itself moved on by one: 1 with 2, 2 with 3, up to 39 with 40.
        // Only direct neighbours are compared, so ids further apart may share a style.
        Assert.All(squad.Zip(squad.Skip(1)), pair =>
        {
            Assert.True(pair.First.HairStyle != pair.Second.HairStyle && pair.First.Beard != pair.Second.Beard);
            Assert.True(MathF.Abs(pair.First.Face.NoseLength - pair.Second.Face.NoseLength) > 0.05f);
            Assert.True(MathF.Abs(pair.First.Height - pair.Second.Height) > 0.02f);
        });
    }

    [Theory]
    [InlineData("AUS_1")]
    [InlineData("BAN_4")]
    [InlineData("IND_4")]
    [InlineData("PAK_3")]
    [InlineData("SL_5")]
    [InlineData("WI_5")]
    public void No_eleven_has_twins(string land)
    {
        var eleven = Enumerable.Range(1, 11).Select(i => People.Of($"{land}_{i:000}", ""));
        // Two players may share their hair or their beard, but not both at once.
        Assert.Distinct(eleven.Select(p => (p.HairStyle, p.Beard)));
    }

    [Theory]
    [InlineData("AUS_1")]
    [InlineData("IND_4")]
    [InlineData("WI_5")]
    public void From_the_side_nobodys_lips_stand_far_before_his_chin(string land)
    {
        // Metres, on a head that is larger than life.
        const float most = 0.0065f;
        // The lower bound of -1 lies a whole metre back and never matters on a head; only the
        // upper bound limits how far the lips stand out.
        Assert.All(Enumerable.Range(1, 40).Select(i => new FaceBend(People.Of($"{land}_{i:000}", ""))), face =>
            Assert.InRange(Ahead(face, -0.070f, 0.097f) - Ahead(face, -0.106f, 0.094f), -1, most)
        );

        static float Ahead(FaceBend face, float height, float depth) => face.At(Head.FromHead(new(0, height, depth))).Z;
    }

    [Fact]
    public void The_third_part_of_a_face_id_darkens_the_skin()
    {
        for (var tone = 2; tone <= 6; tone++)
            Assert.True(Average(tone) < Average(tone - 1));

        // Skins of one tone may vary from person to person, so twenty are averaged before two
        // tones are compared.
        static float Average(int tone) => Enumerable.Range(0, 20).Average(i => People.Of($"RSA_{tone}_{i:000}", "RSA").Skin.Y);
    }

    [Fact]
    public void Only_who_is_written_down_with_one_wears_a_patka()
    {
        // The P at the end of the id asks for the patka. The two hundred ids below lack it and
        // must never get one by chance.
        Assert.Equal(HairStyle.Patka, People.Of("IND_4_121P", "IND").HairStyle);
        Assert.DoesNotContain(Enumerable.Range(0, 200), i => People.Of($"IND_4_{i:000}", "IND").HairStyle == HairStyle.Patka);
    }

    [Fact]
    public void The_career_player_grows_up_and_stays_himself()
    {
        // Only the last letter and the country differ between boy and man. The number after the V
        // does count: V3 has to give another face.
        var boy = People.Of("MyFaceV2_A", "IND");
        var man = People.Of("MyFaceV2_D", "ENG");
        Assert.Equal((boy.Face, boy.Skin, boy.Hair), (man.Face, man.Skin, man.Hair));
        Assert.True(boy.Age < man.Age && boy.Height < man.Height);
        Assert.NotEqual(boy.Face, People.Of("MyFaceV3_A", "IND").Face);
    }
}
