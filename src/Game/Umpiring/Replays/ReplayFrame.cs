using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>What sets a replay off from live play: black strips, its tag, the distance of a six, and the curtain at its end.</summary>
sealed class ReplayFrame : Component
{
    // The strips have clean edges, as in a cinema, and are so thin that they cut off nobody's head.
    const float StripHeight = 26;

    const float EdgeDistance = 18;

    const float TagWidth = 138;
    const float TagHeight = 36;
    const float HintHeight = 56;

    // The distance stands beside the tag. Below it, it would cover the batsman's feet.
    const float DistanceWidth = 330;

    // For this long after the replay the curtain stays closed, until whatever comes next has its own view.
    const float CutHiddenSeconds = 0.1f;

    SkipPrompt prompt = null!;
    bool isShown;
    string? distance;
    double? curtainFell;
    double hiddenAt;

    /// <summary>The ball in the replay's picture, if it is off the bat.</summary>
    public Vector3? HitBall { get; set; }

    /// <param name="secondsLeft">On the wall clock. At their end the curtain is closed.</param>
    public void Show(string? sixDistance, float secondsLeft)
    {
        if (!isShown)
            curtainFell = null;
        isShown = true;
        distance = sixDistance;
        if (secondsLeft < TransitionTimes.CurtainIn)
            curtainFell ??= Time.Wall;
    }

    /// <summary>The replay is over or was skipped, so the curtain closes over its last picture.</summary>
    public void Leave()
    {
        if (isShown)
            curtainFell ??= Time.Wall;
    }

    public void Hide()
    {
        isShown = false;
        hiddenAt = Time.Wall;
    }

    protected override void OnStart() => prompt = Require<SkipPrompt>();

    protected override void OnShow(Ui ui)
    {
        if (isShown)
            ShowStrips(ui);
        if (curtainFell is not { } fell)
            return;
        float gone = isShown ? 0 : Ease.Part((float)(Time.Wall - hiddenAt), CutHiddenSeconds, TransitionTimes.CurtainOut);
        CurtainCloth.Show(ui, Curtain.EventType.None, null, (float)(Time.Wall - fell), gone);
        if (gone == 1)
            curtainFell = null;
    }

    void ShowStrips(Ui ui)
    {
        if (HitBall is { } ball)
            BallMark.Show(ui, Host.View.Camera, ball, Require<Ball>().Radius);
        var (top, foot) = (ui.Window.AtTop(StripHeight), ui.Window.AtBottom(StripHeight));
        ui.Show(new StripLook(), top.Inset(-1));
        ui.Show(new StripLook(), foot.Inset(-1));
        var tag = top.Inset(Space.Margin, 0).AtLeft(TagWidth).AtTop(TagHeight).Moved(0, StripHeight + EdgeDistance);
        ShowDistance(ui, tag);
        ui.Show(new ReplayTagLook(), tag);
        var above = foot.Inset(Space.Margin, 0).AtBottom(HintHeight).Moved(0, -StripHeight);
        using (prompt.Fade(ui))
            ui.Write(SkipInput.HintFor(ui), above, Face.Label, Tone.Chalk, Align.Right);
    }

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
