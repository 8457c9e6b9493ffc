using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Headwear;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Tests.Art.Bodies;

public sealed class HelmetTests
{
    /// <summary>Replays look up from the grass, and the match looks down on a striker.</summary>
    [Theory]
    [InlineData(HeadForm.Oval)]
    [InlineData(HeadForm.Lean)]
    [InlineData(HeadForm.Square)]
    [InlineData(HeadForm.Round)]
    public void No_bar_of_a_face_guard_crosses_eyes_nose_or_mouth(HeadForm form)
    {
        var longNose = new FaceShape
        {
            Head = form,
            NoseLength = 1,
            NoseBridge = 1,
            Lips = 1,
        };
        var face = new FaceBend(new Person { Face = longNose });
        var bars = Helmet.Grille.Handmade!(0).Points.Select(face.At).ToList();
        foreach (var (name, place) in Features())
            for (int yaw = -40; yaw <= 80; yaw += 20)
            for (int pitch = -25; pitch <= 25; pitch += 25)
            {
                var point = face.At(place);
                var way = Vector3.Transform(Vector3.UnitZ, Turn.By(pitch, yaw));
                Assert.All(bars.Where(bar => Vector3.Dot(bar - point, way) > 0), bar =>
                    Assert.True(
                        Vector3.Cross(bar - point, way).Length() > 0.003f,
                        $"Seen from {yaw} degrees aside and {pitch} below, a bar crosses the {name}."
                    )
                );
            }
    }

    static IEnumerable<(string Name, Vector3 Place)> Features()
    {
        for (int across = -1; across <= 1; across++)
        {
            var (top, bottom) = Eye.Lids(across * 0.7f);
            foreach (float height in new[] { top, bottom })
                yield return ("eye", Head.FromHead(new(Eye.Opening + across * 0.7f * Eye.HalfWidth, height, Eye.Middle.Z + Eye.Radius)));
            yield return ("mouth", OnSkin(across * 0.7f * Mouth.HalfWidth, Mouth.Height));
        }
        yield return ("nose", OnSkin(0, -0.033f));
    }

    static Vector3 OnSkin(float aside, float height) => Solid.Nearest(Head.Distance, Head.FromHead(new(aside, height, 0.110f)), 0.002f);
}
