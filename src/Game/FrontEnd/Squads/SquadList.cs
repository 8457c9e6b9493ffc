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

    /// <summary>The bench has no places in the batting order, and no captain.</summary>
    public bool IsBench { get; init; }

    public Func<XMLGamePlayers.Player, Icon> RoleSignOf { get; init; } = CricketerRow.RoleSignOf;

    /// <summary>The cricketer whose row had the focus when the list was last shown.</summary>
    public XMLGamePlayers.Player? Pointed { get; private set; }

    /// <summary>Returns the cricketer whose row was pressed.</summary>
    /// <param name="pickedId">The id of the cricketer whose row is marked, or 0.</param>
    public XMLGamePlayers.Player? Show(Ui ui, Box box, ReadOnlySpan<XMLGamePlayers.Player> cricketers, SKColor accent, int pickedId = 0)
    {
        XMLGamePlayers.Player? pressed = null;
        Pointed = null;
        rows.Count = cricketers.Length;
        ui.Show(new HeadingLook(heading), box.CutTop(HeadingHeight, gap: 0));
        foreach (var row in rows.Rows(ui, box))
        {
            var cricketer = cricketers[row.Index];
            ui.Show(
                new CricketerRow(
                    IsBench ? 0 : row.Index + 1,
                    RoleSignOf(cricketer),
                    cricketer.name,
                    cricketer.isCaptain && !IsBench,
                    (int)cricketer.battingSkill,
                    (int)cricketer.bowlingSkill,
                    accent,
                    row.State,
                    cricketer.id == pickedId
                ),
                row
            );
            if (row.State is ControlState.Focused or ControlState.Down)
                Pointed = cricketer;
            if (row.WasClicked)
                pressed = cricketer;
        }
        return pressed;
    }

    readonly record struct HeadingLook(string Title) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float y = height * 0.4f;
            canvas.Write(Title, 0, y, Face.Action, Tone.Chalk, maxWidth: CricketerRow.BarOf(Skill.Batting, width).Left);
            foreach (var (skill, icon) in (ReadOnlySpan<(Skill, Icon)>)[(Skill.Batting, Icon.Bat), (Skill.Bowling, Icon.Ball)])
            {
                var (left, wide) = CricketerRow.BarOf(skill, width);
                icon.Paint(canvas, left + wide / 2, y, 28, Tone.Muted);
            }
        }
    }
}
