using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>A part of a squad with a heading. The controls of its rows are called "NAME 0", "NAME 1" and so on.</summary>
sealed class SquadList(string name, string heading, float rowHeight)
{
    public const float HeadingHeight = 48;

    readonly ScrollList rows = new(name) { Size = rowHeight, Gap = rowHeight * 0.1f };

    /// <summary>Whether places and captain are left out.</summary>
    public bool IsBench { get; init; }

    public Func<XMLGamePlayers.Player, Icon> RoleOf { get; init; } = PlayerRow.RoleOf;

    /// <summary>The player whose row had the focus when the list was last shown.</summary>
    public XMLGamePlayers.Player? Pointed { get; private set; }

    /// <summary>Returns the player whose row was pressed.</summary>
    /// <param name="pickedId">The id of the player whose row is marked, or 0.</param>
    public XMLGamePlayers.Player? Show(Ui ui, Box box, ReadOnlySpan<XMLGamePlayers.Player> players, SKColor accent, int pickedId = 0)
    {
        XMLGamePlayers.Player? pressed = null;
        Pointed = null;
        rows.Count = players.Length;
        ui.Show(new HeadingLook(heading), box.CutTop(HeadingHeight, gap: 0));
        foreach (var row in rows.Rows(ui, box))
        {
            var player = players[row.Index];
            ui.Show(
                new PlayerRow(
                    IsBench ? 0 : row.Index + 1,
                    RoleOf(player),
                    player.name,
                    player.isCaptain && !IsBench,
                    (int)player.battingSkill,
                    (int)player.bowlingSkill,
                    accent,
                    row.State,
                    player.id == pickedId
                ),
                row
            );
            if (row.State is ControlState.Focused or ControlState.Down)
                Pointed = player;
            if (row.WasClicked)
                pressed = player;
        }
        return pressed;
    }

    readonly record struct HeadingLook(string Title) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float y = height * 0.4f;
            canvas.Write(Title, 0, y, Face.Action, Tone.Chalk, maxWidth: PlayerRow.BarOf(0, width).Left);
            foreach (var (skill, icon) in (ReadOnlySpan<(int, Icon)>)[(0, Icon.Bat), (1, Icon.Ball)])
            {
                var (left, wide) = PlayerRow.BarOf(skill, width);
                icon.Paint(canvas, left + wide / 2, y, 28, Tone.Muted);
            }
        }
    }
}
