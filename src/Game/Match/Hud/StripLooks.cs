/*
 * Paints the slabs, names and figures that ScoreStrip places side by side. Each look holds just
 * the values it shows and works out its positions from the width and height it is given. The slabs
 * lean, so lower rows start a little further left than upper ones. The two badges stand at the
 * outer ends, where the edge is upright.
 */
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Hud;

/// <summary>The parts of the score strip, from left to right.</summary>
static class StripLooks
{
    const float BadgeHeight = 50;

    // The middles of the two rows, in parts of the height.
    const float UpperRow = 0.3f;
    /// <summary>
    /// In a strip 100 high the rows lie at 30 and 74.
    /// </summary>
    const float LowerRow = 0.74f;

    public readonly record struct BattingTeam(TeamBadge Team) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The left side is the outer end of the strip and stays upright; the right one leans
            // against the total.
            canvas.Slab(0, 0, width, height, Team.Cloth(height), leftLeans: false);
            canvas.Badge(Team, 46, height / 2, BadgeHeight);
            // At a width of 166 the name may fill 56, from 84 to 140, and 26 stay free for the
            // leaning edge.
            canvas.Write(Team.Id, 84, height / 2, Face.Action, Team.Word, maxWidth: width - 110);
        }
    }

    /// <param name="Length">Such as "(20)".</param>
    public readonly record struct Total(string Runs, string Overs, string Length) : ILook
    {
        static readonly TypeStyle figures = Face.Title with { Size = 54 };

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, ScoreCorners.Glass);
            // Write gives back the width it used, so the overs follow the score however long it
            // is: a score 120 wide puts them at 32 + 120 + 18 = 170.
            float end = 32 + canvas.Write(Runs, 32, height / 2, figures, Tone.Chalk, maxWidth: 160) + 18;
            canvas.Write(Overs, end, height * UpperRow, Face.Row, Tone.Chalk);
            canvas.Write(Length, end - 5, height * LowerRow, Face.Label, Tone.Muted);
        }
    }

    public readonly record struct Batters(ScoreSnapshot.Batsman First, ScoreSnapshot.Batsman Second) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, ScoreCorners.Glass);
            Row(canvas, First, 30, height * UpperRow, width);
            // Both ends of the lower row move 8 to the left, along the lean of the slab.
            Row(canvas, Second, 22, height * LowerRow, width - 8);
        }

        static void Row(SKCanvas canvas, ScoreSnapshot.Batsman batsman, float x, float y, float width)
        {
            var color = batsman.IsOnStrike ? Tone.Chalk : Tone.Muted;
            // With a width of 316 the upper name has 160, from 30 to 190. The runs end at 242 and
            // the balls begin at 248, so both columns keep their place whatever the name.
            canvas.Write(Initials.Of(batsman.Name), x, y, Face.Row, color, maxWidth: width - x - 126);
            canvas.Write(batsman.Runs, width - 74, y, Face.Row, color, Align.Right);
            canvas.Write(batsman.Balls, width - 68, y + 1, Face.Label, Tone.Muted, maxWidth: 50);
        }
    }

    /// <summary>
    /// Only the ground: the balls lie on it as looks of their own, and one can change without the
    /// rest.
    /// </summary>
    public readonly record struct Over : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Slab(0, 0, width, height, ScoreCorners.Glass);
    }

    /// <summary>One ball, or the place for it. While it is live, a ring around the runs so far.</summary>
    public readonly record struct Ball(BallRecord? Result, bool IsLive = false) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The order decides. A place without a result comes first, and a live ball comes
            // before wickets and runs, so it keeps a neutral face until it is over.
            var (face, color) = Result switch
            {
                null => (Tone.Line.Fade(0.5f), Tone.Chalk),
                _ when IsLive => (Tone.Panel, Tone.Chalk),
                { IsWicket: true } => (Tone.Danger, Tone.Chalk),
                { Kind: RunType.Wide or RunType.NoBall } => (Tone.Coin, Tone.Night),
                { Runs: 4 or 6 } => (Tone.Good, Tone.Night),
                _ => (Tone.Line, Tone.Chalk),
            };
            float middle = width / 2;
            // The width serves as height too, and half of it as the radius, which makes a circle.
            canvas.Box(0, 0, width, width, face, middle);
            if (IsLive)
                canvas.Box(2, 2, width - 4, width - 4, Brush.Stroke(Tone.Ball, 3), middle);
            if (Result?.Word is not { } word)
                return;
            // A finished ball without runs gets a dot 8 wide instead of the figure; a live one
            // shows only its ring until there is something to count.
            if (word != "0")
                canvas.Write(word, middle, middle, word.Length > 1 ? Face.Label : Face.Row, color, Align.Center, width * 0.86f);
            else if (!IsLive)
                canvas.Box(middle - 4, middle - 4, 8, 8, Tone.Chalk, 4);
        }
    }

    /// <param name="Name">Empty between two overs.</param>
    public readonly record struct Bowler(string Name, string Striker, ScoreSnapshot.Figures Figures) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, ScoreCorners.Glass);
            // The slab is painted before this, so that no hole opens in the strip when there is no
            // name.
            if (Name == "")
                return;
            float right = width - 26;
            canvas.Write($"{Figures.Wickets}-{Figures.Runs}", right, height * UpperRow, Face.Row, Tone.Chalk, Align.Right);
            // Left out until the bowler has bowled a ball. The point is no decimal: 3.4 means
            // three overs and four balls.
            if (Figures.Overs + Figures.Balls > 0)
                canvas.Write($"{Figures.Overs}.{Figures.Balls}", right - 8, height * LowerRow, Face.Label, Tone.Muted, Align.Right);
            // At a width of 270 right is 244, so the name may reach from 30 to 170 and leaves 74
            // for the figures.
            canvas.Write(Initials.Of(Name), 30, height * UpperRow, Face.Row, Tone.Chalk, maxWidth: right - 104);
            canvas.Write($"to {Initials.Of(Striker)}", 22, height * LowerRow, Face.Label, Tone.Muted, maxWidth: right - 90);
        }
    }

    public readonly record struct BowlingTeam(TeamBadge Team) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // Mirrors the batting side: here the right end is upright.
            canvas.Slab(0, 0, width, height, Team.Cloth(height), rightLeans: false);
            // Slightly right of the middle, at 52 of 96, as only the left edge leans.
            canvas.Badge(Team, width / 2 + 4, height / 2, BadgeHeight);
        }
    }
}
