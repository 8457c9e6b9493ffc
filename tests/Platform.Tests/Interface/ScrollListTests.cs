/*
 * Drives a ScrollList through a Stage, one simulated frame per action, and checks where it rests,
 * which row it chooses and which rows report clicks. Showing draws the list in a box of 600 by 400
 * whose corner lies at (100, 100), and gathers clicked rows in the shared list. Pointer places are
 * on the canvas, while IndexAt counts from the edge of the view.
 */
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Platform.Tests.Interface;

public class ScrollListTests
{
    readonly List<int> clicked = [];

    Stage Showing(ScrollList list) =>
        new(ui =>
        {
            foreach (var row in list.Rows(ui, new Box(100, 100, 600, 400)))
                if (row.WasClicked)
                    clicked.Add(row.Index);
        });

    [Fact]
    public void A_list_that_loops_counts_past_its_end_and_before_its_start()
    {
        var list = new ScrollList("teams")
        {
            Count = 8,
            Size = 100,
            Loops = true,
        };
        var stage = Showing(list);
        list.Jump(6);
        stage.Frame();
        // Row 6 stands at the top, so 250 into the view is 600 + 250 = 850, row 8, which wraps to
        // 0. One unit above the view lies row 5.
        Assert.Equal([6, 7, 0, 1], new[] { 50f, 150, 250, 350 }.Select(list.IndexAt));
        Assert.Equal(5, list.IndexAt(-1));
    }

    [Fact]
    public void A_list_that_ends_has_no_rows_outside()
    {
        var list = new ScrollList("teams") { Count = 3, Size = 100 };
        Showing(list).Frame();
        Assert.Equal([0, 2, -1, -1], new[] { 0f, 299, 300, -1 }.Select(list.IndexAt));
    }

    [Fact]
    public void A_list_that_snaps_rests_with_a_row_in_its_middle()
    {
        var list = new ScrollList("teams")
        {
            Count = 20,
            Size = 150,
            Snaps = true,
        };
        var stage = Showing(list);
        stage.Frame();
        Assert.Equal(0, list.Chosen);
        stage.Point(300, 400);
        stage.Down();
        // The drag covers 19 * 13 = 247 units, from the centred start at -125 to about 122. The
        // middle of the view is then near 322, inside row 2, which spans 300 to 450.
        for (int i = 0; i < 20; i++)
            stage.Point(300, 400 - i * 13);
        stage.Frames(10);
        stage.Up();
        Assert.True(list.IsMoving);
        stage.Frames(90);
        Assert.False(list.IsMoving);
        Assert.Equal(2, list.Chosen);
        Assert.Equal(2 * 150 - (400 - 150) / 2f, list.Position, 0.1f);
        Assert.Empty(clicked);
    }

    [Fact]
    public void A_carousel_turns_by_keys_on_the_shorter_way_and_by_a_tap_beside()
    {
        var list = new ScrollList("teams")
        {
            Count = 20,
            Size = 200,
            Snaps = true,
            Loops = true,
            IsSideways = true,
        };
        var stage = Showing(list);
        stage.Frame();
        stage.Ui.Focus = "teams";
        stage.Key(Key.Left);
        stage.Frames(60);
        Assert.Equal(19, list.Chosen);
        // One step back from row 0 ends at -200 - 200 = -400. The long way round to row 19 would
        // end at a large positive position.
        Assert.True(list.Position < 0);
        stage.Point(650, 300);
        stage.Down();
        stage.Up();
        stage.Frames(60);
        Assert.Equal(0, list.Chosen);
        stage.Key(Key.Enter);
        // Only Enter has clicked: the tap beside the middle turned the list to row 0 without a
        // click of its own.
        Assert.Equal([0], clicked);
        list.GlideTo(18);
        stage.Frames(60);
        Assert.Equal((18, -1), (list.Chosen, MathF.Sign(list.Position)));
    }

    [Fact]
    public void A_drag_scrolls_and_a_tap_clicks()
    {
        var list = new ScrollList("players") { Count = 50, Size = 60 };
        var stage = Showing(list);
        stage.Frame();
        stage.Point(300, 400);
        stage.Down();
        for (int i = 1; i <= 10; i++)
            stage.Point(300, 400 - i * 12);
        stage.Up();
        Assert.Empty(clicked);
        float thrown = list.Position;
        stage.Frames(120);
        Assert.True(list.Position > thrown);
        // The pointer's y of 400 is 300 below the top of the box.
        int under = list.IndexAt(300);
        stage.Point(300, 400);
        stage.Down();
        stage.Up();
        Assert.Equal([under], clicked);
    }

    [Fact]
    public void Keys_walk_through_a_list_that_is_longer_than_its_view()
    {
        var list = new ScrollList("players") { Count = 50, Size = 100 };
        var stage = Showing(list);
        stage.Frame();
        // The first press brings the focus to row 0, the other ten move it to row 10. That row
        // ends at 1100, so a view of 400 must scroll to 700 to show it whole.
        for (int i = 0; i < 11; i++)
        {
            stage.Key(Key.Down);
            stage.Frames(30);
        }
        Assert.Equal(("players", 10), stage.Ui.Focus);
        Assert.Equal(700, list.Position, 10f);
    }
}
