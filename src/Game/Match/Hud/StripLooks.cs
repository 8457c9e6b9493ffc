using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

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

    /// <param name="Overs">Such as "7.3(20)".</param>
    public readonly record struct Total(string Runs, string Overs) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Chalk);
            float end = 40 + canvas.Write(Runs, 40, height / 2, Face.Title, Tone.Night, maxWidth: 216) + 24;
            int total = Math.Max(Overs.IndexOf('('), 0);
            canvas.Write(Overs[..total], end, height / 2 - 16, Face.Figure, Tone.Night);
            canvas.Write(Overs[total..], end - 3, height / 2 + 20, Face.Label, Tone.Line);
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

    /// <summary>One ball: its runs, "W", "Wd" or "Nb"; "-" before it is bowled. While it is live, a ring around the runs so far.</summary>
    public readonly record struct Ball(string Result, bool IsLive) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            var (face, word) = Result switch
            {
                _ when IsLive => (Tone.Panel, Tone.Chalk),
                "-" => (Tone.Panel, Tone.Panel),
                "W" => (Tone.Danger, Tone.Chalk),
                "4" or "6" => (Tone.Good, Tone.Night),
                "Wd" or "Nb" => (Tone.Coin, Tone.Night),
                _ => (Tone.Line, Tone.Chalk),
            };
            float middle = width / 2;
            canvas.Box(0, 0, width, width, face, middle);
            if (IsLive)
                canvas.Box(3, 3, width - 6, width - 6, Brush.Stroke(Tone.Ball, 4), middle);
            if (Result == "0")
                canvas.Box(middle - 5, middle - 5, 10, 10, Tone.Chalk, 5);
            else if (Result != "-")
                canvas.Write(Result, middle, middle, Result.Length > 1 ? Face.Label : Face.Row, word, Align.Center, width * 0.86f);
        }
    }

    /// <param name="Who">"MILO DUNMORE to TEO KARNOR"; empty between two overs.</param>
    public readonly record struct Bowler(TeamBadge Team, string Who, ScoreSnapshot.Figures Figures) : ILook
    {
        const string To = " to ";

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Team.Cloth(height), rightLeans: false);
            canvas.Badge(Team, width - 54, height / 2, 72);
            if (Who.Split(To) is not [var bowler, var striker])
                return;
            float right = width - 108;
            canvas.Write($"{Figures.Wickets}-{Figures.Runs}", right, height * 0.3f, Face.Figure, Team.Word, Align.Right);
            if (Figures.Overs + Figures.Balls > 0)
                canvas.Write($"{Figures.Overs}.{Figures.Balls}", right, height * 0.72f, Face.Label, Team.Word, Align.Right);
            canvas.Write(Initials.Of(bowler), 44, height * 0.3f, Face.Row, Team.Word, maxWidth: right - 130);
            canvas.Write($"to {Initials.Of(striker)}", 36, height * 0.72f, Face.Label, Team.Word, maxWidth: right - 100);
        }
    }
}
