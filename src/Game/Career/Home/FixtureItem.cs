/*
 * Turns the fixtures of a stage into rows and paints one row: both badges, the kind of match and
 * the result. Of builds the rows once, and NextMatchTab keeps them and copies a row with IsFocused
 * set whenever it draws the list. A row without an opponent is still painted, with a text in place
 * of the badges.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Home;

/// <summary>One row of the fixtures.</summary>
/// <param name="Opponent">Null as long as it isn't decided who plays.</param>
readonly record struct FixtureItem(string MatchType, TeamBadge Mine, TeamBadge? Opponent, FixtureResult Result, bool IsNext) : ILook
{
    public static float Bleed => Space.Tight;

    /// <summary>
    /// Left false by Of. The list sets it on a copy at drawing time, so the stored rows never carry
    /// a stale focus.
    /// </summary>
    public bool IsFocused { get; init; }

    public static FixtureItem[] Of(Host host, CareerStage stage, NextMatch match)
    {
        // Without fixtures the result is empty, which NextMatchTab takes as the sign to show the
        // team instead.
        if (match.Fixtures is not { } fixtures)
            return [];
        TeamBadge BadgeOf(string teamId) => CareerSide.Of(host, match.TeamType, teamId).Badge;
        // Entries and match types are paired by position, so both have to be in playing order. Zip
        // stops at the shorter of the two. The same position decides which row is next: with
        // NextIndex 2, the third row is marked.
        return
        [
            .. fixtures
                .Entries.Zip(stage.AllMatchTypes)
                .Select(
                    (entry, place) =>
                        new FixtureItem(
                            MatchTypes.Name(entry.Second),
                            BadgeOf(match.MyTeamId),
                            entry.First.IsUndecided ? null : BadgeOf(entry.First.Opponent),
                            entry.First.Result,
                            IsNext: place == fixtures.NextIndex
                        )
                ),
        ];
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float resultWidth = 84;
        float y = height / 2;
        canvas.Box(0, 0, width, height, IsNext ? Tone.Line : Tone.Raised.Fade(0.7f));
        if (IsNext)
            canvas.Box(0, 0, 6, height, Tone.Ball);
        if (Opponent is { } opponent)
        {
            canvas.Badge(Mine, 36, y, 38);
            canvas.Write("v", 70, y, Face.Label, Tone.Muted, Align.Center);
            canvas.Badge(opponent, 104, y, 38);
        }
        else
            canvas.Write(Fixture.Undecided, 70, y, Face.Label, Tone.Muted, Align.Center);
        // The text starts at 138 and stops 8 short of the result column. In a row 600 wide it may
        // take 370, so it ends at 508, and the column begins at 516.
        canvas.Write(MatchType, 138, y, Face.Label, Tone.Chalk, maxWidth: width - 146 - resultWidth);
        var (word, color) = Result switch
        {
            FixtureResult.Won => ("WON", Tone.Good),
            FixtureResult.Lost => ("LOST", Tone.Danger),
            _ => ("-", Tone.Muted),
        };
        canvas.Write(word, width - resultWidth / 2, y, Face.Row, color, Align.Center);
        if (IsFocused)
            canvas.Box(2, 2, width - 4, height - 4, Brush.Stroke(Tone.Chalk, 3));
    }
}
