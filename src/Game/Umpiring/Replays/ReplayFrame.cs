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
    const float StripHeight = 60;

    // It stands on the strip, and reaches into the picture only so far: the batsman's feet are there.
    const float DistanceWidth = 760;
    const float DistanceHeight = 96;
    const float OverPicture = 36;

    // Wall-clock seconds for which the sweep hides the cut, until whatever follows has its own picture.
    const float SweepHold = 0.05f;

    ICurtainCaptions captions = null!;
    SkipPrompt prompt = null!;
    int replays;
    bool isShown;
    string? distance;
    double? sweepBegan;
    double hiddenAt;

    public void Show(string? sixDistance)
    {
        if (!isShown)
        {
            sweepBegan = null;
            replays++;
        }
        isShown = true;
        distance = sixDistance;
    }

    /// <summary>The replay is over, and the sweep closes over its last picture.</summary>
    public void Leave()
    {
        if (isShown)
            sweepBegan = Time.Wall;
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
        if (sweepBegan is not { } began)
            return;
        float gone = isShown ? 0 : Ease.Part((float)(Time.Wall - hiddenAt), SweepHold, TransitionTimes.CurtainOut);
        CurtainPicture.Show(
            ui,
            captions.Backdrops[replays % captions.Backdrops.Count],
            Curtain.EventType.None,
            null,
            hasScene: false,
            (float)(Time.Wall - began),
            gone
        );
        if (gone == 1)
            sweepBegan = null;
    }

    void ShowStrips(Ui ui)
    {
        var (top, foot) = (ui.Window.AtTop(StripHeight), ui.Window.AtBottom(StripHeight));
        ui.Show(new StripLook(), top.Inset(-1));
        ui.Show(new StripLook(), foot.Inset(-1));
        ui.Show(new TagLook("REPLAY"), top.Inset(Space.Margin, Space.Tight).AtLeft(200));
        using (prompt.Fade(ui))
            ui.Write(SkipInput.HintFor(ui), foot.Inset(Space.Margin, 0), Face.Label, Tone.Muted, Align.Right);
        if (distance == null)
            return;
        var (away, seen) = Ease.Enter(ui.Since("six distance"), distance: 600);
        ui.Show(
            new DistanceLook(distance),
            foot.Inset(Space.Margin, 0).AtLeft(DistanceWidth).AtTop(DistanceHeight).Moved(-away, -OverPicture),
            seen
        );
    }

    readonly record struct StripLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Box(0, 0, width, height, SKColors.Black);
    }

    readonly record struct DistanceLook(string Text) : ILook
    {
        public static float Bleed => 40;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(14, 0.6f);
            canvas.Slab(0, 0, width, height, Tone.Night);
            canvas.Restore();
            canvas.Stripe(0, 0, Space.Gap, height, Tone.Ball);
            canvas.Write(Text, width / 2, height / 2, Face.Title, Tone.Chalk, Align.Center, width - 2 * Space.Margin);
        }
    }
}
