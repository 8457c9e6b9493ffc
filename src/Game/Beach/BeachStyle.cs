using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Beach;

/// <summary>The colours and backgrounds of the beach's screens.</summary>
static class BeachStyle
{
    public static readonly Palette Palette = new(0xFF053A58, 0xFF085E80, 0xFF0B84A5, 0xFF46B4C6, 0xFFFFFCF2, 0xFFFBE8BE, 0xFFFF6238);

    public static readonly SKColor Sand = 0xFFFBE3B0;
    public static readonly SKColor Sky = 0xFF0F8FD6;
    public static readonly SKColor Shallows = 0xFF9BEBE4;
    public static readonly SKColor Lagoon = 0xFF14A9C4;

    /// <summary>Just inside the rope, in front of palms and water.</summary>
    public static readonly WaitingBatsmanSpot Spot = new(InTheSun(1), new(190, 0, 510), Headgear.Cap);

    public static GroundAndSky InTheSun(int beach) => GroundAndSky.Beach(beach, "day");

    public static Postcard PictureOf(Host host, int beach) => Postcard.Of(host, $"beach_{beach}");

    /// <summary>Darkens the sky behind a page's title, and draws a wave behind its buttons.</summary>
    public static void ShowFrame(Ui ui)
    {
        var window = ui.Window;
        ui.Show(new SkyLook(), window.AtTop(Layout.Content.Top + Space.Content - window.Top));
        ui.Show(new WaveLook(Shallows, Shallows.Mix(Lagoon, 0.4f)), window.AtBottom(window.Bottom - Layout.Content.Bottom + Space.Margin));
    }

    readonly record struct SkyLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) =>
            canvas.Box(0, 0, width, height, Brush.Down(height * 0.2f, Sky.Fade(0.85f), height, Sky.Fade(0)));
    }
}
