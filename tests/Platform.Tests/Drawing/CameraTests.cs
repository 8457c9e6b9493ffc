/*
 * Checks LookAt and Project together: the camera is placed, turned to a target, and points are
 * projected to see where in the picture they land. X and Y run from 0 to 1 with the middle at 0.5,
 * and Z is the depth ahead.
 */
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
        // From z -200 to z 100 it is 300 ahead, and slightly more because the view tilts down.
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
        // This point lies as far behind the camera as the target lies ahead, and the sign of Z
        // tells the two apart.
        Assert.True(camera.Project(camera.Position - (target - camera.Position), Wide).Z < 0);
    }
}
