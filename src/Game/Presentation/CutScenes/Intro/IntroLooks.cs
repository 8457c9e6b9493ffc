/*
 * The looks from which the intro's panels are put together. Each paints itself into whatever width
 * and height it gets, with its measures taken from these, so the caller decides about the layout.
 * Only ConditionLook says how wide it wants to be, and its caller must ask for that before cutting
 * the box.
 */
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>A team's badge and name on its colours.</summary>
readonly record struct SideLook(TeamBadge Team, string Name, bool IsLeft) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        // The room for the badge, at the outer end of the panel. At a height of 60 it is 96 wide,
        // with the badge centred 48 from the edge. The name begins where it ends and runs inwards,
        // to the right or to the left.
        float sign = height * 1.6f;
        canvas.Slab(0, 0, width, height, Team.Cloth(height), !IsLeft, IsLeft);
        canvas.Badge(Team, IsLeft ? sign / 2 : width - sign / 2, height / 2, height * 0.72f);
        var (x, align) = IsLeft ? (sign, Align.Left) : (width - sign, Align.Right);
        canvas.Write(Name, x, height / 2, Face.Head, Team.Word, align, width - sign - 36);
    }
}

readonly record struct VersusLook : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Chalk);
        canvas.Write("VS", width / 2, height / 2, Face.Head, Tone.Night, Align.Center);
    }
}

/// <summary>A fact in a low box, which is as wide as its words.</summary>
readonly record struct ConditionLook(string Label, string Value) : ILook
{
    const float Side = 20;
    const float Gap = 10;

    static readonly TypeStyle label = Face.Label with { Size = 25 };
    static readonly TypeStyle value = Face.Action;

    /// <summary>
    /// The same sum as in Paint: a side, the label with its gap if there is one, the value, and the
    /// other side. If one changes, the other must follow.
    /// </summary>
    public float Width => (Label == "" ? 0 : label.Measure(Label) + Gap) + value.Measure(Value) + 2 * Side;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, ScoreCorners.Glass);
        float taken = Label == "" ? 0 : canvas.Write(Label, Side, height / 2, label, Tone.Muted) + Gap;
        canvas.Write(Value, Side + taken, height / 2, value, Tone.Chalk);
    }
}
