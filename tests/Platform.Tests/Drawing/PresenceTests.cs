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
    public void Who_gets_into_the_way_of_a_moving_camera_fades_and_a_cut_leaves_him_out_at_once()
    {
        view.Camera.NearestPerson = 400;
        Assert.InRange(Next(forward: 30).Sharp, 0.5f, 0.95f);
        for (int i = 0; i < 15; i++)
            Next();
        Assert.Equal(Presence.Shares.None, Next());

        view.Camera.NearestPerson = 0;
        Assert.InRange(Next().Sharp, 0.01f, 0.5f);
        view.Camera.Position = new(200, 10, 0);
        Assert.Equal(Presence.Shares.AllSharp, Next());
    }

    [Fact]
    public void Who_comes_into_focus_or_leaves_it_does_so_in_several_frames_and_never_lets_the_light_through()
    {
        foreach (var (beyond, wanted) in new[] { (200f, Presence.Shares.AllSoft), (400f, Presence.Shares.AllSharp) })
        {
            view.Camera.BlurBeyond = beyond;
            int frames = 0;
            for (var shares = Next(); shares != wanted; shares = Next())
            {
                Assert.Equal(1, MathF.Max(shares.Sharp, shares.Soft));
                frames++;
            }
            Assert.InRange(frames, 10, 20);
        }
    }

    [Theory]
    [InlineData(0.2f, true)]
    [InlineData(0.1f, false)]
    public void Who_stands_beside_the_picture_is_left_out_of_it(float widest, bool isSeen)
    {
        (view.Camera.Position, view.Camera.WidestPerson) = (new(45, 10, -300), widest);
        Assert.Equal(isSeen ? Presence.Shares.AllSharp : Presence.Shares.None, Next());
    }

    [Theory]
    [InlineData(0, 100, true)]
    [InlineData(0, -100, false)]
    [InlineData(40, 100, false)]
    public void Who_gives_way_is_left_out_only_while_he_stands_right_behind_somebody(float aside, float behind, bool isLeftOut)
    {
        Figure umpire = new(man.Body) { GivesWay = true };
        new Pose().ToPalette(Matrix4x4.CreateTranslation(aside, 0, behind), umpire.Palette);
        view.Figures.Add(umpire);
        presence.Follow(view);
        Assert.Equal(isLeftOut, presence.Of(view.Camera, umpire) == Presence.Shares.None);
        Assert.Equal(Presence.Shares.AllSharp, presence.Of(view.Camera, man));
    }

    [Theory]
    [InlineData(0, false, true)]
    [InlineData(40, false, false)]
    [InlineData(40, true, true)]
    public void Nobody_stands_before_whom_a_picture_is_about_and_nobody_else_is_seen_beside_two(float aside, bool isOfTwo, bool isLeftOut)
    {
        Figure another = new(man.Body);
        Figure partner = new(man.Body);
        new Pose().ToPalette(Matrix4x4.CreateTranslation(aside, 0, -100), another.Palette);
        new Pose().ToPalette(Matrix4x4.CreateTranslation(-60, 0, 0), partner.Palette);
        view.Figures.AddRange([another, partner]);
        view.Camera.Leads = (man, isOfTwo ? partner : null);
        presence.Follow(view);
        Assert.Equal(isLeftOut, presence.Of(view.Camera, another) == Presence.Shares.None);
        Assert.Equal(Presence.Shares.AllSharp, presence.Of(view.Camera, man));
        Assert.Equal(Presence.Shares.AllSharp, presence.Of(view.Camera, partner));
    }

    [Theory]
    [InlineData(0.5f, 1000, true)]
    [InlineData(0.9f, 1000, false)]
    [InlineData(0.9f, -100, true)]
    public void Half_behind_a_panel_or_a_thing_nobody_is_seen_but_whom_the_picture_is_about(float corner, float fence, bool isLeftOut)
    {
        Figure another = new(man.Body);
        new Pose().ToPalette(Matrix4x4.CreateTranslation(60, 0, 0), another.Palette);
        view.Figures.Add(another);
        view.Camera.Leads = (man, null);
        view.Camera.CoveredCorner = new(corner, 0.6f);
        view.Camera.Fences = [new(40, 0, fence)];
        presence.Follow(view);
        Assert.Equal(isLeftOut, presence.Of(view.Camera, another) == Presence.Shares.None);
        Assert.Equal(Presence.Shares.AllSharp, presence.Of(view.Camera, man));
    }

    Presence.Shares Next(float forward = 0)
    {
        view.Time += Frame;
        view.Camera.Position += new Vector3(0, 0, forward);
        presence.Follow(view);
        return presence.Of(view.Camera, man);
    }
}
