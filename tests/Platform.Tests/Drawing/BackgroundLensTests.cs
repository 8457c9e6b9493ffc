/*
 * Checks the camera that BackgroundLens.For makes for the stands behind the field, by projecting
 * the same points through it and through the camera of the match. The foot of the stand at z 687,
 * the second number of the arena, has to land in the same place with both, or a gap would show
 * between field and stand.
 */
using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Platform.Tests.Drawing;

public class BackgroundLensTests
{
    const float Wide = 16 / 9f;

    static readonly Arena arena = new(615, 687);

    [Fact]
    public void Behind_a_long_lens_the_whole_stand_is_seen_and_its_foot_stays_where_the_field_ends()
    {
        var camera = new Camera { Position = new(20, 15, -480), FieldOfView = 5 };
        camera.LookAt(new Vector3(0, 10, 100));

        var (foot, roof) = (new Vector3(0, 0, 687), new Vector3(0, 240, 780));
        var distance = BackgroundLens.For(camera, arena, Wide);

        // Y grows downwards from 0 at the top edge, so the roof is more than a picture's height
        // out of sight for the match camera, yet in the top third for the other.
        Assert.True(camera.Project(roof, Wide).Y < -1);
        Assert.InRange(distance.Project(roof, Wide).Y, 0, 0.3f);
        Assert.Equal(camera.Project(foot, Wide).Y, distance.Project(foot, Wide).Y, 0.002f);
    }

    [Fact]
    public void From_outside_the_ground_the_distance_is_seen_from_within_and_meets_the_field_also_in_depth()
    {
        var camera = new Camera
        {
            Position = new(0, 22, -1700),
            FieldOfView = 1,
            Near = 1140,
        };
        camera.LookAt(new Vector3(0, 7, 88));

        var foot = new Vector3(0, 0, 687);
        var distance = BackgroundLens.For(camera, arena, Wide);

        Assert.InRange(distance.Position.Z, -648, -600); // at the rope
        Assert.Equal(camera.Project(foot, Wide).Y, distance.Project(foot, Wide).Y, 0.002f);
        Assert.Equal(Depth(camera), Depth(distance), 0.001f);

        // Depth after the division by W, as a depth buffer compares it.
        float Depth(Camera eye)
        {
            var clip = Vector4.Transform(foot, eye.ViewProjection(Wide));
            return clip.Z / clip.W;
        }
    }

    [Fact]
    public void Stands_right_behind_a_man_are_as_large_as_they_are()
    {
        var camera = new Camera { Position = new(0, 15, 500), FieldOfView = 20 };

        // The very same camera has to come back, not an equal one.
        Assert.Same(camera, BackgroundLens.For(camera, arena, Wide));
    }
}
