using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>A box of one colour, such as a line of a bracket.</summary>
readonly record struct PlainLook(SKColor Color) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height) => canvas.Box(0, 0, width, height, Color);
}
