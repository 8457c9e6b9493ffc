using SkiaSharp;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Hud;

/// <summary>The parts of the score strip, from left to right.</summary>
static class StripLooks
{
    public readonly record struct TeamEnd(TeamBadge Team) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Team.Cloth(height), leftLeans: false);
            canvas.Badge(Team, 62, height / 2, 72);
            canvas.Write(Team.Id, 112, height / 2, Face.Head, Team.Word, maxWidth: width - 146);
        }
    }

    /// <param name="Length">Such as "(20)".</param>
    public readonly record struct Total(string Runs, string Overs, string Length) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Chalk);
            float end = 40 + canvas.Write(Runs, 40, height / 2, Face.Title, Tone.Night, maxWidth: 216) + 24;
            canvas.Write(Overs, end, height / 2 - 16, Face.Figure, Tone.Night);
            canvas.Write(Length, end - 3, height / 2 + 20, Face.Label, Tone.Line);
        }
    }

    public readonly record struct Batters(ScoreSnapshot.Batsman First, ScoreSnapshot.Batsman Second) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel);
            Row(canvas, First, 44, height * 0.3f, width);
            Row(canvas, Second, 36, height * 0.72f, width - 8);
        }

        static void Row(SKCanvas canvas, ScoreSnapshot.Batsman batsman, float x, float y, float width)
        {
            var color = batsman.IsOnStrike ? Tone.Chalk : Tone.Muted;
            canvas.Write(Initials.Of(batsman.Name), x, y, Face.Row, color, maxWidth: width - x - 150);
            canvas.Write(batsman.Runs, width - 88, y, Face.Figure, color, Align.Right);
            canvas.Write(batsman.Balls, width - 80, y + 3, Face.Label, Tone.Muted, maxWidth: 60);
        }
    }

    public readonly record struct Over : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Slab(0, 0, width, height, Tone.Night);
    }

    /// <summary>One ball, or the place for it. While it is live, a ring around the runs so far.</summary>
    public readonly record struct Ball(BallRecord? Result, bool IsLive = false) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            var (face, color) = Result switch
            {
                null => (Tone.Panel, Tone.Chalk),
                _ when IsLive => (Tone.Panel, Tone.Chalk),
                { IsWicket: true } => (Tone.Danger, Tone.Chalk),
                { Kind: RunType.Wide or RunType.NoBall } => (Tone.Coin, Tone.Night),
                { Runs: 4 or 6 } => (Tone.Good, Tone.Night),
                _ => (Tone.Line, Tone.Chalk),
            };
            float middle = width / 2;
            canvas.Box(0, 0, width, width, face, middle);
            if (IsLive)
                canvas.Box(3, 3, width - 6, width - 6, Brush.Stroke(Tone.Ball, 4), middle);
            if (Result?.Word is not { } word)
                return;
            if (word != "0")
                canvas.Write(word, middle, middle, word.Length > 1 ? Face.Label : Face.Row, color, Align.Center, width * 0.86f);
            else if (!IsLive)
                canvas.Box(middle - 5, middle - 5, 10, 10, Tone.Chalk, 5);
        }
    }

    /// <param name="Name">Empty between two overs.</param>
    public readonly record struct Bowler(TeamBadge Team, string Name, string Striker, ScoreSnapshot.Figures Figures) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Team.Cloth(height), rightLeans: false);
            canvas.Badge(Team, width - 54, height / 2, 72);
            if (Name == "")
                return;
            float right = width - 108;
            canvas.Write($"{Figures.Wickets}-{Figures.Runs}", right, height * 0.3f, Face.Figure, Team.Word, Align.Right);
            if (Figures.Overs + Figures.Balls > 0)
                canvas.Write($"{Figures.Overs}.{Figures.Balls}", right, height * 0.72f, Face.Label, Team.Word, Align.Right);
            canvas.Write(Initials.Of(Name), 44, height * 0.3f, Face.Row, Team.Word, maxWidth: right - 130);
            canvas.Write($"to {Initials.Of(Striker)}", 36, height * 0.72f, Face.Label, Team.Word, maxWidth: right - 100);
        }
    }
}
