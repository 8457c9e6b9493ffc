/*
 * Follows one figure through frames to see how Presence shares him out between the sharp and the
 * soft picture. Next moves time and camera on, calls Follow and then reads the shares, in that
 * order. The constructor runs five frames first, so each test starts with a man who is already in
 * view.
 */
using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Tests.Drawing;

public class PresenceTests
{
    const float Frame = 1 / 60f;

    readonly View view = new() { Camera = { Position = new(0, 10, -300) } };
    readonly Figure man = new(new([], new PictureData(1, 1, new byte[4]), new PictureData(1, 1, new byte[4])));
    readonly Presence presence = new();

    public PresenceTests()
    {
        new Pose().ToPalette(Matrix4x4.Identity, man.Palette);
        view.Figures.Add(man);
        for (int i = 0; i < 5; i++)
            Next();
    }

    [Fact]
    public void Nobody_is_half_there_when_he_gets_too_near_to_the_camera()
    {
        // The step forward brings the camera from 300 to 270 away, well within 400, and he has to
        // be gone in that same frame.
        view.Camera.NearestPerson = 400;
        Assert.Equal(Presence.Shares.None, Next(forward: 30));

        view.Camera.NearestPerson = 0;
        Assert.Equal(Presence.Shares.AllSharp, Next());
    }

    [Fact]
    public void Who_comes_into_focus_or_leaves_it_does_so_in_several_frames_and_never_lets_the_light_through()
    {
        // He is about 270 to 300 away, so 200 puts him out of focus and 400 back into it. The
        // second turn starts from the soft state that the first has left.
        foreach (var (beyond, wanted) in new[] { (200f, Presence.Shares.AllSoft), (400f, Presence.Shares.AllSharp) })
        {
            view.Camera.BlurBeyond = beyond;
            int frames = 0;
            for (var shares = Next(); shares != wanted; shares = Next())
            {
                // One of the two shares is full in every frame between, or the background would
                // shine through him.
                Assert.Equal(1, MathF.Max(shares.Sharp, shares.Soft));
                frames++;
            }
            Assert.InRange(frames, 10, 20);
        }
    }

    Presence.Shares Next(float forward = 0)
    {
        view.Time += Frame;
        view.Camera.Position += new Vector3(0, 0, forward);
        presence.Follow(view);
        return presence.Of(view.Camera, man);
    }
}
