using SkiaSharp;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Confidence;

/// <summary>Two bars, one for the striker and one for the bowler. The change by the last ball stands out.</summary>
sealed class ConfidenceMeterUI : Component
{
    const int Nobody = -1;
    const float Width = 344;

    Bar batsman = new(Nobody, "", 0, 0);
    Bar bowler = new(Nobody, "", 0, 0);
    float strikerConfidence;

    /// <summary>How full a bar is, and how full it was a ball ago.</summary>
    readonly record struct Bar(int Id, string Name, float Now, float Before);

    IPlayScreen Screen => field ??= Require<IPlayScreen>();

    /// <summary>The striker's confidence, from 0 to 100.</summary>
    public float GetStrikerConfidence() => strikerConfidence;

    public void SetBatsmanConfidence(string name, int id, float confidence, float range)
    {
        strikerConfidence = confidence;
        batsman = Next(batsman, id, Initials.Of(name), confidence / range);
    }

    public void SetBowlerConfidence(int id, float confidence, float range) => bowler = Next(bowler, id, "BOWLER", confidence / range);

    /// <summary>The next bowler's bar shows no change.</summary>
    public void Reset() => bowler = bowler with { Id = Nobody };

    public void InningsReset()
    {
        Reset();
        batsman = batsman with { Id = Nobody };
    }

    protected override void OnShow(Ui ui)
    {
        if (!Screen.IsGameUIShown || batsman.Name.Length == 0)
            return;
        var line = ScoreCorners.Confidence(ui);
        ui.Show(new BarLook(batsman.Name, batsman.Now, batsman.Before, IsRight: false), line.AtLeft(Width));
        ui.Show(new BarLook(bowler.Name, bowler.Now, bowler.Before, IsRight: true), line.AtRight(Width));
    }

    static Bar Next(Bar last, int id, string name, float now) => new(id, name, now, last.Id == id ? last.Now : now);

    readonly record struct BarLook(string Name, float Now, float Before, bool IsRight) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const int stitches = 16;
            const float left = 158;
            const float thick = 8;
            canvas.Slab(0, 0, width, height, ScoreCorners.Glass, leftLeans: IsRight, rightLeans: !IsRight);
            canvas.Write(Name, 20, height / 2, Face.Label, Tone.Muted, maxWidth: left - 30);
            float wide = width - left - 18;
            float y = (height - thick) / 2;
            bool gained = Now >= Before;
            canvas.Stitches(left, y, wide, thick, stitches, MathF.Max(Now, Before) * stitches, gained ? Tone.Good : Tone.Danger, Tone.Line);
            canvas.Stitches(left, y, wide, thick, stitches, MathF.Min(Now, Before) * stitches, Tone.Chalk, SKColors.Transparent);
        }
    }
}
