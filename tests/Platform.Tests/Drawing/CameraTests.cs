using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Platform.Tests.Drawing;

public class CameraTests
{
    const float Wide = 16 / 9f;

    [Fact]
    public void The_bowler_sees_the_off_side_of_a_right_hander_on_his_left()
    {
        var camera = new Camera { Position = new(0, 20, -200) };
        camera.LookAt(new Vector3(0, 10, 100));

        var offSide = camera.Project(new Vector3(-30, 10, 100), Wide);
        var legSide = camera.Project(new Vector3(30, 10, 100), Wide);
        var above = camera.Project(new Vector3(0, 40, 100), Wide);

        Assert.True(offSide.X < 0.5f && legSide.X > 0.5f);
        Assert.True(above.Y < 0.5f);
        Assert.InRange(offSide.Z, 299, 303);
    }

    [Theory]
    [InlineData(0, 0, 100)]
    [InlineData(100, 0, 0)]
    [InlineData(-40, -25, 70)]
    [InlineData(5, 90, -5)]
    public void What_the_camera_looks_at_is_in_the_middle_of_the_picture(float x, float y, float z)
    {
        var camera = new Camera { Position = new(3, 30, -7) };
        var target = camera.Position + new Vector3(x, y, z);

        camera.LookAt(target);

        var seen = camera.Project(target, Wide);
        Assert.Equal(0.5f, seen.X, 0.001f);
        Assert.Equal(0.5f, seen.Y, 0.001f);
        Assert.True(camera.Project(camera.Position - (target - camera.Position), Wide).Z < 0);
    }

    [Fact]
    public void Behind_a_long_lens_the_whole_stand_is_seen_and_its_foot_stays_where_the_field_ends()
    {
        var camera = new Camera { Position = new(20, 15, -480), FieldOfView = 5 };
        camera.LookAt(new Vector3(0, 10, 100));

        var (foot, roof) = (new Vector3(0, 0, 687), new Vector3(0, 240, 780));
        var distance = camera.ForDistance(Wide);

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
        var distance = camera.ForDistance(Wide);

        Assert.InRange(distance.Position.Z, -648, -600); // at the rope
        Assert.Equal(camera.Project(foot, Wide).Y, distance.Project(foot, Wide).Y, 0.002f);
        Assert.Equal(Depth(camera), Depth(distance), 0.001f);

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

        Assert.Same(camera, camera.ForDistance(Wide));
    }
}
