using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>What tells a replay from live play: black strips, its tag, the distance of a six, and the sweep that ends it.</summary>
sealed class ReplayFrame : Component
{
    // Clean edges, as in a cinema: strips that fade look like a smear. So slim, they cut nobody's head.
    const float StripHeight = 26;

    // Words stand so far from the window's edge.
    const float Edge = 18;

    const float TagWidth = 138;
    const float TagHeight = 36;
    const float HintHeight = 56;

    // It stands beside the tag: below it would lie over the batsman's feet.
    const float DistanceWidth = 330;

    // Wall-clock seconds for which the sweep hides the cut, until whatever follows has its own picture.
    const float SweepHold = 0.05f;

    ICurtainCaptions captions = null!;
    SkipPrompt prompt = null!;
    Postcard? winners;
    bool isShown;
    string? distance;
    bool hasSweep;
    double hiddenAt;

    public void Show(string? sixDistance)
    {
        if (!isShown)
        {
            hasSweep = false;
            winners = captions.Winners;
        }
        isShown = true;
        distance = sixDistance;
    }

    /// <summary>The replay is over, and the sweep closes over its last picture.</summary>
    public void Leave()
    {
        if (isShown)
            hasSweep = true;
    }

    public void Hide()
    {
        if (isShown)
            hiddenAt = Time.Wall;
        isShown = false;
    }

    protected override void OnStart() => (captions, prompt) = (Require<ICurtainCaptions>(), Require<SkipPrompt>());

    protected override void OnShow(Ui ui)
    {
        if (isShown)
            ShowStrips(ui);
        if (!isShown && Time.Wall - hiddenAt > SweepHold)
            hasSweep = false;
        if (hasSweep && winners != null)
            CurtainPicture.Show(ui, winners, Curtain.EventType.None, null, hasScene: false);
    }

    void ShowStrips(Ui ui)
    {
        var (top, foot) = (ui.Window.AtTop(StripHeight), ui.Window.AtBottom(StripHeight));
        ui.Show(new StripLook(), top.Inset(-1));
        ui.Show(new StripLook(), foot.Inset(-1));
        var tag = top.Inset(Space.Margin, 0).AtLeft(TagWidth).AtTop(TagHeight).Moved(0, StripHeight + Edge);
        ShowDistance(ui, tag);
        ui.Show(new ReplayTagLook(), tag);
        var above = foot.Inset(Space.Margin, 0).AtBottom(HintHeight).Moved(0, -StripHeight);
        using (prompt.Fade(ui))
            ui.Write(SkipInput.HintFor(ui), above, Face.Label, Tone.Chalk, Align.Right);
    }

    // It comes out from behind the tag.
    void ShowDistance(Ui ui, Box tag)
    {
        if (distance == null)
            return;
        var (away, seen) = Ease.Enter(ui.Since("six distance"), distance: DistanceWidth);
        ui.Show(new DistanceLook(distance), tag.Moved(TagWidth + Space.Near - away, 0) with { Width = DistanceWidth }, seen);
    }

    readonly record struct StripLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Box(0, 0, width, height, Brush.Fill(SKColors.Black));
    }

    /// <summary>Its word on the night's colour, behind a sign that plays back.</summary>
    readonly record struct ReplayTagLook : ILook
    {
        public static float Bleed => 12;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float sign = 36;
            canvas.Lift(4, 0.5f);
            canvas.Slab(0, 0, width, height, Tone.Night);
            canvas.Restore();
            canvas.Slab(0, 0, sign + height * Space.Lean, height, Tone.Ball);
            using var builder = new SKPathBuilder();
            builder.MoveTo(sign * 0.78f, height * 0.27f);
            builder.LineTo(sign * 0.78f, height * 0.73f);
            builder.LineTo(sign * 0.4f, height * 0.5f);
            builder.Close();
            using var triangle = builder.Detach();
            using var chalk = Brush.Fill(Tone.Chalk);
            canvas.DrawPath(triangle, chalk);
            canvas.Write("REPLAY", sign + (width - sign) / 2, height / 2, Face.Label, Tone.Chalk, Align.Center, width - sign - Space.Near);
        }
    }

    readonly record struct DistanceLook(string Text) : ILook
    {
        public static float Bleed => 12;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(4, 0.5f);
            canvas.Slab(0, 0, width, height, Tone.Night);
            canvas.Restore();
            canvas.Write(Text, width / 2, height / 2, Face.Label, Tone.Chalk, Align.Center, width - 2 * Space.Near);
        }
    }
}
