/*
 * Keeps the current and the previous confidence of striker and bowler as shares of a range, and
 * draws each pair as a bar. New values pass through Next, which decides what they are compared
 * with; BarLook then paints the difference. The resets clear ids but not values, so a bar keeps
 * its look until the next value arrives.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Confidence;

/// <summary>Two thin bars for the confidence of striker and bowler. What the last ball has changed stands out.</summary>
sealed class ConfidenceMeterUI : Component
{
    const int Nobody = -1;

    Bar batsman = new(Nobody, "", 0, 0);
    Bar bowler = new(Nobody, "", 0, 0);
    float strikerConfidence;

    readonly record struct Bar(int Id, string Name, float Now, float Before);

    public string BatsmanName => batsman.Name;

    public float GetStrikerConfidence() => strikerConfidence;

    public void SetBatsmanConfidence(string name, int id, float confidence, float range)
    {
        strikerConfidence = confidence;
        batsman = Next(batsman, id, Initials.Of(name), confidence / range);
    }

    public void SetBowlerConfidence(int id, float confidence, float range) => bowler = Next(bowler, id, "", confidence / range);

    public void Reset() => bowler = bowler with { Id = Nobody };

    public void InningsReset()
    {
        Reset();
        batsman = batsman with { Id = Nobody };
    }

    public void ShowBatsman(Ui ui, Box edge) => ui.Show(new BarLook(batsman.Now, batsman.Before), edge);

    public void ShowBowler(Ui ui, Box edge) => ui.Show(new BarLook(bowler.Now, bowler.Before), edge);

    /// <summary>
    /// With the same id, 0.5 followed by 0.6 gives Before 0.5 and Now 0.6. A different id, or a
    /// reset, makes Before equal to Now, so nobody is compared with his predecessor.
    /// </summary>
    static Bar Next(Bar last, int id, string name, float now) => new(id, name, now, last.Id == id ? last.Now : now);

    readonly record struct BarLook(float Now, float Before) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            var change = Now >= Before ? Tone.Good : Tone.Danger;
            canvas.Box(0, 0, width, height, Tone.Line);
            canvas.Box(0, 0, width * MathF.Max(Now, Before), height, change);
            // Painted last, up to the smaller value, so that the change's colour stays visible
            // only between the two.
            canvas.Box(0, 0, width * MathF.Min(Now, Before), height, Tone.Chalk);
        }
    }
}
