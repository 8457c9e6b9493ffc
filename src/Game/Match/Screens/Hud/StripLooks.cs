/*
 * Paints the pieces of the score strip, each as a small value that holds what it shows and lays it
 * out in the width and height given to Paint. Standing only turns its numbers into text and hands
 * them to Total. Batsman and Bowler place their figures from the right edge inwards: canvas.Write
 * returns the width it used, and the name gets the room that is left. The pieces share constants
 * and one type style, but no state that changes.
 */
using SkiaSharp;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>The parts of the score strip, from left to right.</summary>
static class StripLooks
{
    const float BadgeHeight = 38;

    // The height of the words. They stand above the middle, because a bar of confidence takes the lowest edge.
    const float LineAt = 0.46f;

    static readonly TypeStyle small = Face.Label with { Size = 21 };

    /// <summary>The opaque background of a corner. White pads behind it would hide the words.</summary>
    public readonly record struct Corner(bool IsRight) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) =>
            canvas.Slab(0, 0, width, height, Brush.Down(0, Tone.Panel, height, Tone.Night), leftLeans: IsRight, rightLeans: !IsRight);
    }

    public readonly record struct BattingTeam(TeamBadge Team) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The left edge stays upright and only the right one leans. BowlingTeam does the
            // reverse, so the two close the strip at its ends.
            canvas.Slab(0, 0, width, height, Team.Cloth(height), leftLeans: false);
            canvas.Badge(Team, 40, height / 2, BadgeHeight);
            // The name starts at 72, so a limit of width - 92 keeps 20 free at the right: in a
            // width of 300 it may take 208 and ends by 280.
            canvas.Write(Team.Id, 72, height / 2, Face.Action, Team.Word, maxWidth: width - 92);
        }
    }

    /// <param name="Length">The overs of the innings.</param>
    public readonly record struct Standing(int Runs, int Wickets, int Overs, int Balls, int Length) : ILook
    {
        /// <summary>
        /// For 87 runs, 3 wickets, 12 overs, 4 balls and a length of 20, Total gets "87-3", "12.4"
        /// and "(20)".
        /// </summary>
        public void Paint(SKCanvas canvas, float width, float height) =>
            new Total($"{Runs}-{Wickets}", $"{Overs}.{Balls}", $"({Length})").Paint(canvas, width, height);
    }

    /// <param name="Length">Such as "(20)".</param>
    public readonly record struct Total(string Runs, string Overs, string Length) : ILook
    {
        const float RunsWidth = 140;

        static readonly TypeStyle figures = Face.Title with { Size = 42 };

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, RunsWidth, height, Tone.Chalk);
            canvas.Write(Runs, RunsWidth / 2, height / 2, figures, Tone.Night, Align.Center, RunsWidth - 34);
            float end = RunsWidth + 8;
            // With no overs to show, the length moves up to the light slab, because end then stays
            // at RunsWidth + 8.
            if (Overs != "")
                end += canvas.Write(Overs, end, height / 2, Face.Row, Tone.Chalk) + 5;
            canvas.Write(Length, end, height / 2 + 1, small, Tone.Muted, maxWidth: width - end - 14);
        }
    }

    public readonly record struct Batsman(ScoreSnapshot.Batsman Who) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            var color = Who.IsOnStrike ? Tone.Chalk : Tone.Muted;
            float line = height * LineAt;
            // Each figure pushes the limit for the next one to the left. In a width of 300, balls
            // that take 30 leave right at 245, runs that take 40 leave it at 195, and the name,
            // which starts at 20, may use 175.
            float right = width - 20 - canvas.Write($"({Who.Balls})", width - 20, line + 1, small, Tone.Muted, Align.Right, 44) - 5;
            right -= canvas.Write($"{Who.Runs}", right, line, Face.Row, color, Align.Right) + 10;
            canvas.Write(Initials.Of(Who.Name), 20, line, Face.Row, color, maxWidth: right - 20);
        }
    }

    /// <summary>One ball, or the place for it. A ball in play has a ring around its runs so far.</summary>
    public readonly record struct Ball(BallRecord? Result, bool IsLive = false) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The first arm that fits wins, so the order matters. A ball in play keeps the neutral
            // face even if its record already has a wicket or a four, a wicket comes before a wide
            // or no-ball, and a no-ball hit for four gets Tone.Coin, not Tone.Good.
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
            // The width serves for both sides and half of it as the radius, which gives a circle
            // whatever the height is.
            canvas.Box(0, 0, width, width, face, middle);
            if (IsLive)
                canvas.Box(2, 2, width - 4, width - 4, Brush.Stroke(Tone.Ball, 3), middle);
            if (Result?.Word is not { } word)
                return;
            // A finished ball without runs gets a dot instead of the digit. While it is live, the
            // ring stays empty until there is something to tell.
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
            if (Name == "")
                return;
            float line = height * LineAt;
            float right = width - 22;
            // Before his first ball the figure would read 0.0, so it is left out and the wickets
            // and runs move to the right edge.
            if (Figures.Overs + Figures.Balls > 0)
                right -= canvas.Write($"{Figures.Overs}.{Figures.Balls}", right, line + 1, small, Tone.Muted, Align.Right) + 7;
            right -= canvas.Write($"{Figures.Wickets}-{Figures.Runs}", right, line, Face.Row, Tone.Chalk, Align.Right) + 12;
            // The name may take just over half of the room, so that a long one can't push out the
            // striker, who gets the rest up to right.
            float end = 20 + canvas.Write(Initials.Of(Name), 20, line, Face.Row, Tone.Chalk, maxWidth: (right - 20) * 0.52f) + 8;
            canvas.Write($"to {Initials.Of(Striker)}", end, line + 1, small, Tone.Muted, maxWidth: right - end);
        }
    }

    public readonly record struct BowlingTeam(TeamBadge Team) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Team.Cloth(height), rightLeans: false);
            canvas.Badge(Team, width / 2 + 4, height / 2, BadgeHeight);
        }
    }
}
