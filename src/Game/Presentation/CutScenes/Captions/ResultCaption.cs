/*
 * Shows one line of text on a band that is fitted to it, in full from the first moment, since age
 * isn't used.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Presentation.CutScenes.Captions;

/// <summary>The result of the match, across the foot of the picture.</summary>
sealed record ResultCaption(string Text) : ICaption
{
    const float Height = 128;

    /// <summary>
    /// A text 500 wide gets a band of 700; a longer one stops at the width of the room.
    /// </summary>
    public Box Place(Box room) => room.AtBottom(Height).CenteredAcross(MathF.Min(Face.Title.Measure(Text) + 200, room.Width));

    public void Show(Ui ui, Box room, float age) => ui.Show(new BandLook(Text), Place(room));

    readonly record struct BandLook(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float edge = 20;
            canvas.Slab(0, 0, width, height, Tone.Ball);
            // Narrower by 20 at both ends, so the first slab shows there as an edge.
            canvas.Slab(edge, 0, width - 2 * edge, height, Tone.Panel);
            canvas.Write(Text, width / 2, height / 2, Face.Title, Tone.Chalk, Align.Center, width - 160);
        }
    }
}
