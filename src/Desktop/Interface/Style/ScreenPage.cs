/*
 * Shows two teams' tabs, a list of players who can be swapped, and a card for the chosen team.
 * Show runs once a frame, reads input from the widgets as it lays them out, and keeps the results
 * in the side, the picked row and the order of players. The same players appear for both sides.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>A whole screen as an example to copy. It keeps what the player chose, and shows itself anew in each frame.</summary>
sealed class ScreenPage
{
    /// <summary>
    /// The side indexes this array, the colours and the signs, so the three must keep the same
    /// length and order.
    /// </summary>
    static readonly string[] sides = ["KOLKATA GHARIALS", "DELHI ROLLERS"];
    static readonly TeamColors[] colors = [new(new(0xFF5B2BC9), new(0xFFF5D547)), new(new(0xFFD4152C), new(0xFFFFD257))];
    static readonly string[] signs = ["KOG", "DER"];

    /// <summary>
    /// The count must match the players below, which are read by row index. Eleven rows of 64 make
    /// 704, just the height of the box.
    /// </summary>
    readonly ScrollList eleven = new("eleven") { Count = 11, Size = 64 };
    /// <summary>
    /// Belongs to the page and isn't static, because Pick changes the order in place.
    /// </summary>
    readonly string[] players =
    [
        "Teo Karnor",
        "Imran Lindow",
        "Ravi Marlow",
        "Jonah Pell",
        "Kofi Ardent",
        "Dev Sorrel",
        "Luc Brannigan",
        "Sami Oduya",
        "Wes Tarrant",
        "Nikhil Vane",
        "Otto Greaves",
    ];
    int side;
    /// <summary>
    /// -1 means that nobody is picked.
    /// </summary>
    int picked = -1;

    public void Show(Ui ui)
    {
        // Read before the tabs can change the side, since the ground is painted first; another
        // team's ground follows in the next frame.
        var team = colors[side];
        ui.Ground(team.First);
        // Ends the header short of the tabs, which begin at 900.
        ui.Header("SQUADS", "Pick two to swap", width: 800);
        side = ui.Tabs(sides, side, new Box(900, 48, 956, Space.Control), team.First);

        foreach (var row in eleven.Rows(ui, new Box(Space.Margin, 176, 1000, 704)))
        {
            if (row.WasClicked)
                Pick(row.Index);
            ui.Show(new PlayerRow(row.Index + 1, players[row.Index], team.First, row.State, row.Index == picked), row);
        }
        ui.Show(new TeamCard(signs[side], sides[side], team), 1112, 176, 744, 698);

        if (ui.BackButton())
            picked = -1;
        if (ui.NextButton("PLAY"))
            ui.Notice("The toss comes next");
    }

    /// <summary>
    /// The first click picks a row, the second swaps and clears: after 2, a click on 5 exchanges
    /// the two players. A second click on the same row swaps it with itself, and so only lets it
    /// go.
    /// </summary>
    void Pick(int index)
    {
        if (picked >= 0)
            (players[picked], players[index]) = (players[index], players[picked]);
        picked = picked >= 0 ? -1 : index;
    }

    readonly record struct PlayerRow(int Place, string Name, SKColor Color, ControlState State, bool IsPicked) : ILook
    {
        public static float Bleed => 12;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            // Picked comes before the control's state, so a picked row keeps its colour under
            // focus.
            canvas.Slab(
                0,
                0,
                width,
                height,
                IsPicked ? Tone.Ball
                    : State == ControlState.Normal ? Tone.Panel.Fade(0.96f)
                    : Tone.Raised,
                false
            );
            canvas.Slab(0, 0, 72, height, IsPicked ? Tone.Ball.Darker(0.4f) : Color, false);
            canvas.Write($"{Place}", 32, height / 2, Face.Figure, Tone.TextOn(Color), Align.Center);
            // Starts 100 in and leaves 60 free at the right: a row 1000 wide gives the name 840.
            canvas.Write(Name, 100, height / 2, Face.Row, Tone.Chalk, maxWidth: width - 160);
            if (State == ControlState.Focused)
                canvas.RowFrame(width, height);
        }
    }

    readonly record struct TeamCard(string Id, string Name, TeamColors Colors) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Brush.Down(0, Colors.First, height, Colors.First.Darker(0.6f)), false);
            // Moved in by the lean and its own width, to stay within the slanted edge.
            canvas.Stripe(width - height * Space.Lean - 24, 0, 24, height, Colors.Second);
            canvas.Lift(12);
            canvas.TeamSign(Id, Colors, width * 0.42f, height * 0.4f, 300);
            canvas.Restore();
            canvas.Write(Name, width * 0.4f, height * 0.78f, Face.Head, Tone.Chalk, Align.Center, width * 0.64f);
        }
    }
}
