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
    public void No_bar_of_a_face_guard_crosses_an_eye(HeadForm form)
    {
        var face = new FaceBend(new Person { Face = new FaceShape { Head = form } });
        var bars = Helmet.Grille.Handmade!(0).Points.Select(face.At).ToList();
        for (int across = -1; across <= 1; across++)
        {
            var (top, bottom) = Eye.Lids(across * 0.7f);
            foreach (float height in new[] { top, bottom })
            {
                var eye = face.At(Head.FromHead(new(Eye.Opening + across * 0.7f * Eye.HalfWidth, height, Eye.Middle.Z + Eye.Radius)));
                for (int yaw = -40; yaw <= 80; yaw += 20)
                for (int pitch = -25; pitch <= 25; pitch += 25)
                {
                    var way = Vector3.Transform(Vector3.UnitZ, Turn.By(pitch, yaw));
                    float nearest = bars.Where(bar => Vector3.Dot(bar - eye, way) > 0).Min(bar => Vector3.Cross(bar - eye, way).Length());
                    Assert.True(
                        nearest > 0.003f,
                        $"Seen from {yaw} degrees aside and {pitch} below, a bar passes {nearest} m from the eye."
                    );
                }
            }
        }
    }

    [Theory]
    [InlineData(HeadForm.Oval)]
    [InlineData(HeadForm.Lean)]
    [InlineData(HeadForm.Square)]
    [InlineData(HeadForm.Round)]
    public void Even_the_longest_nose_has_air_behind_a_face_guard(HeadForm form)
    {
        var face = new FaceBend(
            new Person
            {
                Face = new FaceShape
                {
                    Head = form,
                    NoseLength = 1,
                    NoseBridge = 1,
                    Lips = 1,
                },
            }
        );
        var ahead = Helmet.Grille.Handmade!(0).Points.Select(face.At).Where(bar => MathF.Abs(bar.X) < 0.01f).ToList();
        var nose = face.At(Solid.Nearest(Head.Distance, Head.FromHead(new(0, -0.033f, 0.115f)), 0.002f));
        var lips = face.At(Solid.Nearest(Head.Distance, Head.FromHead(new(0, Mouth.Height + 0.004f, 0.105f)), 0.002f));
        Assert.True(nose.Z > lips.Z);
        float gap = ahead.Where(bar => bar.Y > lips.Y).Min(bar => bar.Z) - nose.Z;
        Assert.True(gap > 0.008f, $"The nose ends {gap} m behind the bar.");
    }
}
