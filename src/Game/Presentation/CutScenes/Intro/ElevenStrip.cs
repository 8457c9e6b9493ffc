/*
 * Lays out a team's name and its players in a strip that may be too narrow for them. Show cuts off
 * the team's panel, measures the names at their largest size, and makes them anew in a smaller one
 * if they need more than the rest of the strip. The looks measure themselves with the same type
 * styles with which they paint, so the columns follow from the words. The glass is painted before
 * the names, because it lies behind them.
 */
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>The names of a team in two rows at the foot of the picture.</summary>
static class ElevenStrip
{
    public const float Height = 56;

    const float WidestTeam = 270;
    const float LargestNames = 20;

    public static void Show(Ui ui, Box strip, MatchFacts.Side side)
    {
        var team = new TeamLook(side.Badge, side.Team.name);
        float slant = strip.Height * Space.Lean;
        // The negative gap lets the rest of the strip begin under the slanted end of the team's
        // panel. A team name that needs more than 270 units is held to the narrower panel by the
        // maxWidth in Paint.
        ui.Show(team, strip.CutLeft(MathF.Min(team.Width, WidestTeam), -slant));

        var names = NamesOf(side.Team, LargestNames);
        float gaps = 2 * slant + (ColumnsOf(names).Length + 1) * Space.Gap;
        // The part of the wanted width that is there. With 900 units for names that need 1000, it
        // is 0.9, and the size falls from 20 to 18. A team without players divides by zero, which
        // gives infinity here, so nothing shrinks.
        float share = (strip.Width - gaps) / ColumnsOf(names).Sum();
        if (share < 1)
            names = NamesOf(side.Team, MathF.Floor(LargestNames * share));
        // Measured again, because the names may have become smaller. The number of columns is the
        // same as before, so gaps still holds.
        float[] columns = ColumnsOf(names);
        ui.Show(new GlassLook(), strip.AtLeft(gaps + columns.Sum()));

        strip = strip.Inset(slant + Space.Gap, Space.Tight);
        for (int i = 0; i < columns.Length; i++)
        {
            var column = strip.CutLeft(columns[i], Space.Gap);
            // The names run along the upper row first. Of eleven in six columns, the first column
            // gets numbers 0 and 6, and the last only number 5.
            for (int at = i; at < names.Length; at += columns.Length)
                ui.Show(names[at], column.Row(at / columns.Length, 2, gap: 0));
        }
    }

    static NameLook[] NamesOf(XMLGamePlayers.Team team, float size) =>
        [.. team.players.Select(man => new NameLook(Initials.Of(man.name), man.isCaptain, man.isWicketKeeper, size))];

    /// <summary>
    /// The width of each column is that of the wider of its names. An odd number is rounded up, so
    /// eleven names make (11 + 1) / 2 = 6 columns. Each column has at least one name, so Max has
    /// something to compare.
    /// </summary>
    static float[] ColumnsOf(NameLook[] names)
    {
        int count = (names.Length + 1) / 2;
        return [.. Enumerable.Range(0, count).Select(i => names.Where((_, at) => at % count == i).Max(static name => name.Width))];
    }

    readonly record struct TeamLook(TeamBadge Team, string Name) : ILook
    {
        const float NameLeft = 70;
        const float Side = 20;

        static readonly TypeStyle style = Face.Head with { Size = 25 };

        public float Width => NameLeft + style.Measure(Name) + Side;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Team.Cloth(height), leftLeans: false);
            canvas.Badge(Team, NameLeft / 2, height / 2, height * 0.6f);
            canvas.Write(Name, NameLeft, height / 2, style, Team.Word, maxWidth: width - NameLeft - Side);
        }
    }

    readonly record struct GlassLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Slab(0, 0, width, height, ScoreCorners.Glass);
    }

    readonly record struct NameLook(string Name, bool IsCaptain, bool IsKeeper, float Size) : ILook
    {
        TypeStyle Style => Face.Figure with { Size = Size };
        TypeStyle DutyStyle => Face.Label with { Size = Size * 0.7f };

        string Duty =>
            IsCaptain && IsKeeper ? "C, WK"
            : IsCaptain ? "C"
            : IsKeeper ? "WK"
            : "";

        /// <summary>
        /// Has to match Paint, which puts the same small space between name and duty. Neither text
        /// is given a maxWidth there, so a width that is too small here would let neighbours
        /// overlap.
        /// </summary>
        float DutyWidth => Duty == "" ? 0 : Space.Tight + DutyStyle.Measure(Duty);

        public float Width => Style.Measure(Name) + DutyWidth;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The name starts at 0, so the width that Write returns is also the place where the
            // name ends.
            float end = canvas.Write(Name, 0, height / 2, Style, Tone.Chalk);
            canvas.Write(Duty, end + Space.Tight, height / 2, DutyStyle, Tone.Coin);
        }
    }
}
