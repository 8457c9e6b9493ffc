using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>A team's sign and name on its colours.</summary>
readonly record struct SideLook(TeamBadge Team, string Name, bool IsLeft) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        float sign = height * 1.5f;
        canvas.Slab(0, 0, width, height, Team.Cloth(height), !IsLeft, IsLeft);
        canvas.Badge(Team, IsLeft ? sign / 2 : width - sign / 2, height / 2, height * 0.72f);
        var (x, align) = IsLeft ? (sign, Align.Left) : (width - sign, Align.Right);
        canvas.Write(Name, x, height / 2, Face.Title, Team.Word, align, width - sign - 56);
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

/// <summary>A fact in a low line, as wide as its words.</summary>
readonly record struct ConditionLook(string Label, string Value) : ILook
{
    const float Side = 26;
    const float Gap = 12;

    static readonly TypeStyle label = Face.Label with { Size = 24 };
    static readonly TypeStyle value = Face.Action with { Size = 32 };

    public float Width => label.Measure(Label) + Gap + value.Measure(Value) + 2 * Side;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, ScoreCorners.Glass);
        float taken = canvas.Write(Label, Side, height / 2, label, Tone.Muted);
        canvas.Write(Value, Side + taken + Gap, height / 2, value, Tone.Chalk);
    }
}
