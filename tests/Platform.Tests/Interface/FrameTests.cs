/*
 * Checks what a frame of the interface reports and costs, and that controls are found in windows
 * of any shape. Stage.Frame returns whether the picture differs from the last one, so a screen at
 * rest gives false.
 */
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Platform.Tests.Interface;

public class FrameTests
{
    [Fact]
    public void A_frame_tells_whether_anything_changed()
    {
        string score = "45-2";
        var stage = new Stage(ui => ui.Write(score, 100, 100, Face.Title, Tone.Chalk));
        Assert.True(stage.Frame());
        Assert.False(stage.Frame());
        score = "46-2";
        Assert.True(stage.Frame());
        // A new window size counts as a change even though the words are the same, and the frame
        // after it is at rest again.
        Assert.True(stage.Frame(static c => (c.WindowWidth, c.WindowHeight) = (1280, 720)));
        Assert.False(stage.Frame());
    }

    [Fact]
    public void A_screen_at_rest_allocates_nothing()
    {
        var list = new ScrollList("players") { Count = 100, Size = 60 };
        string[] tabs = ["BATTING", "BOWLING"];
        var stage = new Stage(ui =>
        {
            ui.Ground(Tone.Raised);
            ui.Header("SQUADS", "Pick two to swap");
            ui.Tabs(tabs, 0, new Box(900, 48, 900, Space.Control));
            ui.Stepper("OVERS", "20", new Box(1100, 300, 376, Space.Large));
            foreach (var row in list.Rows(ui, new Box(64, 200, 900, 600)))
                ui.Show(new Dim(0.1f), row.Box);
            ui.BackButton();
            ui.NextButton();
        });
        // These frames let everything that is made once or moves at the start come to rest, so
        // that the measurement sees the steady state. The counter covers this thread alone, so the
        // frames have to run on it.
        stage.Frames(120);
        long before = GC.GetAllocatedBytesForCurrentThread();
        stage.Frames(10);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// The sizes are a 16:9 window, a narrower one, a wider one and one without any area, which
    /// must not spoil the scaling of places.
    /// </summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    [InlineData(0, 0)] // minimised
    public void Controls_are_found_in_any_window(int width, int height)
    {
        int presses = 0;
        var stage = new Stage(ui =>
        {
            if (ui.NextButton("PLAY"))
                presses++;
        });
        stage.Controls.WindowWidth = width;
        stage.Controls.WindowHeight = height;
        stage.Frame();
        stage.Press("Play");
        Assert.Equal(1, presses);
    }
}
