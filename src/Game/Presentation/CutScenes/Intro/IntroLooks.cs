using System.Globalization;
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>A team's sign and name on its colours.</summary>
readonly record struct SideLook(TeamBadge Team, string Name, bool IsLeft, bool Leans = true) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        float sign = height * 1.5f;
        canvas.Slab(0, 0, width, height, Team.Cloth(height), Leans && !IsLeft, Leans && IsLeft);
        canvas.Badge(Team, IsLeft ? sign / 2 : width - sign / 2, height / 2, height * 0.72f);
        var (x, align) = IsLeft ? (sign, Align.Left) : (width - sign, Align.Right);
        canvas.Write(Name, x, height / 2, Leans ? Face.Title : Face.Head, Team.Word, align, width - sign - 56);
    }
}

readonly record struct VersusLook : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Chalk);
        canvas.Write("VS", width / 2, height / 2, Face.Title, Tone.Night, Align.Center);
    }
}

/// <summary>A few words on the game's own colour, as wide as they are.</summary>
readonly record struct TabLook(string Text) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        if (Text == "")
            return;
        canvas.Slab(0, 0, MathF.Min(Face.Action.Measure(Text) + 76, width), height, Tone.Ball, leftLeans: false);
        canvas.Write(Text, 28, height / 2, Face.Action, Tone.Chalk, maxWidth: width - 76);
    }
}

readonly record struct FactLook(string Label, string Value, bool IsFirst) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f), !IsFirst);
        float label = canvas.Write(Label, IsFirst ? 28 : 44, height / 2, Face.Row, Tone.Muted);
        canvas.Write(Value, width - 44, height / 2, Face.Head, Tone.Chalk, Align.Right, width - label - 104);
    }
}

readonly record struct ElevenRowLook(int Number, string Name, bool IsCaptain, bool IsKeeper) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        string duty =
            IsCaptain && IsKeeper ? "CAPTAIN, KEEPER"
            : IsCaptain ? "CAPTAIN"
            : IsKeeper ? "KEEPER"
            : "";
        canvas.Box(0, 0, width, height, Tone.Panel.Fade(0.92f));
        canvas.Write(Number.ToString(CultureInfo.InvariantCulture), 56, height / 2, Face.Row, Tone.Muted, Align.Right);
        float taken = canvas.Write(duty, width - Space.Gap, height / 2, Face.Label, Tone.Coin, Align.Right);
        canvas.Write(Name, 84, height / 2, Face.Figure, Tone.Chalk, maxWidth: width - taken - 124);
    }
}
