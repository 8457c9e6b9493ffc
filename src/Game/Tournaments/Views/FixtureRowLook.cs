/*
 * Paints one row of a fixture list: the match number on the left, the two teams mirrored about the
 * middle, and the result in a panel on the right. PaintSide draws both teams, and its side
 * argument turns the offsets and the alignment round. Winner is compared with a team's Id to mute
 * the loser.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>One line of the list of all fixtures. The player's own are marked.</summary>
readonly record struct FixtureRowLook(int MatchNum, Entrant TeamA, Entrant TeamB, string Result, string? Winner) : ILook
{
    const float ResultWidth = 240;

    public static float Bleed => 12;

    /// <summary>
    /// Set by a with expression when the row is shown, as the rows are built before their control
    /// state is known.
    /// </summary>
    public ControlState Control { get; init; }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool isMine = TeamA.IsMine || TeamB.IsMine;
        float y = height / 2;
        canvas.Slab(0, 0, width, height, isMine ? Tone.Raised : Tone.Panel.Fade(0.94f), leftLeans: false);
        if (isMine)
            canvas.Box(0, 0, Space.Tight, height, Tone.Ball);
        canvas.Write($"Match # {MatchNum}", Space.Wide, y, Face.Row, Tone.Muted);

        PaintSide(canvas, TeamA, width / 2, height, -1);
        canvas.Write("v", width / 2, y - 3, Face.Row, Tone.Muted, Align.Center);
        PaintSide(canvas, TeamB, width / 2, height, 1);

        canvas.Slab(width - ResultWidth, 0, ResultWidth, height, isMine ? Tone.Chalk : Tone.Raised);
        canvas.Write(Result, width - ResultWidth / 2, y, Face.Action, isMine ? Tone.Night : Tone.Chalk, Align.Center);
        if (Control == ControlState.Focused)
            canvas.RowFrame(width, height);
    }

    /// <param name="side">-1 for the side left of the middle, 1 for the right.</param>
    void PaintSide(SKCanvas canvas, Entrant team, float middle, float height, int side)
    {
        // Without a Winner neither team is muted.
        bool hasLost = Winner != null && Winner != team.Id;
        var align = side < 0 ? Align.Right : Align.Left;
        // With a middle of 800, the left badge is centred at 736, the Id ends at 688 and the name
        // at 600; on the right these are 864, 912 and 1000.
        canvas.Badge(team.Badge, middle + side * 64, height / 2, height * 0.8f);
        canvas.Write(team.Id, middle + side * 112, height / 2, Face.Figure, hasLost ? Tone.Muted : Tone.Chalk, align);
        canvas.Write(team.Name, middle + side * 200, height / 2, Face.Row, hasLost ? Tone.Off.Lighter(0.2f) : Tone.Muted, align, 420);
    }
}
