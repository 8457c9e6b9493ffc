/*
 * Checks from which distance the picture is blurred, and how strongly, when FocusPuller has chosen
 * whom to keep sharp. Each test stands figures in a bare view, pulls the focus for one frame and
 * reads the camera; a BlurBeyond of 0 means that nothing is blurred. Puller and view last for the
 * whole test, so a second pull builds on the first.
 */
using System.Numerics;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Tests.Presentation;

public class CameraFocusTests
{
    static readonly BodyModel body = new([], new PictureData(1, 1, new byte[4]), new PictureData(1, 1, new byte[4]));

    readonly View view = new() { Camera = { Position = new(0, 10, 0) } };

    [Fact]
    public void Whoever_has_the_picture_and_his_like_are_sharp_and_the_far_men_melt_away()
    {
        Stand(new(2, 0, 60), new(-12, 0, 80), new(15, 0, 300));

        Pull();

        // The men are about 61, 82 and 300 away, so the blur has to begin between the second and
        // the third.
        Assert.InRange(view.Camera.BlurBeyond, 85, 250);
    }

    [Fact]
    public void A_cut_changes_the_focus_at_once_and_a_walk_keeps_it_on_whoever_was_sharp()
    {
        Stand(new(0, 0, 60), new(0, 0, 1000));
        Pull();
        float near = view.Camera.BlurBeyond;

        Move(new(0, 10, -15));
        Pull();
        // The eye has stepped back by 15, and the limit moves with it: the same man stays sharp.
        Assert.InRange(view.Camera.BlurBeyond, near + 15, near + 20);

        Move(new(0, 10, 800));
        Pull();
        // The eye has jumped past the man at 60; the one at 1000 is now 200 ahead, and the limit
        // must lie behind him after a single pull.
        Assert.InRange(view.Camera.BlurBeyond, 210, 320);
    }

    [Fact]
    public void A_picture_of_the_whole_stadium_is_sharp()
    {
        view.Camera.FieldOfView = 50;
        Stand(new(0, 0, 500), new(40, 0, 520));

        Pull();

        Assert.Equal(0, view.Camera.BlurBeyond);
    }

    [Theory]
    [InlineData(50, 60)]
    [InlineData(580, 620)]
    public void Stands_are_softer_behind_a_face_or_close_to_a_crowd_than_in_a_view_of_the_play(float eye, float man)
    {
        Stand(new Vector3(0, 0, 60), new Vector3(0, 0, man));
        Pull();
        float ofPlay = view.Camera.Blur;

        Move(new(0, 10, eye));
        Pull();

        Assert.True(view.Camera.Blur > ofPlay * 1.2f);
    }

    /// <summary>
    /// Made at the first pull and then kept, since it has to remember whom it held sharp.
    /// </summary>
    FocusPuller Puller => field ??= new(view);

    void Pull() => Puller.Pull(1 / 60f);

    // The camera begins every frame without a focus.
    void Move(Vector3 place) => (view.Camera.Position, view.Camera.BlurBeyond) = (place, 0);

    void Stand(params ReadOnlySpan<Vector3> places)
    {
        foreach (var place in places)
        {
            var man = new Figure(body);
            // Each joint has three rows of a matrix: no turn, and the place in the last column.
            // With the same rows for all joints the whole man is at one point.
            for (int i = 0; i < man.Palette.Length; i += 3)
                (man.Palette[i], man.Palette[i + 1], man.Palette[i + 2]) = (
                    new(1, 0, 0, place.X),
                    new(0, 1, 0, place.Y),
                    new(0, 0, 1, place.Z)
                );
            view.Figures.Add(man);
        }
    }
}
