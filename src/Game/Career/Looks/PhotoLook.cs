/*
 * Decodes a picture from its path on each paint and draws its middle part, scaled to cover the box
 * without distortion.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Career.Looks;

/// <summary>A picture file, cut to fill its box. One that can't be read leaves the box dark.</summary>
readonly record struct PhotoLook(string Path) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Box(0, 0, width, height, Tone.Night);
        if (canvas.TryNote(System.IO.Path.GetFileName(Path), width, height))
            return;
        using var photo = SKImage.FromEncodedData(Path);
        if (photo == null)
            return;
        // The smaller ratio keeps the cut inside the photo: 4000 x 3000 in a box of 400 x 400
        // gives 7.5, so the middle 3000 x 3000 is drawn.
        float scale = MathF.Min(photo.Width / width, photo.Height / height);
        var part = new Box(0, 0, photo.Width, photo.Height).Centered(width * scale, height * scale);
        canvas.DrawImage(photo, part, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), null);
    }
}
