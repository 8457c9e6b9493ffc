/*
 * Paints one finding as a dark slab, with the question above its detail on the left and the answer
 * in a coloured block at the right end.
 */
using SkiaSharp;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>A question of a review with its answer. It is red if the answer is bad for the batsman, and green if it saves him.</summary>
readonly record struct FindingLook(string Question, string Detail, string Answer, bool IsAgainstBatsman) : ILook
{
    public const float Width = 520;

    const float AnswerWidth = 176;

    public static float Bleed => 24;

    /// <summary>
    /// Any result but Out reads NOT OUT and is painted green.
    /// </summary>
    public static FindingLook OnField(DRSController.Result decision) =>
        new("DECISION", "on the field", decision == DRSController.Result.Out ? "OUT" : "NOT OUT", decision == DRSController.Result.Out);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        var color = IsAgainstBatsman ? GameData.COLOR_RED : GameData.COLOR_GREEN;
        float room = width - AnswerWidth - Space.Margin;
        // Restore ends the lift before anything else is drawn, so it applies to the dark slab
        // alone.
        canvas.Lift(8, 0.5f);
        canvas.Slab(0, 0, width, height, Tone.Night);
        canvas.Restore();
        canvas.Write(Question, Space.Wide + Space.Tight, height * 0.34f, Face.Action, Tone.Chalk, maxWidth: room);
        canvas.Write(Detail, Space.Wide, height * 0.72f, Face.Label, Tone.Muted, maxWidth: room);
        // The block is flush with the right edge: at a width of 520 it runs from 344 to 520, and
        // the answer is centred at 432.
        canvas.Slab(width - AnswerWidth, 0, AnswerWidth, height, color.ToSkia());
        canvas.Write(
            Answer,
            width - AnswerWidth / 2,
            height / 2,
            Face.Head,
            Tone.Chalk,
            Align.Center,
            AnswerWidth - Space.Wide - Space.Tight
        );
    }
}
