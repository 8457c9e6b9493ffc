using System.Collections.Concurrent;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Screens;

/// <summary>A picture that was taken of the game and comes with it, under assets/pictures. As a look it covers its box.</summary>
sealed class Postcard : ILook
{
    const string Folder = "pictures/";

    // What doesn't fit a wide box is cut off mostly at the foot, so that people keep their heads.
    const float ShareCutAtTop = 0.2f;

    // Up to this factor, a picture can be shrunk in the plain way, which is twenty times as fast.
    const float PlainShrinkFactor = 1.5f;

    static readonly ConcurrentDictionary<(string Assets, string Name), Postcard> known = [];
    static readonly Postcard blank = new(null);

    readonly Lazy<SKImage?> picture;

    Postcard(string? file)
    {
        // Decoded once. An encoded image would be decoded again whenever it is drawn.
        picture = new(() => file == null ? null : SKImage.FromEncodedData(file)?.ToRasterImage(true));
        OnCard = Paint;
        if (file != null)
            Task.Run(() => picture.Value); // so that the frame that first shows it needn't wait as long
    }

    /// <summary>The picture in the form that <see cref="PictureCards"/> need.</summary>
    public CardPicture OnCard { get; }

    /// <summary>A plain surface replaces a missing picture, and every picture if there is no window.</summary>
    public static Postcard Of(Host host, string name) =>
        host.HasWindow
            ? known.GetOrAdd((host.Assets.Path, name), static (key, assets) => new(assets.Find(Folder + key.Name)), host.Assets)
            : blank;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        if (picture.Value is not { } image)
        {
            canvas.Box(0, 0, width, height, Tone.Raised);
            return;
        }
        float scale = MathF.Min(image.Width / width, image.Height / height);
        var part = new Box(0, 0, image.Width, image.Height).Centered(width * scale, height * scale);
        part.Top *= 2 * ShareCutAtTop;
        bool isSmall = scale / canvas.TotalMatrix.ScaleX > PlainShrinkFactor;
        var sampling = isSmall ? new SKSamplingOptions(SKCubicResampler.Mitchell) : new SKSamplingOptions(SKFilterMode.Linear);
        canvas.DrawImage(image, part, new SKRect(0, 0, width, height), sampling, null);
    }
}
