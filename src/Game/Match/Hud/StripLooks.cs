using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Hud;

// The parts of the score strip, from left to right.

readonly record struct TeamEnd(TeamBadge Team) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Team.Cloth(height), false);
        canvas.Badge(Team, 62, height / 2, 72);
        canvas.Write(Team.Id, 112, height / 2, Face.Head, Team.Word, maxWidth: width - 146);
    }
}

/// <param name="Overs">Such as "7.3(20)".</param>
readonly record struct ScoreLook(string Runs, string Overs) : ILook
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

readonly record struct BattersLook(string First, string FirstRuns, string FirstBalls, string Second, string SecondRuns, string SecondBalls)
    : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel);
        Row(canvas, First, FirstRuns, FirstBalls, 48, height * 0.3f, width);
        Row(canvas, Second, SecondRuns, SecondBalls, 40, height * 0.72f, width - 8);
    }

    // The one on strike stands out.
    static void Row(SKCanvas canvas, string name, string runs, string balls, float x, float y, float width)
    {
        var color = name.EndsWith('*') ? Tone.Chalk : Tone.Muted;
        canvas.Write(name, x, y, Face.Row, color, maxWidth: width - x - 158);
        canvas.Write(runs, width - 92, y, Face.Figure, color, Align.Right);
        canvas.Write(balls, width - 84, y + 3, Face.Label, Tone.Muted, maxWidth: 60);
    }
}

readonly record struct OverLook : ILook
{
    public void Paint(SKCanvas canvas, float width, float height) => canvas.Slab(0, 0, width, height, Tone.Night);
}

/// <summary>One ball: its runs, "W", "Wd" or "Nb"; "-" before it is bowled, nothing while it is in play.</summary>
readonly record struct BallLook(string Result) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        var (face, word) = Result switch
        {
            "-" or "" => (Tone.Panel, Tone.Panel),
            "W" => (Tone.Danger, Tone.Chalk),
            "4" or "6" => (Tone.Good, Tone.Night),
            "Wd" or "Nb" => (Tone.Coin, Tone.Night),
            _ => (Tone.Line, Tone.Chalk),
        };
        float middle = width / 2;
        using var disc = Brush.Fill(face);
        canvas.DrawCircle(middle, middle, middle, disc);
        if (Result == "")
        {
            using var ring = Brush.Stroke(Tone.Ball, 4);
            canvas.DrawCircle(middle, middle, middle - 3, ring);
        }
        if (Result == "0")
        {
            using var dot = Brush.Fill(Tone.Chalk);
            canvas.DrawCircle(middle, middle, 5, dot);
        }
        else if (Result != "-")
            canvas.Write(Result, middle, middle, Result.Length > 1 ? Face.Label : Face.Row, word, Align.Center, width * 0.86f);
    }
}

/// <param name="Who">"MILO DUNMORE to TEO KARNOR"; empty between two overs.</param>
readonly record struct BowlerLook(TeamBadge Team, string Who, int Wickets, int Runs, int Overs, int Balls) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Team.Cloth(height), true, false);
        canvas.Badge(Team, width - 54, height / 2, 72);
        int to = Who.IndexOf(" to ", StringComparison.Ordinal);
        if (to < 0)
            return;
        float figures = width - 108;
        canvas.Write($"{Wickets}-{Runs}", figures, height * 0.3f, Face.Figure, Team.Word, Align.Right);
        if (Overs + Balls > 0)
            canvas.Write($"{Overs}.{Balls}", figures, height * 0.72f, Face.Label, Team.Word, Align.Right);
        canvas.Write(Initials.Of(Who[..to]), 48, height * 0.3f, Face.Row, Team.Word, maxWidth: figures - 130);
        canvas.Write($"to {Initials.Of(Who[(to + 4)..])}", 40, height * 0.72f, Face.Label, Team.Word, maxWidth: figures - 122);
    }
}
