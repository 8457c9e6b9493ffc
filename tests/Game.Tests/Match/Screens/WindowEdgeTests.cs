/*
 * Measures how far each control on show is from the four edges of a window of 1280 by 720, then
 * does the same in three other shapes. A control passes if it keeps its distance to one edge in
 * each direction. At the end FIELD is pressed in the last and widest window, to see that it can be
 * hit where it is drawn.
 */
using SkiaSharp;
using Zorvanta.Game.Tests.Fielding;

namespace Zorvanta.Game.Tests.Match.Screens;

/// <summary>The display of a match in play, in windows of any shape.</summary>
public class WindowEdgeTests
{
    [Fact]
    public void In_play_all_that_is_shown_keeps_to_the_edges_of_the_window_and_can_be_pressed_there()
    {
        using var player = new Captain();

        var usual = Look(1280, 720);
        // Guards against an empty comparison: all six of these must be on show.
        Assert.Empty(((string[])["pause", "FIELD", "bowling side", "attack ball", "score strip", "this over"]).Except(usual.Keys));
        foreach (var (width, height) in ((int, int)[])[(1024, 768), (1280, 800), (1720, 720)])
        {
            foreach (var (name, now) in Look(width, height))
            {
                // Throws if a control appears only in another window size.
                var before = usual[name];
                Assert.True(Keeps(before.Top, now.Top) || Keeps(before.Bottom, now.Bottom), $"{name} floats in {width} x {height}");
                if (name != "NO MORE HINTS")
                    Assert.True(Keeps(before.Left, now.Left) || Keeps(before.Right, now.Right), $"{name} floats in {width} x {height}");
            }
        }
        player.Press("FIELD");
        Assert.True(player.Reads("SET YOUR FIELD"));

        // How far each thing is from the four edges.
        Dictionary<string, SKRect> Look(int width, int height)
        {
            player.Controls.WindowWidth = width;
            player.Controls.WindowHeight = height;
            // Lets the layout follow the new size with next to no play in between.
            player.Host.Frame(0.001f);
            var ui = player.Host.Ui;
            // The rectangle holds distances, not positions: a box ending at 1260 in a window
            // ending at 1280 gives a Right of 20. Names must be unique, or ToDictionary throws.
            return ui
                .ShownControls.Select(static control => (Name: control.Name.ToString(), control.Box))
                .ToDictionary(
                    static thing => thing.Name,
                    thing => new SKRect(
                        thing.Box.Left - ui.Window.Left,
                        thing.Box.Top - ui.Window.Top,
                        ui.Window.Right - thing.Box.Right,
                        ui.Window.Bottom - thing.Box.Bottom
                    )
                );
        }
    }

    static bool Keeps(float before, float now) => MathF.Abs(before - now) < 3;
}
