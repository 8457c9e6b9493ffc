/*
 * Paints a card in three bands: a head with the match number, the two teams, and a foot that
 * depends on State. Paint sets out the bands, PaintSide draws one team in its colours, and
 * PaintFoot writes the result, the note for an upcoming match or the call to play. The ongoing
 * match gets a light card with full colours, and the others are toned down.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>The card of one of the player's matches: both sides, and below them the result or the word "PLAY".</summary>
/// <param name="Letter">The result of a finished match for the player: W, L or T.</param>
readonly record struct MatchCardLook(int MatchNum, Entrant TeamA, Entrant TeamB, FixtureStatus State, string MatchResult, char Letter)
    : ILook
{
    const float HeadHeight = 64;
    const float FootHeight = 80;

    public static float Bleed => 12;

    public ControlState Control { get; init; }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool isNext = State == FixtureStatus.Ongoing;
        canvas.Box(0, 0, width, height, isNext ? Tone.Chalk : Tone.Panel);
        canvas.Write($"Match {MatchNum}", Space.Gap, HeadHeight / 2, Face.Action, isNext ? Tone.Night : Tone.Muted);

        // At a height of 400, half is (400 - 64 - 80) / 2 = 128. Each side gives up 2, so the
        // teams stand at 64 to 190 and 194 to 320, with a gap of 4 behind the V.
        float half = (height - HeadHeight - FootHeight) / 2;
        PaintSide(canvas, TeamA, TeamA.Badge, new(0, HeadHeight, width, half - 2));
        // The second team's band takes its colours with regard to the first team's badge, while
        // the badge itself is still drawn from TeamB.Badge.
        PaintSide(canvas, TeamB, TeamB.Badge.Beside(TeamA.Badge), new(0, HeadHeight + half + 2, width, half - 2));
        canvas.Slab(width / 2 - 30, HeadHeight + half - 24, 60, 48, isNext ? Tone.Chalk : Tone.Panel);
        canvas.Write("V", width / 2 - 2, HeadHeight + half, Face.Action, isNext ? Tone.Night : Tone.Muted, Align.Center);

        PaintFoot(canvas, new(0, height - FootHeight, width, FootHeight));
        if (Control == ControlState.Focused)
            canvas.Box(-7, -7, width + 14, height + 14, Brush.Stroke(Tone.Chalk, 4));
    }

    void PaintSide(SKCanvas canvas, Entrant team, TeamBadge colors, Box box)
    {
        // Only the next match has a bright card.
        bool isNext = State == FixtureStatus.Ongoing;
        var color = isNext ? colors.First : colors.First.Mix(Tone.Panel, 0.68f);
        var textColor = Tone.TextOn(color);
        canvas.Box(0, box.Top, box.Width, box.Height, Brush.Down(box.Top, color.Lighter(0.04f), box.Bottom, color.Darker(0.28f)));
        if (team.IsMine)
            canvas.Box(0, box.Top, Space.Tight, box.Height, Tone.Ball);

        float badgeSize = MathF.Min(box.Width * 0.32f, box.Height * 0.72f);
        float left = box.Width * 0.06f + badgeSize * 1.08f + Space.Near;
        float room = box.Width - left - Space.Near;
        canvas.Lift(6);
        canvas.Badge(team.Badge, box.Width * 0.06f + badgeSize * 0.54f, box.MidY, badgeSize);
        canvas.Restore();
        // A name too wide for one line is left to WriteLines, so the text starts 14 higher to make
        // room.
        float middle = box.MidY - (Face.Label.Measure(team.Name) > room ? 14 : 0);
        canvas.Write(team.Id, left, middle - 24, Face.Title, textColor, maxWidth: room);
        canvas.WriteLines(team.Name, left, middle + 26, Face.Label, textColor.Fade(0.9f), room);
    }

    void PaintFoot(SKCanvas canvas, Box foot)
    {
        switch (State)
        {
            case FixtureStatus.Ongoing:
                // The word stands 20 left of the middle to make room for the icon. The icon's
                // centre is then 28 past the end of the word, and with half its size of 36 taken
                // off, a gap of 10 is left.
                float playWidth = canvas.Write("PLAY", foot.MidX - 20, foot.MidY, Face.Head, Tone.Night, Align.Center);
                Icon.Play.Paint(canvas, foot.MidX + playWidth / 2 + 8, foot.MidY, 36, Tone.Ball);
                break;
            case FixtureStatus.Upcoming:
                canvas.Write("Upcoming Match", foot.MidX, foot.MidY, Face.Row, Tone.Muted, Align.Center);
                break;
            case FixtureStatus.Finished:
                // MatchResult and Letter are read only in this case, so they have no effect until
                // the match is finished.
                canvas.Write(MatchResult, foot.MidX, foot.MidY - 3, Face.Head, ResultLabel.ColorOf(Letter), Align.Center);
                canvas.Box(0, foot.Bottom - 6, foot.Width, 6, ResultLabel.ColorOf(Letter));
                break;
        }
    }
}
