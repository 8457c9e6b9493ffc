/*
 * Looks at the helmet from many directions and makes sure that its guard, peak and rim hide
 * nothing of the face. FaceBend.At carries points of the plain head over to one person's face;
 * helmet and features both pass through it, so they are compared on the same bent head. Features,
 * OnSkin and Rim supply the points, and the tests compare them along lines of sight. All lengths
 * are in metres.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Headwear;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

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
        // The bars are tested by the points of their mesh, not by its triangles.
        var bars = Helmet.Grille.Handmade!(0).Points.Select(face.At).ToList();
        foreach (var (name, place) in Features())
            for (int yaw = -40; yaw <= 80; yaw += 20)
            for (int pitch = -25; pitch <= 25; pitch += 25)
            {
                // In profile the near half of a face hides the other.
                if (yaw > 60 && place.X < -0.001f)
                    continue;
                var point = face.At(place);
                var way = Vector3.Transform(Vector3.UnitZ, Turn.By(pitch, yaw));
                // Only points in front of the feature can hide it, hence the dot product. The way
                // has length one, so the cross product's length is the distance from the line of
                // sight: a point 50 mm ahead and 4 mm aside gives 4 mm and passes the limit of 3
                // mm.
                Assert.All(bars.Where(bar => Vector3.Dot(bar - point, way) > 0), bar =>
                    Assert.True(
                        Vector3.Cross(bar - point, way).Length() > 0.003f,
                        $"Seen from {yaw} degrees aside and {pitch} below, a bar crosses the {name}."
                    )
                );
            }
    }

    [Fact]
    public void Both_brows_show_under_the_peak_whatever_their_owner_feels()
    {
        var face = new FaceBend(new Person { Face = new FaceShape { Brow = 1 } });
        // Whatever could hang over the brows: the points of the peak together with the lowest
        // points of the shell.
        var edge = Helmet.Peak.Handmade!(0).Points.Concat(Rim()).Select(face.At).ToList();
        // The joint is divided by Skeleton.Metre to bring it to the metres in which the face is
        // measured.
        var joint = Skeleton.Joint(Bone.RightBrow) / Skeleton.Metre;
        var pose = new Pose();
        foreach (var mood in Enum.GetValues<Mood>())
        foreach (var expression in Manner.Of(mood).SelectMany(static manner => new[] { manner.Quiet, manner.Loud }))
        {
            expression.Apply(pose);
            // Along the upper edge of the brow.
            foreach (float aside in new[] { 0.016f, 0.030f, 0.044f })
            {
                // The brow turns about its joint, not about the origin, so the joint is taken off
                // before the turn and added again afterwards.
                var brow = joint + Vector3.Transform(face.At(OnSkin(aside, 0.0285f)) - joint, pose[Bone.RightBrow]);
                for (int yaw = -45; yaw <= 45; yaw += 15)
                {
                    var (way, across) = (Vector3.Transform(Vector3.UnitZ, Turn.Yaw(yaw)), Vector3.Transform(Vector3.UnitX, Turn.Yaw(yaw)));
                    // Keeps the points of the edge that stand before the brow, in an upright strip
                    // of 6 mm to either side. The views are level, so comparing heights is enough
                    // to tell whether such a point covers the brow.
                    var before = edge.Where(at => Vector3.Dot(at - brow, way) > 0 && MathF.Abs(Vector3.Dot(at - brow, across)) < 0.006f);
                    Assert.All(before, at => Assert.True(at.Y > brow.Y, $"{mood}, from {yaw} degrees: {expression}"));
                }
            }
        }
    }

    // The lowest points of the shell over the face.
    static IEnumerable<Vector3> Rim() =>
        from x in Enumerable.Range(-15, 31)
        from z in Enumerable.Range(14, 15)
        let lowest = Enumerable
            .Range(30, 40)
            .Select(y => Head.FromHead(new Vector3(x * 4, y, z * 4) / 1000))
            .FirstOrDefault(static p => Helmet.Shell.Solid!(p) < 0)
        where lowest != default
        select lowest;

    /// <summary>
    /// Gives ten places: three on each lid of one eye, three across the mouth and one on the nose.
    /// The factor 0.7 keeps the outer ones short of the corners, where lids and lips end.
    /// </summary>
    static IEnumerable<(string Name, Vector3 Place)> Features()
    {
        for (int across = -1; across <= 1; across++)
        {
            var (top, bottom) = Eye.Lids(across * 0.7f);
            foreach (float height in new[] { top, bottom })
                yield return (
                    "eye",
                    Head.FromHead(new(Eye.OpeningX + across * 0.7f * Eye.HalfWidth, height, Eye.EyeballCentre.Z + Eye.EyeballRadius))
                );
            yield return ("mouth", OnSkin(across * 0.7f * Mouth.HalfWidth, Mouth.Height));
        }
        yield return ("nose", OnSkin(0, -0.033f));
    }

    /// <summary>
    /// Starts at a depth of 0.110 and moves to the nearest surface of the head, so callers need to
    /// know only how far aside and how high a place lies.
    /// </summary>
    static Vector3 OnSkin(float aside, float height) => Solid.Nearest(Head.Distance, Head.FromHead(new(aside, height, 0.110f)), 0.002f);
}
