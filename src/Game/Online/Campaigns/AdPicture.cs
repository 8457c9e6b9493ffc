using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Online.Campaigns;

/// <summary>A campaign's picture. It comes from outside, so only a PNG or JPEG of modest size from the web is ever decoded.</summary>
sealed class AdPicture : ILook
{
    const int LongestSide = 2048;

    readonly SKImage image;

    AdPicture(SKImage image) => this.image = image;

    /// <summary>Null if there is no such picture at the address.</summary>
    public static Task<AdPicture?> Download(ServerConnection connection, string url) =>
        Task.Run(async () => WebAddress.Parse(url) is { } address && await connection.Download(address) is { } file ? Decode(file) : null);

    public static AdPicture? Decode(byte[] file)
    {
        if (file is not ([0x89, (byte)'P', (byte)'N', (byte)'G', ..] or [0xFF, 0xD8, 0xFF, ..]))
            return null;
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is not { Info: { Width: <= LongestSide, Height: <= LongestSide } })
            return null;
        using var pixels = SKBitmap.Decode(codec);
        return pixels == null ? null : new(SKImage.FromBitmap(pixels));
    }

    public void Paint(SKCanvas canvas, float width, float height) =>
        canvas.DrawImage(image, new SKRect(0, 0, width, height), new SKSamplingOptions(SKCubicResampler.Mitchell));
}
