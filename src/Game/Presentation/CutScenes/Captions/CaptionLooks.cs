/*
 * Paints the parts of a cricketer's caption: name plate, runs, strip of figures and duck. Each
 * look is a value that holds only what it shows and paints itself into the width and height it is
 * given, so placing and timing are left to the captions. The plate and the strip measure their
 * texts first, to choose a face or to share out the room.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Presentation.CutScenes.Captions;

/// <summary>A team's badge on its colours, a name, and a smaller line below it.</summary>
readonly record struct NamePlateLook(TeamBadge Team, string Name, string Country, string Note) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float sign = 160;
        const float left = sign + Space.Near;
        float room = width - left - 40;
        // Without a second line the name moves from 35% to the middle of the height.
        bool hasLine = Country != "" || Note != "";
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f), leftLeans: false);
        canvas.Slab(0, 0, sign, height, Team.Cloth(height), leftLeans: false);
        canvas.Badge(Team, sign / 2 - 8, height / 2, 84);
        // A name up to a fifth too wide keeps the title face and is left to maxWidth; a longer one
        // gets Face.Head.
        var title = Face.Title.Measure(Name) > room * 1.2f ? Face.Head : Face.Title;
        canvas.Write(Name, left, height * (hasLine ? 0.35f : 0.5f), title, Tone.Chalk, maxWidth: room);
        // The note starts where the country ends, so the country gets at most 40% of the room.
        float taken =
            canvas.Write(Country.ToUpperInvariant(), left - 12, height * 0.77f, Face.Row, Tone.Muted, maxWidth: room * 0.4f) + Space.Gap;

        // a run-out has two names, which may both be long
        var face = Face.Action.Measure(Note) > room - taken ? Face.Row : Face.Action;
        canvas.Write(Note, left - 12 + taken, height * 0.77f, face, Tone.Coin, maxWidth: room - taken);
    }
}

readonly record struct RunsLook(string Runs) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Chalk);
        canvas.Write(Runs, width / 2, height / 2, Face.Hero, Tone.Night, Align.Center, width - 72);
    }
}

readonly record struct FigureStripLook((string Label, string Value)[] Figures) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Raised.Fade(0.94f), leftLeans: false);
        float words = Figures.Sum(static figure => Face.Label.Measure(figure.Label) + Space.Near + Face.Figure.Measure(figure.Value));
        // One gap goes before each figure and one after the last: 200 units left over by four
        // figures make five gaps of 40.
        float gap = (width - words) / (Figures.Length + 1);
        float x = gap;
        foreach (var (label, value) in Figures)
        {
            x += canvas.Write(label, x, height / 2, Face.Label, Tone.Muted) + Space.Near;
            x += canvas.Write(value, x, height / 2, Face.Figure, Tone.Chalk) + gap;
        }
    }
}

/// <summary>A duck with a tear in its eye, for a batsman who is out without a run.</summary>
readonly record struct DuckLook : ILook
{
    /// <summary>
    /// Painted in this order, so later shapes cover earlier ones: the eye and the tear must follow
    /// the body.
    /// </summary>
    static (string Outline, SKColor Color)[] Parts =>
        [
            ("M40 80h6v13h12v7H40zM56 78h6v12h12v7H56z", Tone.Danger.Mix(Tone.Coin, 0.4f)),
            ("M80 22c8 0 16 3 19 8-5 5-13 6-20 5z", Tone.Danger.Mix(Tone.Coin, 0.4f)),
            ("M4 42c12 8 28 9 46 0C40 28 48 6 66 6c20 0 24 26 10 38 18 14 8 42-28 42C20 86 6 66 4 42z", Tone.Coin),
            ("M24 56c10 4 24 2 38-2 0 14-8 21-19 21-9 0-16-8-19-19z", Tone.Coin.Darker(0.2f)),
            ("M67 21a3.5 3.5 0 1 0 7 0 3.5 3.5 0 1 0-7 0z", Tone.Night),
            ("M67 27c-6 8-4 11 0 11s6-3 0-11z", Tone.Xp),
        ];

    public void Paint(SKCanvas canvas, float width, float height)
    {
        if (canvas.TryNote("DUCK", width, height))
            return;
        canvas.Save();
        // The outlines are drawn on a height of 100, so a height of 150 scales them by 1.5.
        canvas.Scale(height / 100);
        foreach (var (outline, color) in Parts)
        {
            using var path = SKPath.ParseSvgPathData(outline);
            using var paint = Brush.Fill(color);
            canvas.DrawPath(path, paint);
        }
        canvas.Restore();
    }
}
