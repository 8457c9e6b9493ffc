using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Presentation.CutScenes.Captions;

/// <summary>How the match has ended, across the foot of the picture.</summary>
sealed record ResultCaption(string Text) : ICaption
{
    const float Height = 128;

    public void Show(Ui ui, Box room, float age)
    {
        var (away, seen) = Ease.Enter(age, distance: 160);
        using (ui.Shift(0, away, seen))
            ui.Show(new BandLook(Text), room.AtBottom(Height).CenteredAcross(MathF.Min(Face.Title.Measure(Text) + 280, room.Width)));
    }

    readonly record struct BandLook(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float edge = 20;
            canvas.Slab(0, 0, width, height, Tone.Ball);
            canvas.Slab(edge, 0, width - 2 * edge, height, Tone.Panel);
            canvas.Write(Text, width / 2, height / 2, Face.Title, Tone.Chalk, Align.Center, width - 160);
        }
    }
}
